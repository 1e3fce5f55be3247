#include "game/sound/SEProgress.h"

namespace game {

void SEProgress::Play(const Ref<SoundClip>& audioClip, bool isLoop) const {
    if (!m_Source) return;
    m_Source->clip = audioClip;
    m_Source->loop = isLoop;
    m_Source->Play();
}

void SEProgress::StopSE() const {
    if (isPlaying()) m_Source->Stop();
}

void SEProgress::Destroy() const {
    if (!m_Source) return;
    m_Source->Stop();
    m_Source->clip = nullptr;
    engine::Destroy(&m_Source->object());
}

} // namespace game
