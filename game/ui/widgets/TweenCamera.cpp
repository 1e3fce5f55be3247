/*
 * Tweens the field of view or the orthographic size of the camera on the object, each through its
 * own pair of value() methods. Without a camera, reading gives 0 and writing does nothing, so a
 * step has no effect.
 */
#include "game/ui/widgets/TweenCamera.h"
#include "engine/picture/Camera.h"
#include "engine/values/Numbers.h"

namespace game {

float TweenFOV::value() const { return Get<Camera>() ? Get<Camera>()->fieldOfView : 0; }

void TweenFOV::value(const float& degrees) {
    if (const auto camera = Get<Camera>()) camera->fieldOfView = degrees;
}

void TweenFOV::OnTween(float factor, bool) { value(LerpFree(from, to, factor)); }

float TweenOrthoSize::value() const { return Get<Camera>() ? Get<Camera>()->orthographicSize : 0; }

void TweenOrthoSize::value(const float& size) {
    if (const auto camera = Get<Camera>()) camera->orthographicSize = size;
}

void TweenOrthoSize::OnTween(float factor, bool) { value(LerpFree(from, to, factor)); }

} // namespace game
