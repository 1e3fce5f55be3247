/*
 * Moves, turns and scales an object over the course of a tween. The position, rotation and scale
 * tweens step between two stored vectors, while TweenTransform reads the poses of other objects at
 * each step and so follows them when they move. The value() pairs matter beyond the steps, because
 * BeginTo reads the starting point through them.
 */
#include "game/ui/widgets/TweenPose.h"
#include "engine/interface/Area.h"
#include "engine/values/Numbers.h"

namespace game {

// Doesn't clamp: a factor of 1.2 between 0 and 10 gives 12, so a factor beyond 1 overshoots the
// end.
static Vector3 Between(Vector3 from, Vector3 to, float factor) { return from * (1 - factor) + to * factor; }

Vector3 TweenPosition::value() const {
    const Area* area = Area::Of(object());
    // An anchored position has only x and y, so z is taken from the object; the setter passes on x
    // and y alone.
    if (area && positionType == PositionType::Anchored) return Vector3(area->anchoredPosition(), object().position().z);
    // Anchored without an area falls back to the local position, as it does in the setter.
    return positionType == PositionType::World ? object().worldPosition() : object().position();
}

void TweenPosition::value(const Vector3& position) {
    Area* area = Area::Of(object());
    if (area && positionType == PositionType::Anchored) area->anchoredPosition(Vector2(position));
    else if (positionType == PositionType::World) object().worldPosition(position);
    else object().position(position);
}

void TweenPosition::OnTween(float factor, bool) { value(Between(from, to, factor)); }

Ref<TweenPosition> TweenPosition::Begin(const Ref<SceneObject>& target, float duration, Vector3 position) {
    return BeginTo<TweenPosition>(target, duration, position);
}

Ref<TweenPosition> TweenPosition::Begin(const Ref<SceneObject>& target, float duration, Vector3 position, PositionType positionType) {
    // Has to come before the other Begin, which takes `from` from value(): that reads a local,
    // world or anchored position depending on positionType.
    Tweener::Begin<TweenPosition>(target, duration)->positionType = positionType;
    return Begin(target, duration, position);
}

void TweenPosition::fields(Fields& f) {
    TweenerTo::fields(f);
    f("positionType", positionType);
}

// ----------------------------------------------------------------------------------------------------------------------

Vector3 TweenRotation::value() const { return object().angles(); }

void TweenRotation::value(const Vector3& angles) { object().angles(angles); }

void TweenRotation::OnTween(float factor, bool) {
    // For a turn about one axis from 0 to 350 degrees, the quaternions go back by 10, the separate
    // angles forward by 350.
    if (quaternionLerp) object().rotation(Slerp(FromEuler(from), FromEuler(to), factor));
    else value(Between(from, to, Clamp01(factor)));
}

Ref<TweenRotation> TweenRotation::Begin(const Ref<SceneObject>& target, float duration, const Quaternion& rotation) {
    return BeginTo<TweenRotation>(target, duration, ToEuler(rotation));
}

void TweenRotation::fields(Fields& f) {
    TweenerTo::fields(f);
    f("quaternionLerp", quaternionLerp);
}

Vector3 TweenScale::value() const { return object().scale(); }

void TweenScale::value(const Vector3& scale) { object().scale(scale); }

void TweenScale::OnTween(float factor, bool) { value(Between(from, to, factor)); }

// ----------------------------------------------------------------------------------------------------------------------

TweenTransform::Pose TweenTransform::PoseOf(const SceneObject& object) {
    return {object.worldPosition(), object.worldRotation(), object.scale()};
}

void TweenTransform::OnTween(float factor, bool isFinished) {
    if (!to) return;
    // Kept from the first step, because reading the object again later would give a pose the tween
    // has already changed.
    if (!m_OwnPose) m_OwnPose = PoseOf(object());
    const Pose start = from ? PoseOf(*from) : *m_OwnPose, end = PoseOf(*to);
    object().worldPosition(Between(start.position, end.position, factor));
    object().scale(Between(start.scale, end.scale, factor));
    object().worldRotation(Slerp(start.rotation, end.rotation, factor));
    // Only a finishing step changes the parent; SetCurrentValueToEnd passes false and leaves it
    // alone.
    if (isFinished && parentWhenFinished) object().SetParent(to);
}

Ref<TweenTransform> TweenTransform::Begin(const Ref<SceneObject>& target, float duration, const Ref<SceneObject>& from,
                                          const Ref<SceneObject>& to) {
    const Ref<TweenTransform> tween = Tweener::Begin<TweenTransform>(target, duration);
    tween->from = from;
    tween->to = to;
    // Does the same as BeginTo, which belongs to TweenerTo and isn't available to this class.
    if (duration <= 0) {
        tween->Sample(1, true);
        tween->enabled(false);
    }
    return tween;
}

void TweenTransform::fields(Fields& f) {
    Tweener::fields(f);
    f("from", from)("to", to)("parentWhenFinished", parentWhenFinished);
}

} // namespace game
