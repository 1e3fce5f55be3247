/*
 * Passes fog light, window and exhaust colour changes on to the meshes of a body that are listed
 * for each.
 */
#include "game/car/body/GenericBodyPropety.h"
#include "game/car/body/MaterialConstValue.h"
#include "game/car/body/SetPartsResources.h"
#include "game/car/components/CarEdit.h"

namespace game {

void GenericBodyPropety::SetFogLighting(bool isLighting) {
    for (MeshOnMaterial& lamp : lightMesh) lamp.SetMaterialFloat(MaterialConstValue::Shininess, isLighting ? 1 : 0);
}

void GenericBodyPropety::SetWindowMaterial(const Ref<Texture>& decal) {
    const auto film = SetPartsResources::instance()->sharedMaterials.smokeFilm.Get();
    // The film goes on before the decal, because the decal is a texture of the material the window
    // then has; set the other way round, it would be put on the material being replaced.
    for (MeshOnMaterial& window : windowMesh) {
        window.SetMaterial(film, true);
        window.SetMaterialTexture(MaterialConstValue::DecalTex, decal);
    }
}

void GenericBodyPropety::SetExhaustColor(Colour exhaustColor) { CarEdit::SetExhaustColors(useExhaustColorMesh, exhaustColor); }

void GenericBodyPropety::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("windowMesh", windowMesh)("useExhaustColorMesh", useExhaustColorMesh)("lightMesh", lightMesh);
}

} // namespace game
