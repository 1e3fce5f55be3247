/*
 * Sets the brightness of the flare on its object from the distance to the camera that is about to
 * draw, shaped by a curve and enlarged by the object's greatest world scale.
 */
#include "game/car/effects/LensFlareResizer.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/values/Numbers.h"

namespace game {

const Ref<Flare>& LensFlareResizer::lensFlare() const {
    if (!_lensFlare) _lensFlare = Get<Flare>();
    return _lensFlare;
}

float LensFlareResizer::GetScale() const {
    if (!_enabledHierarchyScale) return 1;
    const Vector3 scale = object().worldScale();
    return std::max({scale.x, scale.y, scale.z});
}

void LensFlareResizer::OnWillDraw(Camera& camera) {
    if (!lensFlare()) return;
    const float distance = glm::length(camera.object().worldPosition() - object().worldPosition());
    // The limits run backwards to give nearness: with the defaults, distance 2 gives 0.6, and at
    // scale 1 a brightness of 30.
    _lensFlare->brightness = _brightnessCurve.At(InverseLerp(_endDistance, 0, distance)) * _maxBrightness * GetScale();
}

void LensFlareResizer::fields(Fields& f) {
    Component::fields(f);
    f("_endDistance", _endDistance)("_maxBrightness", _maxBrightness)("_brightnessCurve", _brightnessCurve);
    f("_enabledHierarchyScale", _enabledHierarchyScale);
}

} // namespace game
