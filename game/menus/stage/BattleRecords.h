#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/ui/lists/MenuGUI_PointRewardBase.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class ComponentSkinner;
class GenericIconViewer;

/// A battle that was run.
struct BattleHistoryEntry {
    std::string userName;
    int userLevel = 0;
    std::shared_ptr<AgentState> mainAgent;
    bool isWin = false;                                       // of the player
};

class MenuGUIStage_RegularBattle_History_ListItem : public MenuGUIListItem {
public:
    void Show(const BattleHistoryEntry& battle);
    void fields(Fields& f) override;

private:
    Ref<Label> _userName, _userLevel;
    Ref<CharacterIconViewer> _characterIconViewer;
    Ref<ComponentSkinner> m_WinLose;                          // 0 won, 1 lost
};

/// The rivals so far, the newest first. A tap shows whom they brought.
class MenuGUI_Menu_Stage_RegularBattle_History : public MenuGUI_ListBase<BattleHistoryEntry> {
protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;
};

/// What battle points bring.
class MenuGUI_Menu_Stage_RegularBattle_PointReward : public MenuGUI_PointRewardBase {
protected:
    bool IsShowListReward(const std::string& id) const override;
    std::shared_ptr<PointRewardState> GetPointReward(const std::string& id) const override;
};

/// What a rank brings.
class MenuGUIStage_RemunerationList_ListItem : public MenuGUINoButtonListItem {
public:
    void Show(const RankingRewardMaster& row);
    void fields(Fields& f) override;

private:
    struct ItemSlot {
        Ref<SceneObject> m_Root;
        Ref<GenericIconViewer> m_IconViewer;
        Ref<Label> m_Name, m_Count;
        void fields(Fields& f);
    };
    Ref<Label> _rankingNumbers;
    std::vector<ItemSlot> m_Items;                            // further rewards are not shown
};

class MenuGUI_Menu_Stage_RemunerationList : public MenuGUI_NoButtonListBase<Ref<RankingRewardMaster>> {
protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUINoButtonListItem& item) override;
};

} // namespace game
