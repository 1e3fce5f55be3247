#pragma once
#include "engine/core/Component.h"
#include "engine/core/SceneObject.h"
#include "engine/values/Rect.h"

namespace engine {

/// A box that turns with its object: a volume that reports who passes it, or something for rays to hit.
class BoxShape : public Component {
public:
    Vector3 centre{0};                                        // in the object's space
    Vector3 size{1};
    bool isTrigger = false;

    Bounds bounds() const;                                    // in the world
    /// Its middle, half its size along each of its axes in world units, and where the axes point.
    struct Pose {
        Vector3 centre, half;
        glm::mat3 axes;
    };
    Pose pose() const;

    void OnEnabled() override;
    void OnDisabled() override;
    void fields(Fields& f) override;
};

/// Marks an object whose boxes, also those below it, move among triggers. Passages are told to it as well.
class MovingBody : public Component {};

} // namespace engine
