#include "game/foundation/behaviours/Rotate.h"
#include "engine/core/Clock.h"

namespace game {

void Rotate::fields(Fields& f) {
    Component::fields(f);
    f("axis", axis)("rate", rate);
}
void Rotate::OnUpdate() { object().rotation(object().rotation() * FromEuler(axis * Time().frame() * rate)); }

void RotationFixer::fields(Fields& f) {
    Component::fields(f);
    f("_zFix", _zFix);
}
void RotationFixer::OnLateUpdate() {
    if (!_zFix) return;
    Vector3 angles = object().worldAngles();
    angles.z = 0;
    object().worldRotation(FromEuler(angles));
}

void FollowUpTarget::fields(Fields& f) {
    Component::fields(f);
    f("target", target);
}
void FollowUpTarget::OnUpdate() {
    if (!target) return;
    object().worldPosition(target->worldPosition());
    object().worldRotation(target->worldRotation());
}

} // namespace game
