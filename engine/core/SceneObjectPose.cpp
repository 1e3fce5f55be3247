/*
 * Keeps the local pose as the truth and works out the world pose from it only when somebody reads
 * it. A write that changes something marks the object and what is below it as stale; a read first
 * lets pending placements settle, then brings the parents up to date, then the object itself.
 */
#include "engine/core/SceneObject.h"

namespace engine {

void SceneObject::Settle() const {
    if (!Placement::anyPending) return;
    if (m_Parent) m_Parent->Settle();
    if (placement) placement->Settle();
}

void SceneObject::MarkMoved() {
    m_Moved = true;
    // A child is never up to date below a stale parent, because `UpdateWorld` refreshes the
    // parents first. That is what allows stopping here, and also why the flag must not be cleared
    // anywhere else.
    if (m_WorldStale) return;                                 // then everything below is stale too
    m_WorldStale = true;
    for (SceneObject* child : m_Children) child->MarkMoved();
}

void SceneObject::UpdateWorld() const {
    if (!m_WorldStale) return;
    m_World = PoseMatrix(m_Position, m_Rotation, m_Scale);
    m_WorldRotation = m_Rotation;
    if (m_Parent) {
        m_Parent->UpdateWorld();
        // The parent stands on the left: with an unturned parent at x = 10 and scale 2, a child at
        // x = 1 lands at 12.
        m_World = m_Parent->m_World * m_World;
        m_WorldRotation = m_Parent->m_WorldRotation * m_Rotation;
    }
    m_WorldStale = false;
}

void SceneObject::hasMoved(bool moved) {
    if (!moved) worldMatrix();                                // the next write then finds this object up to date and marks it
    m_Moved = moved;
}

void SceneObject::Place(Vector3 position) {
    if (position == m_Position) return;
    m_Position = position;
    MarkMoved();
}

Vector3 SceneObject::position() const {
    Settle();
    return m_Position;
}
void SceneObject::position(Vector3 value) {
    // Only writes by hand are reported; a placement uses `Place` and so doesn't hear of its own
    // result.
    if (placement) placement->Moved(value);
    Place(value);
}
void SceneObject::rotation(const Quaternion& value) {
    if (value == m_Rotation) return;
    m_Rotation = value;
    MarkMoved();
}
void SceneObject::scale(Vector3 value) {
    if (value == m_Scale) return;
    m_Scale = value;
    MarkMoved();
}
void SceneObject::ResetPose() {
    position(Vector3(0));
    rotation(NoRotation);
    scale(Vector3(1));
}

const Matrix4& SceneObject::worldMatrix() const {
    // Has to come first: settling may move this object or a parent and make the matrix stale
    // again.
    Settle();
    UpdateWorld();
    return m_World;
}
Vector3 SceneObject::worldPosition() const { return Vector3(worldMatrix()[3]); }
void SceneObject::worldPosition(Vector3 value) { position(m_Parent ? m_Parent->ToLocal(value) : value); }
Quaternion SceneObject::worldRotation() const {
    worldMatrix();
    return m_WorldRotation;
}
void SceneObject::worldRotation(const Quaternion& value) {
    // Takes the parent's turn out again: below a parent turned by 90 degrees about Up, a wanted
    // 120 becomes a local 30. Normalizing keeps rounding errors from piling up.
    rotation(m_Parent ? glm::normalize(glm::inverse(m_Parent->worldRotation()) * value) : value);
}

Vector3 SceneObject::worldScale() const {
    // Without the rotation the scale is left on the diagonal; any shear beside it is dropped.
    const glm::mat3 unturned = glm::mat3_cast(glm::inverse(worldRotation())) * glm::mat3(worldMatrix());
    return {unturned[0][0], unturned[1][1], unturned[2][2]};
}

Vector3 SceneObject::ToWorld(Vector3 point) const { return Vector3(worldMatrix() * Vector4(point, 1)); }
Vector3 SceneObject::ToLocal(Vector3 point) const { return Vector3(glm::inverse(worldMatrix()) * Vector4(point, 1)); }

void SceneObject::forward(Vector3 direction) {
    if (direction != Vector3(0)) worldRotation(LookRotation(direction));
}
void SceneObject::LookAt(Vector3 worldPoint, Vector3 up) {
    const Vector3 way = worldPoint - worldPosition();
    if (way != Vector3(0)) worldRotation(LookRotation(way, up));
}

} // namespace engine
