#pragma once
#include "game/gamedata/Assortement.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

/// A kind of item of which the player has some.
struct HeldItem {
    RewardType type;
    int count;
    std::string description;
    std::function<void()> onClick;                            // leads to where it is used
};

/// What the player can use up. A tap on a row leads to where that happens.
class MenuGUI_Menu_MenuList_Item : public MenuGUI_ListBase<HeldItem> {
protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    void AddItemList(const std::string& description, int count, RewardType type, std::function<void()> onClick);
    void AddTickets(GachaType gachaType);
    FrameTask click_RecoveryStamina();
    void OnClickGachaTicket(GachaType gachaType);
    void OnClickPowerUpItem();
};

} // namespace game
