#include "game/menus/home/MenuGUI_Menu_MenuList_Volume.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/widgets/fields/VolumeSliderField.h"
#include "game/words/MenuListWords.h"

namespace game {

FrameTask MenuGUI_Menu_MenuList_Volume::Initialize(bool isStart, bool) {
    if (isStart) {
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
    }
    const auto& words = MenuListWord.MenuGUI_Menu_MenuList_Volume;
    m_Bgm->Initialize(words.volumeBgm, words.volumeBgmDescription);
    m_Se->Initialize(words.volumeSe, words.volumeSeDescription);
    co_return;
}

void MenuGUI_Menu_MenuList_Volume::LateUpdateAfter() {
    if (isScreenControlPossible()) PlaySliderSE(m_Bgm->IsChangedValue() || m_Se->IsChangedValue());
}

void MenuGUI_Menu_MenuList_Volume::OnHideStarted() {
    PlaySliderSE(false);                                      // a finger may still move one
    OptionState::SavePrefs();
}

void MenuGUI_Menu_MenuList_Volume::PlaySliderSE(bool isMoving) {
    if (std::exchange(preChanged, isMoving) == isMoving) return;
    if (isMoving) PresetAudio::PlaySliderSE(true);
    else PresetAudio::StopSliderSE();
}

void MenuGUI_Menu_MenuList_Volume::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_Bgm", m_Bgm)("m_Se", m_Se);
}

} // namespace game
