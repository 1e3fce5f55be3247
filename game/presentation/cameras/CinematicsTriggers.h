#pragma once
#include "engine/values/Colour.h"
#include "game/presentation/cameras/CinematicTurnMode.h"
#include "game/presentation/Forward.h"

namespace engine {
class ClipPlayer;
}

namespace game {

/// A volume on the road that cars of the race set off. Its own mesh is seen only while a course is edited.
class CinematicsTriggerBase : public Component {
public:
    static constexpr const char* hitTagPlayer = "Player";
    static constexpr const char* hitTagEnemy = "Enemy";

    virtual void StartFunction() {}
    virtual void TriggerEnterFunction(bool isPlayer) = 0;
    virtual Colour GetGizmosColor() const = 0;

    void OnStart() override;
    void OnTriggerEntered(BoxShape& other) override;
};

enum class CinematicMode { LookAt, Fixed, FixedCarPosition };
constexpr std::array<std::string_view, 3> EnumWords(CinematicMode) { return {"look-at", "fixed", "fixed-car-position"}; }

/// The view goes over to a camera of the course.
class CameraCinematicsTrigger : public CinematicsTriggerBase {
public:
    Ref<CameraFollowingTarget> cameraTarget;
    Ref<SceneObject> followingTarget;
    Ref<AnimationCameraController> animationCameraController() const { return m_AnimationCameraController; }

    /// 1: the clips' own.
    void SetPlayerSpeed(float speed);
    /// Late in each frame in which its camera is seen.
    void LateStep(const Ref<SceneObject>& car);

    void StartFunction() override;
    void TriggerEnterFunction(bool isPlayer) override;
    Colour GetGizmosColor() const override { return {1, 0.5f, 0, 1}; }
    void fields(Fields& f) override;

private:
    CinematicMode _cinematicMode = CinematicMode::LookAt;
    Ref<ClipPlayer> _animation;
    Ref<Animator> _animator;
    std::string _callAnimatorTriggerName = "Start";
    Ref<AnimationCameraController> m_AnimationCameraController;
};

/// Back to the chase.
class CinematicsEndTrigger : public CinematicsTriggerBase {
public:
    void TriggerEnterFunction(bool isPlayer) override;
    Colour GetGizmosColor() const override { return {1, 0, 0, 1}; }
};

class DriftCinematicsTrigger : public CinematicsTriggerBase {
public:
    CinematicTurnMode cinematicTurnMode() const { return _cinematicTurnMode; }
    void cinematicTurnMode(CinematicTurnMode mode) { _cinematicTurnMode = mode; }
    void TriggerEnterFunction(bool isPlayer) override;
    Colour GetGizmosColor() const override { return {1, 0, 1, 1}; }
    void fields(Fields& f) override;

private:
    CinematicTurnMode _cinematicTurnMode = CinematicTurnMode::None;
};

class DriftCinematicsEndTrigger : public CinematicsTriggerBase {
public:
    void TriggerEnterFunction(bool isPlayer) override;
    Colour GetGizmosColor() const override { return {1, 0.5f, 1, 1}; }
};

} // namespace game
