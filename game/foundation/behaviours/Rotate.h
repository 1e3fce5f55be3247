#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Spins its object about its own axes.
class Rotate : public Component {
public:
    Vector3 axis{0};                                          // degrees a second, times `rate`
    float rate = 0;
    void OnUpdate() override;
    void fields(Fields& f) override;
};

/// Keeps its object from leaning sideways.
class RotationFixer : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    bool _zFix = false;
};

/// Stays where another object is.
class FollowUpTarget : public Component {
public:
    Ref<SceneObject> target;
    void OnUpdate() override;
    void fields(Fields& f) override;
};

} // namespace game
