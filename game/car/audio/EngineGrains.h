#pragma once
#include "engine/sound/SoundGenerator.h"
#include <atomic>
#include <vector>

namespace game {

/// The strokes of an engine, one after the other: each is a short recording that swells and fades, and a new one begins with
/// every turn of the engine. Slow turns take recordings of a slow engine, fast ones those of a fast one, with a blend between.
class EngineGrains : public engine::SoundGenerator {
public:
    /// Brings a recording to full scale and lets it begin and end in silence.
    static void ProcessBuffer(std::vector<float>& buffer);

    /// As many low strokes as high ones, processed.
    EngineGrains(std::vector<std::vector<float>> low, std::vector<std::vector<float>> high, std::vector<float> randOffsets);

    // Written by the game while it plays.
    std::atomic<float> rpm = 900;
    std::atomic<float> transitionRPM = 4000, transitionWidth = 1000;
    std::atomic<float> gain = 1;

    void Prepare(int rate, int channels) override;
    void Fill(float* samples, size_t frames) override;
    size_t playing() const { return m_Playing.size(); }

private:
    struct PlayingClip {
        const std::vector<float>* buffer;
        size_t position = 0;
        float gain = 1;
    };
    void BeginGrain();
    float Mix();

    std::vector<std::vector<float>> m_Low, m_High;
    std::vector<float> m_RandOffsets;                         // 0..1
    std::vector<PlayingClip> m_Playing;
    int m_Rate = 44100, m_Channels = 2;
    double m_UntilNext = 0;                                   // frames
    uint64_t m_Frame = 0;
    size_t m_Stroke = 0;
    float m_Gain = 1;                                         // follows `gain` without a step
};

} // namespace game
