/*
 * Poses one wheel: its spin, steering, scale, height and brake. The setters only store a value and
 * raise `forceUpdateWheel`; `WheelUpdate` then goes back to the rest position, poses module and
 * brake, and works out the height from the tyre. The wheel sits in the tyre's wheel house and the
 * tyre below `wheelObjectParent` or `WheelModule`, so exchanging a tyre has to move the wheel out
 * and in again. Depth, inch and tension are passed on only when they differ from what the part was
 * told last.
 */
#include "game/car/wheels/WheelController.h"
#include "engine/core/Clock.h"
#include "engine/values/Numbers.h"
#include "game/car/wheels/BrakePropety.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelPropety.h"
#include "game/foundation/SceneObjectEx.h"

namespace game {

static constexpr float degreesPerAccel = 20;                  // a second

template <class T> static const Ref<T>& FindOnce(Ref<T>& cached, const Component& above) {
    // Searches again at each call for as long as nothing is found.
    if (!cached) cached = above.object().GetBelow<T>(Inactive::Too);
    return cached;
}
const Ref<WheelPropety>& WheelController::wheelPropety() const { return FindOnce(_wheelPropety, *this); }
const Ref<BrakePropety>& WheelController::Brake() const { return FindOnce(_brake, *this); }

void WheelController::Begin() {
    // Both `OnStart` and `WheelUpdate` come here, so whichever is first does the setup.
    if (std::exchange(isInitialized, true)) return;
    UpdateWheelDirection();
    DefaultPos = object().position().y * WheelRadius;
}

void WheelController::SetWheelDirection(bool IsFront, bool IsLeft) {
    // Remembers z as it is now; `UpdateDefaultLocalPosition` uses this one and not the later z.
    DefaultLocalPositionZ = object().position().z;
    isFront = IsFront;
    isLeft = IsLeft;
    leftDirection = IsLeft ? 1 : -1;
    // -1 for front left and rear right, 1 for the other two.
    isRLorFRDirection = IsFront == IsLeft ? -1 : 1;
    // With both flags false, the front right and rear left brakes are inverted; a flag swaps the
    // sides of its axle.
    isInvertBrake = IsFront ? IsLeft == isInvertFrontBrake : IsLeft != isInvertRearBrake;
}

void WheelController::UpdateDefaultLocalPosition() {
    const Vector3 place = object().position();
    DefaultLocalPosition = {place.x, place.y, DefaultLocalPositionZ};
}

void WheelController::Change(float& stored, float value) {
    stored = value;
    // Raised for an equal value too.
    forceUpdateWheel = true;
}

void WheelController::AddRotate(float accel) {
    // The test of `preAccel` lets the change to 0 through once. That forces a last update, which
    // shows the spokes at rest and sets `preAccel` to 0; further zeros then do nothing.
    if (accel != 0 || preAccel != 0) Change(Accel, accel);
}

void WheelController::SetSteer(float angle) {
    if (angle != NowSteerAngle) Change(NowSteerAngle, angle);
}

// ------------------------------------------------------------------------------------------------------------- parts

void WheelController::SetWheel(const Ref<SceneObject>& wheel) {
    if (wheelPropety()) Destroy(&_wheelPropety->object());
    const auto copy = SceneObjectEx::InstanceAndSetParent(wheel, m_TirePropety ? m_TirePropety->WheelHouse() : nullptr);
    _wheelPropety = copy->Get<WheelPropety>();
    if (_wheelPropety) _wheelPropety->LoadMeshes();
    // Outside the depths in use, so the next `PlaceBrake` tells the new wheel its depth.
    preDepth = -1;
    forceUpdateWheel = true;
}

void WheelController::SetTire(const Ref<SceneObject>& tire) {
    // Has to come before `Destroy`, as the wheel hangs in the old tyre's wheel house. If the new
    // tyre has no house, the wheel stays here.
    if (wheelPropety()) _wheelPropety->object().SetParent(&object());         // it outlives the tyre
    if (m_TirePropety) Destroy(&m_TirePropety->object());
    m_TirePropety = SceneObjectEx::InstanceAndSetParent<TirePropety>(tire, wheelObjectParent ? wheelObjectParent : WheelModule);
    if (_wheelPropety && m_TirePropety && m_TirePropety->WheelHouse()) {
        _wheelPropety->object().SetParent(m_TirePropety->WheelHouse());
        _wheelPropety->object().ResetPose();
    }
    // The new tyre knows neither value; -1 makes `PlaceTire` send both.
    preTension = preInch = -1;
    forceUpdateWheel = true;
}

// ------------------------------------------------------------------------------------------------------------ places

Vector3 WheelController::GetShaftPosition() const {
    const float scale = m_TirePropety ? m_TirePropety->object().scale().x : 1;
    return object().worldPosition() + object().right() * (0.024f * scale);
}

float WheelController::GetWheelWidth() const { return WheelWidth * (wheelObjectParent ? wheelObjectParent->scale().x : 1) * 0.045f; }
float WheelController::GetRadius() const { return m_TirePropety ? m_TirePropety->tireRadius() * WheelRadius : 1; }

Ref<SceneObject> WheelController::WheelRootTransform() const {
    // Never null: `WheelManager` reads the scale of the result unchecked.
    return wheelObjectParent ? wheelObjectParent : WheelModule ? WheelModule : Ref<SceneObject>(&object());
}

static void TurnAround(SceneObject& object, Vector3 point, Vector3 axis, float degrees) {
    const Quaternion turn = AngleAxis(degrees, axis);
    // Moves the object on a circle about the point, then turns it by the same amount; `turn`
    // stands on the left because the axis is in world space.
    object.worldPosition(point + turn * (object.worldPosition() - point));
    object.worldRotation(turn * object.worldRotation());
}

void WheelController::WheelUpdate() {
    Begin();
    if (forceUpdateWheel || Accel != 0) {
        // Back to rest first: the hub, and with it the steering, is measured from this object's
        // position.
        object().position(DefaultLocalPosition);
        PlaceModule();
        // After `PlaceModule`, because the tyre's radius is read from a world scale that the
        // module's new scale changes.
        float height = m_TirePropety ? PlaceTire() : DefaultPos;
        // A wobble of at most 0.001 at `RattingGround` 1, and none at rest. The phase is cut to
        // one turn before it becomes a float, which keeps it fine-grained after a long run.
        height += std::sin(float(std::fmod(Time().now() * Accel * 0.8, 2 * Pi))) * 0.001f * RattingGround;
        object().position({DefaultLocalPosition.x, height, DefaultLocalPosition.z});
        if (wheelPropety()) _wheelPropety->SetSpinTexture(Accel);
        preAccel = Accel;
        forceUpdateWheel = false;
    }
    // Outside the condition, since the cap sways with time even when the wheel stands still.
    if (wheelPropety()) _wheelPropety->UpdateFloaterSpin();
}

void WheelController::PlaceModule() {
    if (!WheelModule) return;
    // Accel 18 over a frame of 0.02 seconds adds 18 * 20 * 0.02 = 7.2 degrees, with the sign of
    // the side.
    m_Spin = Repeat(m_Spin + Time().frame() * Accel * degreesPerAccel * float(leftDirection), 360);
    const Quaternion spin = FromEuler({m_Spin, 0, 0});
    // A steer of 0.25 with 40 degrees at most gives Lerp(-40, 40, 0.75) = 20 degrees.
    const float steering = isFront ? Lerp(-MaxSteerAngle, MaxSteerAngle, NowSteerAngle + 0.5f) : 0;
    WheelModule->rotation(spin);
    // Rotation and position start afresh, or `TurnAround` would add the steering to that of the
    // last update.
    WheelModule->position(Vector3(0));
    const auto parent = object().parent();
    TurnAround(*WheelModule, GetShaftPosition(), parent ? parent->up() : Up, steering);
    WheelModule->scale({WheelWidth, WheelRadius, WheelRadius});
    if (wheelPropety() && Brake()) PlaceBrake(spin, steering);
}

// Uses `_wheelPropety` and `_brake` directly, so the caller must have found both. The whole brake
// steers with the wheel, but only the disc gets the spin; the pads stay where they are.
void WheelController::PlaceBrake(const Quaternion& spin, float steering) {
    if (RimDepth != preDepth) _wheelPropety->SetRimDepth(preDepth = RimDepth);
    SceneObject& brake = _brake->object();
    _brake->SetBrakeSize(BrakeSize);
    brake.worldPosition(_wheelPropety->GetBrakePosition());
    _brake->SetDiskRotation(spin);
    brake.worldRotation(object().worldRotation());
    const auto parent = object().parent();
    brake.worldRotation(AngleAxis(steering, parent ? parent->up() : Up) * brake.worldRotation());
    if (isInvertBrake) brake.worldRotation(AngleAxis(180, brake.right()) * brake.worldRotation());
    // Last, since this is what applies the size set above.
    _brake->SetObjectDirection(float(isRLorFRDirection));
}

float WheelController::PlaceTire() {
    m_TirePropety->isInvertTire(!isLeft);
    if (WheelInch != preInch) m_TirePropety->SetInch(preInch = WheelInch);
    if (TireTension != preTension) m_TirePropety->SetTension(preTension = TireTension);
    const auto parent = object().parent();
    // From world units to those of the parent, in which the height is set.
    const float radius = m_TirePropety->tireRadius() / (parent ? parent->worldScale().y : 1);
    // Camber lowers the hub: radius 0.3 with camber 0.1 gives 0.285, and a parent at height 0.05
    // leaves 0.235.
    return radius * (1 - 0.5f * CamberAngle) - (parent ? parent->position().y : 0);
}

void WheelController::fields(Fields& f) {
    Component::fields(f);
    f("WheelModule", WheelModule)("wheelObjectParent", wheelObjectParent)("tirePropety", m_TirePropety)("isFront", isFront);
    f("isLeft", isLeft);
    f("isInvertFrontBrake", isInvertFrontBrake)("isInvertRearBrake", isInvertRearBrake)("MaxSteerAngle", MaxSteerAngle)("Accel", Accel);
    f("CamberAngle", CamberAngle)("RimDepth", RimDepth)("WheelWidth", WheelWidth)("WheelRadius", WheelRadius);
    f("NowSteerAngle", NowSteerAngle);
    f("RattingGround", RattingGround)("BrakeSize", BrakeSize)("WheelInch", WheelInch)("TireTension", TireTension);
}

} // namespace game
