/*
 * Writes blended values into what an object carries: colour, alpha, camera lens, volume, label
 * text and pose. Most classes offer a value() getter and setter that look up their component on
 * every call; where OnTween is overridden, it blends `from` and `to` and usually passes the result
 * to that setter. The two label counters and the pose follower build on Tweener directly and write
 * their results inside OnTween. Alpha and colour both go through ShownColour, so two such tweens
 * on one object work on the same stored colour.
 */
#include "game/ui/widgets/motion/Tweens.h"
#include "engine/interface/canvas/Area.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/SpriteDrawer.h"
#include "engine/picture/things/Light.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/DateTime.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

static const NameId materialColour("_Color");

// The sprite is asked before the general drawer, so a sprite's own colour wins over the one in a
// material.
std::optional<Colour> ShownColour::Of(const SceneObject& object) {
    if (const auto sprite = object.Get<SpriteDrawer>()) return sprite->colour;
    if (const auto drawer = object.Get<Drawer>())
        if (const auto material = drawer->material()) return material->Get<Colour>(materialColour);
    if (const auto graphic = object.Get<Graphic>()) return graphic->colour();
    if (const auto light = object.Get<Light>()) return light->colour;
    return std::nullopt;
}

void ShownColour::Set(const SceneObject& object, Colour colour) {
    if (const auto sprite = object.Get<SpriteDrawer>()) {
        sprite->colour = colour;
    } else if (const auto drawer = object.Get<Drawer>()) {
        if (drawer->material()) drawer->ownMaterial()->Set(materialColour, colour);
    } else if (const auto graphic = object.Get<Graphic>()) {
        graphic->colour(colour);
    } else if (const auto light = object.Get<Light>()) {
        light->colour = colour;
        // Alpha plays no part in the sum: (0, 0, 0, 1) gives 0 and turns the light off, while
        // (0.02, 0, 0, 0) gives 0.02 and keeps it on.
        light->enabled(colour.r + colour.g + colour.b > 0.01f);
    }
}

float TweenAlpha::value() const {
    if (const auto group = Get<CanvasGroup>()) return group->alpha;
    const auto colour = ShownColour::Of(object());
    return colour ? colour->a : 1;
}

// Without a canvas group the colour is read back first and only its alpha replaced, so red, green
// and blue stay as something else last set them.
void TweenAlpha::value(const float& alpha) {
    if (const auto group = Get<CanvasGroup>()) group->alpha = alpha;
    else if (const auto colour = ShownColour::Of(object())) ShownColour::Set(object(), colour->WithAlpha(alpha));
}

void TweenAlpha::OnTween(float factor, bool) { value(Lerp(from, to, factor)); }

Colour TweenColor::value() const { return ShownColour::Of(object()).value_or(Colour::Black); }

void TweenColor::value(const Colour& colour) { ShownColour::Set(object(), colour); }

void TweenColor::OnTween(float factor, bool) { value(Lerp(from, to, factor)); }

// Without a camera this reads 0 and the setter drops its value silently; no error is logged,
// unlike in TweenVolume.
float TweenFOV::value() const { return Get<Camera>() ? Get<Camera>()->fieldOfView : 0; }

void TweenFOV::value(const float& degrees) {
    if (const auto camera = Get<Camera>()) camera->fieldOfView = degrees;
}

float TweenOrthoSize::value() const { return Get<Camera>() ? Get<Camera>()->orthographicSize : 0; }

void TweenOrthoSize::value(const float& size) {
    if (const auto camera = Get<Camera>()) camera->orthographicSize = size;
}

float TweenVolume::value() const { return Get<SoundSource>() ? Get<SoundSource>()->volume : 0; }

void TweenVolume::value(const float& volume) {
    if (const auto source = Get<SoundSource>()) source->volume = volume;
}

// A missing source is an error here: the tween logs it and switches itself off, though value()
// alone would tolerate it.
void TweenVolume::OnTween(float factor, bool) {
    const auto source = Get<SoundSource>();
    if (!source) {
        Log(LogKind::Error, "TweenVolume needs an AudioSource to work with");
        enabled(false);
        return;
    }
    value(LerpFree(from, to, factor));
    // Decided anew on each step from the volume just stored, so an enabled state set elsewhere is
    // overwritten while the tween runs. Fading from 0 to 1, the source is still off at a volume of
    // 0.005 and on at 0.5.
    source->enabled(source->volume > 0.01f);
}

// For 2.5, Floor gives 2, Ceil gives 3 and Round gives 2, whereas Round takes 3.5 to 4. Floor and
// Ceil go by the number line, so -2.5 becomes -3 and -2. The value must fit into int64_t, as the
// cast is undefined beyond it.
int64_t TweenValueIncrement::GetValuePerfect(double value) const {
    switch (roundingMode) {
    case RoundingMode::Floor: return int64_t(std::floor(value));
    case RoundingMode::Ceil: return int64_t(std::ceil(value));
    default: return int64_t(std::nearbyint(value));
    }
}

void TweenValueIncrement::OnTween(float factor, bool) {
    // A label set through the fields wins; otherwise the one on the object is looked up once and
    // kept.
    if (!m_Text) m_Text = Get<Label>();
    if (!m_Text) {
        Log(LogKind::Error, "TweenValueIncliment needs an Text to work with");
        enabled(false);
        return;
    }
    // A factor outside 0 to 1 can't carry the count past its ends: from 0 to 100, a factor of 1.1
    // still shows 100.
    const double part = std::clamp(double(factor), 0.0, 1.0);
    // Stored unrounded, and before intValue() reads it below. From 10 to 20 at 0.25 it is 12.5,
    // shown as 12 with isInteger and Round, yet SetStartToCurrentValue() goes on from 12.5.
    currentValue = from + (to - from) * part;
    const FormatArgument shown = isInteger ? FormatArgument(intValue()) : FormatArgument(currentValue);
    m_Text->text(format.empty() ? shown.Text({}) : FormatList(format, {shown}));
}

void TweenValueIncrement::fields(Fields& f) {
    Tweener::fields(f);
    f("from", from)("to", to)("isInteger", isInteger)("roundingMode", roundingMode)("format", format)("m_Text", m_Text);
}

static Duration ToDuration(double value, TweenTimeIncrement::TimeMode unit) {
    switch (unit) {
    case TweenTimeIncrement::TimeMode::Days: return Duration::Days(value);
    case TweenTimeIncrement::TimeMode::Hours: return Duration::Hours(value);
    case TweenTimeIncrement::TimeMode::Minutes: return Duration::Minutes(value);
    case TweenTimeIncrement::TimeMode::Seconds: return Duration::Seconds(value);
    // Goes through seconds: 1500 milliseconds become 1.5.
    case TweenTimeIncrement::TimeMode::Milliseconds: return Duration::Seconds(value / 1000);
    }
    // Reached only if the unit holds a number outside the enum; then no time is added.
    return {};
}

void TweenTimeIncrement::OnTween(float factor, bool) {
    if (!m_Text) m_Text = Get<Label>();
    if (!m_Text) {
        Log(LogKind::Error, "TweenTimeIncliment needs an Text to work with");
        enabled(false);
        return;
    }
    const double time = from + (to - from) * std::clamp(double(factor), 0.0, 1.0);
    // The pattern formats a point in time, not a length, so the duration is added to a default
    // DateTime. From 0 to 180 in Seconds, a factor of 0.5 adds 90 seconds.
    m_Text->text((DateTime() + ToDuration(time, timeMode)).Text(format));
}

void TweenTimeIncrement::fields(Fields& f) {
    Tweener::fields(f);
    f("timeMode", timeMode)("from", from)("to", to)("format", format)("m_Text", m_Text);
}

// An anchored position has only x and y, so z comes from the local position. Without an Area,
// Anchored falls back to the local position, and the setter does the same, so both speak of one
// space.
Vector3 TweenPosition::value() const {
    const Area* area = Area::Of(object());
    if (area && positionType == PositionType::Anchored) return Vector3(area->anchoredPosition(), object().position().z);
    return positionType == PositionType::World ? object().worldPosition() : object().position();
}

void TweenPosition::value(const Vector3& position) {
    Area* area = Area::Of(object());
    // Drops the z of the given position; the depth of the object stays as it is.
    if (area && positionType == PositionType::Anchored) area->anchoredPosition(Vector2(position));
    else if (positionType == PositionType::World) object().worldPosition(position);
    else object().position(position);
}

Ref<TweenPosition> TweenPosition::Begin(const Ref<SceneObject>& target, float duration, Vector3 position) {
    return BeginTo<TweenPosition>(target, duration, position);
}

Ref<TweenPosition> TweenPosition::Begin(const Ref<SceneObject>& target, float duration, Vector3 position, PositionType positionType) {
    // Set before the second Begin, so that any value() call made there already uses the wanted
    // space. Otherwise a world position could be blended with a local one.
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
    // Turning from 0 to 270 about one axis, the quaternions pass -45 half way and the plain angles
    // 135. From 0 to 360 the quaternions are the same orientation and nothing turns, while the
    // plain angles make a full turn.
    if (quaternionLerp) object().rotation(Slerp(FromEuler(from), FromEuler(to), factor));
    else value(Lerp(from, to, factor));
}

// A quaternion holds no full turns, so a target of 720 degrees can't be asked for this way; it has
// to be set in `to` as angles.
Ref<TweenRotation> TweenRotation::Begin(const Ref<SceneObject>& target, float duration, const Quaternion& rotation) {
    return BeginTo<TweenRotation>(target, duration, ToEuler(rotation));
}

void TweenRotation::fields(Fields& f) {
    TweenerTo::fields(f);
    f("quaternionLerp", quaternionLerp);
}

Vector3 TweenScale::value() const { return object().scale(); }

void TweenScale::value(const Vector3& scale) { object().scale(scale); }

// ----------------------------------------------------------------------------------------------------------------------

TweenTransform::Pose TweenTransform::PoseOf(const SceneObject& object) {
    // Position and rotation are in world space but the scale is the local one; OnTween writes back
    // the same mix.
    return {object.worldPosition(), object.worldRotation(), object.scale()};
}

void TweenTransform::OnTween(float factor, bool isFinished) {
    if (!to) return;
    // Taken before the first write below, since afterwards the object no longer stands at its own
    // pose. Later steps reuse it.
    if (!m_OwnPose) m_OwnPose = PoseOf(object());
    // Both objects are read again on each step, which is how a moving one is followed.
    const Pose start = from ? PoseOf(*from) : *m_OwnPose, end = PoseOf(*to);
    object().worldPosition(LerpFree(start.position, end.position, factor));
    object().scale(LerpFree(start.scale, end.scale, factor));
    object().worldRotation(Slerp(start.rotation, end.rotation, factor));
    // Comes last, so the writes above still happen below the old parent.
    if (isFinished && parentWhenFinished) object().SetParent(to);
}

Ref<TweenTransform> TweenTransform::Begin(const Ref<SceneObject>& target, float duration, const Ref<SceneObject>& from,
                                          const Ref<SceneObject>& to) {
    const Ref<TweenTransform> tween = Tweener::Begin<TweenTransform>(target, duration);
    tween->from = from;
    tween->to = to;
    // With no time to run, the end is sampled at once as finished. `from` and `to` have to be set
    // by then, because OnTween does nothing without `to`.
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
