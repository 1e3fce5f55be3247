/*
 * Builds an engine's sound from overlapping grains. Fill counts down the frames to the next turn,
 * lets BeginGrain queue a low stroke, a high one or both, and has Mix add up what is playing.
 * Prepare has to come first, as it sets the rate, the channels and the first wait.
 */
#include "game/car/audio/EngineGrains.h"
#include "engine/values/Numbers.h"
#include <algorithm>
#include <cmath>

namespace game {

void EngineGrains::ProcessBuffer(std::vector<float>& buffer) {
    float peak = 0;
    for (const float sample : buffer) peak = std::max(peak, std::abs(sample));
    if (!(peak > 0) || !std::isfinite(peak)) return std::fill(buffer.begin(), buffer.end(), 0.f);
    const float half = float(buffer.size()) * 0.5f;
    for (size_t i = 0; i < buffer.size(); ++i) {
        const size_t fromEnd = std::min(i, buffer.size() - 1 - i);
        // For 8 samples the factors, before the peak is divided out, are 0, 1/4, 2/4, 3/4 and the
        // same back down.
        buffer[i] *= float(fromEnd) / half / peak;
    }
}

EngineGrains::EngineGrains(std::vector<std::vector<float>> low, std::vector<std::vector<float>> high, std::vector<float> randOffsets)
    : m_Low(std::move(low)), m_High(std::move(high)), m_RandOffsets(std::move(randOffsets)) {
    m_Playing.reserve(64);
}

void EngineGrains::Prepare(int rate, int channels) {
    m_Rate = rate;
    m_Channels = channels;
    m_UntilNext = rate * 60.0 / std::max(1.f, rpm.load());
    m_Gain = gain;
}

void EngineGrains::BeginGrain() {
    const float now = std::max(1.f, rpm.load()), fast = transitionRPM, width = std::max(1.f, transitionWidth.load());
    const double period = m_Rate * 60.0 / now;
    // Adding keeps the left-over fraction of a frame. At 900 rpm and 44100 frames a second a turn
    // is 2940 frames, stretched by up to a tenth. m_RandOffsets must not be empty.
    m_UntilNext += period * (1 + 0.1 * double(m_RandOffsets[m_Frame % m_RandOffsets.size()]));
    m_Stroke = (m_Stroke + 1) % m_Low.size();
    // At 3500, with a transition of 4000 and a width of 1000, both engines get half.
    const float share = engine::Clamp01((now - (fast - width)) / width);         // of the fast engine
    // Grains point into m_Low and m_High, so those lists must not change while grains play.
    if (share < 1) m_Playing.push_back({&m_Low[m_Stroke], 0, 1 - share});
    if (share > 0) m_Playing.push_back({&m_High[m_Stroke], 0, share});
}

float EngineGrains::Mix() {
    float sum = 0;
    for (PlayingClip& clip : m_Playing)
        if (clip.position < clip.buffer->size()) sum += clip.gain * (*clip.buffer)[clip.position++];
    return std::clamp(sum, -1.f, 1.f);
}

void EngineGrains::Fill(float* samples, size_t frames) {
    const float gainStep = frames ? (gain - m_Gain) / float(frames) : 0;
    for (size_t i = 0; i < frames; ++i, ++m_Frame) {
        if (--m_UntilNext <= 0 && !m_Low.empty()) BeginGrain();
        const float sample = Mix() * (m_Gain += gainStep);
        for (int channel = 0; channel < m_Channels; ++channel) *samples++ = sample;
    }
    // Mix skips finished grains, so their removal can wait until the block is done.
    std::erase_if(m_Playing, [](const PlayingClip& clip) { return clip.position >= clip.buffer->size(); });
}

} // namespace game
