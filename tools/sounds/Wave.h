#pragma once
#include <cstddef>
#include <vector>

namespace sounds {

/// Sound data of two channels, -1..1.
struct Wave {
    static constexpr int rate = 44100;                        // frames a second

    std::vector<float> left, right;

    explicit Wave(size_t frames = 0) : left(frames), right(frames) {}
    size_t frames() const { return left.size(); }
    double seconds() const { return double(frames()) / rate; }

    /// Frames beyond the end are left out.
    void Add(const Wave& other, size_t at = 0, float level = 1);
    void Scale(float factor);
    float Peak() const;
};

size_t FramesOf(double seconds);
float FromDecibels(float decibels);
float ToDecibels(float factor);

/// How loud people find it, in decibels below full scale: low tones count less, and silence between the tones does not count.
/// `window` is the length, in seconds, over which they listen: 0.1 for short effects, 0.4 for music.
float LoudnessOf(const Wave& wave, double window);

/// Gives it that loudness. Peaks that would go beyond full scale are turned down shortly before they come.
void Master(Wave& wave, float loudness, double window);

} // namespace sounds
