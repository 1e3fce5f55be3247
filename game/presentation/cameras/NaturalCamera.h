#pragma once
#include "engine/values/Random.h"
#include "game/presentation/Forward.h"

namespace game {

/// Follows a car as if somebody held it: late, and never quite still. Stands still in a pause.
class NaturalCamera : public Component {
public:
    static constexpr int order = 100;                         // after the car has moved

    Ref<SceneObject> mainCamera;                              // below this object
    Ref<SceneObject> carContainerTransform;                   // what it follows
    bool isDeltaMove = true;                                  // false: at the car's heels, without wandering

    void InitCameraPosition();

    void OnStart() override { InitCameraPosition(); }
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    void FollowSmoothly(float seconds);
    void FollowAtOnce();
    void Wander(float seconds);
    Vector3 m_CameraDefaulPos{0}, m_New{0};
    Vector3 m_Followed{0};                                    // where what it follows was in the last picture
    Random m_Dice{1};                                         // its own: what is seen must not change what happens
};

} // namespace game
