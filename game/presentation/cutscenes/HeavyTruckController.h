#pragma once
#include "game/gamedata/exterior/ExteriorData.h"
#include "game/presentation/Forward.h"

namespace game {

/// How a truck is painted.
struct HeavyTruckDesign {
    Colour bodyColor = Colour::Black;
    Texture2DSet bodyVinyl;
    std::array<Colour, 3> bodyVinylColors{Colour::Clear, Colour::Clear, Colour::Clear};
    Colour containerColor = Colour::Black;
    Texture2DSet containerVinyl;
    std::array<Colour, 3> containerVinylColors{Colour::Clear, Colour::Clear, Colour::Clear};
    Colour exhaustColor = Colour::Black;
    Colour wheelColor = Colour::Black;
    bool hasExhaustFire = true;                               // flames from its pipes as it boosts
    void fields(Fields& f);
};

/// Drives a truck by a handful of values that a clip moves.
class HeavyTruckController : public Component {
public:
    static constexpr int order = 20;                          // after the clips' other work

    void SetTruckDesign(const HeavyTruckDesign& design);

    void OnStart() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    /// The tractor or the container.
    struct Body {
        Ref<GenericBodyPropety> property;
        Ref<SceneObject> root;
        float rollAngle = 0;                                  // degrees at full roll
        float roll = 0;                                       // -1..1; moved by clips
        float height = 0;                                     // at rest
        Ref<ShadowBillboard> shadow;
    };
    void Rattle(const Body& body) const;
    void TellChanges();
    void PlaceShadows() const;

    Ref<HeadLightPropety> headLight;
    Ref<TailLightPropety> tailLight;
    Ref<ExhaustPropety> exhaust;
    Body m_Main{.rollAngle = 20}, m_Container{.rollAngle = 22};
    std::vector<Ref<ParticleDrawer>> purgeSmoke;
    Ref<SoundSource> purgeAudio, doorOpenAudio, brakingAudio;
    std::vector<Ref<WheelController>> steerWheels, wheels;
    float rattingGround = 0;                                  // how rough the ground is
    float shadowDifference = 0.005f;                          // the one lies above the other

    // --- moved by clips
    float accel = 0;                                          // -30..200: how fast the wheels turn
    float steer = 0;                                          // -1..1
    bool isLighting = false, isBoosting = false, isPurging = false, isDoorOpen = false, isBraking = false;
    bool isShadowInvertSort = false;                          // the tractor's lies below

    bool m_HasExhaustFire = true;
    bool m_WasPurging = false, m_WasDoorOpen = false, m_WasBraking = false;
};

} // namespace game
