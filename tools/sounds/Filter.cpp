#include "tools/sounds/Filter.h"
#include "tools/sounds/Wave.h"
#include <algorithm>
#include <cmath>
#include <numbers>

namespace sounds {

void Filter::Tune(float cutoff, float resonance) {
    const float share = std::clamp(cutoff / Wave::rate, 0.0002f, 0.45f);
    m_Slope = std::tan(std::numbers::pi_v<float> * share);
    m_Damping = 1 / std::max(0.5f, resonance);
    m_Scale = 1 / (1 + m_Slope * (m_Slope + m_Damping));
}

Filter::Parts Filter::Step(float sample) {
    const float high = (sample - (m_Damping + m_Slope) * m_First - m_Second) * m_Scale;
    const float band = m_Slope * high + m_First, low = m_Slope * band + m_Second;
    m_First = m_Slope * high + band;
    m_Second = m_Slope * band + low;
    return {low, band * m_Damping, high};
}

Shelf::Shelf(float cutoff, float decibels) : m_Lift(FromDecibels(decibels / 2)), m_Filter(cutoff * std::sqrt(m_Lift)) {}

float Shelf::Step(float sample) {
    const Filter::Parts parts = m_Filter.Step(sample);
    return parts.low + m_Lift * (parts.band + m_Lift * parts.high);
}

Ring::Ring(float hz, float decay) {
    const float angle = 2 * std::numbers::pi_v<float> * hz / Wave::rate;
    const float radius = std::exp(-6.9f / (std::max(decay, 0.001f) * Wave::rate));
    m_Turn = 2 * radius * std::cos(angle);
    m_Loss = -radius * radius;
    m_Gain = std::sin(angle);
}

float Ring::Step(float strike) {
    const float now = strike * m_Gain + m_Turn * m_Last + m_Loss * m_Before;
    m_Before = m_Last;
    m_Last = now;
    return now;
}

} // namespace sounds
