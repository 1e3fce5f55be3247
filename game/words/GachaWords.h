#pragma once
#include "game/words/Word.h"

namespace game {

/// The lotteries.
struct GachaWords {
    struct {
        // Names of the lotteries.
        Word gachaAgent{"MenuGUI_Menu_Gacha.gachaAgent"};
        Word gachaPerformance{"MenuGUI_Menu_Gacha.gachaPerformance"};
        Word gachaLimited{"MenuGUI_Menu_Gacha.gachaLimited"};
        Word gachaExterior{"MenuGUI_Menu_Gacha.gachaExterior"};

        Word gachaCharacterMessage{"MenuGUI_Menu_Gacha.gachaCharacterMessage"};
        Word gachaOdds{"MenuGUI_Menu_Gacha.gachaOdds"};       // {0} to {3}: of a hundred draws, those of five to two stars
        Word emptyTickets{"MenuGUI_Menu_Gacha.emptyTickets"};

        Word gachaBillingCurrency{"MenuGUI_Menu_Gacha.gachaBillingCurrency"};
        Word gachaTicket{"MenuGUI_Menu_Gacha.gachaTicket"};
        Word gachaShortnessAmount{"MenuGUI_Menu_Gacha.gachaShortnessAmount"};          // {0} one of the two above

        Word billingCurrencyGacha{"MenuGUI_Menu_Gacha.billingCurrencyGacha"};
        Word billingCurrencyGacha10{"MenuGUI_Menu_Gacha.billingCurrencyGacha10"};
        Word ticketGacha{"MenuGUI_Menu_Gacha.ticketGacha"};
        Word ticketGachaRarity4{"MenuGUI_Menu_Gacha.ticketGachaRarity4"};
        Word ticketGachaRarity5{"MenuGUI_Menu_Gacha.ticketGachaRarity5"};

        // {0} the price, {1} the lottery's name, {2} how much of it the player has
        Word gachaBillingCurrencyGachaConfirm{"MenuGUI_Menu_Gacha.gachaBillingCurrencyGachaConfirm"};
        Word gachaBillingCurrencyGacha10Confirm{"MenuGUI_Menu_Gacha.gachaBillingCurrencyGacha10Confirm"};
        Word gachaTicketGachaConfirm{"MenuGUI_Menu_Gacha.gachaTicketGachaConfirm"};
        Word gachaTicketGachaRarity4Confirm{"MenuGUI_Menu_Gacha.gachaTicketGachaRarity4Confirm"};
        Word gachaTicketGachaRarity5Confirm{"MenuGUI_Menu_Gacha.gachaTicketGachaRarity5Confirm"};
    } MenuGUI_Menu_Gacha;
};
inline constexpr GachaWords GachaWord{};

} // namespace game
