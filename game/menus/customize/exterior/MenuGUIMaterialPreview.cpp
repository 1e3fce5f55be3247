/*
 * Shows one material on a sample mesh. A choice and an id come in through UpdatePreviewMaterial, a
 * coroutine finds or loads the material by the kind of choice, and Wear copies it onto the
 * renderer's own material. Paints lose their pictures and get a flat colour there; other materials
 * are copied unchanged. Each request stops the one before, so an older load can't replace a newer
 * one.
 */
#include "game/menus/customize/exterior/MenuGUIMaterialPreview.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/things/Mesh.h"
#include "game/car/assembler/PartsDatas.h"
#include "game/car/assembler/SetParts.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/exterior/ExteriorUtility.h"
#include "game/gamedata/MainManagements.h"

namespace game {

static constexpr Colour grey{0.5f, 0.5f, 0.5f, 1};

void MenuGUIMaterialPreview::OnCreated() {
    // Scaled on a copy, so that whatever else uses this mesh keeps its coordinates.
    const Ref<Mesh> sample = Copy(m_Renderer->mesh);
    std::vector<Vector2> uvs = sample->uvs();
    // With a scale of 4 a coordinate of 1 becomes 0.25, so the sample spans a quarter of the
    // picture each way. The scale must not be 0.
    for (Vector2& uv : uvs) uv /= m_PatternScale;
    sample->uvs(std::move(uvs));
    m_Renderer->mesh = sample;
}

void MenuGUIMaterialPreview::UpdatePreviewMaterial(const KeyView::MaterialChoice& choice, const std::string& id) {
    m_Update.Stop();
    m_Update = Start(UpdatePreviewMaterialInternal(choice.type, id, choice.paintId, choice.paintColor));
}

/// Of the materials that all cars share; none for any other.
static Ref<Material> SharedMaterial(std::string_view id) {
    auto& shared = SetPartsResources::instance()->sharedMaterials;
    if (id == ConfigDatas::ID::reservationKey_Carbon) return shared.carbon.Get(false);
    if (id == ConfigDatas::ID::reservationKey_Resin) return shared.blackResin.Get();
    if (id == ConfigDatas::ID::reservationKey_Rust) return shared.rust.Get();
    if (id == ConfigDatas::ID::reservationKey_Metal) return shared.metal.Get();
    return nullptr;
}

// The strings are taken by value because the coroutine may go on after the caller's references are
// gone.
FrameTask MenuGUIMaterialPreview::UpdatePreviewMaterialInternal(MaterialType type, std::string id, std::string paintId, Colour paintColor) {
    const Ref<SetParts> parts = MainManagements::GetSetParts();
    if (type == MaterialType::WheelPaint) {
        const FrameTask load = parts->GetWheelPaintMaterialAsync(id, false);
        co_await load;
        const auto* const paint = load.value<Ref<Material>>();
        Wear(paint && *paint ? *paint : SetPartsResources::instance()->wheelPaints.gloss.Get(false), grey);
        co_return;
    }
    if (type == MaterialType::Body && !ExteriorUtility::IsDefaultPaintMaterial(id)) {
        // A shared material is tried first; an id of the body material type replaces it if its
        // asset loads. If neither is found, the code falls through to the paint below, in grey
        // instead of the choice's colour.
        Ref<Material> material = SharedMaterial(id);
        if (ConfigDatas::PartsIdToPartsType(id) == PartsType::BodyMaterial) {
            const auto requiest = AssetListManager::bodyMaterialData->GetDataAsync(id);
            co_await Finished(requiest);
            if (requiest->asset()) material = requiest->asset()->simpleMaterial();
        }
        if (material) {
            Wear(material, {});
            co_return;
        }
        paintColor = grey;
    }
    // For `Body` the id doesn't name the paint, so that comes from the choice; for `BodyPaint` the
    // id is the paint itself.
    const FrameTask load = parts->GetBodyPaintMaterialAsync(type == MaterialType::Body ? paintId : id, false);
    co_await load;
    const auto* const paint = load.value<Ref<Material>>();
    Wear(paint && *paint ? *paint : SetPartsResources::instance()->bodyPaints.gloss.Get(false),
         type == MaterialType::Body ? paintColor : grey);
}

/// Without the pictures that the material may show on a car.
void MenuGUIMaterialPreview::Wear(const Ref<Material>& material, std::optional<Colour> color) {
    // Nothing to wear: the sample keeps its last look.
    if (!material) return;
    using namespace MaterialConstValue;
    const Ref<Material> worn = m_Renderer->ownMaterial();
    worn->CopyFrom(*material);
    if (!color) return;
    for (const NameId decal : {DecalColor1, DecalColor2, DecalColor3}) worn->Set(decal, Colour::Clear);
    for (const NameId picture : {BaseTex, MainTex, BumpMap}) worn->Set(picture, Ref<Texture>());
    worn->Set(UseColorDecal, 0);
    for (const NameId tint : {Color, RimColor}) worn->Set(tint, *color);
}

void MenuGUIMaterialPreview::fields(Fields& f) {
    Component::fields(f);
    f("m_Camera", m_Camera)("m_Renderer", m_Renderer)("m_PatternScale", m_PatternScale);
}

} // namespace game
