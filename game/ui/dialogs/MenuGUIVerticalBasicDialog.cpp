#include "game/ui/dialogs/MenuGUIVerticalBasicDialog.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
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

void MenuGUIVerticalBasicDialog::SetButtonTitle(const std::vector<std::string>& buttonTitles) {
    for (size_t i = 0; i < std::min(m_Buttons.size(), buttonTitles.size()); ++i) m_Buttons[i].m_Title->text(buttonTitles[i]);
}

void MenuGUIVerticalBasicDialog::SetButtonActive(int length) {
    for (int i = 0; i < maxButtonLength(); ++i) m_Buttons[size_t(i)].m_Button->object().SetActive(i < length);
}

void MenuGUIVerticalBasicDialog::SetButtonPushSound(const std::vector<std::string>& optionalPushSounds) {
    for (size_t i = 0; i < m_Buttons.size(); ++i) SetButtonPushSoundInternal(i, i < optionalPushSounds.size() ? optionalPushSounds[i] : "");
}

void MenuGUIVerticalBasicDialog::SetButtonPushSoundInternal(size_t index, const std::string& playClipId) {
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), index + 1));
    if (playClipId.empty()) onClickButtonPlaySounds[index] = &PresetAudio::PlayButtonSE;
    else onClickButtonPlaySounds[index] = [playClipId] { SoundManager::PlaySE(playClipId); };
}

void MenuGUIVerticalBasicDialog::OnShowStarted() {
    m_Title->text(title);
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), m_Buttons.size()));
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        const auto& button = m_Buttons[i].m_Button;
        button->onClick.Add(this, [this, i] { OnClickButton(int(i)); });
        if (onClickButtonPlaySounds[i]) button->onClick.Add(this, onClickButtonPlaySounds[i]);
    }
    m_Close.SetField(CommonWord.Buttons.buttonClose, [this] {
        PresetAudio::PlayPositiveSE();
        OnClickButton(OnClosedResultNumber);
    });
}

void MenuGUIVerticalBasicDialog::OnClickButton(int buttonIndex) {
    dialogProgress().dialogResult = buttonIndex;
    InvokeResult();
}

void MenuGUIVerticalBasicDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Title", m_Title)("m_Buttons", m_Buttons)("m_Close", m_Close);
}

} // namespace game
