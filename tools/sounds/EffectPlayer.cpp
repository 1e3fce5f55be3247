#include "tools/sounds/Effect.h"
#include "tools/sounds/Filter.h"
#include "tools/sounds/Room.h"
#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>

namespace sounds {

namespace {

constexpr float fullTurn = 2 * std::numbers::pi_v<float>;

class Chance {
public:
    explicit Chance(unsigned seed) : m_Bits(seed) {}
    float Next() { return float(m_Bits() >> 8) / float(1 << 24); }        // 0..1
    float Around() { return Next() * 2 - 1; }

private:
    std::mt19937 m_Bits;
};

/// One strike of a layer. In a loop everything random comes again with each round, so that the end fits the beginning.
class Strike {
public:
    Strike(const Layer& layer, float transposed, size_t loopFrames, unsigned seed)
        : m_Layer(layer), m_Transposed(transposed), m_LoopFrames(loopFrames), m_Seed(seed) {}

    std::vector<float> Sound(size_t frames) const {
        std::vector<float> sound = m_LoopFrames && m_Layer.tone == Tone::Pulses ? PulseLoop(frames) : Begin(frames);
        if (!m_Layer.modes.empty()) RingModes(sound);
        if (m_Layer.pass != Pass::All) PassFilter(sound);
        if (m_Layer.drive > 0) {
            BringToFullScale(sound);
            for (float& sample : sound) sample = std::tanh(sample * (1 + m_Layer.drive));
        }
        Filter rumble(25);                                    // pulses push one way only: what stays of that would eat the loudness
        for (float& sample : sound) sample = rumble.Step(sample).high;
        for (size_t i = 0; i < frames; ++i) sound[i] *= Envelope(SecondsAt(i));
        BringToFullScale(sound);
        return sound;
    }

private:
    std::vector<float> Begin(size_t frames) const {
        std::vector<float> sound(frames);
        Chance chance(m_Seed), firing(1);                     // pulses of all layers come together
        float phase = 0, bending = 0, strength = 1, length = 1;
        size_t pulse = 0;
        for (size_t i = 0; i < frames; ++i) {
            if (m_LoopFrames && i % m_LoopFrames == 0) {
                chance = Chance(m_Seed);
                firing = Chance(1);
                phase = bending = 0;
                pulse = 0;
            }
            const float step = Fitting(m_Layer.pitch.At(SecondsAt(i)) * m_Transposed) / Wave::rate;
            sound[i] = Sample(phase, bending, pulse, step, chance) * strength;
            bending = std::fmod(bending + step * m_Layer.ratio, 1.f);
            phase += step / length;
            if (phase < 1) continue;
            phase -= std::floor(phase);
            ++pulse;
            if (m_Layer.tone != Tone::Pulses) continue;
            length = 1 + 0.06f * m_Layer.scatter * firing.Around();
            strength = 1 - 0.4f * m_Layer.scatter * firing.Next();
        }
        return sound;
    }

    /// Pulses are a little uneven, and a foot on the pedal is never still. Yet those of a loop fill its round exactly: nobody hears
    /// where it begins anew.
    std::vector<float> PulseLoop(size_t frames) const {
        const size_t count = size_t(std::lround(Fitting(m_Layer.pitch.At(0) * m_Transposed) * SecondsAt(m_LoopFrames - 1)));
        std::vector<float> ends(count), strengths(count), sound(frames);
        Chance firing(1), chance(m_Seed);                     // pulses of all layers come together
        float end = 0;
        for (size_t i = 0; i < count; ++i) {
            const float turn = fullTurn * float(i) / float(count);
            const float foot = m_Layer.scatter > 0 ? std::sin(turn) + 0.7f * std::sin(3 * turn + 1) : 0;
            ends[i] = end += 1 + 0.06f * m_Layer.scatter * firing.Around() + 0.011f * foot;
            strengths[i] = m_Layer.pattern[i % m_Layer.pattern.size()] * (1 + 0.05f * foot - 0.4f * m_Layer.scatter * firing.Next());
        }
        for (size_t i = 0, pulse = 0; i < frames; ++i) {
            if (i % m_LoopFrames == 0) chance = Chance(m_Seed), pulse = 0;
            const float at = float(i % m_LoopFrames) / float(m_LoopFrames) * end;
            while (pulse + 1 < count && at >= ends[pulse]) ++pulse;
            const float begin = pulse ? ends[pulse - 1] : 0;
            sound[i] = strengths[pulse] * Push((at - begin) / (ends[pulse] - begin), chance);
        }
        return sound;
    }

    static float Push(float phase, Chance& chance) { return std::exp(-9 * phase) * (1 + 0.5f * chance.Around()); }

    float SecondsAt(size_t frame) const { return float(m_LoopFrames ? frame % m_LoopFrames : frame) / Wave::rate; }

    /// In a loop, what is steady is moved a little so that whole turns fit in.
    float Fitting(float hz) const {
        if (!m_LoopFrames) return hz;
        const float round = float(m_LoopFrames) / Wave::rate;
        return std::max(1.f, std::round(hz * round)) / round;
    }

    float Sample(float phase, float bending, size_t pulse, float step, Chance& chance) const {
        switch (m_Layer.tone) {
        case Tone::Sine: return std::sin(fullTurn * phase + m_Layer.depth * std::sin(fullTurn * bending));
        case Tone::Triangle: return 1 - 4 * std::abs(phase - 0.5f);
        case Tone::Saw: return 1 - 2 * phase;
        case Tone::Square: return phase < 0.5f ? 1.f : -1.f;
        case Tone::Noise: return chance.Around();
        case Tone::Pulses: return m_Layer.pattern[pulse % m_Layer.pattern.size()] * Push(phase, chance);
        case Tone::Grains: return chance.Next() < step ? chance.Around() : 0;
        }
        return 0;
    }

    void RingModes(std::vector<float>& sound) const {
        std::vector<Ring> rings;
        for (const Mode& mode : m_Layer.modes) rings.emplace_back(mode.hz * m_Transposed, mode.decay);
        const size_t strikeFrames = m_LoopFrames ? sound.size() : FramesOf(m_Layer.attack + m_Layer.hold + 0.002);
        for (size_t i = 0; i < sound.size(); ++i) {
            const float strike = i < strikeFrames ? sound[i] : 0;
            float ringing = 0;
            for (size_t mode = 0; mode < rings.size(); ++mode) ringing += rings[mode].Step(strike) * m_Layer.modes[mode].level;
            sound[i] = ringing;
        }
    }

    void PassFilter(std::vector<float>& sound) const {
        Filter filter(1000);
        for (size_t i = 0; i < sound.size(); ++i) {
            if (i % 16 == 0) filter.Tune(m_Layer.cutoff.At(SecondsAt(i)), m_Layer.resonance);
            const Filter::Parts parts = filter.Step(sound[i]);
            sound[i] = m_Layer.pass == Pass::Low ? parts.low : m_Layer.pass == Pass::Band ? parts.band : parts.high;
        }
    }

    float Envelope(float seconds) const {
        float level = std::max(0.f, m_Layer.swell.At(seconds));
        const float turn = fullTurn * Fitting(m_Layer.flutter * (m_LoopFrames ? m_Transposed : 1)) * seconds;
        if (m_Layer.flutter > 0) level *= 1 - m_Layer.flutterDepth * (0.5f + 0.5f * std::sin(turn));
        if (m_LoopFrames) return level;
        if (seconds < m_Layer.attack) return level * seconds / m_Layer.attack;
        const float falling = seconds - m_Layer.attack - m_Layer.hold;
        if (falling <= 0 || !m_Layer.modes.empty()) return level;
        return level * std::exp(-6.9f * falling / m_Layer.decay);
    }

    static void BringToFullScale(std::vector<float>& sound) {
        float peak = 0;
        for (float sample : sound) peak = std::max(peak, std::abs(sample));
        for (float& sample : sound) sample /= std::max(peak, 1e-6f);
    }

    const Layer& m_Layer;
    float m_Transposed;
    size_t m_LoopFrames;
    unsigned m_Seed;
};

void AddStrike(const Layer& layer, const std::vector<float>& sound, size_t at, float level, Wave& dry, Wave& heard) {
    for (size_t i = 0; i < sound.size() && at + i < dry.frames(); ++i) {
        const float pan = std::clamp(layer.pan.At(float(i) / Wave::rate), -1.f, 1.f);
        const float left = sound[i] * level * std::sqrt((1 - pan) / 2), right = sound[i] * level * std::sqrt((1 + pan) / 2);
        dry.left[at + i] += left;
        dry.right[at + i] += right;
        heard.left[at + i] += left * layer.room;
        heard.right[at + i] += right * layer.room;
    }
}

float EndOf(const Layer& layer) {
    float end = layer.at, gap = layer.every;
    for (int i = 1; i < layer.repeat; ++i, gap *= layer.faster) end += gap * (1 + layer.scatter);
    return end + layer.Seconds();
}

Wave Loop(const Effect& effect, float transposed) {
    const size_t round = FramesOf(effect.loop);
    Wave dry(round * 2), heard(round * 2);                    // in the second round, filters and room have settled
    unsigned seed = 1;
    for (const Layer& layer : effect.layers) {
        const std::vector<float> sound = Strike(layer, transposed, round, seed++).Sound(round * 2);
        AddStrike(layer, sound, 0, layer.level, dry, heard);
    }
    dry.Add(RoomOf(heard, effect.roomSeconds, effect.roomSize));
    Wave settled;
    settled.left.assign(dry.left.begin() + ptrdiff_t(round), dry.left.end());
    settled.right.assign(dry.right.begin() + ptrdiff_t(round), dry.right.end());
    return settled;
}

/// Scene changes wait until all effects have ended.
void CutSilentEnd(Wave& wave) {
    const float silent = wave.Peak() * FromDecibels(-55);
    size_t end = wave.frames();
    while (end > 0 && std::max(std::abs(wave.left[end - 1]), std::abs(wave.right[end - 1])) < silent) --end;
    const size_t fade = std::min(end, FramesOf(0.01));
    for (auto* channel : {&wave.left, &wave.right}) {
        channel->resize(end);
        for (size_t i = 0; i < fade; ++i) (*channel)[end - 1 - i] *= float(i) / float(fade);
    }
}

Wave Once(const Effect& effect) {
    float seconds = 0;
    bool hasRoom = false;
    for (const Layer& layer : effect.layers) {
        seconds = std::max(seconds, EndOf(layer));
        hasRoom |= layer.room > 0;
    }
    Wave dry(FramesOf(seconds + (hasRoom ? effect.roomSeconds : 0))), heard(dry.frames());
    unsigned seed = 1;
    for (const Layer& layer : effect.layers) {
        Chance chance(seed * 7919);
        float at = layer.at, gap = layer.every, level = layer.level, transposed = 1;
        for (int i = 0; i < layer.repeat; ++i) {
            const std::vector<float> sound = Strike(layer, transposed, 0, seed++).Sound(FramesOf(layer.Seconds()));
            AddStrike(layer, sound, FramesOf(at), level * (1 - layer.scatter * 0.5f * chance.Next()), dry, heard);
            at += gap * (1 + layer.scatter * chance.Around());
            gap *= layer.faster;
            level *= layer.fade;
            transposed *= std::exp2(layer.rise / 12) * (1 + layer.scatter * 0.06f * chance.Around());
        }
    }
    dry.Add(RoomOf(heard, effect.roomSeconds, effect.roomSize));
    CutSilentEnd(dry);
    return dry;
}

} // namespace

Wave Play(const Effect& effect, float transposed) {
    Wave wave = effect.loop > 0 ? Loop(effect, transposed) : Once(effect);
    Master(wave, effect.loudness, 0.1);
    return wave;
}

} // namespace sounds
