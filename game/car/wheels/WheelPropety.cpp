#include "game/car/wheels/WheelPropety.h"
#include "engine/values/Numbers.h"

namespace game {

void WheelPropety::LoadMeshes() {
    _spork.LoadMesh();
    _rim.LoadMesh();
    _floater.LoadMesh();
    SetRimDepth(0);                                           // for which cap and brake were placed
    _spork.Carry(_floater.root());
    _spork.Carry(_brakePosition);
}

void WheelPropety::SetRimDepth(float depth) {
    _rimDepth = Clamp01(depth);
    _spork.SetRootPosition(_rim, _rimDepth);
    _spork.SetRootScale(std::max(0.f, _rimDepthScaleTransition.At(_rimDepth)));
}

Vector3 WheelPropety::GetBrakePosition() const { return _brakePosition ? _brakePosition->worldPosition() : Vector3(0); }

void WheelPropety::SetWheelColor(const WheelColor& rim, const WheelColor& spork) {
    _rim.Paint(rim);
    _spork.Paint(spork);
    SetSpinTexture(0);
}

void WheelPropety::SetFloaterColor(const WheelColor& floater) {
    if (_floater.isEnableFloater()) _floater.Paint(floater);
}

void WheelPropety::UpdateWheelWidth(float fixedRatio) {
    const Vector3 scale = object().worldScale();
    const float ratio = scale.x != 0 ? std::clamp(scale.z / scale.x, 0.001f, 1000.f) : 1;
    _rim.SetDecalSize(Lerp(1, ratio, fixedRatio));
}

void WheelPropety::OnDestroyed() {
    _rim.Destroy();
    _spork.Destroy();
    _floater.Destroy();
}

void WheelPropety::fields(Fields& f) {
    Component::fields(f);
    f("_rim", _rim)("_spork", _spork)("_floater", _floater)("_rimDepth", _rimDepth);
    f("_rimDepthScaleTransition", _rimDepthScaleTransition)("_brakePosition", _brakePosition);
}

} // namespace game
