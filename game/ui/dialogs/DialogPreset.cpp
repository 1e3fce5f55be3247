#include "game/ui/dialogs/DialogPreset.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/ui/dialogs/MenuGUIUseItemDialog.h"
#include "game/words/CommonWords.h"

namespace game {

using ButtonMode = MenuGUIDialogBasic::ButtonMode;
using Settings = std::vector<MenuGUIDialogBasic::ButtonSetting>;

/// Closes the dialog once it is answered, and ends when it is gone.
static FrameTask DialogBasicCommonFunction(std::shared_ptr<DialogProgressBasic> progress, DialogPreset::Control externalControl) {
    if (externalControl) {
        const auto runner = BehaviourCoroutine::Invoke(externalControl(progress));
        co_await Until([runner] { return !runner; });
    } else {
        co_await Until([progress] { return progress->isChangedResult() || progress->isCloseCompleted; });
    }
    progress->CloseDialog();
    co_await Finished(progress);
}

/// Gives the answer, the default one when the dialog could not be opened.
static FrameTask Answer(std::shared_ptr<DialogProgressBasic> progress, std::function<void(int)> resultFunction,
                        DialogPreset::Control externalControl) {
    if (progress) {
        co_await DialogBasicCommonFunction(progress, externalControl);
        if (!externalControl && !progress->isChangedResult()) co_return;      // closed without a press
    }
    if (resultFunction) resultFunction(progress ? progress->dialogResult : DialogProgressBasic::dialogResultDefault);
}

/// The button that says yes stands at the right.
static std::function<void(int)> IsSecond(std::function<void(bool)> resultFunction) {
    if (!resultFunction) return {};
    return [resultFunction = std::move(resultFunction)](int result) { resultFunction(result == 1); };
}

FrameTask DialogPreset::ShowExternalAssignButtonsDialog(std::string message, Settings buttonSettings,
                                                        std::function<void(int)> resultFunction, Control externalControl) {
    const auto progress = MenuGUIDialogBasic::LoadDialog([&](MenuGUIDialogBasic& dialog) {
        dialog.text(message);
        dialog.SetButtonSetting(buttonSettings);
    });
    co_await Answer(progress, std::move(resultFunction), std::move(externalControl));
}

FrameTask DialogPreset::ShowOKDialog(std::string message, std::function<void()> resultFunction, Control externalControl) {
    std::function<void(int)> answered;
    if (resultFunction) answered = [resultFunction = std::move(resultFunction)](int) { resultFunction(); };
    return ShowExternalAssignButtonsDialog(std::move(message), {{CommonWord.Buttons.buttonOK, ButtonMode::Positive}}, std::move(answered),
                                           std::move(externalControl));
}

FrameTask DialogPreset::ShowYesNoDialog(std::string message, std::function<void(bool)> resultFunction, Control externalControl) {
    const Settings buttons{{CommonWord.Buttons.buttonNo, ButtonMode::Negative}, {CommonWord.Buttons.buttonYes, ButtonMode::Positive}};
    return ShowExternalAssignButtonsDialog(std::move(message), buttons, IsSecond(std::move(resultFunction)), std::move(externalControl));
}

FrameTask DialogPreset::ShowOKCancelDialog(std::string message, std::function<void(bool)> resultFunction, Control externalControl) {
    const Settings buttons{{CommonWord.Buttons.buttonCancel, ButtonMode::Negative}, {CommonWord.Buttons.buttonOK, ButtonMode::Positive}};
    return ShowExternalAssignButtonsDialog(std::move(message), buttons, IsSecond(std::move(resultFunction)), std::move(externalControl));
}

FrameTask DialogPreset::ShowVerticalLayoutButtonDialog(std::string title,
                                                       std::vector<MenuGUIVerticalBasicDialog::ButtonSetting> buttonSettings,
                                                       std::function<void(int)> resultFunction, Control externalControl) {
    const auto progress = MenuGUIVerticalBasicDialog::LoadDialog([&](MenuGUIVerticalBasicDialog& dialog) {
        dialog.title = title;
        dialog.SetButtonSetting(buttonSettings);
    });
    co_await Answer(progress, std::move(resultFunction), std::move(externalControl));
}

FrameTask DialogPreset::ShowUseBillingCurrencyYesNoDialog(std::string message, int billingCurrencyCount, bool isPurchased,
                                                          std::function<void(bool)> resultFunction, Control externalControl) {
    const auto& words = CommonWord.ShowUseBillingCurrencyYesNoDialog;
    const auto progress = MenuGUIUseItemDialog::LoadDialog([&](MenuGUIUseItemDialog& dialog) {
        dialog.text(message);
        dialog.SetButtonSetting(
            {{CommonWord.Buttons.buttonNo, ButtonMode::Negative}, {CommonWord.Buttons.buttonYes, ButtonMode::Positive}});
        dialog.itemCount = billingCurrencyCount;
        dialog.itemTitle(isPurchased ? words.compensationBillingCurrency : words.billingCurrency);
    });
    co_await Answer(progress, IsSecond(std::move(resultFunction)), std::move(externalControl));
}

} // namespace game
