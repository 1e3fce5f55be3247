/*
 * Colours an exhaust, hangs flames and smoke on its holes and shakes it while the engine runs.
 * InitializeInternal keeps the resting place from which the shaking starts. The two builders fill
 * the effect lists, and the calls that play flames or set the smoke's speed reach only what those
 * lists hold at the time. The flame switch and the smoke speed are remembered, so a repeated call
 * with the same values returns early.
 */
#include "game/car/parts/ExhaustPropety.h"
#include "engine/values/Random.h"
#include "game/car/effects/ExhaustEffects.h"
#include "game/car/surfaces/CarEdit.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/foundation/SceneObjectEx.h"

namespace game {

static constexpr float engineShake = 0.0008f;                 // units

void ExhaustPropety::InitializeInternal() {
    BasicPartProperty::InitializeInternal();
    basedLocalPosition = object().position();
}

void ExhaustPropety::SetExhaustColor(Colour exhaustColor) { CarEdit::SetExhaustColors(useExhaustColorMesh, exhaustColor); }

void ExhaustPropety::SetPosition(bool isCenter) {
    if (!isCenter || !centerPosition) return;
    const auto parent = object().parent();
    // The middle is brought into the space of the parent, because the position written below is a
    // local one. Only the height is taken from it, without its sign: a middle at y = -0.3 puts the
    // pipe at y = 0.3, with x and z as they were.
    const Vector3 middle = parent ? parent->ToLocal(centerPosition->worldPosition()) : centerPosition->worldPosition();
    Vector3 place = object().position();
    place.y = std::abs(middle.y);
    object().position(place);
}

/// One effect for each anchor, in place of those before.
template <class T>
static void Rebuild(std::vector<Ref<T>>& effects, const std::vector<Ref<SceneObject>>& anchors, const Ref<SceneObject>& source) {
    for (const auto& effect : effects)
        if (effect) Destroy(&effect->object());
    effects.clear();
    // An anchor or a source that is none gives no effect, so the list has no empty entries but can
    // be shorter than the anchors.
    for (const auto& anchor : anchors)
        if (anchor && source)
            if (const auto effect = SceneObjectEx::InstanceAndSetParent<T>(source, anchor)) effects.push_back(effect);
}

void ExhaustPropety::SetExhaustFires() {
    Rebuild(exhaustFires, exhaustHoles, SetPartsResources::instance()->effects.exhaustFire.Get());
    for (const auto& fire : exhaustFires) {
        fire->ApplyScale();
        fire->ApplyAfterFireScale();
    }
}

void ExhaustPropety::SetExhaustOptimizedEffects() {
    Rebuild(exhaustSmokes, exhaustHolesOptimized, SetPartsResources::instance()->effects.exhaustSmoke.Get());
}

void ExhaustPropety::OnPlayExhaustFire(bool onPlay) {
    // The remembered state is empty at first, so the first call goes through even with false.
    if (preOnPlayExhaustFire == onPlay) return;
    preOnPlayExhaustFire = onPlay;
    for (const auto& fire : exhaustFires)
        if (fire) fire->isFire(onPlay);
}

void ExhaustPropety::OnPlayOneShotExhaustFire() {
    for (const auto& fire : exhaustFires)
        if (fire) fire->ForceAfterFire();
}

void ExhaustPropety::SetExhaustSmokeSpeed(bool isPlay, float speed) {
    if (m_SmokeShown == std::pair(isPlay, speed)) return;
    m_SmokeShown = {isPlay, speed};
    for (const auto& smoke : exhaustSmokes)
        if (smoke) smoke->SetSpeed(speed);
}

void ExhaustPropety::UpdateAnimatedExhaust(bool setDefault) {
    if (setDefault && object().position() == basedLocalPosition) return;
    // Back to rest before each new offset, or the small random steps would add up and the pipe
    // would wander off.
    object().position(basedLocalPosition);
    if (!setDefault) object().worldPosition(object().worldPosition() + Vector3(Dice().InCircle(), 0) * engineShake);
}

void ExhaustPropety::OnDestroyed() {
    BasicPartProperty::OnDestroyed();
    Destroy(centerPosition);
}

void ExhaustPropety::fields(Fields& f) {
    BasicPartProperty::fields(f);
    f("useExhaustColorMesh", useExhaustColorMesh)("centerPosition", centerPosition)("exhaustHoles", exhaustHoles);
    f("exhaustHolesOptimized", exhaustHolesOptimized)("m_BoundsRatio", m_BoundsRatio);
}

} // namespace game
