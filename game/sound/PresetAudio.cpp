#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"

namespace game {

static constexpr const char* buttonSE = "SE_MN_00000001";
static constexpr const char* selectSE = "SE_MN_00000002";
static constexpr const char* slideSE = "SE_MN_00000005";

void PresetAudio::PlayButtonSE() { SoundManager::PlaySE(buttonSE); }
void PresetAudio::PlayPositiveSE() { SoundManager::PlaySE(buttonSE); }
void PresetAudio::PlayNegativeSE() { SoundManager::PlaySE("SE_MN_00000003"); }
void PresetAudio::PlaySelectButtonSE() { SoundManager::PlaySE(selectSE); }
void PresetAudio::PlaySlideLButtonSE() { SoundManager::PlaySE(slideSE); }
void PresetAudio::PlaySlideRButtonSE() { SoundManager::PlaySE(slideSE); }
void PresetAudio::PlaySliderSE(bool isLoop) { SoundManager::PlaySE(selectSE, true, isLoop); }
void PresetAudio::StopSliderSE() { SoundManager::ChangeSELoop(selectSE, false); }
void PresetAudio::PlayLockSE(bool) { SoundManager::PlaySE(buttonSE); }
void PresetAudio::PlayMiniSelectButtonSE() { SoundManager::PlaySE("SE_MN_00000007"); }
void PresetAudio::PlayChangeTabButtonSE() { SoundManager::PlaySE(buttonSE); }
void PresetAudio::PlayEngineKeySE() { SoundManager::PlaySE("Title_Tap"); }
void PresetAudio::PlayGasRecoverySE() { SoundManager::PlaySE("SE_MN_00000009"); }
void PresetAudio::PlayCashSE() { SoundManager::PlaySE("SE_MN_00000010"); }

void PresetAudio::PlayTalkingVoice(int voiceIndex) {
    static constexpr std::array voices{"SE_MN_00000010", "SE_MN_00000009", "SE_MN_00000007"};
    if (size_t(voiceIndex) < voices.size()) SoundManager::PlaySE(voices[size_t(voiceIndex)]);
}

} // namespace game
