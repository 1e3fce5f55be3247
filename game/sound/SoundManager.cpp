#include "game/sound/SoundManager.h"
#include "engine/values/Numbers.h"

namespace game {

static constexpr const char* bgmVolumeParameter = "BGMVolume";
static constexpr const char* seVolumeParameter = "SEVolume";

static PerRun<SoundManager::InitializeVolumes> volumeInitializer;

void SoundManager::initializeVolumes(InitializeVolumes initialize) { *volumeInitializer = std::move(initialize); }

void SoundManager::bgmVolume(float volume) { Write(instance()->m_BgmVolume, volume, bgmVolumeParameter); }
void SoundManager::seVolume(float volume) { Write(instance()->m_SeVolume, volume, seVolumeParameter); }
void SoundManager::se2DVolume(float volume) { Write(instance()->m_Se2DVolume, volume, "2DSEVolume"); }
void SoundManager::se3DVolume(float volume) { Write(instance()->m_Se3DVolume, volume, "3DSEVolume"); }

void SoundManager::Write(float& stored, float volume, const char* parameter) {
    const float clamped = std::clamp(volume, minVolume, maxVolume);
    if (Near(clamped, stored)) return;
    stored = clamped;
    audioMixer()->Volume(parameter, clamped);
}

Ref<Mixer> SoundManager::audioMixer() { return PackagedResources().Record<Mixer>(); }

void SoundManager::Route(SoundSource& source, const char* mixerGroup) {
    source.mixer = audioMixer();
    source.group = mixerGroup;
}

void SoundManager::OnStart() {
    if (*volumeInitializer) {
        float bgm = m_BgmVolume, se = m_SeVolume;
        (*volumeInitializer)(bgm, se);
        m_BgmVolume = std::clamp(bgm, minVolume, maxVolume);
        m_SeVolume = std::clamp(se, minVolume, maxVolume);
    }
    audioMixer()->Volume(bgmVolumeParameter, m_BgmVolume);
    audioMixer()->Volume(seVolumeParameter, m_SeVolume);
    StartMusic();
}

} // namespace game
