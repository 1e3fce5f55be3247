#pragma once
#include "game/foundation/Game.h"

namespace game {

/// On the root of a garage: where its car stands, and the light that belongs to it.
class InstancedGarageData : public Component {
public:
    enum class FogMode : int { Linear = 1, Exponential, ExponentialSquared };

    Ref<SceneObject> target;                                  // the car's place
    Ref<SkyTexture> cubeMap;                                  // what its paint mirrors

    /// Walls and lamps go round with the eye. They stay upright, however far it looks down.
    void SetCameraFollowingRotation(const Quaternion& rotation);
    // Bring the car's place to the middle of the world, looking ahead.
    void LookTargetDirectionThisGarage();
    void SetWorldZeroPositionThisGarage();
    void SetRenderSetting();

    void fields(Fields& f) override;

private:
    Colour ambientLight{0.27826086f, 0.27826086f, 0.27826086f, 0};
    float flareStrength = 1;
    bool fog = false;
    Colour fogColor{0.5f, 0.5f, 0.5f, 1};
    float fogDensity = 0.01f, fogEndDistance = 300, fogStartDistance = 0;
    FogMode fogMode = FogMode::ExponentialSquared;
    float haloStrength = 0.5f;
    Ref<Material> skybox;
    Ref<SceneObject> _cameraFollowingObject;
};
constexpr std::array<std::string_view, 4> EnumWords(InstancedGarageData::FogMode) {
    return {"", "linear", "exponential", "exponential-squared"};
}

} // namespace game
