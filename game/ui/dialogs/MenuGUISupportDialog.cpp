#include "game/ui/dialogs/MenuGUISupportDialog.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "engine/values/Text.h"
#include "game/gamedata/status/ServerSaveData.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "game/words/BootWords.h"

namespace game {

static constexpr auto& supportWords = BootWord.MenuGUI_Support;

static bool IsShortPassword(const std::string& password) { return Length(password) < 8; }

bool MenuGUISupportDialog::CheckMailAdressFormat(const std::string& inputAddress) {
    const size_t at = inputAddress.find('@', 1);
    return at == std::string::npos || at + 1 == inputAddress.size();
}

bool MenuGUISupportDialog::isLoginActive() const { return status()->savedata->playerState.loginActive(); }

FrameTask MenuGUISupportDialog::CreateAccountTrace(std::string inputMailAddress, std::string inputPassword,
                                                   std::string confirmationPassword) {
    std::string message = supportWords.createAcountMailAddressAuthenticationMessage.text() + "\n\n" + m_InputArea.front().text();
    if (CheckMailAdressFormat(inputMailAddress)) message = supportWords.mailAddressFormatError;
    else if (inputPassword != confirmationPassword) message = supportWords.passwordMismatchError;
    else if (IsShortPassword(inputPassword)) message = supportWords.passwordOverInputError;
    co_await DialogPreset::ShowOKDialog(message);
}

FrameTask MenuGUISupportDialog::ChangePasswordTrace(std::string inputNowPassword, std::string inputNewPassword,
                                                    std::string confirmationPassword) {
    PlayerState& player = status()->savedata->playerState;
    if (IsShortPassword(inputNewPassword) || IsShortPassword(confirmationPassword)) {
        co_await DialogPreset::ShowOKDialog(supportWords.passwordOverInputError);
    } else if (inputNewPassword != confirmationPassword) {
        co_await DialogPreset::ShowOKDialog(supportWords.passwordMismatchError);
    } else if (inputNowPassword != player.loginPassword()) {
        co_await DialogPreset::ShowOKDialog(supportWords.passwordNowMismatchError);
    } else {
        player.loginPassword(inputNewPassword);
        co_await DialogPreset::ShowOKDialog(supportWords.passwordUpdate);
    }
}

FrameTask MenuGUISupportDialog::ResetPasswordSendMail(std::string inputMailAddress) {
    if (CheckMailAdressFormat(inputMailAddress)) {
        co_await DialogPreset::ShowOKDialog(supportWords.mailAddressFormatError);
        co_return;
    }
    const std::string& message =
        isLoginActive() ? supportWords.createAcountMailAddressAuthenticationMessage : supportWords.loginMailAddressAuthenticationMessage;
    co_await DialogPreset::ShowOKDialog(message + "\n\n" + inputMailAddress);
}

FrameTask MenuGUISupportDialog::differLoginAccount(std::string inputID, std::string inputPassword) {
    const PlayerState& player = status()->savedata->playerState;
    const bool isSame = inputID == player.loginId() && inputPassword == player.loginPassword();
    if (isSame) co_await DialogPreset::ShowOKCancelDialog(supportWords.loginWarringMessage);
    else co_await DialogPreset::ShowOKDialog(supportWords.differentAccountDataLoginError);
}

FrameTask MenuGUISupportDialog::PasswordFogot() { co_await Finished(MenuGUIYesNoInputTypeDialog::LoadDialog()); }

// --- the form -------------------------------------------------------------------------------------------------------

void MenuGUISupportDialog::Initialize(int index) {
    const InputFieldExtra& line = m_InputArea.at(size_t(index));
    line.m_Button->onClick.Add(this, [field = line.m_Field] { field->Focus(); });
}

const std::string& MenuGUISupportDialog::InputFieldExtra::text() const { return m_Field->text(); }

void MenuGUISupportDialog::InputFieldExtra::SetTexts(const std::string& title, const std::string& placeholder) const {
    m_Title->text(title);
    m_Placeholder->text(placeholder);
}

void MenuGUISupportDialog::InputFieldExtra::fields(Fields& f) {
    f("m_Field", m_Field)("m_Button", m_Button)("m_Title", m_Title)("m_Placeholder", m_Placeholder);
}

void MenuGUISupportDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_TitleText", m_TitleText)("m_WarningText", m_WarningText)("m_InputArea", m_InputArea);
    f("m_RegistrationButton", m_RegistrationButton)("m_CancelButton", m_CancelButton);
}

} // namespace game
