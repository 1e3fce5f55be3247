/*
 * Runs the life of an exchangeable part and passes colours on to its mesh lists. Initialize sets
 * up the materials and then runs the enabling hook; later enabling repeats just that hook. The
 * subclasses here add a mesh list and extend DestroyMaterial, which OnDestroyed calls, so an
 * override has to call its base or the base's copies stay.
 */
#include "game/car/parts/BasicPartProperty.h"
#include "game/car/surfaces/CarEdit.h"

namespace game {

void BasicPartProperty::Initialize() {
    if (isInitialized) return;
    InitializeInternal();
    OnEnableInternal();
    // Set last, so initialized() is still false inside both hooks.
    isInitialized = isEnabled = true;
}

void BasicPartProperty::OnEnabled() {
    // Enabling before Initialize does nothing, since Initialize runs the hook itself; enabling
    // twice in a row runs it once.
    if (!isInitialized || isEnabled) return;
    OnEnableInternal();
    isEnabled = true;
}

void BasicPartProperty::ForceOnEnable() {
    isEnabled = false;
    OnEnabled();
}

void BasicPartProperty::SetTrimColor(Colour color) { CarEdit::SetTrimColor(useTrimColorMesh, color); }

void BasicPartProperty::InitializeInternal() {
    CarEdit::SetMaterialAttacherMaterial(object());
    CarEdit::SetMaterialShadowMap(useShadowmapMesh);
}

void BasicPartProperty::fields(Fields& f) {
    Component::fields(f);
    f("useShadowmapMesh", useShadowmapMesh)("useTrimColorMesh", useTrimColorMesh);
}

void BasicBodyPartProperty::SetSimpleBodyColor(const BodyColor& bodyColor) {
    CarEdit::SetPlainBodyColor(useSimpleBodyColorMesh, bodyColor);
}

void BasicBodyPartProperty::DestroyMaterial() {
    BasicPartProperty::DestroyMaterial();
    for (auto& mesh : useSimpleBodyColorMesh) mesh.DestroyInstancedMaterial();
}

void BasicBodyPartProperty::fields(Fields& f) {
    BasicPartProperty::fields(f);
    f("useSimpleBodyColorMesh", useSimpleBodyColorMesh);
}

void BasicBodyUseVinylPartProperty::SetAdvancedBodyColor(const BodyColor& bodyColor) {
    CarEdit::SetBodyColors(useAdvancedBodyColorMesh, bodyColor);
}

void BasicBodyUseVinylPartProperty::DestroyMaterial() {
    BasicBodyPartProperty::DestroyMaterial();
    for (auto& mesh : useAdvancedBodyColorMesh) mesh.DestroyInstancedMaterial();
}

void BasicBodyUseVinylPartProperty::fields(Fields& f) {
    BasicBodyPartProperty::fields(f);
    f("useAdvancedBodyColorMesh", useAdvancedBodyColorMesh);
}

} // namespace game
