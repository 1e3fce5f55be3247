/*
 * Tints tyre smoke through the start colour of its particle systems; `color` skips an unchanged
 * colour, while SetColor writes it regardless.
 */
#include "game/car/effects/BurnoutSmoke.h"

namespace game {

void BurnoutSmoke::color(Colour color) {
    if (color != m_Color) SetColor(color);
}

void BurnoutSmoke::SetColor(Colour color) {
    m_Color = color;
    for (const auto& smoke : particles)
        if (smoke) smoke->startColour = color;
}

void BurnoutSmoke::fields(Fields& f) {
    CarParticleController::fields(f);
    f("m_Color", m_Color);
}

} // namespace game
