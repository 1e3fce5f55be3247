#include "game/foundation/path/FollowPath.h"

namespace game {

void FollowPath::fields(Fields& f) {
    Component::fields(f);
    f("points", points)("segmentsForCurve", segmentsForCurve)("_loop", _loop)("_pathReturn", _pathReturn)("berzierPath", berzierPath);
}

void FollowPath::loop(bool on) {
    _loop = on;
    if (on) _pathReturn = false;
}
void FollowPath::pathReturn(bool on) {
    _pathReturn = on;
    if (on) _loop = false;
}

void FollowPath::InitializeBerzierPath() {
    const auto handle = [](const Ref<SceneObject>& point, size_t side) { return point->ChildAt(side)->worldPosition(); };
    std::vector<Vector3> controls;
    for (size_t i = 0; i < points.size(); ++i) {              // the first point may come again
        if (i > 0) controls.push_back(handle(points[i], 0));
        controls.push_back(points[i]->worldPosition());
        controls.push_back(handle(points[i], 1));
    }
    if (_loop && !points.empty()) {
        controls.push_back(handle(points.front(), 0));
        controls.push_back(points.front()->worldPosition());
    }
    m_Path = {};
    m_Path.SetControlPoints(std::move(controls));
}

std::vector<Vector3> FollowPath::GetBerzierPoints(int segments) {
    InitializeBerzierPath();
    m_Path.SEGMENTS_PER_CURVE = segments;
    return m_Path.GetDrawingPoints(BezierPath::BezierInterpolationMode::Mode1);
}

Ref<NodeBehaviour> FollowPath::GetNodeBehaviour(int node) const {
    for (const auto& behaviour : nodesBehaviour)
        if (behaviour && behaviour->node == node) return behaviour;
    return nullptr;
}

void NodeBehaviour::fields(Fields& f) {
    Component::fields(f);
    f("path", path)("node", node)("waitTime", waitTime)("speed", speed);
}
void NodeBehaviour::OnStart() {
    if (path) path->nodesBehaviour.emplace_back(this);
}

} // namespace game
