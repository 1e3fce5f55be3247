#pragma once
#include "game/foundation/Singleton.h"
#include "game/presentation/cameras/CinematicTurnMode.h"
#include "game/presentation/Forward.h"

namespace game {

/// A car of the race as cinematics see it.
class CinematicCar {
public:
    virtual float GetCarSpeedKMH() const = 0;
    virtual Ref<SceneObject> instancedCarRoot() const = 0;
    virtual void StartDrift(CinematicTurnMode turnMode) = 0;
    virtual void EndDrift() = 0;

protected:
    ~CinematicCar() = default;
};

/// Switches the race's view to cameras that stand along the course, and back to the chase.
class CinematicsManager : public SingletonBehaviour<CinematicsManager> {
public:
    static constexpr int order = 20;                          // before the rigs and the following camera

    // --- set by the race
    Ref<CinematicCar> playerCar, rivalCar;
    std::function<void()> startCinematics, endCinematics;     // the race driver's
    /// Run at each start and at each end.
    std::vector<std::function<void()>> PlayCinematinAction, EndCinematinAction;

    Ref<CameraFollowingTarget> mainCameraTarget;              // the chase
    bool isTpsCameraView() const;

    void PlayCinematics(const Ref<CameraCinematicsTrigger>& trigger);
    void EndCinematics();
    void PlayDrift(const DriftCinematicsTrigger& trigger, bool isPlayer);
    void EndDrift(bool isPlayer);

    void OnStart() override;
    void OnUpdate() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    float _certianCarSpeed = 150;                             // km/h at which the cameras' clips run at their own speed
    Ref<CameraCinematicsTrigger> m_CurrentTrigger;
};

} // namespace game
