#pragma once
#include "game/sound/SoundManager.h"

namespace game {

/// As long as it lives, the music rests. What was silent before stays silent after.
class MusicRest {
public:
    explicit MusicRest(float fadeDuration) : m_FadeDuration(fadeDuration), m_WasPlaying(SoundManager::isPlayingBGM()) {
        if (m_WasPlaying) SoundManager::PauseBGM(fadeDuration);
    }
    ~MusicRest() {
        if (m_WasPlaying) SoundManager::ResumeBGM(m_FadeDuration);
    }
    MusicRest(const MusicRest&) = delete;

private:
    float m_FadeDuration;
    bool m_WasPlaying;
};

} // namespace game
