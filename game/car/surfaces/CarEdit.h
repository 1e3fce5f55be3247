#pragma once
#include "game/car/surfaces/BodyColor.h"
#include "game/car/surfaces/MeshOnMaterial.h"
#include <span>

/// The one way in which colours, paints and pictures reach the surfaces of a car.
namespace game::CarEdit {

void SetBodyColor(MeshOnMaterialShadow& mesh, const BodyColor& paint);
void SetBodyColors(std::span<MeshOnMaterialShadow> meshes, const BodyColor& paint);
/// Only the paint's colour and material, without any vinyls.
void SetPlainBodyColor(std::span<MeshOnMaterialShadow> meshes, const BodyColor& paint);

// These write to the material itself.
void SetWheelColor(const Ref<Material>& material, Colour color, Colour rimColor);
void SetWheelDecal(const Ref<Material>& material, const Ref<Texture>& texture, Colour color, bool useColorDecal);

void SetSmoke(MeshOnMaterial& windowMesh, const Ref<Material>& material, Colour smokeColor, const Ref<Texture>& decal, Colour decalColor,
              bool isColoredDecal);
void SetTrimColor(MeshOnMaterial& mesh, Colour color);
void SetTrimColor(std::span<MeshOnMaterial> meshes, Colour color);
void SetExhaustColor(MeshOnMaterial& mesh, Colour color);
void SetExhaustColors(std::span<MeshOnMaterial> meshes, Colour color);

/// Puts the shared materials in the places that the object and what lies below it name for them.
void SetMaterialAttacherMaterial(SceneObject& sceneObject);
void SetMaterialShadowMap(std::span<MeshOnMaterialShadow> shadowMeshes);

} // namespace game::CarEdit
