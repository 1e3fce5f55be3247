/*
 * Gives a lamp's material and its CarLightSSAO the same glow and colour, so that the two agree.
 */
#include "game/car/parts/BasicLightProperty.h"
#include "game/car/surfaces/MaterialConstValue.h"

namespace game {

void BasicLightProperty::InitializeInternal() {
    BasicBodyPartProperty::InitializeInternal();
    lightMeshSSAO = CarLightSSAO::Generate(lightMesh);
}

void BasicLightProperty::SetOnLighting(bool isLighting) {
    onLight = isLighting;
    // Before initialisation only the wish is noted. onLightInternal stays false, so a request for
    // light that is made again later still differs from it and gets through.
    if (!initialized() || isLighting == onLightInternal) return;
    SetOnLightingInternal(isLighting);
    onLightInternal = onLight;
}

void BasicLightProperty::SetOnLightingInternal(bool isLighting) {
    const float glow = isLighting ? LightingValue() : 0;
    lightMesh.SetMaterialFloat(MaterialConstValue::Shininess, glow);
    lightMeshSSAO.lighting(glow);
}

void BasicLightProperty::SetLampColor(Colour color) {
    lightMesh.SetMaterialColor(MaterialConstValue::Color, color);
    lightMeshSSAO.color(color);
}

void BasicLightProperty::DestroyMaterial() {
    BasicBodyPartProperty::DestroyMaterial();
    lightMesh.DestroyInstancedMaterial();
}

// The base calls the virtual DestroyMaterial, which frees the lamp's material too, so only the
// SSAO is left to do here.
void BasicLightProperty::OnDestroyed() {
    BasicBodyPartProperty::OnDestroyed();
    lightMeshSSAO.Dispose();
}

void BasicLightProperty::fields(Fields& f) {
    BasicBodyPartProperty::fields(f);
    f("lightMesh", lightMesh);
}

} // namespace game
