#pragma once
#include "engine/core/Fields.h"
#include "tools/skies/Panorama.h"

namespace skies {

/// A strip or field of light, flat along one axis. Metres; the car stands at the origin, x right, y up, z along it.
struct LightBox {
    engine::Vector3 from, to;
    engine::Vector3 light;                                    // linear
    void fields(engine::Fields& f) { f("from", from)("to", to)("light", light); }
};

/// Surroundings that are built from lamps, as photographers do: cars look best between a few long strips of light.
struct LightBoxes {
    engine::Vector3 top, horizon, ground;                     // what the boxes leave dark
    std::vector<LightBox> boxes;
    void fields(engine::Fields& f) { f("top", top)("horizon", horizon)("ground", ground)("boxes", boxes); }
};

Panorama Draw(const LightBoxes& lights, int width, int height);

} // namespace skies
