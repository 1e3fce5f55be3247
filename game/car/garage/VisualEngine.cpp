/*
 * Shakes the engine about the place it had at start, scaled by m_BlurPower while the car manager
 * reports acceleration. Starting puts it on that manager's list and destruction takes it off
 * again. Without a manager above it, it neither shakes nor tells the animator anything.
 */
#include "game/car/garage/VisualEngine.h"
#include "engine/values/Random.h"

namespace game {

void VisualEngine::OnStart() {
    basedLocalPosition = object().position();
    m_CarManager = GetAbove<CarManager>();
    m_Animator = Get<Animator>();
    if (m_CarManager) m_CarManager->CarManagerUpdate.emplace_back(this);
}

void VisualEngine::OnDestroyed() {
    if (m_CarManager) std::erase(m_CarManager->CarManagerUpdate, Ref<ICarManager>(this));
}

void VisualEngine::Switch(bool on) {
    enabled(on);
    if (m_Animator) m_Animator->enabled(on);
}

void VisualEngine::OnLateUpdate() {
    if (!m_CarManager) return;
    const bool accelerates = std::abs(m_CarManager->FinalAccel()) > m_AccelThreshold;
    if (m_Animator) m_Animator->SetBool("OnAccelerate", accelerates);
    UpdateAnimatedExhaust(accelerates ? m_BlurPower : 1);
}

void VisualEngine::UpdateAnimatedExhaust(float accelPower) {
    // Back to the resting place first, or the random steps would add up and the engine would
    // wander off.
    object().position(basedLocalPosition);
    object().worldPosition(object().worldPosition() + Dice().InSphere() * m_RandomDirection * (0.0008f * accelPower));
}

void VisualEngine::fields(Fields& f) {
    Component::fields(f);
    f("m_BlurPower", m_BlurPower)("m_AccelThreshold", m_AccelThreshold)("m_RandomDirection", m_RandomDirection);
}

} // namespace game
