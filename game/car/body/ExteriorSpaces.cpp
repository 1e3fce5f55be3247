/*
 * Finds where the parts of a car are and moves camera targets there. Parts with a marked space
 * take the middle of its box, raised or lowered by the height of the car, while wheels, plates,
 * emblems, exhausts and the spoiler are looked up through the body and wheel managers at each
 * call, so the answer follows what is fitted. Put and PutAt do the final placing for all of them.
 * Nothing is remembered between calls except each space's box, so call again after a part has
 * changed.
 */
#include "game/car/body/ExteriorSpaces.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/values/Numbers.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/HoodPropety.h"
#include "game/car/parts/RearHatchProperty.h"
#include "game/car/parts/RearSpoilerPropety.h"
#include "game/car/wheels/WheelController.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

// Runs at creation and again before each reading, so a space works even if it is asked for its
// bounds before OnCreated. A box already on the object is kept with its size; one is added only if
// there is none.
void ObjectSpace::FindBox() const {
    if (!m_Collider) m_Collider = Get<BoxShape>();
    if (!m_Collider) m_Collider = object().Add<BoxShape>();
    m_Collider->isTrigger = true;
    m_Collider->enabled(false);
}

Bounds ObjectSpace::GetBounds() const {
    FindBox();
    return m_Collider->bounds();
}

void ObjectSpace::fields(Fields& f) {
    Component::fields(f);
    f("m_Collider", m_Collider);
}

static void Put(const Ref<SceneObject>& target, Vector3 position, const Quaternion& rotation) {
    target->worldPosition(position);
    target->worldRotation(rotation);
}

static void PutAt(const Ref<SceneObject>& target, const SceneObject& place) { Put(target, place.worldPosition(), place.worldRotation()); }

// Needs a body manager with a body kit, as neither is checked; every space set through SetSpace
// depends on this too.
Vector3 ExteriorSpaces::GetUnderHeightLocal() const {
    return object().ToLocal(_bodyManager->bodyKitPropety()->GetUnderHeightPosition(true));
}

void ExteriorSpaces::SetSpace(const Ref<ObjectSpace>& space, const Ref<SceneObject>& target) const {
    Put(target, space->GetBounds().centre + GetUnderHeightLocal(), space->object().worldRotation());
}

void ExteriorSpaces::SetRoofscoopPosition(const Ref<SceneObject>& target) const { PutAt(target, *_bodyManager->RoofscoupParent()); }

/// Mounts lie anywhere below the car, so the wing itself counts; without one it is where it would stand.
void ExteriorSpaces::SetRearSpoilerPosition(const Ref<SceneObject>& target) const {
    const auto& spoiler = _bodyManager->rearSpoilerPropety();
    const auto drawer = spoiler ? spoiler->GetBelow<MeshDrawer>() : nullptr;
    // The drawer gives only a middle, so the rotation comes from this object.
    if (drawer) Put(target, drawer->bounds().centre, object().worldRotation());
    else SetRearHatchPosition(target);
}

// Takes the place of the wheel but the rotation of this object, so a wheel that steers, leans or
// spins does not turn the camera with it.
void ExteriorSpaces::SetWheelPosition(const Ref<SceneObject>& target, bool isRear, bool isRight) const {
    const auto& wheel = isRear ? isRight ? _wheelManager->RR : _wheelManager->RL : isRight ? _wheelManager->FR : _wheelManager->FL;
    Put(target, wheel->object().worldPosition(), object().worldRotation());
}

void ExteriorSpaces::SetWheelPosition(const Ref<SceneObject>& target, bool isRight) const {
    const auto& front = isRight ? _wheelManager->FR : _wheelManager->FL;
    const auto& rear = isRight ? _wheelManager->RR : _wheelManager->RL;
    Put(target, Lerp(front->object().worldPosition(), rear->object().worldPosition(), 0.5f), object().worldRotation());
}

// For the rear, a plate on the hatch goes before one on the body kit, as a hatch may bring its
// own. If the chosen plate has no renderer, the target is left where it was. A rear hatch must be
// present when isRear is set.
void ExteriorSpaces::SetNumberPlatePosition(const Ref<SceneObject>& target, bool isRear) const {
    const auto& bodyKit = _bodyManager->bodyKitPropety();
    const NumberPlateMesh* plate = &bodyKit->frontNumberPlate();
    if (isRear) plate = &_bodyManager->rearHatchPropety()->rearNumberPlate();
    if (isRear && plate->isRenderNull()) plate = &bodyKit->rearNumberPlate();
    if (!plate->isRenderNull()) PutAt(target, plate->renderer()->Component::object());
}

void ExteriorSpaces::SetEmblemPosition(const Ref<SceneObject>& target, bool isReplaceOnly, bool withoutReplaceOnly) const {
    const std::array<const IEmblemMesh*, 4> parts = {_bodyManager->bodyKitPropety().get(), _bodyManager->hoodPropety().get(),
                                                     _bodyManager->rearHatchPropety().get(), _bodyManager->etcPartsPropety.get()};
    // The first part with a drawn emblem wins, in the order body kit, hood, rear hatch, other
    // parts. Slots without a part are null and skipped. With withoutReplaceOnly set, isReplaceOnly
    // has no effect.
    for (const IEmblemMesh* part : parts) {
        if (!part) continue;
        const EmblemMesh* emblem = withoutReplaceOnly ? part->IsContainEmblemsWithoutReplaceOnly() : part->IsContainEmblems(isReplaceOnly);
        if (emblem && emblem->renderer()) return PutAt(target, emblem->renderer()->Component::object());
    }
}

void ExteriorSpaces::SetExhaustPosition(const Ref<SceneObject>& target, const Ref<SceneObject>& targetChild,
                                        const Ref<SceneObject>& cameraChild) const {
    const auto& common = _bodyManager->exhaustPropety();
    const auto& unique = _bodyManager->bodyKitPropety()->uniqueExhausts();
    // Exhausts that come with the body kit count only when no separate ones are fitted.
    const auto& exhausts = common.empty() ? unique : common;
    if (exhausts.empty() || !exhausts.front()) return;
    const auto mount = exhausts.front()->object().parent();
    PutAt(target, *mount);
    const Vector3 scale = mount->scale();
    // Keeps the mirroring of the mount but not its size: a scale of (-2, 2, 2) becomes (-1, 1, 1).
    target->scale({Sign(scale.x), Sign(scale.y), Sign(scale.z)});
    const auto drawer = mount->GetBelow<MeshDrawer>();
    if (!drawer) return;
    targetChild->worldPosition(drawer->bounds().centre);
    // Turns the world size of the pipe into the camera's own axes. A camera turned half round
    // would get negative lengths, hence the absolute values.
    const Vector3 size = glm::abs(cameraChild->ToLocal(cameraChild->worldPosition() + drawer->bounds().size()));
    // Adds to the present position, so a second call without a reset moves the camera away twice.
    cameraChild->position(cameraChild->position() + Vector3(0, size.y, size.z));
}

void ExteriorSpaces::fields(Fields& f) {
    Component::fields(f);
    f("_bodyManager", _bodyManager)("_wheelManager", _wheelManager)("_bodyKitSpace", _bodyKitSpace)("_hoodSpace", _hoodSpace);
    f("_headLightSpace", _headLightSpace)("_tailLightSpace", _tailLightSpace)("_fWindowSpace", _fWindowSpace);
    f("_rWindowSpace", _rWindowSpace);
    f("_allWindowSpace", _allWindowSpace)("_rearHatchSpace", _rearHatchSpace)("_sideMirrorSpace", _sideMirrorSpace);
}

} // namespace game
