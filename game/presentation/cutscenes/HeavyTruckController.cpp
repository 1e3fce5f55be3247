/*
 * Turns a few values moved by clips into a driving truck: wheels, lights, flames, roll, rattle,
 * smoke, sounds and shadows. OnStart notes the resting heights and finds the shadows; OnLateUpdate
 * then applies the values anew each time, and TellChanges compares the switches with those of the
 * last call to start sounds just once. SetTruckDesign stands apart from this and paints the
 * tractor and the container, leaving only m_HasExhaustFire for the update to read.
 */
#include "game/presentation/cutscenes/HeavyTruckController.h"
#include "engine/core/Clock.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Random.h"
#include "game/car/body/CarEffectController.h"
#include "game/car/effects/BillboardProjection.h"
#include "game/car/parts/ExhaustPropety.h"
#include "game/car/parts/GenericBodyPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/car/surfaces/BodyColor.h"
#include "game/car/wheels/WheelController.h"

namespace game {

// ------------------------------------------------------------------------------------------------------------ paint

static BodyColor PaintOf(Colour colour, const Texture2DSet& vinyl = {}, const std::array<Colour, 3>& vinylColors = {}) {
    BodyColor paint = BodyColor::Default;
    paint.bodyColor = colour;
    paint.Vinyls = vinyl;
    // The alpha of the first colour alone decides whether the three colours are used.
    paint.useColorDecal = vinylColors[0].a > 0;               // else the picture has colours of its own
    // The order is turned round: the third colour goes to Vinyls01 and the first to Vinyls03.
    paint.Vinyls01Color = vinylColors[2];
    paint.Vinyls02Color = vinylColors[1];
    paint.Vinyls03Color = vinylColors[0];
    return paint;
}

void HeavyTruckController::SetTruckDesign(const HeavyTruckDesign& design) {
    // Set before the check below, so the flames follow the design even when a body has no property
    // and nothing is painted.
    m_HasExhaustFire = design.hasExhaustFire;
    if (!m_Main.property || !m_Container.property) return;
    m_Main.property->SetAdvancedBodyColor(PaintOf(design.bodyColor, design.bodyVinyl, design.bodyVinylColors));
    m_Container.property->SetAdvancedBodyColor(PaintOf(design.containerColor, design.containerVinyl, design.containerVinylColors));
    for (const Body* body : {&m_Main, &m_Container}) {
        body->property->SetSimpleBodyColor(PaintOf(design.wheelColor));
        body->property->SetWindowMaterial(nullptr);
        body->property->SetExhaustColor(design.exhaustColor);
    }
}

// ---------------------------------------------------------------------------------------------------------- driving

void HeavyTruckController::OnStart() {
    if (headLight) headLight->Initialize();
    if (tailLight) tailLight->Initialize();
    if (exhaust) {
        exhaust->basedTransform(&object());
        exhaust->SetExhaustFires();
    }
    for (Body* body : {&m_Main, &m_Container}) {
        if (!body->root) continue;
        // The height at rest is read once. Rattle adds to this value and not to the current place,
        // so its offsets cannot pile up.
        body->height = body->root->position().y;
        body->shadow = body->root->GetBelow<ShadowBillboard>(Inactive::Too);
    }
    for (const auto* axle : {&steerWheels, &wheels})
        for (const auto& wheel : *axle)
            if (wheel) wheel->UpdateDefaultLocalPosition();
}

void HeavyTruckController::OnLateUpdate() {
    for (const auto& wheel : steerWheels)
        if (wheel) wheel->SetSteer(steer);
    for (const auto* axle : {&steerWheels, &wheels})
        for (const auto& wheel : *axle) {
            if (!wheel) continue;
            wheel->AddRotate(accel);
            wheel->WheelUpdate();
        }
    if (headLight) headLight->SetOnLighting(isLighting);
    if (tailLight) tailLight->SetOnLighting(isLighting, isBraking);
    // Flames need both the clip's boost and a design that allows them.
    if (exhaust) exhaust->OnPlayExhaustFire(isBoosting && m_HasExhaustFire);
    for (const Body* body : {&m_Main, &m_Container}) {
        if (!body->root) continue;
        const Vector3 angles = body->root->angles();
        // Only the roll is replaced. A rollAngle of 20 with a roll of -0.5 leans the body by -10
        // degrees.
        body->root->angles({angles.x, angles.y, body->rollAngle * body->roll});
        Rattle(*body);
    }
    TellChanges();
    PlaceShadows();
}

void HeavyTruckController::Rattle(const Body& body) const {
    const Vector3 place = body.root->position();
    // The wave gets quicker with accel: at 200 its phase grows by 200 * 0.35 = 70 radians per unit
    // of time. It is flat when accel or rattingGround is 0, and only the jitter is left.
    const double wave = std::sin(Time().now() * accel * 0.35) * 0.001 * rattingGround;
    // Scaled with time, so the jitter shrinks in slow motion and is gone at scale 0.
    const float jitter = Dice().Range(-0.001f, 0.001f) * Time().scale();
    body.root->position({place.x, body.height + float(wave) + jitter, place.z});
}

void HeavyTruckController::TellChanges() {
    // Stores the new state and returns true only on the step from false to true, so a switch held
    // on for many frames plays its sound once.
    const auto begins = [](bool& was, bool is) { return std::exchange(was, is) != is && is; };
    const auto play = [](const Ref<SoundSource>& sound) {
        if (sound) sound->Play();
    };
    // Must stand before the next line, which overwrites m_WasPurging. The smoke needs both
    // changes, on and off; the sound needs only the beginning.
    if (m_WasPurging != isPurging) CarEffectController::SetParticlePlay(purgeSmoke, isPurging);
    if (begins(m_WasPurging, isPurging)) play(purgeAudio);
    if (begins(m_WasDoorOpen, isDoorOpen)) play(doorOpenAudio);
    if (begins(m_WasBraking, isBraking)) play(brakingAudio);
}

// Keeps the two shadows at different heights where they overlap. With the ground at 0 and the
// default difference, the container's lies at 0 and the tractor's at 0.005; isShadowInvertSort
// swaps them.
void HeavyTruckController::PlaceShadows() const {
    const float ground = object().worldPosition().y;
    const Body& below = isShadowInvertSort ? m_Main : m_Container;
    for (const Body* body : {&m_Main, &m_Container})
        if (body->shadow) body->shadow->groundHeight(body == &below ? ground : ground + shadowDifference);
}

void HeavyTruckController::fields(Fields& f) {
    Component::fields(f);
    f("headLight", headLight)("tailLight", tailLight)("exhaust", exhaust);
    f("mainBodyProperty", m_Main.property)("containerBodyProperty", m_Container.property);
    f("mainBodyRoot", m_Main.root)("containerBodyRoot", m_Container.root);
    f("purgeSmoke", purgeSmoke)("purgeAudio", purgeAudio)("doorOpenAudio", doorOpenAudio)("brakingAudio", brakingAudio);
    f("steerWheels", steerWheels)("wheels", wheels);
    // Body has no fields() of its own, so its members are listed here under separate names for
    // tractor and container.
    f("mainHorizontalRollAngle", m_Main.rollAngle)("containerHorizontalRollAngle", m_Container.rollAngle);
    f("rattingGround", rattingGround)("shadowDifference", shadowDifference)("accel", accel)("steer", steer);
    f("isLighting", isLighting)("isBoosting", isBoosting)("isPurging", isPurging)("isDoorOpen", isDoorOpen)("isBraking", isBraking);
    f("mainHorizontalRoll", m_Main.roll)("containerHorizontalRoll", m_Container.roll)("isShadowInvertSort", isShadowInvertSort);
}

void HeavyTruckDesign::fields(Fields& f) {
    f("bodyColor", bodyColor)("bodyVinyl", bodyVinyl)("bodyVinylColors", bodyVinylColors);
    f("containerColor", containerColor)("containerVinyl", containerVinyl)("containerVinylColors", containerVinylColors);
    f("exhaustColor", exhaustColor)("wheelColor", wheelColor)("hasExhaustFire", hasExhaustFire);
}

} // namespace game
