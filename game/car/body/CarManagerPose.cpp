/*
 * Works out how the body sits on its wheels. FindBodyPose puts it at the height of the tyres,
 * tilts it along the line between the points above both axles, raises it by their mean lift and
 * finally clears the ground. PlaceBody caches that pose and restores it in every frame, and
 * RollBody adds the current roll on top. BodyManager and WheelManager must both exist, which
 * CarManager::OnUpdate checks before the calls.
 */
#include "game/car/body/BodyManager.h"
#include "game/car/body/CarManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

/// How one axle carries the body, in units of the car's root.
struct CarManager::Axle {
    Vector3 point;                                            // of the body above it
    float lift;                                               // from the middle of its wheels
};

// Pointing the body somewhere may bring a tilt to the side with it; that angle is zeroed, which
// leaves only heading and slope.
static void AimWithoutRoll(SceneObject& body, Vector3 direction) {
    body.forward(direction);
    const Vector3 angles = body.angles();
    body.angles({angles.x, angles.y, 0});
}

void CarManager::PlaceBody() {
    SceneObject& body = BodyManager->object();
    const float height = object().worldPosition().y;
    // The cached pose is relative to the parent, so driving on at the same height needs no new
    // one. The remembered height starts as infinity and can't match in the first frame.
    if (updateCarHeight || height != preCarWorldYPosition) {
        FindBodyPose();
        cachedHeightPosition = body.position();
        cachedHeightRotation = body.rotation();
        updateCarHeight = false;
        preCarWorldYPosition = height;
    }
    // Written back even if nothing has changed, because RollBody turned the body in the last frame
    // and its roll would otherwise add up.
    body.position(cachedHeightPosition);
    body.rotation(cachedHeightRotation);
}

CarManager::Axle CarManager::AxleOf(bool rear) const {
    // Wheel radius and tyre difference are divided by the car's scale, the height of the level is
    // added as it is. A size of 0.6, a difference of 0.05, a scale of 2 and a level height of 0.1
    // give 0.35 / 2 + 0.1 = 0.275.
    const float lift =
        (WheelManager->GetWheelSize(rear) * 0.5f + WheelManager->GetInchAndTensionCarHeightDifference(rear)) / object().worldScale().y +
        BodyManager->carHeight().GetHeight(rear ? CarHeightRear : CarHeightFront);
    return {object().ToLocal(WheelManager->GetWheelShaftPosition(rear)) + Vector3(0, lift, 0), lift};
}

void CarManager::FindBodyPose() {
    SceneObject& body = BodyManager->object();
    const auto parent = body.parent();
    const Vector3 centre = WheelManager->CenterTirePosition();
    body.position({0, (parent ? parent->ToLocal(centre) : centre).y, 0});
    AimWithoutRoll(body, WheelManager->CenterTireDirection());

    const Axle front = AxleOf(false), rear = AxleOf(true);
    // The points are in units of the root, so their direction is turned into the world first.
    // Different lifts at front and rear make the slope of the body.
    AimWithoutRoll(body, object().worldRotation() * Normalized(rear.point - front.point));
    body.position(body.position() + Vector3(0, (front.lift + rear.lift) * 0.5f, 0));
    KeepBodyAboveGround();
}

/// The road is as steep as the car that stands on it.
void CarManager::KeepBodyAboveGround() {
    const auto& bodyKit = BodyManager->bodyKitPropety();
    if (!bodyKit) return;
    const Vector3 place = object().worldPosition(), ground(place.x, m_WorldYPosition, place.z), up = object().up();
    const auto heightOf = [&](Vector3 point) { return glm::dot(point - ground, up); };
    const float lowest = std::min({heightOf(bodyKit->GetUnderHeightPosition(false)), heightOf(bodyKit->GetEdgeUnderHeightPosition(false)),
                                   heightOf(bodyKit->GetEdgeUnderHeightPosition(true))});
    SceneObject& body = BodyManager->object();
    // Raises the body, never lowers it: a lowest point 0.02 below the ground gives 0.024, one
    // above it just the minimum of 0.004.
    body.worldPosition(body.worldPosition() + up * (std::max(0.f, -lowest) + minBodyHeightToWorldDifference));
}

void CarManager::RollBody() {
    // Degrees become -1 to 1: 2.5 gives 0.5, and anything beyond 5 stays at 1.
    const Vector2 level = glm::clamp(bodyRoll / MaxBodyRollAmount, -1.f, 1.f);
    // One level stands for both axles: front 1 and rear 3 count as 2.
    const Vector3 roll = BodyManager->carHeight().GetRoll(level, (CarHeightFront + CarHeightRear) * 0.5f);
    SceneObject& body = BodyManager->object();
    body.position(body.position() + Vector3(0, roll.z, 0));
    body.worldRotation(AngleAxis(roll.y, body.forward()) * body.worldRotation());
    // Uses the right axis as the turn before has left it, so swapping the two turns would give
    // another pose.
    body.worldRotation(AngleAxis(roll.x, body.right()) * body.worldRotation());
}

} // namespace game
