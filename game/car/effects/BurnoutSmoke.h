#pragma once
#include "game/car/effects/CarParticleController.h"

namespace game {

/// The smoke of a standing car's tyres.
class BurnoutSmoke : public CarParticleController {
public:
    Colour color() const { return m_Color; }
    void color(Colour color);
    void SetColor(Colour color);
    void fields(Fields& f) override;

private:
    Colour m_Color = Colour::White;
};

} // namespace game
