#pragma once
#include <cstdint>

namespace engine {

/// All times come from the argument of `Engine::Frame`. A frame counts for 0.1 s at the most, so that one hitch neither
/// throws a car past a mark nor skips an animation.
class Clock {
public:
    float frame() const { return float(m_Frame); }            // game seconds since the last frame; 0 while paused
    float realFrame() const { return float(m_RealFrame); }
    double now() const { return m_Now; }                      // game time
    double realNow() const { return m_RealNow; }
    double sinceStart() const { return m_SinceStart; }        // uncapped, for time-outs and measurements
    double sinceScene() const { return m_Now - m_SceneBegan; } // game time since the last single load
    uint64_t frameCount() const { return m_FrameCount; }

    float scale() const { return m_Scale; }
    /// 0..100; 0 pauses, from the next frame on. Not a number throws.
    void scale(float scale);
    float fixedStep() const { return m_FixedStep; }
    /// Game seconds, 0.0001 and up.
    void fixedStep(float seconds);

    // For the engine.
    void Advance(double seconds);
    /// True as long as this frame owes another fixed step.
    bool TakeFixedStep();
    void SceneBegins() { m_SceneBegan = m_Now; }

private:
    double m_Frame = 0, m_RealFrame = 0, m_Now = 0, m_RealNow = 0, m_SinceStart = 0, m_SceneBegan = 0;
    double m_Owed = 0;                                        // game time not yet used up by fixed steps
    int m_StepsLeft = 0;
    float m_Scale = 1, m_FixedStep = 0.02f;
    uint64_t m_FrameCount = 0;
};

/// The running engine's clock.
Clock& Time();

} // namespace engine
