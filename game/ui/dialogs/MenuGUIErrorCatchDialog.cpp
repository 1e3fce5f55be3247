#include "game/ui/dialogs/MenuGUIErrorCatchDialog.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

/// Numbers count from 1.
static FrameTask ShowNumbered(std::vector<Word> words, int number) {
    if (number >= 1 && number <= int(words.size())) co_await DialogPreset::ShowOKDialog(words[size_t(number) - 1]);
}

FrameTask MenuGUIErrorCatchDialog::SupportError(int ErrorNumber) {
    const auto& words = BootWord.MenuGUI_Support;
    return ShowNumbered({words.mailAddressFormatError, words.differentAccountDataLoginError, words.passwordMismatchError,
                         words.passwordNowMismatchError, words.passwordOverInputError},
                        ErrorNumber);
}

FrameTask MenuGUIErrorCatchDialog::MailAuthentication(int SessionNumber, std::string) {
    const auto& words = BootWord.MenuGUI_Support;
    return ShowNumbered({words.createAcountMailAddressAuthenticationMessage, words.loginMailAddressAuthenticationMessage}, SessionNumber);
}

FrameTask MenuGUIErrorCatchDialog::GeneralPurposeMessage(int CallNumber) {
    const auto& words = CommonWord.InterruptMessage;
    return ShowNumbered(
        {words.communicationError, words.causeUnknown, words.storeUpdateMessage, words.downloadNeedMessage, words.isFullInAgentBox},
        CallNumber);
}

} // namespace game
