#pragma once
#include "engine/picture/things/Material.h"
#include "game/foundation/Game.h"

namespace game {

/// The paint of one piece of a wheel.
struct WheelColor {
    static const WheelColor Default;

    Colour color = Colour::White, rimColor = Colour::White;   // the second one of two-tone paints
    Ref<Material> source;
    Ref<Texture> decalTex;
    Colour decalColor = Colour::Clear;
    bool useColorDecal = false;                               // the decal takes `decalColor`
};
inline const WheelColor WheelColor::Default;

} // namespace game
