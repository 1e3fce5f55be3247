/*
 * Shows tail lights in three states: off, night and braking. SetOnLighting stores what is asked
 * for, compares it with what is shown and passes on only a change. The strength then comes from
 * LightingValue, which looks at the brake. Flares that come on from darkness skip their fading for
 * that frame, and the streaks of a fast car are switched separately.
 */
#include "game/car/parts/TailLightPropety.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/foundation/SceneObjectEx.h"

namespace game {

void TailLightPropety::InitializeInternal() {
    BasicLightProperty::InitializeInternal();
    for (const auto& anchor : flareTarget) AddLamp(anchor);
    SetOnLightingInternal(false);
    const auto blur = SetPartsResources::instance()->effects.tailLightBlur.Get();
    for (const auto& anchor : blurTarget) {
        if (!blur || !anchor) continue;
        blurEffect.push_back(SceneObjectEx::InstanceAndSetParent(blur, anchor));
        // Streaks start hidden, in step with onBlurEffect, which begins as false.
        blurEffect.back()->SetActive(false);
    }
}

void TailLightPropety::AddLamp(const Ref<SceneObject>& anchor) {
    // An empty anchor still gets its entry, so the lamps keep the order of flareTarget.
    Lamp& lamp = m_Lamps.emplace_back();
    if (!anchor) return;
    auto& effects = SetPartsResources::instance()->effects;
    if (const auto flare = effects.tailLightFlare.Get())
        lamp.flare = SceneObjectEx::InstanceAndSetParent<LensFlareResizer>(flare, anchor, true);
    if (lamp.flare) {
        // Full strength is kept apart, because switching writes scaled values into the lamp.
        // Scaling those again would make it dimmer with each change. All lamps share the values of
        // the last one built.
        maxBrightnessCache = lamp.flare->maxBrightness();
        if (lamp.flare->lensFlare()) fadeSpeed = lamp.flare->lensFlare()->fadeSpeed;
    }
    if (const auto lighting = effects.tailLighting.Get()) lamp.light = SceneObjectEx::InstanceAndSetParent<Light>(lighting, anchor, true);
    if (lamp.light) maxIntensityCache = lamp.light->intensity;
}

void TailLightPropety::SetOnLighting(bool isLighting, bool isBraking) {
    onLight = isLighting;
    onBrake = isBraking;
    // Before initialization the wish is only stored, and the shown state stays as it was, so a
    // later call still sees the difference.
    if (!initialized() || (onLight == onLightInternal && onBrake == onBrakeInternal)) return;
    SetOnLightingInternal(isLighting || isBraking);
    // Written after the switch, which needs the former state to tell a lamp coming on from a
    // change between night and brake.
    onLightInternal = onLight;
    onBrakeInternal = onBrake;
}

void TailLightPropety::SetOnLightingInternal(bool isLighting) {
    BasicLightProperty::SetOnLightingInternal(isLighting);
    const bool comesOn = isLighting && !onLightInternal && !onBrakeInternal;
    for (const Lamp& lamp : m_Lamps) {
        if (lamp.light) {
            lamp.light->object().SetActive(isLighting);
            // With a full intensity of 2 the lamp shines at 1 by night and at 2 while braking.
            lamp.light->intensity = maxIntensityCache * LightingValue();
        }
        if (!lamp.flare) continue;
        if (comesOn && lamp.flare->lensFlare()) lamp.flare->lensFlare()->fadeSpeed = atOnce;
        lamp.flare->maxBrightness(maxBrightnessCache * LightingValue());
        lamp.flare->object().SetActive(isLighting);
    }
    onLightEndOfFrame.Stop();
    if (comesOn) onLightEndOfFrame = Start(ShowFadeAgain());
}

FrameTask TailLightPropety::ShowFadeAgain() {
    co_await EndOfFrame();
    for (const Lamp& lamp : m_Lamps)
        if (lamp.flare && lamp.flare->lensFlare()) lamp.flare->lensFlare()->fadeSpeed = fadeSpeed;
}

void TailLightPropety::SetOnBlurEffect(bool isBlur) {
    if (!initialized() || isBlur == onBlurEffect) return;
    onBlurEffect = isBlur;
    for (const auto& effect : blurEffect) effect->SetActive(isBlur);
}

void TailLightPropety::DestroyMaterial() {
    BasicLightProperty::DestroyMaterial();
    DestroyReplaceMaterials();
}

void TailLightPropety::fields(Fields& f) {
    BasicLightProperty::fields(f);
    f("useReplaceMaterialBodyColorMesh", useReplaceMaterialBodyColorMesh)("flareTarget", flareTarget)("blurTarget", blurTarget);
}

} // namespace game
