#pragma once
#include <cstddef>

namespace engine {

/// Computes a sound while it plays. `Fill` runs on the sound thread, never while `Prepare` does, and not after the source's
/// `Stop` has returned; it may read only atomics and what `Prepare` gave it.
class SoundGenerator {
public:
    virtual ~SoundGenerator() = default;
    virtual void Prepare(int rate, int channels) = 0;
    /// Interleaved, `frames` times as many as there are channels.
    virtual void Fill(float* samples, size_t frames) = 0;
};

} // namespace engine
