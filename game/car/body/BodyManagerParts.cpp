/*
 * Swaps the exchangeable parts of a car body: a setter destroys the part in place, makes a copy of
 * the given source below its mount, then fits and initialises it. A null source just removes the
 * part. The body kit influences the others, since it brings the exhaust mounts, the roof on which
 * the scoop sits and the width of a spoiler mount. A new kit also empties the list of exhausts, so
 * SetExhaust has to follow SetBodyKit. OnDestroyed takes down what the setters have made.
 */
#include "engine/values/Numbers.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/HoodPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/parts/RoofscoupPropety.h"
#include "game/car/parts/ScalableTransform.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/foundation/SceneObjectEx.h"

// Putting parts in their places.
namespace game {

// Destroys the whole scene object that carries the part, not just the component. The reference
// itself is left as it is, so a caller that goes on using it must assign it anew.
template <class T> static void DestroyPart(const Ref<T>& part) {
    if (part) Destroy(&part->object());
}

// Without a parent nothing happens at all: the old part stays and the source is ignored.
template <class T> void BodyManager::Replace(Ref<T>& part, const Ref<SceneObject>& parent, const Ref<SceneObject>& source) {
    if (!parent) return;
    // If no part is remembered yet, one that already sits below the parent is searched for and
    // removed, so that the new part doesn't end up beside it.
    DestroyPart(part ? part : parent->GetBelow<T>());
    part = source ? SceneObjectEx::InstanceAndSetParent<T>(source, parent) : nullptr;
}

void BodyManager::SetBodyKit(const Ref<SceneObject>& source) {
    Replace(m_BodyKitPropety, bodyKitParent, source);
    // The flash belongs to the old kit, so it is dropped before the early return below; otherwise
    // it would outlive its kit when the source is null.
    neonFlash = nullptr;
    // This too comes before the return, because the mounts no longer hang below the kit and
    // wouldn't vanish together with it.
    TakeExhaustMounts();
    if (!m_BodyKitPropety) return;
    if (rearSpoilerParent_BodyWidth) {
        const Vector3 scale = rearSpoilerParent_BodyWidth->scale();
        // Only the width follows the kit; height and depth keep the values they had.
        rearSpoilerParent_BodyWidth->scale({m_BodyKitPropety->RearSpoilerWidthInBody(), scale.y, scale.z});
    }
    m_BodyKitPropety->SetBasedTransformForUniqueExhaust(&object());
    m_BodyKitPropety->Initialize();
    neonFlash = m_BodyKitPropety->NeonFlash();
    FitRoofscoup();
    RefleshActiveNumerPlate();
}

// Moves the exhaust mounts of the current kit out to exhaustMainParent. The former mounts have to
// be destroyed one by one for that reason. Without a kit both lists end up empty.
void BodyManager::TakeExhaustMounts() {
    for (const auto& mount : exhaustChildParent) Destroy(mount);
    exhaustChildParent = m_BodyKitPropety ? m_BodyKitPropety->ExhaustChild() : std::vector<Ref<SceneObject>>();
    // With the nulls gone the loop below can use each mount unchecked, and the exhaust slots get
    // the same indices as the mounts.
    std::erase(exhaustChildParent, nullptr);
    for (const auto& mount : exhaustChildParent)
        if (exhaustMainParent) mount->SetParent(exhaustMainParent);
    // One empty slot for each mount: a kit with two mounts gives two null entries, which
    // SetExhaust fills.
    m_ExhaustPropety.assign(exhaustChildParent.size(), nullptr);
}

// Needs a body kit; SetBodyKit calls it only after checking for one.
void BodyManager::FitRoofscoup() {
    if (!roofscoupParent) return;
    // The pose is remembered once, before the first kit changes it. Each later kit starts from it
    // again, otherwise scales and offsets would add up from kit to kit.
    if (!roofscoupParentDefault) roofscoupParentDefault.emplace(*roofscoupParent);
    roofscoupParent->position(roofscoupParentDefault->position);          // the car may stand turned by now
    roofscoupParent->scale(roofscoupParentDefault->scale);
    roofscoupParent->scale(m_BodyKitPropety->GetRoofLocalScale(*roofscoupParent));
    const Vector3 place = roofscoupParent->worldPosition();
    // The kit is asked with x and z only, so the mount's own height has no influence on where it
    // lands.
    roofscoupParent->worldPosition(m_BodyKitPropety->GetRoofWorldPosition(place.x, place.z));
    // A scoop that was mounted before the kit changed has to adapt to the mount's new scale and
    // place.
    if (m_RoofscoopPropety) m_RoofscoopPropety->Adjustments();
}

void BodyManager::SetHood(const Ref<SceneObject>& source) {
    Replace(m_HoodPropety, hoodParent, source);
    if (m_HoodPropety) m_HoodPropety->Initialize();
}

void BodyManager::SetRoofscoup(const Ref<SceneObject>& source) {
    Replace(m_RoofscoopPropety, roofscoupParent, source);
    if (m_RoofscoopPropety) m_RoofscoopPropety->Initialize();
}

void BodyManager::SetHeadLight(const Ref<SceneObject>& source) {
    Replace(m_HeadLightPropety, headLightParent, source);
    if (m_HeadLightPropety) m_HeadLightPropety->Initialize();
}

void BodyManager::SetTailLight(const Ref<SceneObject>& source) {
    Replace(m_TailLightPropety, tailLightParent, source);
    if (m_TailLightPropety) m_TailLightPropety->Initialize();
}

void BodyManager::SetRearHatch(const Ref<SceneObject>& source) {
    Replace(m_RearHatchPropety, rearHatchParent, source);
    if (!m_RearHatchPropety) return;
    m_RearHatchPropety->Initialize();
    RefleshActiveNumerPlate();
    const auto move = [](const Ref<SceneObject>& place, Pose& first, const RearSpoilerPosition::Position& wanted) {
        if (!place) return;
        // The first pose is kept for good, so the offsets of one hatch are applied to the original
        // place and not to where the previous hatch left it.
        if (!first) first.emplace(*place);
        wanted.SetPosition(*place, *first);
    };
    const RearSpoilerPosition& wanted = m_RearHatchPropety->overrideRearSpoilerPosition();
    move(rearSpoilerParent_BodyWidth, bodyWidthParentDefault, wanted.bodyWidth);
    move(rearSpoilerParent_RearHatchWidth, rearHatchWidthParentDefault, wanted.rearHatchWidth);
    move(rearSpoilerParent_BodyMinWidth, bodyMinWidthParentDefault, wanted.bodyMinWidth);
}

// The type decides first and the width counts only for the remaining types: a Chassie spoiler goes
// to chassieSpoilerParent even if its width is RearHatch. Widths other than BodyMax and RearHatch
// end at the narrowest mount. The result can be null.
Ref<SceneObject> BodyManager::PlaceOf(const RearSpoilerPropety& spoiler) const {
    using Type = RearSpoilerPropety::SpoilerType;
    using Width = RearSpoilerPropety::SpoilerWidthType;
    if (spoiler.spoilerType() == Type::TailGate) return tailgateSpolerParent;
    if (spoiler.spoilerType() == Type::Chassie) return chassieSpoilerParent;
    if (spoiler.spoilerWidth() == Width::BodyMax) return rearSpoilerParent_BodyWidth;
    return spoiler.spoilerWidth() == Width::RearHatch ? rearSpoilerParent_RearHatchWidth : rearSpoilerParent_BodyMinWidth;
}

void BodyManager::SetRearSpoiler(const Ref<SceneObject>& source) {
    // The right mount depends on the spoiler itself, so it is first created directly below the
    // body and moved afterwards. Without a mount it stays there.
    Replace(m_RearSpoilerPropety, &object(), source);
    if (!m_RearSpoilerPropety) return;
    RearSpoilerPropety& spoiler = *m_RearSpoilerPropety;
    if (const auto place = PlaceOf(spoiler)) {
        spoiler.object().SetParent(place, Keep::Local);
        spoiler.object().ResetPose();
    }
    if (spoiler.spoilerType() != RearSpoilerPropety::SpoilerType::TailGate) spoiler.SetSpoilerScale(rearSpoilerParentAnchor);
    spoiler.Initialize();
}

void BodyManager::SetExhaust(const Ref<SceneObject>& source, const Ref<SceneObject>& centerSource) {
    m_ExhaustPropety.resize(exhaustChildParent.size());
    for (size_t i = 0; i < exhaustChildParent.size(); ++i) {
        const auto& mount = exhaustChildParent[i];
        if (!mount) continue;
        // A mount whose x is about 0 lies in the middle of the car. Mounts at -0.5, 0 and 0.5 get
        // source, centerSource and source; a null centerSource leaves the middle one empty.
        Replace(m_ExhaustPropety[i], mount, Near(mount->position().x, 0) ? centerSource : source);
        if (m_ExhaustPropety[i]) PlaceExhaust(*m_ExhaustPropety[i], *mount);
    }
}

void BodyManager::PlaceExhaust(ExhaustPropety& exhaust, SceneObject& mount) {
    exhaust.basedTransform(&object());
    const float height = ScalableTransform::GetHeightRatio(mount);
    // Only shrinks an exhaust, never enlarges it. With a height of 0.5 and a bounds ratio of 1 the
    // scale is halved; with a height of 2 it stays. The absolute value removes negative signs from
    // the scale.
    if (height < exhaust.boundsRatio()) exhaust.object().scale(glm::abs(exhaust.object().scale() * (height / exhaust.boundsRatio())));

    const bool inCenter = m_BodyKitPropety && m_BodyKitPropety->UseCenterExhaust();
    exhaust.SetPosition(inCenter);
    if (inCenter && exhaust.CenterPosition()) {
        // Just the distance to the kit's centre position counts, in the mount's units: an offset
        // of (0, 3, 4) moves the exhaust by 5 along its own z axis.
        const Vector3 way = mount.ToLocal(exhaust.CenterPosition()->worldPosition());
        exhaust.object().position(exhaust.object().position() + exhaust.object().rotation() * Vector3(0, 0, glm::length(way)));
    }
    exhaust.Initialize();
}

void BodyManager::OnDestroyed() {
    DestroyPart(m_BodyKitPropety);
    DestroyPart(m_RearSpoilerPropety);
    DestroyPart(m_RoofscoopPropety);
    DestroyPart(m_HoodPropety);
    DestroyPart(m_RearHatchPropety);
    DestroyPart(m_HeadLightPropety);
    DestroyPart(m_TailLightPropety);
    for (const auto& exhaust : m_ExhaustPropety) DestroyPart(exhaust);
}

} // namespace game
