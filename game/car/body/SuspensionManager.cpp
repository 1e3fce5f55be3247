/*
 * Places its object each frame at the average of four targets and tilts it by the slopes between
 * them.
 */
#include "game/car/body/SuspensionManager.h"
#include "engine/values/Numbers.h"

namespace game {

static float Slope(Vector3 a, Vector3 b, bool zMode) { return std::atan2(b.y - a.y, zMode ? b.z - a.z : b.x - a.x) * ToDegrees; }

void SuspensionManager::OnUpdate() {
    // Comes first because the last line of this method reads the heading back from the angles and
    // sets x and z around it. It also works without the four targets.
    if (_forwardTarget) object().forward(_forwardTarget->forward());
    if (_targets.size() != 4 || std::any_of(_targets.begin(), _targets.end(), [](const auto& target) { return !target; })) return;
    std::array<Vector3, 4> p;
    for (size_t i = 0; i < p.size(); ++i) p[i] = _targets[i]->worldPosition();
    object().worldPosition((p[0] + p[1] + p[2] + p[3]) * 0.25f);
    const float x = Lerp(Slope(p[0], p[3], false), Slope(p[2], p[1], false), 0.5f);
    const float z = Lerp(Slope(p[0], p[1], true), Slope(p[2], p[3], true), 0.5f);
    object().angles({x, std::abs(object().angles().y), z});
}

void SuspensionManager::fields(Fields& f) {
    Component::fields(f);
    f("_targets", _targets)("_forwardTarget", _forwardTarget);
}

} // namespace game
