/*
 * Turns the seconds of each frame into capped, scaled game time and hands it out in fixed steps.
 * Advance comes first in a frame; TakeFixedStep is then called until it returns false.
 */
#include "engine/core/Clock.h"
#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace engine {

static constexpr double LongestFrame = 0.1;
static constexpr int MostFixedSteps = 8;                      // a frame

static float Number(float value) {
    if (std::isnan(value)) throw std::invalid_argument("a time that is not a number");
    return value;
}

void Clock::scale(float scale) { m_Scale = std::clamp(Number(scale), 0.f, 100.f); }
void Clock::fixedStep(float seconds) { m_FixedStep = std::max(Number(seconds), 0.0001f); }

void Clock::Advance(double seconds) {
    ++m_FrameCount;
    m_SinceStart += seconds;
    m_RealFrame = std::clamp(seconds, 0.0, LongestFrame);
    m_Frame = m_RealFrame * m_Scale;
    m_RealNow += m_RealFrame;
    m_Now += m_Frame;
    m_Owed += m_Frame;
    m_StepsLeft = MostFixedSteps;
}

bool Clock::TakeFixedStep() {
    if (m_Scale == 0) return false;
    // At a step of 0.02, a frame of 0.05 gives two steps and leaves 0.01 for the next. The tiny
    // allowance keeps rounding from delaying a step that is due.
    if (m_Owed + 1e-9 < m_FixedStep) return false;
    if (m_StepsLeft-- <= 0) {
        m_Owed = 0;                                           // a slow machine drops time instead of falling ever further behind
        return false;
    }
    m_Owed -= m_FixedStep;
    return true;
}

} // namespace engine
