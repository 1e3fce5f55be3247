#include "engine/sound/SoundSource.h"
#include "engine/sound/Sounds.h"
#include "engine/sound/Voice.h"
#include <cmath>

namespace engine {

void SoundSource::fields(Fields& f) {
    Component::fields(f);
    f("clip", clip)("mixer", mixer)("group", group)("volume", volume)("pitch", pitch)("pan", pan)("loop", loop);
    f("is3D", is3D)("nearDistance", nearDistance)("farDistance", farDistance)("playOnStart", playOnStart);
}

void SoundSource::OnStart() {
    if (playOnStart) Play();
}
void SoundSource::OnEnabled() { Engine::Get<Sounds>().Join(*this); }
void SoundSource::OnDisabled() { Stop(); }

void SoundSource::Play() {
    Stop();
    if (!isActive() || (!clip && !generator)) return;
    m_Playing = true;
    Engine::Get<Sounds>().GiveVoice(*this);
}

void SoundSource::Stop() {
    m_Playing = m_Paused = false;
    m_Position = 0;
    if (m_Voice) Engine::Get<Sounds>().TakeVoice(std::move(m_Voice));
}

void SoundSource::Pause() {
    if (!m_Playing) return;
    m_Paused = true;
    if (m_Voice) m_Voice->Pause();
}

void SoundSource::Resume() {
    if (!m_Paused) return;
    m_Paused = false;
    if (m_Voice) m_Voice->Resume();
}

void SoundSource::position(double seconds) {
    m_Position = clip ? std::clamp(seconds, 0.0, clip->length()) : 0;
    if (m_Voice) m_Voice->position(m_Position);
}

bool SoundSource::Advance(double seconds) {
    if (!m_Playing || generator) return true;
    if (!clip) return false;                                  // destroyed meanwhile
    if (m_Paused) return true;
    m_Position += seconds * std::max(0.f, pitch);
    if (m_Position < clip->length()) return true;
    if (!loop || clip->length() <= 0) return false;
    m_Position = std::fmod(m_Position, clip->length());
    return true;
}

} // namespace engine
