#include "game/ui/dialogs/MenuGUIButtonDialogBase.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"

namespace game {

void MenuGUIButtonDialogBase::SetButtonTitle(const std::vector<std::string>& buttonTitles) {
    const auto all = buttons();
    for (size_t i = 0; i < std::min(all.size(), buttonTitles.size()); ++i) all[i].m_Title->text(buttonTitles[i]);
}

void MenuGUIButtonDialogBase::SetButtonActive(int length) {
    int index = 0;
    for (const TitleInButtonField& button : buttons()) button.m_Button->object().SetActive(index++ < length);
}

void MenuGUIButtonDialogBase::SetButtonPushSound(const std::vector<std::string>& optionalPushSounds) {
    const size_t count = buttons().size();
    for (size_t i = 0; i < count; ++i) SetButtonPushSoundInternal(i, i < optionalPushSounds.size() ? optionalPushSounds[i] : "");
}

void MenuGUIButtonDialogBase::SetButtonPushSoundInternal(size_t index, const std::string& playClipId) {
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), index + 1));
    if (playClipId.empty()) onClickButtonPlaySounds[index] = [this, index] { PlayUsualSound(index); };
    else onClickButtonPlaySounds[index] = [playClipId] { SoundManager::PlaySE(playClipId); };
}

void MenuGUIButtonDialogBase::PlayUsualSound(size_t) const { PresetAudio::PlayButtonSE(); }

void MenuGUIButtonDialogBase::OnShowStarted() {
    const auto all = buttons();
    onClickButtonPlaySounds.resize(std::max(onClickButtonPlaySounds.size(), all.size()));
    for (size_t i = 0; i < all.size(); ++i)
        all[i].m_Button->onClick.Add(this, [this, i] {
            OnClickButton(int(i));
            if (onClickButtonPlaySounds[i]) onClickButtonPlaySounds[i]();
        });
}

void MenuGUIButtonDialogBase::OnClickButton(int buttonIndex) {
    dialogProgress().dialogResult = buttonIndex;
    InvokeResult();
}

} // namespace game
