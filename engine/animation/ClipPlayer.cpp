/*
 * Plays one clip at a time. Begin sets up the binding and rewinds the time, Step moves the time
 * on, notes the due events and writes the values, and TellEvents makes the calls afterwards.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/animation/AnimationService.h"

namespace engine {

void ClipPlayer::fields(Fields& f) {
    Component::fields(f);
    f("clips", clips)("playOnStart", playOnStart);
}

void ClipPlayer::OnEnabled() { Engine::Get<AnimationService>().Join(*this); }
void ClipPlayer::OnStart() {
    if (playOnStart && !clips.empty() && !playing()) Begin(0);
}

int ClipPlayer::IndexOf(const std::string& clip) const {
    for (size_t i = 0; i < clips.size(); ++i)
        if (clips[i] && clips[i]->name == clip) return int(i);
    return -1;
}

void ClipPlayer::speed(const std::string& clip, float speed) {
    const int index = IndexOf(clip);
    if (index < 0) return;
    // Speeds go by the clip's index. Those not set stay at 1, which Step also assumes for an index
    // beyond the vector.
    m_Speeds.resize(clips.size(), 1);
    m_Speeds[size_t(index)] = speed;
}

void ClipPlayer::Begin(int index) {
    if (index < 0 || !clips[size_t(index)]) return;
    if (!m_Binding || m_Binding->clip() != clips[size_t(index)]) m_Binding = std::make_unique<TrackBinding>(clips[size_t(index)], object());
    m_Playing = index;
    m_Time = 0;
    m_Told = -1;
}

void ClipPlayer::Play(const std::string& clip) {
    if (!playing(clip)) PlayNow(clip);
}
void ClipPlayer::PlayNow(const std::string& clip) { Begin(IndexOf(clip)); }

void ClipPlayer::Step(std::vector<Ref<Object>>& changed) {
    if (!playing() || !m_Binding->clip()) return;
    const auto& clip = *m_Binding->clip();
    m_Time += Time().frame() * (size_t(m_Playing) < m_Speeds.size() ? m_Speeds[size_t(m_Playing)] : 1);
    const bool isOver = !clip.repeats() && m_Time >= clip.length;
    // A clip that does not repeat is held at its end: with length 1 and a time of 1.02, second 1
    // is written and events up to it are due.
    const double now = isOver ? clip.length : m_Time;
    m_Due = clip.EventsBetween(std::exchange(m_Told, now), now);
    // Ended before the calls are made, so that Play in one of them can start the same clip again.
    if (isOver) m_Playing = -1;
    m_Binding->Write(clip.SecondAfter(now), changed);
}

void ClipPlayer::TellEvents() {
    for (const auto* event : std::exchange(m_Due, {}))
        if (object().isActive()) object().Call(event->call, event->with);
}

} // namespace engine
