/*
 * Lets one of three engine callbacks, chosen by updateMode, copy the target's position, rotation
 * and scale as far as each is switched on.
 */
#include "game/ui/widgets/placing/UpdateTransformFollowing.h"

namespace game {

void UpdateTransformFollowing::OnUpdate() {
    if (updateMode == UpdateMode::Update) Reposition();
}

void UpdateTransformFollowing::OnLateUpdate() {
    if (updateMode == UpdateMode::LateUpdate) Reposition();
}

void UpdateTransformFollowing::OnFixedStep() {
    if (updateMode == UpdateMode::FixedStep) Reposition();
}

void UpdateTransformFollowing::Reposition() {
    if (!isActive() || !target) return;
    if (positionFollowing) object().worldPosition(target->worldPosition());
    if (rotationFollowing) object().worldRotation(target->worldRotation());
    if (!scaleFollowing) return;
    const auto parent = object().parent();
    // The own scale counts within the parent, so the parent's is divided out: a target of 6 under
    // a parent of 2 gives 3.
    object().scale(parent ? target->worldScale() / parent->worldScale() : target->worldScale());
}

void UpdateTransformFollowing::fields(Fields& f) {
    Component::fields(f);
    f("updateMode", updateMode)("positionFollowing", positionFollowing)("rotationFollowing", rotationFollowing);
    f("scaleFollowing", scaleFollowing)("target", target);
}

} // namespace game
