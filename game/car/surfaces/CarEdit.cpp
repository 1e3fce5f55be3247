/*
 * Writes paints, decals and colours into the materials of car surfaces. Most functions for meshes
 * put a material on first and then set its properties, while trim keeps the material it has. The
 * forms for several meshes repeat the one for a single mesh. Wheels differ: their functions take a
 * material directly and do nothing when there is none.
 */
#include "game/car/surfaces/CarEdit.h"
#include "game/car/surfaces/MaterialAttacher.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"

namespace game::CarEdit {

void SetBodyColor(MeshOnMaterialShadow& mesh, const BodyColor& paint) {
    using namespace MaterialConstValue;
    // Must come first: all values below are properties of the material that the mesh now wears.
    mesh.SetMaterial(paint.bodyMaterial, true);
    mesh.SetMaterialColor(Color, paint.bodyColor);
    mesh.SetMaterialTexture(DecalTex, paint.Vinyls.rgb);
    mesh.SetMaterialTexture(DecalATex, paint.Vinyls.a);
    mesh.SetMaterialTexture(DecalTileTex, paint.TiledVinyls.rgb);
    mesh.SetMaterialTexture(DecalTileATex, paint.TiledVinyls.a);
    mesh.SetMaterialTextureScale(DecalTileTex, paint.TiledVinylsLevel);
    mesh.SetMaterialBool(UseColorDecal, paint.useColorDecal);
    mesh.SetMaterialBool(UseColorTiledDecal, paint.useColorTiledDecal);
    // So the numbers run against each other: the first vinyl colour lands in DecalColor3 and the
    // third in DecalColor1.
    mesh.SetMaterialColor(DecalColor1, paint.Vinyls03Color);  // shaders count the channels of a picture from the last
    mesh.SetMaterialColor(DecalColor2, paint.Vinyls02Color);
    mesh.SetMaterialColor(DecalColor3, paint.Vinyls01Color);
    mesh.ApplyShadowTexture();
}

void SetBodyColors(std::span<MeshOnMaterialShadow> meshes, const BodyColor& paint) {
    for (auto& mesh : meshes) SetBodyColor(mesh, paint);
}

void SetPlainBodyColor(std::span<MeshOnMaterialShadow> meshes, const BodyColor& paint) {
    // Starts from the defaults, with no vinyls and no tinting, and goes through the full
    // SetBodyColor. Each vinyl property is thus written too, instead of being left as an earlier
    // paint had it.
    BodyColor plain;
    plain.bodyMaterial = paint.bodyMaterial;
    plain.bodyColor = paint.bodyColor;
    plain.TiledVinylsLevel = Vector2(0);
    SetBodyColors(meshes, plain);
}

void SetWheelColor(const Ref<Material>& material, Colour color, Colour rimColor) {
    if (!material) return;
    // Whatever else uses this same material changes with it, as no mesh stands in between.
    material->Set(MaterialConstValue::Color, color);
    material->Set(MaterialConstValue::RimColor, rimColor);
}

void SetWheelDecal(const Ref<Material>& material, const Ref<Texture>& texture, Colour color, bool useColorDecal) {
    if (!material) return;
    material->Set(MaterialConstValue::DecalTex, texture);
    material->Set(MaterialConstValue::DecalColor, color);
    // The switch is a number in the material, 1 for tinted and 0 for the picture's own colours.
    material->Set(MaterialConstValue::UseColorDecal, useColorDecal ? 1.f : 0.f);
}

void SetSmoke(MeshOnMaterial& windowMesh, const Ref<Material>& material, Colour smokeColor, const Ref<Texture>& decal, Colour decalColor,
              bool isColoredDecal) {
    // The film replaces the window's material, so tint and decal have to follow it.
    windowMesh.SetMaterial(material, true);
    windowMesh.SetMaterialTexture(MaterialConstValue::DecalTex, decal);
    windowMesh.SetMaterialColor(MaterialConstValue::Color, smokeColor);
    windowMesh.SetMaterialColor(MaterialConstValue::DecalColor, decalColor);
    windowMesh.SetMaterialBool(MaterialConstValue::UseColorDecal, isColoredDecal);
}

// Changes the colour alone; the material that the trim came with stays.
void SetTrimColor(MeshOnMaterial& mesh, Colour color) { mesh.SetMaterialColor(MaterialConstValue::Color, color); }

void SetTrimColor(std::span<MeshOnMaterial> meshes, Colour color) {
    for (auto& mesh : meshes) SetTrimColor(mesh, color);
}

void SetExhaustColor(MeshOnMaterial& mesh, Colour color) {
    // Unlike trim, an exhaust first gets the common paint material, and the colour is then set on
    // that.
    mesh.SetMaterial(SetPartsResources::instance()->sharedMaterials.exhaustPaint.Get(), true);
    mesh.SetMaterialColor(MaterialConstValue::Color, color);
}

void SetExhaustColors(std::span<MeshOnMaterial> meshes, Colour color) {
    for (auto& mesh : meshes) SetExhaustColor(mesh, color);
}

void SetMaterialAttacherMaterial(SceneObject& sceneObject) {
    for (const auto& attacher : sceneObject.GetAllBelow<MaterialAttacher>()) attacher->ApplyAttach();
}

void SetMaterialShadowMap(std::span<MeshOnMaterialShadow> shadowMeshes) {
    // Renews only the shadow texture and leaves paint and vinyls as they are.
    for (auto& mesh : shadowMeshes) mesh.ApplyShadowTexture();
}

} // namespace game::CarEdit
