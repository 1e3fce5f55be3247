#include "engine/picture/cameras/Camera.h"
#include "engine/values/Numbers.h"
#include "game/car/body/ExteriorSpaces.h"

namespace game {

Vector3 ExteriorSpaces::GetCenterCarPosition() const {
    const Bounds box = _bodyKitSpace->GetBounds();
    const Vector3 centre = box.centre + GetUnderHeightLocal();
    return {centre.x, Lerp(object().parent()->worldPosition().y, centre.y + box.extents.y, 0.5f), centre.z};
}

float ExteriorSpaces::GetMaxBodyDistance() const {
    const Vector3 half = _bodyKitSpace->GetBounds().extents;
    return std::max({half.x, half.y, half.z});
}

/// How far a corner appears beside the middle, in units at the middle's distance.
static float OffsetOf(Vector3 corner, Vector3 eye, Vector3 ahead, Vector3 side, float distance) {
    const float depth = glm::dot(ahead, corner - eye);
    return depth != 0 ? std::abs(glm::dot(side, corner - eye)) * distance / std::abs(depth) : 0;
}

Vector3 ExteriorSpaces::GetCorrectedCenterCarPosition(const Camera& camera) const {
    const Vector3 centre = GetCenterCarPosition(), half = _bodyKitSpace->GetBounds().extents;
    const SceneObject& car = *object().parent();
    Vector3 eye = camera.object().worldPosition();
    eye.y = centre.y;
    const Vector3 ahead = Normalized(centre - eye), side = AngleAxis(90, Up) * ahead;
    const bool isBeside = car.ToLocal(eye).x >= 0;            // at the side of positive x
    const float angle = Angle(car.forward(), -ahead);

    // The two corners that appear farthest apart.
    const bool isStraight = isBeside == angle > 90;
    const Vector3 reach(isStraight ? half.x : -half.x, 0, half.z);
    const float distance = glm::distance(eye, centre);
    const float a = OffsetOf(centre - reach, eye, ahead, side, distance), b = OffsetOf(centre + reach, eye, ahead, side, distance);
    const float amount = std::max(a, b) - (a + b) * 0.5f;

    const float blend = PingPong(angle, 45) / 45;             // none from straight ahead and from the side
    const float level = InverseLerp(90, 0, std::abs(camera.object().angles().x));       // none from above
    return centre + side * (isStraight ? -1.f : 1.f) * (blend * amount * level);
}

} // namespace game
