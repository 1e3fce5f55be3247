/*
 * Sizes exhaust flames by the world scale of their object, fits and plays a backfire burst, and
 * sets the playback rate of the smoke from the car's speed. ApplyScale may run again whenever the
 * scale changes, while the burst is fitted once.
 */
#include "game/car/effects/ExhaustEffects.h"
#include "engine/values/Numbers.h"

namespace game {

void ExhaustFire::ApplyScale() {
    const Vector3 scale = object().worldScale();
    for (const auto& system : particles) {
        if (!system) continue;
        system->startSize = Vector2(scale.y * sizeYMultiply);
        system->lifetime = Vector2(scale.z * sizeZMultiply);
    }
}

void ExhaustFire::ApplyAfterFireScale() {
    // The flag is set only if there is a burst, so a call without one does not use up the single
    // fitting.
    if (!m_AfterFireParticle || std::exchange(applyiedAfterFireScale, true)) return;
    // As large in the world as it was made, or larger on a large pipe, whichever way the pipe points.
    SceneObject& burst = m_AfterFireParticle->Component::object();
    const Vector3 now = burst.worldScale();
    // A world scale of (2, 1.5) gives 1.5, and (0.4, 0.4) is raised to 1.
    const float size = std::max(std::abs(now.x < 0 ? std::max(now.x, now.y) : std::min(now.x, now.y)), 1.f);
    const Vector3 own = object().worldScale();
    // Dividing by the object's scale cancels it: size 1 under a scale of 0.5 needs 2.
    burst.scale({size / own.x, size / own.y, std::abs(size / own.z)});
}

void ExhaustFire::ForceAfterFire() {
    if (m_AfterFireParticle) m_AfterFireParticle->Play();
}

void ExhaustFire::fields(Fields& f) {
    CarParticleController::fields(f);
    f("m_AfterFireParticle", m_AfterFireParticle)("sizeYMultiply", sizeYMultiply)("sizeZMultiply", sizeZMultiply);
}

void ExhaustSmoke::SetSpeed(float speed) {
    if (speed == preCarSpeed) return;
    preCarSpeed = speed;
    // With the default limits a speed of 40 lies halfway and gives 1.5, and so does -40.
    const float playback = Lerp(m_MinSpeedSmoke, m_MaxSpeedSmoke, InverseLerp(m_MinSpeed, m_MaxSpeed, std::abs(speed)));
    if (playback == preSpeed) return;
    preSpeed = playback;
    for (const auto& system : particles)
        if (system) system->speed = playback;
}

void ExhaustSmoke::fields(Fields& f) {
    CarParticleController::fields(f);
    f("m_MinSpeed", m_MinSpeed)("m_MaxSpeed", m_MaxSpeed)("m_MinSpeedSmoke", m_MinSpeedSmoke)("m_MaxSpeedSmoke", m_MaxSpeedSmoke);
}

} // namespace game
