#include "game/ui/dialogs/MenuGUIYesNoInputTypeDialog.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIYesNoInputTypeDialog::LoadDialog(
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIYesNoInputTypeDialog>("Dialog_InputYesNoType", {}, resultFunction);
}

void MenuGUIYesNoInputTypeDialog::OnShowStarted() {
    const auto& words = BootWord.MenuGUI_Support;
    const bool isChange = isLoginActive();
    m_TitleText->text(isChange ? words.supportChangeMailAddress : words.passwordResetTitle);
    m_WarningText->text(isChange ? words.changeMailAddressDescription : words.passwordResetMessage);
    m_InputArea.front().SetTexts(isChange ? words.newMailAddress.text() : "", words.hereMailAddresss);
    Initialize(0);

    m_RegistrationButton.SetField(isChange ? CommonWord.Buttons.buttonRegistration : CommonWord.Buttons.buttonMailSend, [this] {
        PresetAudio::PlayPositiveSE();
        Start(ResetPasswordSendMail(m_InputArea.front().text()));
    });
    CloseWith(m_CancelButton, CommonWord.Buttons.buttonCancel);
}

} // namespace game
