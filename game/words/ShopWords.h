#pragma once
#include "game/words/Word.h"

namespace game {

/// What neon, points and adverts bring.
struct ShopWords {
    struct {
        Word shortageDia{"MenuGUI_Menu_Shop.shortageDia"};
    } MenuGUI_Menu_Shop;

    struct {                                                          // {0} neon, {1} how many more, {2} now, {3} at most
        Word shopBoxExtendMax{"MenuGUI_Menu_Shop_BoxExtend.shopBoxExtendMax"};
        Word shopBoxExtendYes{"MenuGUI_Menu_Shop_BoxExtend.shopBoxExtendYes"};
        Word shopBoxExtendEnd{"MenuGUI_Menu_Shop_BoxExtend.shopBoxExtendEnd"};                       // {0} more, {1} before, {2} now
        Word shopExteriorPatternExtendMax{"MenuGUI_Menu_Shop_BoxExtend.shopExteriorPatternExtendMax"};
        Word shopExteriorPatternExtendYes{"MenuGUI_Menu_Shop_BoxExtend.shopExteriorPatternExtendYes"};
        Word shopExteriorPatternExtendEnd{"MenuGUI_Menu_Shop_BoxExtend.shopExteriorPatternExtendEnd"};       // likewise
    } MenuGUI_Menu_Shop_BoxExtend;

    struct {
        Word freeReward{"MenuGUI_Menu_Shop_AdReward.freeReward"};
        Word isGotAllRewards{"MenuGUI_Menu_Shop_AdReward.isGotAllRewards"};
    } MenuGUI_Menu_Shop_AdReward;

    struct {
        Word shopBillingCurrencyBuyDia_240{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_240"};
        Word shopBillingCurrencyBuyDia_720{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_720"};
        Word shopBillingCurrencyBuyDia_1400{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_1400"};
        Word shopBillingCurrencyBuyDia_2900{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_2900"};
        Word shopBillingCurrencyBuyDia_4200{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_4200"};
        Word shopBillingCurrencyBuyDia_6800{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuyDia_6800"};
        Word shopBillingCurrencySCT{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencySCT"};
        Word shopBillingCurrencySCTDescription{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencySCTDescription"};
        Word shopBillingCurrencyFoundSettlement{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyFoundSettlement"};
        Word shopBillingCurrencyFoundSettlementDescription{
            "MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyFoundSettlementDescription"};
        Word shopBillingCurrencyBuy{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBuy"};
        Word soldOut{"MenuGUI_Menu_Shop_BillingCurrency.soldOut"};
        Word shopBillingCurrencyBCCount{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBCCount"};
        Word shopBillingCurrencyBonusCount{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyBonusCount"};
        Word shopBillingCurrencyPrice{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyPrice"};
        Word shopBillingCurrencyReallyBuy{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyReallyBuy"}; // {0} neon, {1} the price
        Word shopBillingCurrencyEndBuy{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingCurrencyEndBuy"};
        Word shopBillingShotageMoney{"MenuGUI_Menu_Shop_BillingCurrency.shopBillingShotageMoney"};
    } MenuGUI_Menu_Shop_BillingCurrency;

    struct {
        Word hasExchangePoint{"MenuGUI_Menu_Shop_Exchange.hasExchangePoint"};
        Word unlimitedCountLimit{"MenuGUI_Menu_Shop_Exchange.unlimitedCountLimit"};
        Word possibleExchangeCount{"MenuGUI_Menu_Shop_Exchange.possibleExchangeCount"};
        Word noneLeft{"MenuGUI_Menu_Shop_Exchange.noneLeft"};
        Word oneMonthExchangeCountReset{"MenuGUI_Menu_Shop_Exchange.oneMonthExchangeCountReset"};
        Word exchangeCountUnlimited{"MenuGUI_Menu_Shop_Exchange.exchangeCountUnlimited"};
        Word hasItemCount{"MenuGUI_Menu_Shop_Exchange.hasItemCount"};
    } MenuGUI_Menu_Shop_Exchange;
};
inline constexpr ShopWords ShopWord{};

} // namespace game
