#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIVerticalBasicDialog::LoadDialog(
    const std::function<void(MenuGUIVerticalBasicDialog&)>& initialFunction,
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIVerticalBasicDialog>("Dialog_VerticalBasic", initialFunction, resultFunction);
}

void MenuGUIVerticalBasicDialog::SetButtonSetting(const std::vector<ButtonSetting>& buttonSettings) {
    SetButtonActive(int(buttonSettings.size()));
    for (size_t i = 0; i < std::min(m_Buttons.size(), buttonSettings.size()); ++i) {
        m_Buttons[i].m_Title->text(buttonSettings[i].buttonTitle);
        SetButtonPushSoundInternal(i, buttonSettings[i].optionalPushSound);
    }
}

void MenuGUIVerticalBasicDialog::OnShowStarted() {
    MenuGUIButtonDialogBase::OnShowStarted();
    m_Title->text(title);
    m_Close.SetField(CommonWord.Buttons.buttonClose, [this] {
        PresetAudio::PlayPositiveSE();
        OnClickButton(OnClosedResultNumber);
    });
}

void MenuGUIVerticalBasicDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Title", m_Title)("m_Buttons", m_Buttons)("m_Close", m_Close);
}

} // namespace game
