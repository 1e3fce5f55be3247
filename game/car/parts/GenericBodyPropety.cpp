/*
 * Sets the fog lamps, window film and exhaust colour of a body that holds the meshes for them
 * itself.
 */
#include "game/car/parts/GenericBodyPropety.h"
#include "game/car/surfaces/CarEdit.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game {

void GenericBodyPropety::SetFogLighting(bool isLighting) {
    // The lamps are switched by the shininess of their material, 1 for on and 0 for off.
    for (MeshOnMaterial& lamp : lightMesh) lamp.SetMaterialFloat(MaterialConstValue::Shininess, isLighting ? 1 : 0);
}

void GenericBodyPropety::SetWindowMaterial(const Ref<Texture>& decal) {
    const auto film = SetPartsResources::instance()->sharedMaterials.smokeFilm.Get();
    for (MeshOnMaterial& window : windowMesh) {
        window.SetMaterial(film, true);
        // Comes after the film, since the picture belongs to the material that the window now
        // wears.
        window.SetMaterialTexture(MaterialConstValue::DecalTex, decal);
    }
}

void GenericBodyPropety::SetExhaustColor(Colour exhaustColor) { CarEdit::SetExhaustColors(useExhaustColorMesh, exhaustColor); }

void GenericBodyPropety::fields(Fields& f) {
    BasicBodyUseVinylPartProperty::fields(f);
    f("windowMesh", windowMesh)("useExhaustColorMesh", useExhaustColorMesh)("lightMesh", lightMesh);
}

} // namespace game
