#include "game/presentation/cameras/Camera360.h"
#include "engine/core/Clock.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/values/Numbers.h"

namespace game {

Ref<Camera> Camera360::camera() const { return Get<Camera>(); }
float Camera360::anglePerPixelX() const { return m_RotateXDegree / TheDisplay().size().x; }
float Camera360::anglePerPixelY() const { return m_RotateYDegree / TheDisplay().size().y; }

void Camera360::maxZoomAmount(float units) {
    if (m_MaxZoomAmount > 0) m_Zoom *= units / m_MaxZoomAmount;
    m_MaxZoomAmount = units;
}

void Camera360::OnCreated() { m_PreScreen = TheDisplay().size(); }

void Camera360::UpdateDefaultDirection() {
    FollowScreenSize();
    m_Move = {m_DefaultDirection.x / anglePerPixelX(), -m_DefaultDirection.y / anglePerPixelY()};
    m_Zoom = -m_MaxZoomAmount * m_DefaultDirection.z;
}

void Camera360::FollowScreenSize() {
    const Vector2 screen = TheDisplay().size();
    m_Move *= screen / m_PreScreen;                           // the angles stay
    m_PreScreen = screen;
}

void Camera360::ForceUpdate() { Advance(1, {}); }

void Camera360::Advance(float smooth, const std::function<bool()>& mayControl) {
    if (!m_Target) return;
    FollowScreenSize();
    if (mayControl && !mayControl()) return;
    if (Pinch()) m_ControlledNoReactionTimeLeft = m_ControlledNoReactionTime;
    else Drag();

    const Vector2 perPixel(anglePerPixelX(), anglePerPixelY());
    m_Move.x = Repeat(m_Move.x, 360 / perPixel.x);
    m_Move.y = std::clamp(m_Move.y, -m_MaxVerticalDegree / perPixel.y, -m_MinVerticalDegree / perPixel.y);
    Place(m_Move.x * perPixel.x, -m_Move.y * perPixel.y, smooth);
}

/// True while two fingers decide, and a moment longer.
bool Camera360::Pinch() {
    float change = 0;
    const auto& touches = Input().touches();
    if (touches.size() > 1 && isTouched()) {
        const Vector2 scale = m_ZoomDistance / TheDisplay().size();
        const float apart = glm::distance(touches[0].position * scale, touches[1].position * scale);
        const auto is = [&](TouchPhase phase) { return touches[0].phase == phase || touches[1].phase == phase; };
        const bool isResting = is(TouchPhase::Began) || is(TouchPhase::Stationary);
        if (!isResting && is(TouchPhase::Moved)) change = (apart - m_PrePinchDistance) * m_ZoomDistance;
        if (isResting || is(TouchPhase::Moved)) m_PrePinchDistance = apart;
        m_NoReactionTimeLeft = m_PinchEndNoReactionTime;
        m_HasPinched = true;
    }
    m_Zoom = std::clamp(m_Zoom + change, -m_MaxZoomAmount, 0.f);
    if (m_NoReactionTimeLeft <= 0) return false;
    m_NoReactionTimeLeft -= Time().realFrame();
    return true;
}

/// When two fingers have zoomed, the one that leaves last begins anew from where it is.
void Camera360::Drag() {
    const auto& touches = Input().touches();
    const Vector2 pointer = touches.empty() ? m_PrevPosition : touches.front().position;
    if (std::exchange(m_HasPinched, false) || Input().pointerDown()) m_PrevPosition = pointer;
    const Vector2 way = Input().pointerHeld() && isTouched() ? pointer - m_PrevPosition : Vector2(0);
    m_Move += way;
    m_PrevPosition = pointer;
    if (std::max(std::abs(way.x), std::abs(way.y)) > m_DragTolerance) m_ControlledNoReactionTimeLeft = m_ControlledNoReactionTime;
    else if (isControlling()) m_ControlledNoReactionTimeLeft -= Time().realFrame();
}

float Camera360::FitWidth(float fieldOfView, float aspect, float meantFor) {
    return aspect >= meantFor ? fieldOfView : 2 * ToDegrees * std::atan(std::tan(fieldOfView / 2 * ToRadians) * meantFor / aspect);
}

void Camera360::Place(float yaw, float pitch, float smooth) {
    const Vector3 middle = m_Target->worldPosition();
    const Vector3 place = middle + FromEuler({pitch, yaw, 0}) * Vector3(0, 0, -(m_Distance - m_Zoom)) + Up * m_HeightDifference;
    object().worldPosition(SlerpFree(object().worldPosition(), place, smooth));
    object().LookAt(middle);

    const auto lens = camera();
    if (!lens) return;
    const float near = InverseLerp(-m_MaxZoomAmount, 0, m_Zoom);
    const float fieldOfView = FitWidth(Lerp(m_MinFieldOfView, m_MaxFieldOfView, near), lens->aspect(), m_Aspect);
    lens->fieldOfView = LerpFree(lens->fieldOfView, fieldOfView, smooth);
    lens->near = LerpFree(lens->near, Lerp(m_MinNearClipPlane, m_MaxNearClipPlane, near), smooth);
}

void Camera360::fields(Fields& f) {
    Component::fields(f);
    f("m_Target", m_Target)("m_MaxVerticalDegree", m_MaxVerticalDegree)("m_MinVerticalDegree", m_MinVerticalDegree);
    f("m_MinFieldOfView", m_MinFieldOfView)("m_MaxFieldOfView", m_MaxFieldOfView)("m_Aspect", m_Aspect);
    f("m_MinNearClipPlane", m_MinNearClipPlane)("m_MaxNearClipPlane", m_MaxNearClipPlane);
    f("m_Distance", m_Distance)("m_MaxZoomAmount", m_MaxZoomAmount)("m_HeightDifference", m_HeightDifference);
    f("m_DefaultDirection", m_DefaultDirection)("m_RotateXDegree", m_RotateXDegree)("m_RotateYDegree", m_RotateYDegree);
    f("m_ZoomDistance", m_ZoomDistance)("m_Smooth", m_Smooth)("m_DragTolerance", m_DragTolerance);
    f("m_PinchEndNoReactionTime", m_PinchEndNoReactionTime)("m_ControlledNoReactionTime", m_ControlledNoReactionTime);
}

} // namespace game
