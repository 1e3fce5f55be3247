/*
 * Lays pictures on the ground below a car, as its shadow, its head light and its neon, and changes
 * their size and strength as the car leans or lifts off. Each setter stores its values and calls
 * ApplyBillboard, which places the picture, finds its material if needed, sets the strength and
 * fits the picture to the slope of the ground. The three kinds bring their own placing and
 * strength but share that order, which matters because the strength is worked out from the place
 * and scale just set.
 */
#include "game/car/effects/BillboardProjection.h"
#include "engine/values/Numbers.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

using MaterialConstValue::Color;
using MaterialConstValue::TintColor;

// Turns a lean into 0 to 1 with level at 0.5, and keeps the side: 30 degrees gives 120 / 180 =
// 0.67, and 330, which is 30 the other way, gives 60 / 180 = 0.33. Angles from 0 to 360 therefore
// need no change of sign first.
float BillboardProjection::RotationPrecentageHalf(float angle) {
    return (std::clamp(PingPong(angle + 90, 180) - 90, -90.f, 90.f) + 90) / 180;
}
// Forgets the side: 30 and 330 degrees both give 0.33. It is 1 at 90 degrees and back to 0 at 180,
// so a car on its roof counts as level.
float BillboardProjection::RotationPercentageCenterAbs(float angle) { return PingPong(angle, 90) / 90; }
// Is 1 when level, 0.5 at 45 degrees and 0 from 90 to 270, so unlike the one above it stays at 0
// for a car on its roof.
float BillboardProjection::RotationPrecentageUnder(float angle) { return 1 - std::clamp(PingPong(angle, 180), 0.f, 90.f) / 90; }

void BillboardProjection::SetBaseBillboardPropeties(Vector2 deflectionWidth) {
    _deflectionWidth = deflectionWidth;
    ApplyBillboard();
}

void BillboardProjection::TakeMaterial() {
    const auto drawer = _billboardObject ? _billboardObject->GetBelow<Drawer>() : nullptr;
    if (drawer && drawer->material()) _billboardMaterial = drawer->ownMaterial();
}

void BillboardProjection::ApplyBillboard() {
    if (!_billboardObject) return;
    ApplyBillboardTransform();
    // Tried again at each call until a drawer with a material turns up.
    if (!_billboardMaterial) TakeMaterial();
    ApplyMaterialPropeties();
    LieAlongGround();
}

/// The object stays level; the shader raises each corner by x and y for each unit of x and z, and by z.
void BillboardProjection::LieAlongGround() {
    // On ground this steep the division would give huge slopes, so the last slope is kept.
    if (!_billboardMaterial || m_GroundUp.y < 0.1f) return;
    const Vector2 slope = Vector2(m_GroundUp.x, m_GroundUp.z) / -m_GroundUp.y;
    // The third number makes the raise zero at m_GroundPlace. With a slope of 0.2 along x and that
    // place at x 10, it is -2, and a corner at x 11 is raised by 2.2 - 2 = 0.2.
    _billboardMaterial->Set("_Slope", Vector3(slope, -glm::dot(slope, Vector2(m_GroundPlace.x, m_GroundPlace.z))));
}

// Only the heading of the car is passed on, so the picture stays flat while the car rolls and
// pitches. The lean shifts it instead: with a width of 0.3, a level car gives Lerp(-0.3, 0.3, 0.5)
// = 0 and a roll of 30 degrees gives 0.1. The height of `from` is not used.
void BillboardProjection::PlaceBelow(Vector3 from) {
    const Vector3 turn = object().worldAngles();
    const float x = Lerp(-_deflectionWidth.x, _deflectionWidth.x, RotationPrecentageHalf(turn.z));
    const float z = Lerp(-_deflectionWidth.y, _deflectionWidth.y, RotationPrecentageHalf(turn.x));
    _billboardObject->worldPosition({from.x - x, TotalGroundHeight(), from.z + z});
    _billboardObject->worldRotation(FromEuler({0, turn.y, 0}));
}

void BillboardProjection::ApplyBillboardTransform() { PlaceBelow(object().worldPosition()); }

// Slightly above the ground, as two surfaces at the same depth would flicker.
float BillboardProjection::TotalGroundHeight() const { return _groundHeight + 0.001f; }

// Is 1 where the picture touches the object and 0 from maxLength on: a distance of 0.5 with a
// maxLength of 2 gives 0.75. A length of zero or less gives 0 and avoids the division. The
// billboard object must exist, which ApplyBillboard checks.
float BillboardProjection::InvertBillboardToThisDistance(float maxLength) const {
    if (maxLength <= 0) return 0;
    return 1 - Clamp01(glm::distance(_billboardObject->worldPosition(), object().worldPosition()) / maxLength);
}

// Writes the level both as alpha and as brightness, so a shader that reads either property fades.
void BillboardProjection::ApplyMaterialPropetiesLevel(float level) {
    if (!_billboardMaterial) return;
    _billboardMaterial->Set(Color, Colour{1, 1, 1, level});
    _billboardMaterial->Set(TintColor, Colour{level / 2, level / 2, level / 2, 1});
}

void BillboardProjection::ApplyMaterialPropeties() { ApplyMaterialPropetiesLevel(InvertBillboardToThisDistance(fadeDistance)); }

void BillboardProjection::fields(Fields& f) {
    Component::fields(f);
    f("_billboardObject", _billboardObject)("_groundHeight", _groundHeight)("_deflectionWidth", _deflectionWidth);
}

// A picture between its two sizes by how far the car leans.
static Vector3 SizeByLean(Vector2 most, Vector2 least, Vector2 lean) {
    return {Lerp(most.x, least.x, lean.x), 1, Lerp(most.y, least.y, lean.y)};
}

// --- shadow --------------------------------------------------------------------------------------------------------------

void ShadowBillboard::SetBillboardPropeties(Vector2 maxSize, Vector2 minSize) {
    _maxBillboardSize = maxSize;
    _minBillboardSize = minSize;
    ApplyBillboard();
}

void ShadowBillboard::SetAdditionalBillboardSize(float width, float forward) {
    // Spares the whole placing when nothing has changed.
    if (_additionalBillboardSize == Vector2(width, forward)) return;
    _additionalBillboardSize = {width, forward};
    ApplyBillboard();
}

void ShadowBillboard::ApplyBillboardTransform() {
    BillboardProjection::ApplyBillboardTransform();
    const Vector3 turn = object().worldAngles();
    // The addition counts only towards the largest size, so it fades out as the car leans and is
    // gone at 90 degrees. Roll narrows the width and pitch the length.
    _billboardObject->scale(SizeByLean(_maxBillboardSize + _additionalBillboardSize, _minBillboardSize,
                                       {RotationPercentageCenterAbs(turn.z), RotationPercentageCenterAbs(turn.x)}));
}

void ShadowBillboard::fields(Fields& f) {
    BillboardProjection::fields(f);
    f("_maxBillboardSize", _maxBillboardSize)("_minBillboardSize", _minBillboardSize)("_additionalBillboardSize", _additionalBillboardSize);
}

// --- light -----------------------------------------------------------------------------------------------------------------

void LightBillboard::SetBillboardPropeties(Vector2 deflectionPosition) {
    _deflectionPosition = deflectionPosition;
    ApplyBillboard();
}

void LightBillboard::ApplyBillboardTransform() {
    PlaceBelow(object().ToWorld({_deflectionPosition.x, 0, _deflectionPosition.y}));
    const Vector3 turn = object().worldAngles();
    // Roll narrows the beam to nothing at 90 degrees. Pitch changes its length between 0 and 2,
    // with 1 for a level car.
    _billboardObject->scale({Lerp(1, 0, RotationPercentageCenterAbs(turn.z)), 1, Lerp(0, 2, RotationPrecentageHalf(turn.x))});
}

void LightBillboard::ApplyMaterialPropeties() {
    const Vector3 size = _billboardObject->scale();
    // PingPong makes the light strongest at a length of 1 and dark at 0 and 2: a pitch of 30
    // degrees gives a length of 1.33 and a strength of 0.67. The scale has to be set before this.
    ApplyMaterialPropetiesLevel(onLight ? std::min(size.x * PingPong(size.z, 1), InvertBillboardToThisDistance(fadeDistance)) : 0);
}

void LightBillboard::fields(Fields& f) {
    BillboardProjection::fields(f);
    f("_deflectionPosition", _deflectionPosition)("onLight", onLight);
}

// --- neon --------------------------------------------------------------------------------------------------------------------

void UnderNeonBillboard::SetBillboardPropeties(const Shape& shape) {
    m_Shape = shape;
    ApplyBillboard();
}

void UnderNeonBillboard::ApplyBillboardTransform() {
    BillboardProjection::ApplyBillboardTransform();
    const Vector3 turn = object().worldAngles();
    _billboardObject->scale(
        SizeByLean(m_Shape.maxSize, m_Shape.minSize, {RotationPercentageCenterAbs(turn.z), RotationPercentageCenterAbs(turn.x)}));

    // The sides lie below the middle and would grow with it.
    const Vector3 undone(1 / std::max(m_Shape.maxSize.x, 0.001f), 1, 1 / std::max(m_Shape.maxSize.y, 0.001f));
    const auto place = [](const Ref<SceneObject>& side, Vector3 position, Vector3 scale) {
        if (!side) return;
        side->position(position);
        side->scale(scale);
    };
    const Vector2 beside = m_Shape.leftRightPosition;
    place(_forwardBillboardObject, {0, 0, -m_Shape.forwardPosition}, undone * Vector3(m_Shape.forwardWidth, 1, 1));
    place(_leftBillboardObject, {beside.x, 0, -beside.y}, undone * Vector3(1, 1, m_Shape.leftRightWidth));
    place(_rightBillboardObject, {-beside.x, 0, -beside.y}, undone * Vector3(1, 1, m_Shape.leftRightWidth));
    place(_backBillboardObject, {0, 0, m_Shape.backPosition}, undone * Vector3(m_Shape.backWidth, 1, 1));
}

void UnderNeonBillboard::ApplyMaterialPropeties() {
    if (!material()) return;
    // Collected once, with inactive ones, so a drawer added later is not found.
    if (m_Drawers.empty()) m_Drawers = object().GetAllBelow<Drawer>(Inactive::Too);
    // All drawers share one material, so setting colour and alpha once reaches every side.
    for (const auto& drawer : m_Drawers)
        if (drawer && drawer->material() != material()) drawer->SetMaterial(material());
    const Vector3 turn = object().worldAngles();
    // The weakest of the four decides, so a car that is tipped over or high above the ground stays
    // dark whatever the flashing does.
    ApplyMaterialPropetiesLevel(onLight ? std::min({m_FlashingAlphaLevel, RotationPrecentageUnder(turn.z), RotationPrecentageUnder(turn.x),
                                                    InvertBillboardToThisDistance(fadeDistance)})
                                        : 0);
}

// Uses the material unchecked; ApplyMaterialPropeties returns early without one.
void UnderNeonBillboard::ApplyMaterialPropetiesLevel(float level) {
    material()->Set(Color, _color);
    material()->Set("_Alpha", level);
    for (const auto& drawer : m_Drawers)                      // dark ones would still cover a quarter of the screen behind a car
        if (drawer) drawer->enabled(level > 0);
}

void UnderNeonBillboard::fields(Fields& f) {
    BillboardProjection::fields(f);
    f("_forwardBillboardObject", _forwardBillboardObject)("_leftBillboardObject", _leftBillboardObject);
    f("_rightBillboardObject", _rightBillboardObject)("_backBillboardObject", _backBillboardObject);
    f("_color", _color)("onLight", onLight);
}

} // namespace game
