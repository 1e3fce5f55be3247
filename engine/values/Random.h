#pragma once
#include "engine/values/Vectors.h"
#include <random>

namespace engine {

/// One generator serves the whole game; a fixed seed repeats a run exactly.
class Random {
public:
    explicit Random(uint64_t seed) : m_Engine(seed) {}
    void Seed(uint64_t seed) { m_Engine.seed(seed); }

    /// The lower end can come, the upper one can't; equal ends give that number.
    int Range(int low, int high);
    /// Both ends can come.
    float Range(float low, float high);
    float Value() { return Range(0.f, 1.f); }
    Vector2 InCircle();
    Vector3 InSphere();
    Vector3 OnSphere();
    uint64_t Bits() { return m_Engine(); }

private:
    std::mt19937_64 m_Engine;
};

/// The running game's generator.
Random& Dice();

} // namespace engine
