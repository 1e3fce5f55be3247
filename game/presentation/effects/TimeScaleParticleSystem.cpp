/*
 * Takes over the stepping of a particle drawer: its own speed is set to 0, and each late update
 * advances it by a time chosen by mode.
 */
#include "game/presentation/effects/TimeScaleParticleSystem.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/ParticleDrawer.h"

namespace game {

void TimeScaleParticleSystem::OnEnabled() {
    for (const auto& particles : object().GetAllBelow<ParticleDrawer>(Inactive::Too)) particles->speed = 0; // it takes no steps of its own
    // Replaces an earlier request from Play with the drawer's own setting.
    if (const auto particles = Get<ParticleDrawer>()) isStart = particles->playOnStart;
}

void TimeScaleParticleSystem::Clear() {
    if (const auto particles = Get<ParticleDrawer>()) particles->Clear();
}

void TimeScaleParticleSystem::OnLateUpdate() {
    const auto particles = Get<ParticleDrawer>();
    if (!particles) return;
    const bool isStill = _timeScaleMode == TimeScaleMode::UnscaledAndIsZeroStop && Time().scale() == 0;
    // At half speed a real frame of 0.02 seconds counts as 0.01 in Default and 0.02 in both other
    // modes.
    const float seconds = _timeScaleMode == TimeScaleMode::Default ? Time().frame() : isStill ? 0 : Time().realFrame();
    // The exchange lets a restart apply to one step only.
    particles->Simulate(seconds * _multiplyTimeScale, std::exchange(isStart, false));
}

void TimeScaleParticleSystem::fields(Fields& f) {
    Component::fields(f);
    f("_timeScaleMode", _timeScaleMode)("_multiplyTimeScale", _multiplyTimeScale);
}

} // namespace game
