#pragma once
#include "engine/picture/things/Light.h"
#include "game/foundation/Game.h"

namespace game {

/// Light on both cars: the street lamps nearest to each as few real lights that move from lamp to lamp, and a rim from behind that
/// turns with the player's car, so that its tail is never black.
class StreetLights : public Component {
public:
    struct Lamp {
        Vector3 place{0};
        Colour colour;
        float reach = 4;                                      // units
        bool isInside = false;                                // in a tunnel, whose walls throw its light back
        void fields(Fields& f);
    };

    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    struct Burning {
        const Lamp* lamp;
        float bright;                                         // 0..1
    };
    /// A lamp near both cars burns as the nearer one needs it. Returns the colour of the light from all around: the sky's, in tunnels
    /// the lamps'.
    Colour LightUp(Vector3 car);

    std::vector<Lamp> m_Lamps;
    std::vector<Burning> m_Burning;
    std::vector<Ref<Light>> m_Lights;
    Ref<Light> m_Rim;
    Vector3 m_RimWay{0.5f, -0.5f, 0.6f};                      // as the car sees it
    Colour m_SkyColour;
    float m_Strength = 2.2f;
};

} // namespace game
