/*
 * Sets volumes by a slider, or by buttons that move it one step of 100. VolumeSliders::Show gives
 * each field its functions and fills it; from then on a changed slider hands its value as 0..1 to
 * setValue, and Update compares positions frame by frame to switch the hum.
 */
#include "game/ui/widgets/fields/VolumeSliderField.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/SoundManager.h"
#include "game/words/MenuListWords.h"

namespace game {

void VolumeSliderField::OnCreated() {
    if (m_ReduceButton) m_ReduceButton->onClick.Add(this, [this] { Press(-1); });
    if (m_IncreaseButton) m_IncreaseButton->onClick.Add(this, [this] { Press(1); });
    if (!m_Slider) return;
    m_Slider->Range(0, 100);
    m_Slider->onChanged.Add(this, [this](float) {
        // setValue is looked up at each change, so it may be assigned after creation.
        if (setValue) setValue(m_Slider->normalized());
    });
}

void VolumeSliderField::Press(float step) {
    PresetAudio::PlaySelectButtonSE();
    if (m_Slider) m_Slider->value(m_Slider->value() + step);
}

void VolumeSliderField::Initialize(const std::string& title, const std::string& description) {
    if (m_Title) m_Title->text(title);
    if (m_Description) m_Description->text(description);
    InitializeUpdate();
}

void VolumeSliderField::InitializeUpdate() {
    if (!m_Slider || !getValue) return;
    m_Slider->normalized(getValue());
    // Remembered after the slider is set, so that filling it does not count as a change.
    preValue = m_Slider->value();
}

bool VolumeSliderField::IsChangedValue() {
    if (!m_Slider) return false;
    // Stores the new position and returns the old one, so a change is reported once; a second call
    // in the same frame finds none.
    const float before = std::exchange(preValue, m_Slider->value());
    return !Near(before, preValue);
}

void VolumeSliderField::fields(Fields& f) {
    Component::fields(f);
    f("m_Slider", m_Slider)("m_Title", m_Title)("m_Description", m_Description);
    f("m_ReduceButton", m_ReduceButton)("m_IncreaseButton", m_IncreaseButton);
}

void VolumeSliders::Show() {
    // getValue has to be set before Initialize, which leaves the slider alone without it.
    m_Bgm->getValue = [] { return SoundManager::bgmVolume(); };
    m_Bgm->setValue = [](float volume) {
        SoundManager::bgmVolume(volume);
        OptionState::bgmVolume(volume);
    };
    m_Se->getValue = [] { return SoundManager::seVolume(); };
    m_Se->setValue = [](float volume) {
        SoundManager::seVolume(volume);
        OptionState::seVolume(volume);
    };
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Volume;
    m_Bgm->Initialize(words.volumeBgm, words.volumeBgmDescription);
    m_Se->Initialize(words.volumeSe, words.volumeSeDescription);
}

void VolumeSliders::Update() {
    // Both are asked before the ||, which would otherwise skip the effects slider while the music
    // one moves and leave its preValue behind.
    const bool isBgmMoving = m_Bgm->IsChangedValue(), isSeMoving = m_Se->IsChangedValue();
    m_Hum.Set(isBgmMoving || isSeMoving);
}

void VolumeSliders::fields(Fields& f) { f("m_Bgm", m_Bgm)("m_Se", m_Se); }

} // namespace game
