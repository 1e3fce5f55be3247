/*
 * Builds a flare and a road light for each lamp anchor, then colours and switches them together.
 * InitializeInternal makes the lamps first, because the colour and the switch both walk through
 * that list. When the lamps come on, the flares appear at once, and a task gives them back their
 * usual fading at the end of the frame.
 */
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/foundation/SceneObjectEx.h"

namespace game {

void HeadLightPropety::InitializeInternal() {
    BasicLightProperty::InitializeInternal();
    for (const auto& anchor : flareTarget) AddLamp(anchor);
    SetLightColor(m_LightColor);
    SetOnLightingInternal(false);
}

void HeadLightPropety::AddLamp(const Ref<SceneObject>& anchor) {
    // Added before the check, so that an empty anchor still takes its place and lamps keep the
    // same index as their anchors.
    Lamp& lamp = m_Lamps.emplace_back();
    if (!anchor) return;
    auto& effects = SetPartsResources::instance()->effects;
    if (const auto flare = effects.headLightFlare.Get()) lamp.flare = SceneObjectEx::InstanceAndSetParent<Flare>(flare, anchor, true);
    // Read here, before switching can overwrite it with atOnce. One value serves all flares, and
    // the last one built decides it.
    if (lamp.flare) fadeSpeed = lamp.flare->fadeSpeed;
    if (const auto lighting = effects.headLighting.Get()) lamp.lighting = SceneObjectEx::InstanceAndSetParent(lighting, anchor);
    if (lamp.lighting) lamp.light = lamp.lighting->GetBelow<Light>(Inactive::Too);
}

void HeadLightPropety::SetLightColor(const LightColorProperty& lightColor) {
    // Kept even while there are no lamps yet; InitializeInternal applies it once they are built.
    m_LightColor = lightColor;
    SetLampColor(lightColor.flareColor);
    for (const Lamp& lamp : m_Lamps) {
        if (lamp.flare) lamp.flare->colour = lightColor.flareColor;
        if (lamp.light) lamp.light->colour = lightColor.lightColor;
    }
}

void HeadLightPropety::SetOnLightingInternal(bool isLighting) {
    BasicLightProperty::SetOnLightingInternal(isLighting);
    for (const Lamp& lamp : m_Lamps) {
        if (lamp.lighting) lamp.lighting->SetActive(isLighting);
        if (!lamp.flare) continue;
        if (isLighting) lamp.flare->fadeSpeed = atOnce;
        lamp.flare->Component::object().SetActive(isLighting);
    }
    onLightEndOfFrame.Stop();
    if (isLighting) onLightEndOfFrame = Start(ShowFadeAgain());
}

FrameTask HeadLightPropety::ShowFadeAgain() {
    co_await EndOfFrame();
    for (const Lamp& lamp : m_Lamps)
        if (lamp.flare) lamp.flare->fadeSpeed = fadeSpeed;
}

void HeadLightPropety::DestroyMaterial() {
    BasicLightProperty::DestroyMaterial();
    DestroyReplaceMaterials();
}

void HeadLightPropety::fields(Fields& f) {
    BasicLightProperty::fields(f);
    f("useReplaceMaterialBodyColorMesh", useReplaceMaterialBodyColorMesh)("flareTarget", flareTarget)("lightColor", m_LightColor);
}

} // namespace game
