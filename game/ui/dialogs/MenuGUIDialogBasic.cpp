#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIDialogBasic::LoadDialog(const std::function<void(MenuGUIDialogBasic&)>& initialFunction,
                                                                    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return LoadDialog("Dialog_Basic", initialFunction, resultFunction);
}

std::shared_ptr<DialogProgressBasic> MenuGUIDialogBasic::LoadDialog(const std::string& dialogName,
                                                                    const std::function<void(MenuGUIDialogBasic&)>& initialFunction,
                                                                    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIDialogBasic>(dialogName, initialFunction, resultFunction);
}

// --- the message ----------------------------------------------------------------------------------------------------

void MenuGUIDialogBasic::text(const std::string& message) {
    if (message == _textAreaText) return;
    _textAreaText = message;
    ApplyText();
}

void MenuGUIDialogBasic::ApplyText() {
    _textArea->text(_textAreaText);
    const auto lines = std::count(_textAreaText.begin(), _textAreaText.end(), '\n') + 1;
    _scaleTextArea->text(std::string(size_t(std::max<ptrdiff_t>(_minTextRow, lines)), '\n'));
}

// --- the buttons ----------------------------------------------------------------------------------------------------

void MenuGUIDialogBasic::SetButtonSetting(const std::vector<ButtonSetting>& buttonSettings) {
    SetButtonActive(int(buttonSettings.size()));
    for (size_t i = 0; i < std::min(_buttons.size(), buttonSettings.size()); ++i) {
        _skinners[i]->SetSkins(int(buttonSettings[i].buttonMode));
        _buttonTitles[i]->text(buttonSettings[i].buttonTitle);
        SetButtonPushSoundInternal(i, buttonSettings[i].optionalPushSound);
    }
}

void MenuGUIDialogBasic::SetButtonMode(const std::vector<ButtonMode>& buttonModes) {
    for (size_t i = 0; i < std::min(_buttons.size(), buttonModes.size()); ++i) _skinners[i]->SetSkins(int(buttonModes[i]));
}

std::vector<TitleInButtonField> MenuGUIDialogBasic::buttons() const {
    std::vector<TitleInButtonField> all;
    for (size_t i = 0; i < _buttons.size(); ++i) all.push_back({_buttons[i], _buttonTitles[i]});
    return all;
}

void MenuGUIDialogBasic::PlayUsualSound(size_t index) const {
    switch (ButtonMode(_skinners[index]->currentSkin())) {
    case ButtonMode::Negative: return PresetAudio::PlayNegativeSE();
    case ButtonMode::Positive: return PresetAudio::PlayPositiveSE();
    default: return PresetAudio::PlayButtonSE();
    }
}

void MenuGUIDialogBasic::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("_buttons", _buttons)("_buttonTitles", _buttonTitles)("_skinners", _skinners);
    f("_textArea", _textArea)("_scaleTextArea", _scaleTextArea)("_minTextRow", _minTextRow);
}

} // namespace game
