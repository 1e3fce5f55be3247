/*
 * Applies vinyls, window stickers and smoke film, and carries them onto the car. The apply methods
 * record each choice in Res and Res.customizeState; content is loaded first where the id needs it.
 * The setup methods then show that state: the window step hands film and stickers over in one
 * call, and the vinyl setups mix the body paint again before they go through the parts that wear
 * it.
 */
#include "game/car/assembler/SetPartsSteps.h"
#include "game/car/assembler/SetPartsTemplates.h"
#include "game/car/body/BodyManager.h"
#include "game/car/parts/EtcPartsPropety.h"
#include "game/car/surfaces/SetPartsResources.h"

// Vinyls on the body, stickers and film on the windows.
namespace game {

FrameTask SetParts::VinylsApplyData(std::string id) {
    // Stays null for default, none and content that was not found; the assignments below then fall
    // back to plain values.
    const VinylsData* vinyls = nullptr;
    Texture2DSet own;
    if (ExteriorUtility::IsDefault(id)) {
        // The car's own vinyls are only a texture, with no tiled part and no flags.
        own = defaults().VinylsTex;
    } else if (!ExteriorUtility::IsNone(id)) {
        const auto requiest = Request(*AssetListManager::vinylsData, *AssetListManager::uniqueVinylsData, id);
        co_await Finished(requiest);
        // An asset that reports no vinyls is treated like none.
        if (requiest->asset() && requiest->asset()->isVinylsFind()) vinyls = requiest->asset().get();
    }
    // Every vinyl field is written on each call, so nothing of the previous vinyls, such as a
    // tiled texture or a flag, stays behind.
    Res.VinylsTex = vinyls ? vinyls->vinylsTexture() : own;
    Res.TiledVinylsTex = vinyls ? vinyls->tiledVinylsTexture() : Texture2DSet();
    Res.TiledVinylsLevel = vinyls ? vinyls->tiledLevel() : Vector2(1);
    Res.useColorDecal = vinyls && vinyls->isUseColorDecal();
    Res.useColorTiledDecal = vinyls && vinyls->isUseColorTiledDecal();
    Res.isIgnoreNonColoredDecal = vinyls && vinyls->isIgnoreNonColoredDecal();
    Res.isIgnoreNonColoredTiledDecal = vinyls && vinyls->isIgnoreNonColoredTiledDecal();

    // Without vinyls from the content, one colour counts as used, which lets the first colour tint
    // the car's own texture.
    const int colours = vinyls ? int(vinyls->useColor()) : 1;
    // A count of 2 turns on slots 1 and 2. A count outside 0 to 3, such as 4, turns all of them
    // off instead of all on.
    const bool known = colours >= 0 && colours <= 3;
    Res.VinylsUseColor01 = known && colours >= 1;
    Res.VinylsUseColor02 = known && colours >= 2;
    Res.VinylsUseColor03 = known && colours >= 3;
    Res.customizeState->vinyls = id;
}

// One colour can go to several slots at once. Each slot has its own default, found by index, so
// resetting all of them can still give different colours.
void SetParts::VinylsPaintColorApplyData(Colour state, VinylsCategory category) {
    const auto apply = [&](VinylsCategory slot, int index, Colour8 Look::* stored, Colour& live) {
        if (Has(category, slot)) ApplyColor(state, Status::PartsResources::GetVinylsColor(index), stored, live);
    };
    apply(VinylsCategory::B, 0, &Look::vinyls_01_Paint_Color, Res.Vinyls01Color);
    apply(VinylsCategory::G, 1, &Look::vinyls_02_Paint_Color, Res.Vinyls02Color);
    apply(VinylsCategory::R, 2, &Look::vinyls_03_Paint_Color, Res.Vinyls03Color);
}

// The car's own sticker for the front window serves both.
void SetParts::TakeDecal(const std::string& id, BodyPosition position, const Ref<DecalData>& data) {
    const auto apply = [&](PartsResources::WindowObject& window, std::string Look::* stored) {
        // Loaded data wins. Without it a default id gives the car's sticker, while none or an id
        // that was not found leaves the window bare.
        window.DecalTex = data ? data->texture2D() : ExteriorUtility::IsDefault(id) ? defaults().FDecalTex : nullptr;
        window.DecalUseColor = data && data->onColor();
        (*Res.customizeState).*stored = id;
    };
    if (Has(position, BodyPosition::Front)) apply(Res.FWindow, &Look::windowDecal_F);
    if (Has(position, BodyPosition::Rear)) apply(Res.RWindow, &Look::windowDecal_R);
}

// Only loads; the state is written by the same cache path that callers use directly, so both give
// the same result.
FrameTask SetParts::DecalApplyData(std::string id, BodyPosition position) {
    if (!ExteriorUtility::IsDefaultOrNone(id)) co_await Finished(AssetListManager::decalData->GetDataAsync(id));
    DecalApplyDataFromCache(id, position);
}

// Does not wait, so the sticker has to be loaded already. Default and none skip the cache and
// leave the choice to TakeDecal.
void SetParts::DecalApplyDataFromCache(const std::string& id, BodyPosition position) {
    TakeDecal(id, position, ExteriorUtility::IsDefaultOrNone(id) ? nullptr : AssetListManager::decalData->GetDataFromCache(id));
}

// Both windows share one default sticker colour, but each stores its own.
void SetParts::FDecalPaintColorApplyData(Colour state) {
    ApplyColor(state, Status::PartsResources::DecalColor(), &Look::windowDecal_F_Paint_Color, Res.FWindow.DecalColor);
}
void SetParts::RDecalPaintColorApplyData(Colour state) {
    ApplyColor(state, Status::PartsResources::DecalColor(), &Look::windowDecal_R_Paint_Color, Res.RWindow.DecalColor);
}
void SetParts::SmokePaintColorApplyData(Colour state) {
    ApplyColor(state, defaults().SmokeColor, &Look::smoke_Paint_Color, Res.SmokeColor);
}

void SetParts::WindowSetup_Generate() {
    // With no body or window parts yet there is nothing to show on; the choices remain in Res for
    // a later call.
    if (!GenObj.bodyManager || !GenObj.bodyManager->etcPartsPropety) return;
    const auto sticker = [](const PartsResources::WindowObject& window) {
        return EtcPartsPropety::Sticker{window.DecalTex, window.DecalColor, window.DecalUseColor};
    };
    // Film and both stickers go in one call, so a change to any of them sends all three again.
    GenObj.bodyManager->etcPartsPropety->SetSmoke(SetPartsResources::instance()->sharedMaterials.smokeFilm.Get(), Res.SmokeColor,
                                                  sticker(Res.FWindow), sticker(Res.RWindow));
}

// Mixing comes first, because BodyColorSetup_Generate is what carries new vinyls from Res into
// `bodycolor`; the steps for the parts follow.
void SetParts::VinylsSetup() {
    Run({&SetParts::BodyColorSetup_Generate, &SetParts::BodyKitColorSetup_Generate, &SetParts::RearHatchColorSetup_Generate,
         &SetParts::HoodColorSetup_Generate, &SetParts::BodyKitMaterialSetup_Generate, &SetParts::HoodMaterialSetup_Generate,
         &SetParts::RearHatchMaterialSetup_Generate, &SetParts::EtcPartsColorSetup_Generate});
}

// The same setup, with roof scoop and rear spoiler as well.
void SetParts::Vinyls002Setup() {
    VinylsSetup();
    Run({&SetParts::RoofscoupMaterialSetup_Generate, &SetParts::RearSpoilerMaterialSetup_Generate});
}

} // namespace game
