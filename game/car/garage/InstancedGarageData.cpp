/*
 * Shifts a whole garage until its target stands at the world's origin, and copies the garage's
 * light, fog and sky into the one shared look. Both placement methods read where the target is at
 * that moment and correct the root by it. Turn first and move second: turning the root swings a
 * target that hangs below it, which would spoil a position set before.
 */
#include "game/car/garage/InstancedGarageData.h"
#include "engine/picture/cameras/SceneLook.h"

namespace game {

void InstancedGarageData::SetCameraFollowingRotation(const Quaternion& rotation) {
    if (_cameraFollowingObject) _cameraFollowingObject->worldRotation(FromEuler({0, ToEuler(rotation).y, 0}));
}

void InstancedGarageData::LookTargetDirectionThisGarage() { object().rotation(object().rotation() * FromEuler(-target->worldAngles())); }

void InstancedGarageData::SetWorldZeroPositionThisGarage() { object().worldPosition(object().worldPosition() - target->worldPosition()); }

void InstancedGarageData::SetRenderSetting() {
    Look& look = TheLook();
    // Less light comes from the walls than from above, and least from the floor.
    look.ambientSky = ambientLight;
    look.ambientEquator = ambientLight * 0.75f;
    look.ambientGround = ambientLight * 0.4f;
    look.flareStrength = flareStrength;
    look.haloStrength = haloStrength;
    look.fogColour = fogColor;
    // Distances count for linear fog and density for the other two modes; what does not apply is
    // 0, and without fog all three are.
    look.fogDensity = fog && fogMode != FogMode::Linear ? fogDensity : 0;
    look.fogStart = fog && fogMode == FogMode::Linear ? fogStartDistance : 0;
    look.fogEnd = fog && fogMode == FogMode::Linear ? fogEndDistance : 0;
    look.sky = skybox;
    look.reflection = cubeMap;
}

void InstancedGarageData::fields(Fields& f) {
    Component::fields(f);
    f("target", target)("cubeMap", cubeMap)("ambientLight", ambientLight)("flareStrength", flareStrength);
    f("fog", fog)("fogColor", fogColor)("fogDensity", fogDensity)("fogEndDistance", fogEndDistance)("fogMode", fogMode);
    f("fogStartDistance", fogStartDistance)("haloStrength", haloStrength)("skybox", skybox);
    f("_cameraFollowingObject", _cameraFollowingObject);
}

} // namespace game
