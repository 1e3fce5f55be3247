#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Places its children evenly on a circle or an arc, against the clock from the top.
class CircleLayout : public Component {
public:
    // Seen from the next change on: when it is animated, enabled, or a child comes or goes.
    float distance() const { return _distance; }
    void distance(float distance) { _distance = distance; }
    float degree() const { return _degree; }                  // of the first child; negative ones stay so
    void degree(float degree);
    float normalizedDegree() const { return _degree / 360; }
    void normalizedDegree(float part);
    bool ignoreDeactive() const { return _ignoreDeactive; }
    void ignoreDeactive(bool ignore) { _ignoreDeactive = ignore; }

    void UpdatePositions();

    void OnEnabled() override { UpdatePositions(); }
    void OnChildrenChanged() override { UpdatePositions(); }
    void OnAnimationApplied() override { UpdatePositions(); }
    void fields(Fields& f) override;

private:
    float _distance = 1;
    float _degree = 0;
    float m_Range = 360;                                      // of the arc
    bool _ignoreDeactive = false;                             // inactive children take no place
};

/// Turns another object as the layout on its own is turned: the hand of a dial.
class CircleLayoutToRotation : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<SceneObject> target;
};

} // namespace game
