#pragma once
#include "game/ui/lists/MenuGUI_PointRewardBase.h"

namespace game {

class ComponentSkinner;
class GenericIconViewer;

/// The running event: until when, how many points the player has, and what comes next.
class MenuGUI_Menu_Event : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

private:
    struct RewardIconItemField {
        Ref<GenericIconViewer> m_Icon;
        Ref<Label> m_ItemName, m_AchievementFee;
        void fields(Fields& f);
    };

    void ListenToButtons();
    void ShowDuration();
    void ShowPoints();
    void ShowNextReward();
    FrameTask ShowPictures();

    Ref<Button> m_StageSelect, m_Reward;
    std::vector<Ref<Image>> m_EventInfomationImage;
    Ref<Image> m_EventInfomationBgImage;
    Ref<Label> m_EventDuration, m_CumulativeAcquisitionEventPointValue, m_NextRewardRemaingEventPoint;
    RewardIconItemField m_NextReward;
    Ref<ComponentSkinner> m_NextRewardSkinner;                // 1: the player has had them all
    Ref<ComponentSkinner> m_FinishedEventSkinner;             // 1: the event is over
};

/// What event points bring.
class MenuGUI_Menu_Event_Reward : public MenuGUI_PointRewardBase {
protected:
    bool IsShowListReward(const std::string& id) const override;
    std::shared_ptr<PointRewardState> GetPointReward(const std::string& id) const override;
};

} // namespace game
