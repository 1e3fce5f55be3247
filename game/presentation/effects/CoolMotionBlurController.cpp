/*
 * Keeps the wanted state and strength of the blur and passes them on. Both may be set before
 * OnStart, which finds the effect and then applies what was stored.
 */
#include "game/presentation/effects/CoolMotionBlurController.h"
#include "game/presentation/effects/ImageFilters.h"

namespace game {

void CoolMotionBlurController::OnStart() {
    m_CoolMotionBlur = Get<CoolMotionBlur>();
    blurEnabled(m_BlurEnabled);
    value(_value);
}

void CoolMotionBlurController::blurEnabled(bool isEnabled) {
    m_BlurEnabled = isEnabled;
    if (m_CoolMotionBlur) m_CoolMotionBlur->enabled(isEnabled);
}

void CoolMotionBlurController::value(float strength) {
    _value = strength;
    if (m_CoolMotionBlur) m_CoolMotionBlur->sampleDist = strength;
}

// Anything else that switched the effect on during the frame is overruled here; it is never
// switched on from here.
void CoolMotionBlurController::OnLateUpdate() {
    if (!m_BlurEnabled && m_CoolMotionBlur) m_CoolMotionBlur->enabled(false);
}

void CoolMotionBlurController::fields(Fields& f) {
    Component::fields(f);
    f("_value", _value)("m_BlurEnabled", m_BlurEnabled);
}

} // namespace game
