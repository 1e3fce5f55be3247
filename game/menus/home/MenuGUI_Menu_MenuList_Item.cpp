#include "game/menus/home/MenuGUI_Menu_MenuList_Item.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/MenuListWords.h"

namespace game {

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_Item::RegisterListItems() {
    const ItemState& items = status()->savedata->itemState;
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Item;
    const auto powerUp = [this] { OnClickPowerUpItem(); };

    AddItemList(words.staminaRecoveryDescription, items.staminaRecoveryTicket(), RewardType::StaminaRecovery,
                [this] { Start(click_RecoveryStamina()); });
    for (const GachaType lottery : {GachaType::Agent, GachaType::Parts, GachaType::Exterior, GachaType::Limited}) AddTickets(lottery);
    AddItemList(words.powerUpItemSDescription, items.powerUpItemS(), RewardType::PowerUpItemS, powerUp);
    AddItemList(words.powerUpItemMDescription, items.powerUpItemM(), RewardType::PowerUpItemM, powerUp);
    AddItemList(words.powerUpItemLDescription, items.powerUpItemL(), RewardType::PowerUpItemL, powerUp);
}

void MenuGUI_Menu_MenuList_Item::AddTickets(GachaType gachaType) {
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Item;
    const Word descriptions[][3] = {
        {words.agentGachaTicketNormalDescription, words.agentGachaTicketRarity4Description, words.agentGachaTicketRarity5Description},
        {words.performanceGachaTicketNormalDescription, words.performanceGachaTicketRarity4Description,
         words.performanceGachaTicketRarity5Description},
        {words.exteriorGachaTicketNormalDescription, words.exteriorGachaTicketRarity4Description,
         words.exteriorGachaTicketRarity5Description},
        {words.limitedGachaTicketNormalDescription, words.limitedGachaTicketRarity4Description, words.limitedGachaTicketRarity5Description},
    };
    const GachaTicketState& tickets = status()->savedata->itemState.GetGachaTicketState(gachaType);
    for (int kind = 0; kind < 3; ++kind) {
        const auto reward = RewardType(int(RewardType::AgentGachaTicketNormal) + int(gachaType) * 3 + kind);
        AddItemList(descriptions[int(gachaType)][kind], tickets.GetGachaTicketCount(TicketType(kind)), reward,
                    [this, gachaType] { OnClickGachaTicket(gachaType); });
    }
}

void MenuGUI_Menu_MenuList_Item::AddItemList(const std::string& description, int count, RewardType type, std::function<void()> onClick) {
    if (count > 0) listItems().push_back({type, count, description, std::move(onClick)});
}

void MenuGUI_Menu_MenuList_Item::UpdateItem(MenuGUIListItem& item) {
    const HeldItem& held = listItems().at(size_t(item.index));
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetText("Name")->text(Assortement::GetName(held.type));
    parts.GetText("Description")->text(held.description);
    const std::string count = Format(Assortement::GetUnit(held.type), held.count);
    WriteAmount(*parts.GetText("GetCount"), Format(MenuListWord.MenuGUI_Menu_MenuList_Item.hasCount.text(), count));
    parts.GetViewerRelay<GenericIconViewer>("Icon")->SetReward({held.type, held.count});
}

// --- taps -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_MenuList_Item::OnClickButton(int index) {
    PresetAudio::PlayPositiveSE();
    const auto onClick = listItems().at(size_t(index)).onClick;       // a copy: the rows may be made anew meanwhile
    onClick();
}

FrameTask MenuGUI_Menu_MenuList_Item::click_RecoveryStamina() {
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(MenuListWord.MenuGUI_Menu_MenuList_Item.useStaminaRecovery, Into(isYes));
    if (!isYes) co_return;
    co_await menuGuiCommon()->RecoveryStamina(true);
    co_await Initialize(false, false);
}

void MenuGUI_Menu_MenuList_Item::OnClickGachaTicket(GachaType gachaType) {
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Gacha>(
        "Menu_Gacha", [gachaType](MenuGUI_Menu_Gacha& lottery, bool) { lottery.currentGachaType = gachaType; });
    menuGuiCommon()->CheckAndAddCallbackCommonScreen("Menu_Gacha");
}

void MenuGUI_Menu_MenuList_Item::OnClickPowerUpItem() {
    menuGuiRoot()->LoadScreenContent("Menu_PowerUp");
    menuGuiCommon()->CheckAndAddCallbackCommonScreen("Menu_PowerUp");
}

} // namespace game
