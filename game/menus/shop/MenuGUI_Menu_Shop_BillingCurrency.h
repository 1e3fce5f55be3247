#pragma once
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

/// An offer of neon.
struct BillingCurrencyItem {
    std::string name;
    int price = 0;                                            // real money
    int billingCurrencyCount = 0;
    int bonusCount = 0;                                       // counts as given, not as paid for
};

/// Neon for real money. Without a payment service the template sets `shotageRealMoney`, and everything is sold out.
class MenuGUI_Menu_Shop_BillingCurrency : public MenuGUI_ListBase<BillingCurrencyItem> {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnClickBackButton() override;
    void fields(Fields& f) override;

protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

private:
    FrameTask Buy(BillingCurrencyItem pack);
    void BillingCurrencyBuyEnd(int addCompensationBillingCurrencyItem, int addFreeBillingCurrencyItem);

    Ref<Button> m_SCTButton, m_FoundSettlementButton;         // what the law wants to be told
    bool shotageRealMoney = false;
    TaskHandle m_Buying;
};

} // namespace game
