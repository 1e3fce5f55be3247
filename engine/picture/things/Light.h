#pragma once
#include "engine/core/Component.h"
#include "engine/core/Layers.h"
#include "engine/values/Colour.h"

namespace engine {

/// Shines along its object's z axis, or all around. The brightest directional light that casts shadows has the one shadow map.
/// Each camera shows the eight point and spot lights whose reach comes nearest to it; what else glows in the distance is a `Flare`.
class Light : public Component {
public:
    enum class Kind : uint8_t { Directional, Point, Spot };

    Kind kind = Kind::Directional;
    Colour colour{1, 1, 1, 1};
    float intensity = 1;
    float range = 10;                                         // units; not of directional lights
    float angle = 30;                                         // degrees, the full cone of a spot light
    bool castsShadow = false;
    float shadowStrength = 1;                                 // 0..1
    LayerMask layers;                                         // cameras that show none of these do without it

    void fields(Fields& f) override;
};
constexpr std::array<std::string_view, 3> EnumWords(Light::Kind) { return {"directional", "point", "spot"}; }

} // namespace engine
