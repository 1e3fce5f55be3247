#pragma once
#include "game/presentation/Forward.h"

namespace game {

/// Turns around a car as the player drags, and comes nearer as two fingers spread.
class Camera360 : public Component {
public:
    static constexpr int order = 100;                         // after what it looks at

    /// None: the player may always turn it.
    std::function<bool()> isEnabledControl;
    /// Whether a finger that is down means the car, and not a control. None: always.
    std::function<bool()> isEnabledTouch;

    Ref<Camera> camera() const;
    Ref<SceneObject> target() const { return m_Target; }
    void target(const Ref<SceneObject>& target) { m_Target = target; }
    float distance() const { return m_Distance; }             // with the nearest zoom
    void distance(float units) { m_Distance = units; }
    float minFieldOfView() const { return m_MinFieldOfView; } // with the farthest zoom
    void minFieldOfView(float degrees) { m_MinFieldOfView = degrees; }
    float maxFieldOfView() const { return m_MaxFieldOfView; }
    void maxFieldOfView(float degrees) { m_MaxFieldOfView = degrees; }
    float minNearClipPlane() const { return m_MinNearClipPlane; }           // with the farthest zoom
    void minNearClipPlane(float units) { m_MinNearClipPlane = units; }
    float maxNearClipPlane() const { return m_MaxNearClipPlane; }
    void maxNearClipPlane(float units) { m_MaxNearClipPlane = units; }
    float maxZoomAmount() const { return m_MaxZoomAmount; }   // units between the nearest and the farthest place
    void maxZoomAmount(float units);                          // it keeps its share of the way
    float heightDifference() const { return m_HeightDifference; }           // of the circle above the target
    void heightDifference(float units) { m_HeightDifference = units; }

    /// In a narrower picture than the one it is meant for, a car is as wide as there.
    static float FitWidth(float fieldOfView, float aspect, float meantFor);

    float anglePerPixelX() const;
    float anglePerPixelY() const;
    /// A finger is turning or zooming it, or just was.
    bool isControlling() const { return m_ControlledNoReactionTimeLeft > 0; }

    /// Jumps to where it is on its way to.
    void ForceUpdate();
    /// Back to the pose of its template.
    void UpdateDefaultDirection();

    void OnCreated() override;
    void OnStart() override { UpdateDefaultDirection(); }
    void OnLateUpdate() override { Advance(m_Smooth, isEnabledControl); }
    void fields(Fields& f) override;

private:
    void Advance(float smooth, const std::function<bool()>& mayControl);
    void FollowScreenSize();
    bool isTouched() const { return !isEnabledTouch || isEnabledTouch(); }
    bool Pinch();
    void Drag();
    void Place(float yaw, float pitch, float smooth);

    Ref<SceneObject> m_Target;
    float m_MaxVerticalDegree = 60, m_MinVerticalDegree = 10;
    float m_MinFieldOfView = 55, m_MaxFieldOfView = 60;
    float m_Aspect = 9 / 16.f;                                // of the view for which these are meant; a narrower one sees more upright
    float m_MinNearClipPlane = 0.68f, m_MaxNearClipPlane = 0.47f;
    float m_Distance = 1.33f, m_MaxZoomAmount = 0.58f, m_HeightDifference = 0;
    Vector3 m_DefaultDirection{310, 10, 0.25f};               // yaw, pitch, share of the zoom
    float m_RotateXDegree = 180, m_RotateYDegree = 120;       // for a drag across the screen
    float m_ZoomDistance = 10;
    float m_Smooth = 0.2f;                                    // share of the way in each frame
    float m_PinchEndNoReactionTime = 0.05f, m_ControlledNoReactionTime = 0.05f;
    float m_DragTolerance = 0.001f;                           // pixels

    Vector2 m_Move{0}, m_PrevPosition{0}, m_PreScreen{0};     // pixels
    float m_PrePinchDistance = 0, m_Zoom = 0;
    bool m_HasPinched = false;                                // since the last drag
    float m_NoReactionTimeLeft = 0, m_ControlledNoReactionTimeLeft = 0;
};

} // namespace game
