#pragma once
#include "engine/picture/things/Sprite.h"
#include "engine/sound/SoundClip.h"
#include "game/assets/AssetList.h"
#include "game/assets/AssetSceneList.h"
#include "game/gamedata/exterior/Forward.h"
#include "game/gamedata/master/Forward.h"

namespace game {

class CarState;
class ExteriorCustomState;

template <class T> using Assets = PerRun<AssetList<T>>;
template <class T> using ChildAssets = PerRun<AssetChildList<T>>;

/// All lists of assets, and the groups in which they are cleared to make room.
class AssetListManager {
public:
    static Assets<BaseMaster> masterData;

    // Cars and garages, and what the player fits to a car.
    static Assets<CarData> carData;
    static ChildAssets<BodyKitData> bodyKitData;
    static ChildAssets<HeadLightData> headLightData;
    static ChildAssets<TailLightData> tailLightData;
    static ChildAssets<HoodData> hoodData;
    static ChildAssets<RearHatchData> rearHatchData;
    static ChildAssets<RearSpoilerData> uniqueRearSpoilerData;
    static ChildAssets<ExhaustData> uniqueExhaustData;
    static ChildAssets<RoofscoupData> uniqueRoofScoopData;
    static ChildAssets<VinylsData> uniqueVinylsData;
    static Assets<BodyPaintMaterialData> bodyPaintData;
    static Assets<BodyMaterialData> bodyMaterialData;
    static Assets<DecalData> decalData;
    static Assets<ExhaustData> exhaustData;
    static Assets<NeonData> neonData;
    static Assets<LightColorData> lightColorData;
    static Assets<EmblemData> emblemData;
    static Assets<NumberPlateData> numberPlateData;
    static Assets<RearSpoilerData> rearSpoilerData;
    static Assets<RoofscoupData> roofScoopData;
    static Assets<TirePatternData> tirePatternData;
    static Assets<VinylsData> vinylsData;
    static Assets<WheelData> wheelData;
    static Assets<WheelRimDecalData> wheelRimDecalData;
    static Assets<WheelPaintMaterialData> wheelPaintData;
    static Assets<StancePresetData> stancePresetData;
    static Assets<GarageData> garageData;

    /// The scenes of the courses.
    static PerRun<AssetSceneList> fields;

    // Sounds.
    static Assets<SoundClip> bgmClipData;
    static Assets<Sprite> bgmArtworkData;
    static Assets<SoundClip> engineSeClipData;
    static Assets<SoundClip> seClipData;
    static Assets<SoundClip> voiceClipData;

    // Pictures.
    static Assets<Sprite> agentThumbnail;
    static Assets<Sprite> exteriorThumbnail;
    static Assets<Sprite> performanceThumbnail;
    static Assets<Sprite> agentOverrallImage;
    static Assets<Sprite> partsImage;                         // of both kinds, by their thumbnails' names; for films
    static Assets<Sprite> infomationImage;
    static Assets<Sprite> agentGachaBannerImage;
    static Assets<Sprite> performanceGachaBannerImage;
    static Assets<Sprite> exteriorGachaBannerImage;
    static Assets<Sprite> homeBannerImage;
    static Assets<Sprite> eventBannerImage;
    static Assets<Sprite> afterMarketLogo;

    // Each group ends with a sweep of what nobody refers to any more.
    /// All but what this car and this look of it need.
    static void ClearCarAndPartsCache(const CarState* car = nullptr, const ExteriorCustomState* exterior = nullptr);
    static void ClearPartsCache(const ExteriorCustomState* exterior = nullptr);
    static void ClearBgmsCache();
    static void ClearBannersCache();
    static void ClearThumbnailCache();
    /// All but the figures that the loading screen shows.
    static void ClearWithoutLoadingScreenCache();
    static void ClearAllCache();
};

} // namespace game
