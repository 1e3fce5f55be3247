#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

class GraphicSlider;

/// A course and how many challenge points a race on it costs.
class MenuGUIStage_RegularBattle_ListItem : public MenuGUIListItem {
public:
    void stageTitle(const std::string& title);
    void useChalangePoint(const std::string& price);
    void fields(Fields& f) override;

private:
    Ref<Label> _stageTitle, _useChalangePoint;
};

/// Battles against generated rivals: the player's record, and the courses. A course is paid for when it is chosen.
class MenuGUI_Menu_Stage_RegularBattle : public MenuGUI_ListBase<Ref<StageMaster>> {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    void UpdateAfter() override;
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    void ListenToButtons();
    void ShowRecord();
    void ShowDuration();
    void ShowChallengePoints();
    FrameTask GoRivalSelect(Ref<StageMaster> stage);
    FrameTask BuyChallengePoints(int price);

    Ref<Label> m_GotScoreValue, m_WinCountUnit, m_LoseCountUnit, m_WinStreakCount, m_Duration;
    Ref<Label> m_HaveChallengePointValue, m_RecoveryTime;
    Ref<GraphicSlider> m_ChallengePointGauge;
    Ref<SceneObject> m_WinStreak;                             // while the player is winning
    Ref<Label> m_MyRankValue;
    Ref<Button> m_MyRankButton;                               // for who has a rank: only a server gives one
    Ref<Button> m_RemunerationListButton, m_BattleHistory_Button;
    TaskHandle m_Choosing;
};

} // namespace game
