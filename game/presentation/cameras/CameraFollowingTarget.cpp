/*
 * Keeps a per-run list of the started camera targets and finds the one that cameras should take
 * over. Targets enter the list in OnStart(), and the lookups go through Targets(), which first
 * drops entries that no longer refer to a target. Being active is a plain flag on each target, so
 * several may be active until SetActiveThis() leaves one.
 */
#include "game/presentation/cameras/CameraFollowingTarget.h"

namespace game {

/// In the order in which they started.
static PerRun<std::vector<Ref<CameraFollowingTarget>>> instancedTargets;
static std::vector<Ref<CameraFollowingTarget>>& Targets() {
    std::erase_if(*instancedTargets, [](const auto& target) { return !target; });
    return *instancedTargets;
}

void CameraFollowingTarget::OnStart() { Targets().push_back(this); }

Ref<CameraFollowingTarget> CameraFollowingTarget::GetActiveTarget() {
    for (const auto& target : Targets())
        if (target->isActive()) return target;
    return nullptr;
}

void CameraFollowingTarget::SetAllActive(bool isActive) {
    for (const auto& target : Targets()) target->SetActive(isActive);
}

void CameraFollowingTarget::SetActiveThis() {
    // Clearing comes first: once started, this target is in the list too, and the reverse order
    // would switch it off again.
    SetAllActive(false);
    SetActive(true);
}

Ref<CameraFollowingTarget> CameraFollowingTarget::GetTagMatchedTarget(const std::string& tag, bool isFullMatchTag) {
    // Without the full match an empty tag finds the first target, as every string contains the
    // empty one.
    for (const auto& target : Targets())
        if (isFullMatchTag ? target->object().tag == tag : target->object().tag.find(tag) != std::string::npos) return target;
    return nullptr;
}

Vector3 CameraFollowingTarget::GetWorldPosition() const { return object().worldPosition(); }
Quaternion CameraFollowingTarget::GetWorldRotation() const { return object().worldRotation(); }

void CameraFollowingTarget::fields(Fields& f) {
    Component::fields(f);
    f("_fieldOfView", _fieldOfView)("_isActiveTarget", _isActiveTarget);
}

} // namespace game
