/*
 * Offers packs of neon at real-money prices. A tap leads through `OnClickButton` to `Buy`, which
 * asks, credits the neon through `BillingCurrencyBuyEnd` and then confirms. Paid and bonus neon
 * travel as two numbers and end in two balances; they are added together just for the messages.
 * `shotageRealMoney` changes the label in the rows and makes `Buy` stop before its question.
 */
#include "game/menus/shop/MenuGUI_Menu_Shop_BillingCurrency.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/words/ShopWords.h"

namespace game {

// Not a coroutine itself: the buttons are wired at the call, and the task returned is that of the
// base class. The wiring depends on `isStart`, so that a tap does not open the same message
// several times.
FrameTask MenuGUI_Menu_Shop_BillingCurrency::Initialize(bool isStart, bool isTriggerBackButton) {
    const auto tell = [this](const Ref<Button>& button, const Word& text, const Word& title) {
        // Text and title are captured by value, because the references given to `tell` may not
        // last until the tap.
        button->onClick.Add(this, [this, text, title] {
            PresetAudio::PlayButtonSE();
            Start(DialogPreset::ShowLongMessageDialog(text, title));
        });
    };
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BillingCurrency;
    if (isStart) {
        tell(m_SCTButton, words.shopBillingCurrencySCTDescription, words.shopBillingCurrencySCT);
        tell(m_FoundSettlementButton, words.shopBillingCurrencyFoundSettlementDescription, words.shopBillingCurrencyFoundSettlement);
    }
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

/// The way back leads to the shop, wherever the player came from.
void MenuGUI_Menu_Shop_BillingCurrency::OnClickBackButton() { menuGuiRoot()->LoadScreenContent("Menu_Shop"); }

// The numbers are price, paid neon and bonus, in the order of the struct's fields. The second pack
// costs 720 and gives 720 + 80 = 800. Price and paid count are equal in these rows, so a mix-up of
// the two would not show.
void MenuGUI_Menu_Shop_BillingCurrency::RegisterListItems() {
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BillingCurrency;
    listItems() = {
        {words.shopBillingCurrencyBuyDia_240, 240, 240, 10},      {words.shopBillingCurrencyBuyDia_720, 720, 720, 80},
        {words.shopBillingCurrencyBuyDia_1400, 1400, 1400, 250},  {words.shopBillingCurrencyBuyDia_2900, 2900, 2900, 900},
        {words.shopBillingCurrencyBuyDia_4200, 4200, 4200, 1700}, {words.shopBillingCurrencyBuyDia_6800, 6800, 6800, 1950},
    };
}

void MenuGUI_Menu_Shop_BillingCurrency::UpdateItem(MenuGUIListItem& item) {
    const BillingCurrencyItem& pack = listItems().at(size_t(item.index));
    const ComponentsPackage& row = item.componentPackage();
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BillingCurrency;
    // Changes just the label; a tap on a sold-out row is answered by the message in `Buy`.
    row.GetText("Buy")->text(shotageRealMoney ? words.soldOut : words.shopBillingCurrencyBuy);
    row.GetText("Title")->text(pack.name);
    row.GetText("BCCount")->text(Format(words.shopBillingCurrencyBCCount.text(), pack.billingCurrencyCount));
    row.GetText("BonusCount")->text(Format(words.shopBillingCurrencyBonusCount.text(), pack.bonusCount));
    row.GetText("Price")->text(Format(words.shopBillingCurrencyPrice.text(), pack.price));
}

// Further taps are dropped while a purchase runs. `Buy` gets its own copy of the pack, so it does
// not depend on the list while its dialogs are open.
void MenuGUI_Menu_Shop_BillingCurrency::OnClickButton(int index) {
    if (!m_Buying.running()) m_Buying = Start(Buy(listItems().at(size_t(index))));
}

FrameTask MenuGUI_Menu_Shop_BillingCurrency::Buy(BillingCurrencyItem pack) {
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BillingCurrency;
    if (shotageRealMoney) {
        co_await DialogPreset::ShowOKDialog(words.shopBillingShotageMoney);
        co_return;
    }
    // Paid and bonus together, as named in the question and at the end: 2900 + 900 = 3800 for a
    // price of 2900.
    const int all = pack.billingCurrencyCount + pack.bonusCount;
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(Format(words.shopBillingCurrencyReallyBuy.text(), all, pack.price), Into(isYes));
    if (!isYes) co_return;
    PresetAudio::PlayCashSE();
    // Credited before the closing message, so the neon does not depend on how or when that is
    // closed.
    BillingCurrencyBuyEnd(pack.billingCurrencyCount, pack.bonusCount);
    co_await DialogPreset::ShowOKDialog(Format(words.shopBillingCurrencyEndBuy.text(), all));
}

// Keeps what was paid for apart from what was given, then refreshes the status display so that it
// shows the new balances.
void MenuGUI_Menu_Shop_BillingCurrency::BillingCurrencyBuyEnd(int addCompensationBillingCurrencyItem, int addFreeBillingCurrencyItem) {
    PlayerState& player = status()->savedata->playerState;
    player.compensationBillingCurrency.Add(addCompensationBillingCurrencyItem);
    player.freeBillingCurrency.Add(addFreeBillingCurrencyItem);
    menuGuiCommon()->RefleshUIStatus();
}

void MenuGUI_Menu_Shop_BillingCurrency::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("m_SCTButton", m_SCTButton)("m_FoundSettlementButton", m_FoundSettlementButton)("shotageRealMoney", shotageRealMoney);
}

} // namespace game
