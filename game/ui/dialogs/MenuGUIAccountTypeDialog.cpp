#include "game/ui/dialogs/MenuGUIAccountTypeDialog.h"
#include "engine/interface/controls/InputField.h"
#include "game/sound/PresetAudio.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIAccountTypeDialog::LoadDialog(const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIAccountTypeDialog>("Dialog_AccountType", {}, resultFunction);
}

void MenuGUIAccountTypeDialog::OnShowStarted() {
    const bool isChange = isLoginActive();
    if (isChange) AskForPasswords();
    else AskForAccount();
    m_RegistrationButton.SetField(CommonWord.Buttons.buttonRegistration, [this, isChange] {
        const std::string first = m_InputArea[0].text(), second = m_InputArea[1].text(), third = m_InputArea[2].text();
        Start(isChange ? ChangePasswordTrace(first, second, third) : CreateAccountTrace(first, second, third));
        PresetAudio::PlayPositiveSE();
    });
    CloseWith(m_CancelButton, CommonWord.Buttons.buttonCancel);
    for (int i = 0; i < int(m_InputArea.size()); ++i) Initialize(i);
}

void MenuGUIAccountTypeDialog::AskForPasswords() {
    const auto& words = BootWord.MenuGUI_Support;
    m_TitleText->text(words.supportChangePassword);
    m_WarningText->text(words.changePasswordAddressDescription);
    m_InputArea[0].m_Field->limit = 32;
    m_InputArea[0].m_Field->kind = InputKind::Password;
    m_InputArea[0].SetTexts(words.nowPassword, words.herePassword);
    m_InputArea[1].SetTexts(words.newPasswordlimit, words.herePassword);
    m_InputArea[2].SetTexts(words.newPasswordConfirmation, words.herePassword);
}

void MenuGUIAccountTypeDialog::AskForAccount() {
    const auto& words = BootWord.MenuGUI_Support;
    m_TitleText->text(words.supportCreateAccount);
    m_WarningText->text(words.createAccountWarring);
    m_InputArea[0].m_Field->limit = 256;
    m_InputArea[0].m_Field->kind = InputKind::Mail;
    m_InputArea[0].SetTexts(words.mailAddress, words.hereMailAddresss);
    m_InputArea[1].SetTexts(words.passwordLimitation, words.herePassword);
    m_InputArea[2].SetTexts(words.passwordConfirmation, words.herePassword);
}

} // namespace game
