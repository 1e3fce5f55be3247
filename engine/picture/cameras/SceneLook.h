#pragma once
#include "engine/core/Component.h"
#include "engine/picture/device/SkyTexture.h"
#include "engine/picture/things/Material.h"

namespace engine {

/// Light and air of what is drawn.
struct Look {
    Colour ambientSky{0.21f, 0.23f, 0.26f, 1}, ambientEquator{0.11f, 0.12f, 0.13f, 1}, ambientGround{0.05f, 0.04f, 0.04f, 1};
    Colour fogColour{0.5f, 0.5f, 0.5f, 1};
    float fogDensity = 0;                                     // a unit; 0 and no end: clear air
    float fogStart = 0, fogEnd = 0;                           // units; evenly between the two instead of by density
    Ref<Material> sky;                                        // none: cameras show their background
    Ref<SkyTexture> reflection;                               // what shining surfaces mirror
    float reflectionStrength = 1;
    float reflectionTurn = 0;                                 // degrees around the upright axis
    float flareStrength = 1;
    float haloStrength = 0.5f;                                // of the soft light around a flare's bright middle

    /// `ambient` and `fog` are the colours of the sky's light and of the fog.
    void fields(Fields& f);
};

/// Stands in a scene file and gives the scene its look. It speaks only when its scene is the active one as it is made:
/// a scene that is added later changes nothing.
class SceneLook : public Component {
public:
    static constexpr int order = -10000;                      // others may read it or change it further

    Look look;

    void OnCreated() override;
    void fields(Fields& f) override;
};

/// The look in force. It can be written at any time.
Look& TheLook();

} // namespace engine
