#include "game/gamedata/AssetListManager.h"

namespace game {

Assets<BaseMaster> AssetListManager::masterData({"MasterDatas/{0}"});

Assets<CarData> AssetListManager::carData({"Cars/{0}", true});
ChildAssets<BodyKitData> AssetListManager::bodyKitData({"Parts/Local/{0}/BodyKit/{1}", true});
ChildAssets<HeadLightData> AssetListManager::headLightData({"Parts/Local/{0}/HL/{1}", true});
ChildAssets<TailLightData> AssetListManager::tailLightData({"Parts/Local/{0}/TL/{1}", true});
ChildAssets<HoodData> AssetListManager::hoodData({"Parts/Local/{0}/Hood/{1}", true});
ChildAssets<RearHatchData> AssetListManager::rearHatchData({"Parts/Local/{0}/RearHatch/{1}", true});
ChildAssets<RearSpoilerData> AssetListManager::uniqueRearSpoilerData({"Parts/Local/{0}/RearSpoiler/{1}", true});
ChildAssets<ExhaustData> AssetListManager::uniqueExhaustData({"Parts/Local/{0}/Exhaust/{1}", true});
ChildAssets<RoofscoupData> AssetListManager::uniqueRoofScoopData({"Parts/Local/{0}/Roofscoop/{1}", true});
ChildAssets<VinylsData> AssetListManager::uniqueVinylsData({"Parts/Local/{0}/Vinyls/{1}", true});
Assets<BodyPaintMaterialData> AssetListManager::bodyPaintData({"Parts/Public/BodyPaint/{0}", true});
Assets<BodyMaterialData> AssetListManager::bodyMaterialData({"Parts/Public/BodyMaterial/{0}", true});
Assets<DecalData> AssetListManager::decalData({"Parts/Public/Decal/{0}", true});
Assets<ExhaustData> AssetListManager::exhaustData({"Parts/Public/Exhaust/{0}", true});
Assets<NeonData> AssetListManager::neonData({"Parts/Public/Neon/{0}", true});
Assets<LightColorData> AssetListManager::lightColorData({"Parts/Public/LightColor/{0}", true});
Assets<EmblemData> AssetListManager::emblemData({"Parts/Public/Emblem/{0}", true});
Assets<NumberPlateData> AssetListManager::numberPlateData({"Parts/Public/NumberPlate/{0}", true});
Assets<RearSpoilerData> AssetListManager::rearSpoilerData({"Parts/Public/RearSpoiler/{0}", true});
Assets<RoofscoupData> AssetListManager::roofScoopData({"Parts/Public/Roofscoop/{0}", true});
Assets<TirePatternData> AssetListManager::tirePatternData({"Parts/Public/TirePattern/{0}", true});
Assets<VinylsData> AssetListManager::vinylsData({"Parts/Public/Vinyls/{0}", true});
Assets<WheelData> AssetListManager::wheelData({"Parts/Public/Wheel/{0}", true});
Assets<WheelRimDecalData> AssetListManager::wheelRimDecalData({"Parts/Public/WheelRimDecal/{0}", true});
Assets<WheelPaintMaterialData> AssetListManager::wheelPaintData({"Parts/Public/WheelPaint/{0}", true});
Assets<StancePresetData> AssetListManager::stancePresetData({"Parts/Public/Stance/{0}", true});
Assets<GarageData> AssetListManager::garageData({"Garages/{0}", true});

PerRun<AssetSceneList> AssetListManager::fields({"Fields/Maps/{0}"});

Assets<SoundClip> AssetListManager::bgmClipData({"BgmClips/{0}"});
Assets<Sprite> AssetListManager::bgmArtworkData({"BgmArtworks/{0}"});
Assets<SoundClip> AssetListManager::engineSeClipData({"EngineSEClips/{0}"});
Assets<SoundClip> AssetListManager::seClipData({"SEClips/{0}"});
Assets<SoundClip> AssetListManager::voiceClipData({"VoiceClips/{0}"});

Assets<Sprite> AssetListManager::agentThumbnail({"AgentThumbs/{0}"});
Assets<Sprite> AssetListManager::exteriorThumbnail({"ExteriorThumbs/{0}"});
Assets<Sprite> AssetListManager::performanceThumbnail({"PerformanceThumbs/{0}"});
Assets<Sprite> AssetListManager::agentOverrallImage({"AgentOverralls/{0}"});
Assets<Sprite> AssetListManager::partsImage({"PartsImages/{0}"});
Assets<Sprite> AssetListManager::infomationImage({"InfomationImages/{0}"});
Assets<Sprite> AssetListManager::agentGachaBannerImage({"AgentGachaBanners/{0}"});
Assets<Sprite> AssetListManager::performanceGachaBannerImage({"PerformanceGachaBanners/{0}"});
Assets<Sprite> AssetListManager::exteriorGachaBannerImage({"ExteriorGachaBanners/{0}"});
Assets<Sprite> AssetListManager::homeBannerImage({"HomeBanners/{0}"});
Assets<Sprite> AssetListManager::eventBannerImage({"EventBanners/{0}"});
Assets<Sprite> AssetListManager::afterMarketLogo({"AfterMarketLogos/{0}"});

} // namespace game
