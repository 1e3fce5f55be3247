#pragma once
#include "game/car/parts/BasicPartProperty.h"

namespace game {

/// A scoop on the roof, made smaller until it fits. The scale of its place is the room that there is.
class RoofscoupPropety : public BasicBodyPartProperty {
public:
    void Adjustments();
    void fields(Fields& f) override;

protected:
    void InitializeInternal() override;

private:
    Ref<SceneObject> _scoupObject;
    Vector3 _scoupLossyScale{1};                              // in the world, where there is room enough
    float _fixableScaleY = 1, _fixableScaleZ = 1;             // how much height and length follow a smaller width
    float _minPaddingSide = 0.01f, _minPaddingBack = 0.01f;
};

} // namespace game
