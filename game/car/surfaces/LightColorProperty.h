#pragma once
#include "game/foundation/Game.h"

namespace game {

/// The colour of a car's lamps: of their glow and of the light they throw.
class LightColorProperty {
public:
    static const LightColorProperty Default;

    Colour flareColor = Colour::White, lightColor = Colour::White;

    void fields(Fields& f) { f("flareColor", flareColor)("lightColor", lightColor); }
};
inline const LightColorProperty LightColorProperty::Default;

} // namespace game
