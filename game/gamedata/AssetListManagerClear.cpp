#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

namespace {

struct ListToClear {
    IAssetList& list;
    std::vector<std::string> ignoreUnloads;
};

void Clear(const std::vector<ListToClear>& lists) {
    for (const auto& [list, ignoreUnloads] : lists) list.UnloadCache(ignoreUnloads);
    PackagedResources().ReleaseUnused();
}

} // namespace

void AssetListManager::ClearCarAndPartsCache(const CarState* car, const ExteriorCustomState* exterior) {
    const Ref<CarMaster> row = car ? car->GetMaster() : nullptr;
    Clear({{*carData, {car ? car->id() : ""}}, {*engineSeClipData, {row ? row->GetCustomOrDefaultEngineSeId() : ""}}});
    ClearPartsCache(exterior);
}

void AssetListManager::ClearPartsCache(const ExteriorCustomState* exterior) {
    const ExteriorCustomState nothing;
    const ExteriorCustomState& kept = exterior ? *exterior : nothing;
    Clear({
        {*bodyKitData, {kept.bodyKit}},
        {*headLightData, {kept.headLight}},
        {*tailLightData, {kept.tailLight}},
        {*hoodData, {kept.hood}},
        {*uniqueRearSpoilerData, {kept.rearSpoiler}},
        {*uniqueExhaustData, {kept.exhaust}},
        {*uniqueVinylsData, {kept.vinyls}},
        {*bodyPaintData,
         {kept.body_Paint_Material, kept.hood_Paint_Material, kept.rearHatch_Paint_Material, kept.rearSpoiler_Paint_Material}},
        {*bodyMaterialData,
         {kept.bodyKit_Material, kept.hood_Material, kept.rearHatch_Material, kept.rearSpoiler_Material, kept.headLight_Material,
          kept.tailLight_Material, kept.roofscoup_Material, kept.sideMirror_Material}},
        {*decalData, {kept.windowDecal_F, kept.windowDecal_R}},
        {*exhaustData, {kept.exhaust}},
        {*wheelRimDecalData, {kept.wheel_F_Rim_Decal, kept.wheel_R_Rim_Decal}},
        {*neonData, {kept.neon}},
        {*lightColorData, {kept.lightColor}},
        {*emblemData, {kept.emblem}},
        {*numberPlateData, {kept.numberPlate}},
        {*rearSpoilerData, {kept.rearSpoiler}},
        {*roofScoopData, {kept.roofscoup}},
        {*tirePatternData, {kept.tirePattern_F, kept.tirePattern_R}},
        {*vinylsData, {kept.vinyls}},
        {*wheelData, {kept.wheel_F, kept.wheel_R}},
        {*wheelPaintData,
         {kept.wheel_F_Floater_Paint_Material, kept.wheel_F_Rim_Paint_Material, kept.wheel_F_Spork_Paint_Material,
          kept.wheel_R_Floater_Paint_Material, kept.wheel_R_Rim_Paint_Material, kept.wheel_R_Spork_Paint_Material}},
        {*stancePresetData, {kept.stance}},
    });
}

void AssetListManager::ClearBgmsCache() { Clear({{*bgmClipData}, {*bgmArtworkData}}); }
void AssetListManager::ClearBannersCache() {
    Clear({{*infomationImage}, {*agentGachaBannerImage}, {*performanceGachaBannerImage}, {*exteriorGachaBannerImage}, {*homeBannerImage}});
}
void AssetListManager::ClearThumbnailCache() { Clear({{*agentThumbnail}, {*exteriorThumbnail}, {*performanceThumbnail}, {*partsImage}}); }

void AssetListManager::ClearWithoutLoadingScreenCache() {
    ClearCarAndPartsCache();
    ClearBgmsCache();
    ClearBannersCache();
    ClearThumbnailCache();
    Clear({{*garageData}, {*seClipData}, {*afterMarketLogo}, {*fields}, {*voiceClipData}});
}

void AssetListManager::ClearAllCache() {
    Clear({{*agentOverrallImage}});
    ClearWithoutLoadingScreenCache();
}

} // namespace game
