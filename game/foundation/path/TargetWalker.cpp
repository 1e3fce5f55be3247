#include "game/foundation/path/TargetWalker.h"
#include "engine/core/Clock.h"
#include "engine/picture/drawers/Drawer.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

void TargetWalker::fields(Fields& f) {
    Component::fields(f);
    f("m_speed", m_speed)("m_pathController", m_pathController)("m_running", m_running)("m_keepRotation", m_keepRotation);
    f("m_runningOnlyWhenVisible", m_runningOnlyWhenVisible)("m_usePhysics", m_usePhysics)("m_constantGlobalSpeed", m_constantGlobalSpeed);
}

void TargetWalker::OnStart() {
    if (!m_pathController) return;
    if (m_pathController->berzierPath) m_list = m_pathController->GetBerzierPoints(m_pathController->segmentsForCurve);
    else
        for (const auto& point : m_pathController->points) m_list.push_back(point->worldPosition());
    m_time = 0;
    BeginLeg();
    if (!m_list.empty()) m_currentDistance = glm::distance(m_lastStartPoint, m_list.front());
}

void TargetWalker::OnUpdate() {
    if (!m_usePhysics) Step(Time().frame());
}
void TargetWalker::OnFixedStep() {
    if (m_usePhysics) Step(Time().fixedStep());
}

void TargetWalker::BeginLeg() {
    m_lastStartPoint = object().worldPosition();
    m_lastStartRotation = object().worldRotation();
}

void TargetWalker::Step(float seconds) {
    const auto drawer = Get<Drawer>();
    if (m_runningOnlyWhenVisible && !(drawer && drawer->isVisible())) return;
    if (GameNow() < m_WaitUntil || !m_running || m_list.empty() || !m_pathController) return;
    m_time = m_currentDistance > 0 ? Clamp01(m_time + seconds * m_speed / m_currentDistance) : 1;
    if (m_time >= 1) {
        if (!m_LeavesLeg) MoveTo(m_list[size_t(m_currentNode)]);
        m_LeavesLeg = false;
        if (!EndLeg()) return;
    }
    const Vector3 target = m_list[size_t(m_currentNode)];
    if (!m_keepRotation) Turn(target);
    MoveTo(Lerp(m_lastStartPoint, target, m_time));
}

void TargetWalker::MoveTo(Vector3 position) {
    if (m_usePhysics) position.z = object().worldPosition().z;
    object().worldPosition(position);
}

bool TargetWalker::EndLeg() {
    const int count = int(m_list.size());
    m_time = 0;
    BeginLeg();
    if (m_currentNode == m_StopAt) {
        m_StopAt = -1;
        m_running = false;
        return false;
    }
    if (m_pathController->pathReturn()) {
        if (m_currentNode == count - 1) back = true;
        else if (m_currentNode == 0) back = false;
    }
    if (m_pathController->loop() && back && m_currentNode == 0) m_currentNode = count;
    Reach(NodeAt(m_currentNode));
    m_currentNode += back ? -1 : 1;
    if (m_pathController->loop()) m_currentNode = (m_currentNode % count + count) % count;
    else if (m_currentNode < 0 || m_currentNode >= count) {
        m_currentNode = std::clamp(m_currentNode, 0, count - 1);
        if (!m_pathController->pathReturn()) {
            m_running = false;
            return false;
        }
    }
    if (m_constantGlobalSpeed) m_currentDistance = glm::distance(m_lastStartPoint, m_list[size_t(m_currentNode)]);
    return true;
}

int TargetWalker::NodeAt(int index) const {
    if (!m_pathController->berzierPath) return index;
    if (m_pathController->loop() && index == int(m_list.size()) - 1) return 0;
    return index % m_pathController->segmentsForCurve == 0 ? index / m_pathController->segmentsForCurve : m_Node;
}

void TargetWalker::Reach(int node) {
    m_Node = node;
    m_WaitUntil = 0;
    if (const auto behaviour = m_pathController->GetNodeBehaviour(node)) {
        m_speed = behaviour->speed;
        m_WaitUntil = GameNow() + behaviour->waitTime;
    }
    if (node == m_ReportedNode) return;
    const auto point = m_pathController->object().Child("point" + std::to_string(node));
    if (!point) return;
    m_ReportedNode = node;
    object().worldPosition(point->worldPosition());
    m_lastStartPoint = object().worldPosition();
    if (OnChangeNode) OnChangeNode(node, point);
}

void TargetWalker::Turn(Vector3 target) {
    const Vector3 way = target - object().worldPosition();
    float angle = Angle(Vector3(way.x, way.y, 0), Up);
    if (way.x > 0) angle = -angle;
    const float factor = m_pathController->berzierPath ? m_time : Clamp01(m_time * 4);
    object().worldRotation(Lerp(m_lastStartRotation, AngleAxis(angle, Forward), factor));
}

void TargetWalker::setNextNode(int node) {
    if (!m_pathController) return;
    const int index = m_pathController->berzierPath ? node * m_pathController->segmentsForCurve : node;
    if (index == m_StopAt) return;
    m_StopAt = index;
    m_running = true;
    if (index == m_currentNode) return;                       // on its way there
    back = index < m_currentNode;
    m_time = 1;                                               // leaves the present leg from where it is
    m_LeavesLeg = true;
}

} // namespace game
