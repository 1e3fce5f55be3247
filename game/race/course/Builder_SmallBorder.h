#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Sets posts along both sides of a route while a course is being built. Nothing calls it during a race.
class Builder_SmallBorder : public Component {
public:
    Ref<SceneObject> borderPref, buildingPref;                // both are needed
    Ref<SceneObject> routeParent;                             // whose children are the marks
    float period = 0.8f;                                      // units between two posts
    float width = 2.5f;                                       // of the road

    /// Replaces all posts.
    void BuildRoadBorders();

    void fields(Fields& f) override;
    void operations(Operations& o) override;

private:
    void BuildSide(Vector3 start, Vector3 end, float side) const;
};

} // namespace game
