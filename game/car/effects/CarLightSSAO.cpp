/*
 * Builds a second drawer over one section of a lamp's mesh, with its own material under an overlay
 * shader, and lets callers set its shine, colour and visibility. Generate returns an overlay with
 * all three references set or an empty one, on which the setters do nothing. Copies of an overlay
 * refer to the same things, so Dispose on one ends them for all.
 */
#include "game/car/effects/CarLightSSAO.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/MeshOnMaterial.h"

namespace game {

static PerRun<bool> s_OnSSAO(true);
bool CarLightSSAO::OnSSAO() { return *s_OnSSAO; }
void CarLightSSAO::OnSSAO(bool on) { *s_OnSSAO = on; }

static Ref<Mesh> SectionOf(const Ref<Mesh>& mesh, size_t section) {
    auto part = NewAsset<Mesh>();
    // The whole vertex list is taken, with those of other sections, so that the triangle indices
    // stay valid without renumbering.
    part->vertices(mesh->vertices());
    part->uvs(mesh->uvs());
    // A section past the end leaves a mesh without triangles.
    if (section < mesh->sectionCount()) part->triangles(mesh->triangles(section));
    part->RecalculateNormals();
    part->RecalculateBounds();
    return part;
}

CarLightSSAO CarLightSSAO::Generate(const MeshOnMaterial& mesh) {
    CarLightSSAO overlay;
    auto* lamp = dynamic_cast<MeshDrawer*>(mesh.renderer().get());
    if (!lamp || !lamp->mesh || mesh.isNullOrIndexOutOfRange()) return overlay;
    const auto object = NewObject(lamp->Component::object().name + " - SSAOLight", &lamp->Component::object());
    // The child sits exactly in the lamp's pose, so both surfaces coincide.
    object->ResetPose();
    object->layer(lamp->Component::object().layer());
    overlay.cachedMesh = SectionOf(lamp->mesh, size_t(mesh.materialIndex()));
    // A copy, because the shader is swapped next and the setters change values later; the lamp's
    // own material must keep its look.
    overlay.cachedMaterial = mesh.GetMaterial() ? Copy(mesh.GetMaterial()) : NewAsset<Material>("Car/Light");
    overlay.cachedMaterial->shader(FindShader("Car/Light (SSAO Overray)"));
    overlay.cachedMeshRenderer = object->Add<MeshDrawer>();
    overlay.cachedMeshRenderer->mesh = overlay.cachedMesh;
    overlay.cachedMeshRenderer->castsShadow = overlay.cachedMeshRenderer->receivesShadow = false;
    overlay.cachedMeshRenderer->SetMaterial(overlay.cachedMaterial);
    return overlay;
}

std::vector<CarLightSSAO> CarLightSSAO::Generate(const std::vector<MeshOnMaterial>& meshOnMaterials) {
    std::vector<CarLightSSAO> overlays;
    // Empty overlays are kept too, so index i here belongs to index i of the input.
    for (const MeshOnMaterial& mesh : meshOnMaterials) overlays.push_back(Generate(mesh));
    return overlays;
}

float CarLightSSAO::lighting() const { return cachedMaterial ? cachedMaterial->Get<float>(MaterialConstValue::Shininess) : 0; }

void CarLightSSAO::lighting(float value) {
    if (cachedMaterial) cachedMaterial->Set(MaterialConstValue::Shininess, value);
}

void CarLightSSAO::color(Colour value) {
    if (cachedMaterial) cachedMaterial->Set(MaterialConstValue::Color, value);
}

void CarLightSSAO::enabled(bool on) {
    if (cachedMeshRenderer) cachedMeshRenderer->enabled(on);
}

void CarLightSSAO::Dispose() {
    Destroy(cachedMaterial);
    // Generate made the object just for this drawer, so the object goes as a whole.
    if (cachedMeshRenderer) Destroy(&cachedMeshRenderer->Component::object());
    Destroy(cachedMesh);
    *this = {};
}

} // namespace game
