#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUILongMessageDialog::LoadDialog(const std::function<void(MenuGUILongMessageDialog&)>& initialFunction,
                                                                     const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUILongMessageDialog>("Dialog_LongMessage", initialFunction, resultFunction);
}

std::shared_ptr<DialogProgress> MenuGUILongMessageDialog::LoadDialog(const std::string& message, const std::string& title,
                                                                     const std::function<void()>& resultFunction) {
    const auto fill = [&](MenuGUILongMessageDialog& dialog) {
        dialog.fieldText = message;
        dialog.titleText = title;
    };
    return LoadDialog(fill, [resultFunction](DialogProgress&) {
        if (resultFunction) resultFunction();
    });
}

void MenuGUILongMessageDialog::OnShowStarted() {
    m_Title->text(titleText);
    m_TextField->text(fieldText);
    Area& text = AreaOf(m_TextField->object());
    text.anchoredPosition({text.anchoredPosition().x, 0});    // its top
    m_CloseButton.SetField(buttonTitle.value_or(CommonWord.Buttons.buttonClose), [this] {
        PresetAudio::PlayPositiveSE();
        if (onClickButton) onClickButton();
        else Close();
    });
}

void MenuGUILongMessageDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Title", m_Title)("m_TextField", m_TextField)("m_CloseButton", m_CloseButton);
}

} // namespace game
