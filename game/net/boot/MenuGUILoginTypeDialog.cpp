#include "game/net/boot/MenuGUILoginTypeDialog.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/words/BootWords.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUILoginTypeDialog::LoadDialog(const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUILoginTypeDialog>("Dialog_LoginType", {}, resultFunction);
}

void MenuGUILoginTypeDialog::OnShowStarted() {
    const auto& words = BootWord.MenuGUI_Support;
    m_TitleText->text(words.supportLogin);
    m_InputArea[0].SetTexts(words.mailAddress, words.hereMailAddresss);
    m_InputArea[1].SetTexts(words.password, words.herePassword);
    m_LoginButton.SetField(words.supportLogin, [this] {
        PresetAudio::PlayPositiveSE();
        Start(differLoginAccount(m_InputArea[0].text(), m_InputArea[1].text()));
    });
    m_PasswordFogotButton.SetField(words.fogotPassword, [this] {
        PresetAudio::PlayPositiveSE();
        Start(PasswordFogot());
    });
    CloseWith(m_CancelButton, CommonWord.Buttons.buttonCancel);
    for (int i = 0; i < int(m_InputArea.size()); ++i) Initialize(i);
}

void MenuGUILoginTypeDialog::fields(Fields& f) {
    MenuGUISupportDialog::fields(f);
    f("m_LoginButton", m_LoginButton)("m_PasswordFogotButton", m_PasswordFogotButton);
}

} // namespace game
