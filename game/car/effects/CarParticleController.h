#pragma once
#include "engine/picture/drawers/ParticleDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// Turns the particles of one effect on and off.
class CarParticleController : public Component {
public:
    bool isFire() const { return m_IsFire; }
    void isFire(bool on) { OnControlParticles(on); }
    /// Only a change does anything.
    void OnControlParticles(bool play);

    void fields(Fields& f) override;

protected:
    std::vector<Ref<ParticleDrawer>> particles;

private:
    bool m_IsFire = false, previousFire = false;
};

} // namespace game
