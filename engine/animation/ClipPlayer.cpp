#include "engine/animation/ClipPlayer.h"
#include "engine/animation/AnimationService.h"
#include <cmath>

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
    m_DueClip = m_Binding->clip();
    if (clip.loop && clip.length > 0) {
        m_Due = m_Time;
        m_Binding->Write(float(std::fmod(m_Time, clip.length)), changed);
        return;
    }
    m_Due = std::min(m_Time, double(clip.length));
    m_Binding->Write(float(m_Due), changed);
    if (m_Time >= clip.length) m_Playing = -1;
}

void ClipPlayer::TellEvents() {
    const auto clip = std::exchange(m_DueClip, nullptr);
    if (!clip) return;
    const double from = std::exchange(m_Told, m_Due);
    const bool repeats = clip->loop && clip->length > 0;
    for (int pass = repeats ? std::max(0, int(from / clip->length)) : 0; pass <= (repeats ? int(m_Due / clip->length) : 0); ++pass)
        for (const auto& event : clip->events) {
            const double at = event.at + double(pass) * clip->length;
            if (at > from && at <= m_Due && object().isActive()) object().Call(event.call, event.with);
        }
}

} // namespace engine
