/*
 * Fits a rear wing to its parent by trial: shrink the depth a little, measure again, stop when the
 * anchor fits.
 */
#include "game/car/parts/RearSpoilerPropety.h"
#include "engine/values/Numbers.h"

namespace game {

void RearSpoilerPropety::SetSpoilerScale(const Ref<SceneObject>& rearSpoilerParentAnchor) {
    if (!spoilerAnchor || !rearSpoilerParentAnchor) return;
    constexpr int mostSteps = 499;
    constexpr float step = 0.001f;
    const Ref<SceneObject> space = rearSpoilerParentAnchor->parent();
    const auto reachesOver = [&] {
        const Vector3 place = spoilerAnchor->worldPosition();
        return (space ? space->ToLocal(place) : place).z < rearSpoilerParentAnchor->position().z;
    };
    Vector3 scale = object().scale();
    // The scale is written in each round because the anchor's place is read from the scene again.
    // At most 499 steps of 0.001 are made, so the depth loses no more than about 0.499.
    for (int i = 0; i < mostSteps && scale.z > 0 && reachesOver(); ++i) {
        scale.z -= step;
        object().scale(scale);
    }
    // With height 1, depth 0.8 and level 0.5 the height becomes 0.9.
    object().scale({scale.x, Clamp01(Lerp(scale.y, scale.z, _resizedHeightLevel)), scale.z});
}

void RearSpoilerPropety::OnDestroyed() {
    BasicBodyPartProperty::OnDestroyed();
    Destroy(spoilerAnchor);
}

void RearSpoilerPropety::fields(Fields& f) {
    BasicBodyPartProperty::fields(f);
    f("type", type)("width", width)("spoilerAnchor", spoilerAnchor)("_resizedHeightLevel", _resizedHeightLevel);
}

} // namespace game
