/*
 * Mixes, measures and levels sound in memory. Master builds on the rest: it scales the wave by the
 * gap between the wanted loudness and what LoudnessOf measures, then works out one gain per frame
 * to hold the peaks down. Both channels share that gain, so the balance between left and right
 * stays.
 */
#include "tools/sounds/Wave.h"
#include "tools/sounds/Filter.h"
#include <algorithm>
#include <cmath>

namespace sounds {

size_t FramesOf(double seconds) { return size_t(std::lround(std::max(0.0, seconds) * Wave::rate)); }
float FromDecibels(float decibels) { return std::pow(10.f, decibels / 20); }
// The floor makes silence -120 decibels instead of minus infinity.
float ToDecibels(float factor) { return 20 * std::log10(std::max(factor, 1e-6f)); }

void Wave::Add(const Wave& other, size_t at, float level) {
    const size_t end = std::min(frames(), at + other.frames());
    for (size_t i = at; i < end; ++i) {
        left[i] += other.left[i - at] * level;
        right[i] += other.right[i - at] * level;
    }
}

void Wave::Scale(float factor) {
    for (auto* channel : {&left, &right})
        for (float& sample : *channel) sample *= factor;
}

float Wave::Peak() const {
    float peak = 0;
    for (const auto* channel : {&left, &right})
        for (float sample : *channel) peak = std::max(peak, std::abs(sample));
    return peak;
}

float LoudnessOf(const Wave& wave, double window) {
    const size_t length = FramesOf(window);
    // The extra block takes the frames left over at the end. It is divided by the full length too,
    // so a short rest counts as quieter.
    std::vector<double> blocks(wave.frames() / length + 1);
    for (const auto* channel : {&wave.left, &wave.right}) {
        Filter rumble(38, 0.5f);
        Shelf presence(1680, 4);
        for (size_t i = 0; i < channel->size(); ++i) {
            const float heard = presence.Step(rumble.Step((*channel)[i]).high);
            blocks[i / length] += double(heard) * heard / double(length);
        }
    }
    const auto mean = [&](double least) {
        double sum = 0;
        int count = 0;
        for (double block : blocks) {
            if (block < least) continue;
            sum += block;
            ++count;
        }
        return count ? sum / count : 0;
    };
    // Blocks under 1e-7 (-70 decibels) drop out first, then those more than 10 decibels below the
    // mean of the others. For silence the mean is 0, and 1e-12 keeps the logarithm finite.
    return 10 * float(std::log10(std::max(mean(mean(1e-7) / 10), 1e-12))) - 0.7f;
}

void Master(Wave& wave, float loudness, double window) {
    constexpr float ceiling = 0.71f;                          // others sound with it, and packed it swings a little farther
    wave.Scale(FromDecibels(loudness - LoudnessOf(wave, window)));

    const size_t ahead = FramesOf(0.003);
    const float release = std::exp(-1 / (0.08f * Wave::rate));
    std::vector<float> gain(wave.frames() + ahead, 1);
    for (size_t i = 0; i < wave.frames(); ++i) {
        const float peak = std::max(std::abs(wave.left[i]), std::abs(wave.right[i]));
        if (peak > ceiling) gain[i] = ceiling / peak;
    }
    // A peak of 1.42 gives a gain of 0.5; afterwards its distance from 1 shrinks to about a third
    // in 0.08 seconds.
    for (size_t i = 1; i < gain.size(); ++i) gain[i] = std::min(gain[i], 1 - (1 - gain[i - 1]) * release);
    float next = 1;
    for (size_t i = gain.size(); i-- > 0;) {                  // the way down begins before the peak
        // With `ahead` at 132 frames, the way down to 0.5 takes 66. The minimum can only lower a
        // gain, so the ceiling still holds.
        next = std::min(gain[i], next + 1.f / float(ahead));
        gain[i] = next;
    }
    for (size_t i = 0; i < wave.frames(); ++i) {
        wave.left[i] *= gain[i];
        wave.right[i] *= gain[i];
    }
}

} // namespace sounds
