/*
 * Moves its object and the `Camera` on it to the virtual camera that was activated last, blending
 * over from wherever it stood. When the live one changes, the present pose and lens are stored in
 * `m_From`, and `m_Left` counts the blend's seconds down. The weight `old` falls from 1 to 0 and
 * mixes the stored state with the goal's current one, so a moving goal is followed during the
 * blend. With `around` set, `Circle` replaces the straight path.
 */
#include "engine/picture/cameras/CameraDirector.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/EachActive.h"
#include "engine/values/Numbers.h"
#include <glm/gtc/constants.hpp>

namespace engine {

/// Bearing, distance and height change evenly, and so does the place of the middle in the picture.
void CameraDirector::Circle(const SceneObject& to, float old) {
    const Vector3 middle = around->worldPosition(), from = m_From.position - middle, goal = to.worldPosition() - middle;
    const auto bearing = [](Vector3 way) { return std::atan2(way.x, way.z); };
    const auto direction = [](float angle) { return Vector3(std::sin(angle), 0, std::cos(angle)); };
    const auto outwards = [&](float angle) { return LookRotation(direction(angle)); };

    // `std::remainder` picks the shorter way round: from 170 to -170 degrees the difference of 340
    // becomes -20, so the path crosses 180.
    const float angle = bearing(goal) + std::remainder(bearing(from) - bearing(goal), glm::two_pi<float>()) * old;
    const float distance = LerpFree(std::hypot(goal.x, goal.z), std::hypot(from.x, from.z), old);
    object().worldPosition(middle + direction(angle) * distance + Up * LerpFree(goal.y, from.y, old));
    // Both rotations are taken relative to the outward direction at their own bearing, mixed there
    // and turned to the present bearing. Mixing them directly would let the middle drift in the
    // picture.
    object().worldRotation(outwards(angle) * Slerp(glm::inverse(outwards(bearing(goal))) * to.worldRotation(),
                                                   glm::inverse(outwards(bearing(from))) * m_From.rotation, old));
}

void CameraDirector::OnLateUpdate() {
    VirtualCamera* latest = nullptr;
    EachActive<VirtualCamera>([&](VirtualCamera& camera) {
        if (!latest || camera.activation() > latest->activation()) latest = &camera;
    });
    const auto lens = Get<Camera>();
    if (!latest || !lens) return;
    if (m_Live != Ref(latest)) {
        // Takes the present state even in the middle of a blend, so a new change starts without a
        // jump.
        m_From = {object().worldPosition(), object().worldRotation(), lens->fieldOfView, lens->near, lens->far};
        m_Left = blendSeconds;
        m_Live = latest;
    }
    // Follows the check for a new camera, so a cut also ends the blend just begun. With no virtual
    // camera the method has returned earlier, and the cut waits.
    if (std::exchange(m_Cut, false)) m_Left = 0;
    m_Left = std::max(m_Left - Time().frame(), 0.f);

    // With `blendSeconds` at 2 and 1 second left, `old` is 0.5. The check for `m_Left` also keeps
    // a blend of 0 seconds from dividing by zero.
    const float old = m_Left > 0 ? 1 - SmoothStep(0, 1, 1 - m_Left / blendSeconds) : 0;
    const SceneObject& to = latest->object();
    if (around && old > 0) {
        Circle(to, old);
    } else {
        object().worldPosition(LerpFree(to.worldPosition(), m_From.position, old));
        object().worldRotation(Slerp(to.worldRotation(), m_From.rotation, old));
    }
    lens->fieldOfView = LerpFree(latest->fieldOfView, m_From.fieldOfView, old);
    lens->near = LerpFree(latest->near, m_From.near, old);
    lens->far = LerpFree(latest->far, m_From.far, old);
}

void CameraDirector::fields(Fields& f) {
    Component::fields(f);
    f("blendSeconds", blendSeconds)("around", around);
}

} // namespace engine
