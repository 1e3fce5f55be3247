#include "engine/values/Format.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/words/CommonWords.h"
#include "game/words/ShopWords.h"

namespace game {

FrameTask MenuGUICommons::ShowRecoveryStaminaDialog(std::function<void(bool)> isSufficientFunction) {
    using Mode = MenuGUIDialogBasic::ButtonMode;
    constexpr int price = ConfigDatas::staminaRecoveryBillingCurrencyCount;
    enum { No, BillingCurrency, Ticket };
    int choice = No;
    if (status()->savedata->itemState.staminaRecoveryTicket() < 1) {
        co_await DialogPreset::ShowYesNoDialog(Format(CommonWord.StaminaCommon.shortageGasoline.text(), price),
                                               [&choice](bool isYes) { choice = isYes ? BillingCurrency : No; });
    } else {
        const std::vector<MenuGUIDialogBasic::ButtonSetting> buttons = {
            {CommonWord.Buttons.buttonNo, Mode::Negative},
            {CommonWord.StaminaCommon.recoveryBillingCurrency, Mode::Positive},
            {CommonWord.StaminaCommon.recoveryTicket, Mode::Positive},
        };
        co_await DialogPreset::ShowExternalAssignButtonsDialog(Format(CommonWord.StaminaCommon.shortageGasolineBCAndTicket.text(), price),
                                                               buttons, Into(choice));
    }
    if (choice == BillingCurrency || choice == Ticket) co_await RecoveryStamina(choice == Ticket, isSufficientFunction);
    else if (isSufficientFunction) isSufficientFunction(false);
}

FrameTask MenuGUICommons::RecoveryStamina(bool isTicketRecovery, std::function<void(bool)> isSufficientFunction) {
    constexpr int price = ConfigDatas::staminaRecoveryBillingCurrencyCount;
    const auto savedata = status()->savedata;
    PlayerState& player = savedata->playerState;
    auto& tickets = savedata->itemState.staminaRecoveryTicket;

    const Word* reason = nullptr;                             // nothing is paid or filled up
    if (player.isMaxStamina()) reason = &CommonWord.StaminaCommon.isMaxStamina;
    else if (isTicketRecovery && tickets() < 1) reason = &CommonWord.StaminaCommon.isShortageStaminaRecoveryTicket;
    else if (!isTicketRecovery && player.totalBillingCurrency() < price) reason = &ShopWord.MenuGUI_Menu_Shop.shortageDia;
    const bool isSufficient = !reason || player.isMaxStamina();

    if (!reason) {
        if (isTicketRecovery) tickets(tickets() - 1);
        else player.UseForBillingCurrency(price, false);
        player.Stamina(player.Stamina() + player.maxStamina());
        PresetAudio::PlayGasRecoverySE();
        reason = &CommonWord.StaminaCommon.shopRecoveryGasolineEnd;
    }
    co_await DialogPreset::ShowOKDialog(*reason);
    if (isSufficientFunction) isSufficientFunction(isSufficient);
    RefleshUIStatus();
}

bool MenuGUICommons::ShowFullestAgentBoxDialog() {
    const int owned = status()->savedata->agentState.Length();
    if (owned <= player()->MaxAgentBox() || owned == MasterDataManager::agents().Length()) return false;
    Start(DialogPreset::ShowOKDialog(CommonWord.InterruptMessage.isFullInAgentBox));
    return true;
}

} // namespace game
