#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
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

void MenuGUIDialogBasic::SetButtonTitle(const std::vector<std::string>& buttonTitles) {
    for (size_t i = 0; i < std::min(_buttons.size(), buttonTitles.size()); ++i) _buttonTitles[i]->text(buttonTitles[i]);
}

void MenuGUIDialogBasic::SetButtonActive(int length) {
    for (int i = 0; i < maxButtonLength(); ++i) _buttons[size_t(i)]->object().SetActive(i < length);
}

void MenuGUIDialogBasic::SetButtonPushSound(const std::vector<std::string>& optionalPushSounds) {
    for (size_t i = 0; i < _buttons.size(); ++i) SetButtonPushSoundInternal(i, i < optionalPushSounds.size() ? optionalPushSounds[i] : "");
}

static void PlaySoundOfMode(MenuGUIDialogBasic::ButtonMode mode) {
    switch (mode) {
    case MenuGUIDialogBasic::ButtonMode::Negative: return PresetAudio::PlayNegativeSE();
    case MenuGUIDialogBasic::ButtonMode::Positive: return PresetAudio::PlayPositiveSE();
    default: return PresetAudio::PlayButtonSE();
    }
}

void MenuGUIDialogBasic::SetButtonPushSoundInternal(size_t index, const std::string& playClipId) {
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), index + 1));
    if (playClipId.empty())
        onClickButtonPlaySounds[index] = [skinner = _skinners[index]] { PlaySoundOfMode(ButtonMode(skinner->currentSkin())); };
    else onClickButtonPlaySounds[index] = [playClipId] { SoundManager::PlaySE(playClipId); };
}

void MenuGUIDialogBasic::OnShowStarted() {
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), _buttons.size()));
    for (size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i]->onClick.Add(this, [this, i] { OnClickButton(int(i)); });
        if (onClickButtonPlaySounds[i]) _buttons[i]->onClick.Add(this, onClickButtonPlaySounds[i]);
    }
}

void MenuGUIDialogBasic::OnClickButton(int buttonIndex) {
    dialogProgress().dialogResult = buttonIndex;
    InvokeResult();
}

void MenuGUIDialogBasic::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("_buttons", _buttons)("_buttonTitles", _buttonTitles)("_skinners", _skinners);
    f("_textArea", _textArea)("_scaleTextArea", _scaleTextArea)("_minTextRow", _minTextRow);
}

} // namespace game
