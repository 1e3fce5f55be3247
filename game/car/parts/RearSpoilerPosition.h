#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Where a part of the car wants the places for rear wings.
class RearSpoilerPosition {
public:
    /// A local pose to come back to.
    struct TargetPosition {
        explicit TargetPosition(const SceneObject& object) : position(object.position()), scale(object.scale()) {}
        Vector3 position, scale;
    };

    class Position {
    public:
        /// Moves the place to where it is wanted, and back by its own pose where nothing else is wanted.
        void SetPosition(SceneObject& target, const TargetPosition& defaultPosition) const;
        void fields(Fields& f);

    private:
        bool m_OverridePosition = false, m_OverrideScale = false;
        Ref<SceneObject> m_OverrideTarget;
    };

    Position bodyWidth, rearHatchWidth, bodyMinWidth;         // for each kind of wing by its width

    void fields(Fields& f) { f("m_BodyWidth", bodyWidth)("m_RearHatchWidth", rearHatchWidth)("m_BodyMinWidth", bodyMinWidth); }
};

} // namespace game
