#pragma once
#include "game/ui/lists/MenuGUI_ListBase.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"

namespace game {

class PointRewardState;

struct PointRewardListItem {
    std::string title;
    int point = 0;                                            // needed for it
    std::string description;
    GUIDataRelayUtility::SpriteRequiest icon;
    SwapSourceType frameType = SwapSourceType::CharacterIcon_Empty;
    bool isAchieved = false;
    bool blackOut = false;                                    // had, and it comes only once
};

/// What the player gets for gathered points. Rewards that are over stand at the end, all others as in the content. The row's
/// parts are "Name", "AchievedRewardPoint", "InitialAchievement", "IsAchieved" (a label and a skinner: 1 for what is over) and
/// "Icon".
class MenuGUI_PointRewardBase : public MenuGUI_NoButtonListBase<PointRewardListItem> {
protected:
    /// Whether the reward belongs to this list.
    virtual bool IsShowListReward(const std::string& id) const = 0;
    /// None when the player has not had it.
    virtual std::shared_ptr<PointRewardState> GetPointReward(const std::string& id) const = 0;

    void RegisterListItems() override;
    void UpdateItem(MenuGUINoButtonListItem& item) override;
};

} // namespace game
