/*
 * Carries its object round the world's origin and turns it by the same angle, scaled with the
 * game's speed.
 */
#include "game/presentation/effects/SkyBoxRotation.h"
#include "engine/core/Clock.h"

namespace game {

void SkyBoxRotation::Reflesh() {
    const Vector3 angles = object().worldAngles();
    x = angles.x;
    z = angles.z;
}

void SkyBoxRotation::OnUpdate() {
    if (!OnRotation) return;
    const Quaternion turn = AngleAxis(Rotation * Time().scale(), Up);
    object().worldPosition(turn * object().worldPosition());
    // Only the turn about the upright axis is taken over; x and z stay as stored.
    object().worldRotation(FromEuler({x, ToEuler(turn * object().worldRotation()).y, z}));
}

void SkyBoxRotation::fields(Fields& f) {
    Component::fields(f);
    f("OnRotation", OnRotation)("Rotation", Rotation)("x", x)("z", z);
}

} // namespace game
