/*
 * Turns the stance of the front and rear axles into settings for the four wheel controllers, and
 * answers questions about where the wheels are and how large. Setters mark an axle as changed;
 * `OnUpdate` hands out steering and drive, applies the stance to marked axles, clears the marks
 * and only then lets the wheels place themselves. The preset supplies factors for the side effects
 * of camber, inch and tension. Most questions about an axle are answered from its left wheel.
 */
#include "game/car/wheels/WheelManager.h"
#include "engine/values/Numbers.h"
#include "game/car/wheels/StancePresetProperty.h"
#include "game/car/wheels/TirePropety.h"
#include "game/car/wheels/WheelController.h"

namespace game {

static constexpr float m_RadiusDiff = -0.3f;                  // of a tyre's radius that a body comes down at most

void WheelManager::Begin() {
    if (std::exchange(isInitialized, true)) return;
    const std::array all = wheels();
    // Index 0 and 1 are the front wheels, even ones the left; `OnUpdate` relies on the same order.
    for (size_t i = 0; i < all.size(); ++i)
        if (all[i]) all[i]->SetWheelDirection(i < 2, i % 2 == 0);
    frontAccel = driveType != DriveSystemType::RWD;
    rearAccel = driveType != DriveSystemType::FWD;
    // Makes the first update apply the stance to both axles.
    SetFrontUpdate(true, true);
}

void WheelManager::SetFrontUpdate(bool isFrontUpdate, bool isRearUpdate) {
    // Marks only add up; `OnUpdate` alone takes them away.
    frontUpdate |= isFrontUpdate;
    rearUpdate |= isRearUpdate;
}

void WheelManager::Change(float Stance::* value, float front, float rear) {
    // Compared before the values are stored, so only an axle that really changes is marked.
    SetFrontUpdate(m_Front.*value != front, m_Rear.*value != rear);
    m_Front.*value = front;
    m_Rear.*value = rear;
}

void WheelManager::stanceProperty(const std::shared_ptr<StancePresetProperty>& preset) {
    // Compares pointers: editing the preset in place marks nothing.
    if (preset != m_StanceProperty) SetFrontUpdate(true, true);
    m_StanceProperty = preset;
}

void WheelManager::SetRattingGround(float ratting) {
    if (ratting == RattingGround) return;
    RattingGround = ratting;
    for (const auto& wheel : wheels())
        if (wheel) wheel->SetRattingGround(ratting);
}

void WheelManager::ForceUpdate() {
    // Lets it be called before the component has started.
    Begin();
    OnUpdate();
}

void WheelManager::OnUpdate() {
    const std::array all = wheels();
    for (size_t i = 0; i < all.size(); ++i) {
        if (!all[i]) continue;
        all[i]->SetSteer(SteerAngle);
        // A driven axle gets the full `Accel`. One that isn't gets the share `AccelToMove`: none
        // at 0, half at 0.5, all at 1.
        all[i]->AddRotate(Accel * Lerp(i < 2 ? frontAccel : rearAccel, 1, AccelToMove));
        if (i < 2 ? frontUpdate : rearUpdate) ApplyStance(all[i], i < 2 ? m_Front : m_Rear, i % 2 == 0 ? Side::Left : Side::Right);
    }
    frontUpdate = rearUpdate = false;
    for (const auto& wheel : all)
        if (wheel) wheel->WheelUpdate();
}

/// The tyre takes over the scale, so that places can be told in the car's units.
static void GiveScaleToTyre(const WheelController& wheel) {
    SceneObject& controller = wheel.object();
    const auto root = wheel.WheelRootTransform();
    // Once done, the controller's scale is 1 and later calls stop here. They also stop if the root
    // is the controller itself, whose scale would otherwise be wiped out.
    if (!wheel.tirePropety() || controller.scale() == Vector3(1) || root.get() == &controller) return;
    root->scale(controller.scale());
    controller.scale(Vector3(1));
}

float WheelManager::WidestFor(const WheelController& wheel, const Stance& stance) const {
    const Vector3 size = wheel.WheelRootTransform()->scale();
    const float leaning = std::sin(std::abs(GetRealCamberAngle(stance.camber)) * ToRadians);
    // A leaning tyre reaches further sideways, so less width is left. At camber 0.1 it leans 9
    // degrees; with radius and scales of 1 that takes 0.156 * 0.075 / 0.054, about 0.217, off
    // `widest`.
    return stance.widest - leaning * stance.radius * (size.y * TirePropety::TireRadius) / (size.x * TirePropety::TireWidth);
}

// Takes the stance by value, since the width is cut down here while the axle keeps what was asked
// for.
void WheelManager::ApplyStance(const Ref<WheelController>& wheel, Stance stance, Side side) {
    // Before `WidestFor` and the offset, which both read the scale this moves to the root.
    GiveScaleToTyre(*wheel);
    stance.width = std::min(stance.width, WidestFor(*wheel, stance));
    wheel->object().angles({0, side == Side::Left ? 180.f : 0.f, GetRealCamberAngle(stance.camber)});
    wheel->SetCamberAngle(wheelCamberAnglePower() * stance.camber);
    wheel->SetWidth(stance.width);
    if (wheel->tirePropety()) SetOffsetIndividual(*wheel, stance, side);
    wheel->SetInch(stance.inch);
    wheel->SetWheelDepth(stance.depth);
    wheel->SetRadius(stance.radius);
    wheel->SetBrakeSize(stance.brakeSize);
    wheel->SetTireTension(stance.tension);
    wheel->SetRattingGround(RattingGround);
    // After the offset: `WheelUpdate` returns to this rest position and would otherwise undo the
    // new x.
    wheel->UpdateDefaultLocalPosition();
}

void WheelManager::SetOffsetIndividual(WheelController& wheel, const Stance& stance, Side side) {
    const float size = wheel.WheelRootTransform()->scale().x;
    // A wider wheel moves its middle inwards: `criteriaOffset` 0.2 with size and offset 1 gives
    // 0.175 at width 1 and 0.15 at width 2.
    const float fromMiddle = (stance.criteriaOffset - 0.025f * size * stance.width) * stance.offset;
    Vector3 place = wheel.object().position();
    place.x = (GetCamberAngleOffset(stance.camber) + fromMiddle) * float(side);
    wheel.object().position(place);
}

Vector3 WheelManager::CenterTirePosition() const {
    const auto middle = [](const auto& a, const auto& b) { return Lerp(a->object().worldPosition(), b->object().worldPosition(), 0.5f); };
    // The middle of a diagonal is the middle of the car, so one missing wheel still leaves a pair
    // to use.
    return FL && RR ? middle(FL, RR) : FR && RL ? middle(FR, RL) : object().worldPosition();
}

Vector3 WheelManager::CenterTireDirection() const {
    // Points from the front axle to the rear, as does the pair of single wheels below.
    if (FL && FR && RL && RR) return GetWheelShaftPosition(true) - GetWheelShaftPosition(false);
    const auto& front = FR ? FR : FL;
    return front && RL ? RL->object().worldPosition() - front->object().worldPosition() : object().forward();
}

Vector3 WheelManager::GetWheelShaftPosition(bool rear) const {
    const auto &left = LeftWheel(rear), &right = rear ? RR : FR;
    return left && right ? Lerp(left->object().worldPosition(), right->object().worldPosition(), 0.5f) : object().worldPosition();
}

float WheelManager::GetWheelSize(bool rear) const {
    const auto& wheel = LeftWheel(rear);
    return wheel && wheel->tirePropety() ? wheel->tirePropety()->tireRadius() * (rear ? m_Rear : m_Front).radius : 0;
}

float WheelManager::GetWheelWidth(bool rear) const { return LeftWheel(rear) ? LeftWheel(rear)->GetWheelWidth() : 0; }

float WheelManager::GetWidest(bool rear) const {
    const Stance& stance = rear ? m_Rear : m_Front;
    return LeftWheel(rear) ? WidestFor(*LeftWheel(rear), stance) : stance.widest;
}

float WheelManager::GetInchAndTensionCarHeightDifference(bool rear) const {
    const auto& wheel = LeftWheel(rear);
    if (!wheel) return 0;
    const Stance& stance = rear ? m_Rear : m_Front;
    const float preset = m_StanceProperty ? m_StanceProperty->inchTensionCarHeightDifference : 1;
    const float most = wheel->GetRadius() * m_RadiusDiff * preset * InchAndTensionCarHeightDifference;
    // The share is the smaller of 1 - inch and tension. Inch 0.25 and tension 0.5 give 0.5; with
    // radius 0.4 and both factors 1, `most` is -0.12 and the body comes down by 0.06. Full inch or
    // no tension gives 0.
    return Lerp(0, most, 1 - std::max(stance.inch, 1 - stance.tension));
}

float WheelManager::wheelCamberAnglePower() const {
    // Scales the camber that `WheelController::PlaceTire` uses to lower the hub, not the visible
    // lean.
    return WheelCamberAnglePower * (m_StanceProperty ? m_StanceProperty->camberAngleHeightChangePower : 1);
}

float WheelManager::GetCamberAngleOffset(float camberAngle) const {
    return WheelCamberAngleOffset * camberAngle * (m_StanceProperty ? m_StanceProperty->camberAngleOffsetChangePower : 1);
}

// Camber 0 stands upright, 0.1 gives -9 degrees, and -0.5 and 0.5 give 45 and -45.
float WheelManager::GetRealCamberAngle(float camberAngle) const { return -Lerp(-45, 45, camberAngle + 0.5f); }

void WheelManager::fields(Fields& f) {
    Component::fields(f);
    f("FL", FL)("FR", FR)("RL", RL)("RR", RR)("driveType", driveType)("SteerAngle", SteerAngle)("Accel", Accel)("AccelToMove", AccelToMove);
    f("CamberAngleF", m_Front.camber)("CamberAngleR", m_Rear.camber)("WheelWidthF", m_Front.width)("WheelWidthR", m_Rear.width);
    f("WheelOffsetF", m_Front.offset)("WheelOffsetR", m_Rear.offset)("WheelInchF", m_Front.inch)("WheelInchR", m_Rear.inch);
    f("WheelDepthF", m_Front.depth)("WheelDepthR", m_Rear.depth)("CriteriaOffsetF", m_Front.criteriaOffset);
    f("CriteriaOffsetR", m_Rear.criteriaOffset)("WheelRadiusF", m_Front.radius)("WheelRadiusR", m_Rear.radius);
    f("BrakeSizeF", m_Front.brakeSize)("BrakeSizeR", m_Rear.brakeSize)("TireTensionF", m_Front.tension)("TireTensionR", m_Rear.tension);
    f("m_WidestF", m_Front.widest)("m_WidestR", m_Rear.widest);
    f("WheelCamberAnglePower", WheelCamberAnglePower)("WheelCamberAngleOffset", WheelCamberAngleOffset);
    f("InchAndTensionCarHeightDifference", InchAndTensionCarHeightDifference)("RattingGround", RattingGround);
    f("m_StanceProperty", m_StanceProperty);
}

} // namespace game
