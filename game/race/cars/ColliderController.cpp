/*
 * Casts a ray along the way of the last fixed step and, if it met something solid, puts the body
 * back in front of it.
 */
#include "game/race/cars/ColliderController.h"
#include "engine/space/Space.h"

namespace game {

void ColliderController::OnStart() {
    const Vector3 half = Get<BoxShape>()->bounds().size() * 0.5f;
    minimumExtent = std::min({half.x, half.y, half.z});
    partialExtent = minimumExtent * (1 - skinWidth);
    previousPosition = object().worldPosition();
}

void ColliderController::OnFixedStep() {
    const Vector3 way = object().worldPosition() - previousPosition;
    const float length = glm::length(way);
    // Shorter steps cannot carry the centre past its own half extent, so they need no ray.
    if (length > minimumExtent) {
        const auto own = Get<BoxShape>();
        for (const RayHit& hit : Rays().All(previousPosition, way, length, layerMask)) {
            if (hit.isTrigger || hit.box == own) continue;
            // A half extent of 0.5 with a skin of 0.1 leaves the centre 0.45 before the hit.
            object().worldPosition(hit.point - way / length * partialExtent);
            break;
        }
    }
    previousPosition = object().worldPosition();
}

void ColliderController::fields(Fields& f) {
    Component::fields(f);
    f("sendTriggerMessage", sendTriggerMessage)("layerMask", layerMask)("skinWidth", skinWidth);
}

} // namespace game
