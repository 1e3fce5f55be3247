#pragma once
#include "game/foundation/Game.h"

namespace game {

/// On a mount that is lower than it is wide.
class ScalableTransform : public Component {
public:
    float heightRatio() const { return m_Scale; }
    /// In the world.
    Vector3 GetLossyScale() const;

    // For any object: 1 where it has no such component.
    static Vector3 GetLossyScale(const SceneObject& object);
    static float GetHeightRatio(const SceneObject& object);

    void fields(Fields& f) override;

private:
    float m_Scale = 1;
};

} // namespace game
