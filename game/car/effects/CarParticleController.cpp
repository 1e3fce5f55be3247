/*
 * Starts or stops a list of particle systems together when the wanted state changes; previousFire
 * begins false, so a first call with false does nothing.
 */
#include "game/car/effects/CarParticleController.h"

namespace game {

void CarParticleController::OnControlParticles(bool play) {
    if (play == previousFire) return;
    m_IsFire = previousFire = play;
    for (const auto& system : particles) {
        if (!system) continue;
        if (play) system->Play();
        else system->Stop();
    }
}

void CarParticleController::fields(Fields& f) {
    Component::fields(f);
    f("m_IsFire", m_IsFire)("particles", particles);
}

} // namespace game
