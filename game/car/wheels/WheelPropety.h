#pragma once
#include "game/car/wheels/WheelInfo.h"

namespace game {

/// On the model of a rim with its spokes.
class WheelPropety : public Component {
public:
    const RimInfo& rim() const { return _rim; }
    const SporkInfo& spork() const { return _spork; }
    const FloaterInfo& floater() const { return _floater; }

    void LoadMeshes();
    void SetRimDepth(float depth);                            // 0..1
    Vector3 GetBrakePosition() const;                         // zero without a place for one
    void SetSpinTexture(float speed) { _spork.SetSpinTexture(speed); }
    void UpdateFloaterSpin() { _floater.UpdateFloaterSpin(object()); }

    void SetWheelColor(const WheelColor& rim, const WheelColor& spork);
    void SetFloaterColor(const WheelColor& floater);
    /// 0..1: how far a sticker on the rim keeps its shape when the wheel gets wider.
    void UpdateWheelWidth(float fixedRatio);

    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    RimInfo _rim;
    SporkInfo _spork;
    FloaterInfo _floater;
    float _rimDepth = 0.5f;
    Curve _rimDepthScaleTransition = Curve::Linear(0, 1, 1, 1);
    Ref<SceneObject> _brakePosition;
};

} // namespace game
