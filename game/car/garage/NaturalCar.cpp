/*
 * Chases two random goals, a yaw and a sideways offset, which shrink towards zero until the next
 * draw, so the car keeps coming back towards its starting place.
 */
#include "game/car/garage/NaturalCar.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"

namespace game {

void NaturalCar::OnStart() {
    if (carTransform) defaultPos = carTransform->position();
}

void NaturalCar::OnUpdate() {
    if (!carTransform) return;
    const float seconds = Time().frame();
    if (Dice().Value() > 0.9f) angleY = Dice().Range(-2.f, 2.f);
    angleY -= angleY * seconds * 0.1f;
    // Brings the angle to -180..180: a car at 359 degrees counts as -1 and turns the short way to
    // a goal of 1.
    const float yaw = DeltaAngle(0, carTransform->angles().y);
    carTransform->angles({0, yaw + (angleY - yaw) * seconds * 2, 0});

    if (Dice().Value() > 0.95f) horizontalDriftPos = Dice().Range(-0.1f, 0.1f);
    horizontalDriftPos -= horizontalDriftPos * seconds * 0.5f;
    const Vector3 missing = defaultPos + Vector3(horizontalDriftPos, 0, 0) - carTransform->position();
    // Lengthwise the car is left where it is.
    carTransform->position(carTransform->position() + Vector3(missing.x, missing.y, 0) * seconds);
}

void NaturalCar::fields(Fields& f) {
    Component::fields(f);
    f("carTransform", carTransform);
}

} // namespace game
