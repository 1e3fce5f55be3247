#pragma once
#include "game/car/assembler/CarData.h"
#include "game/car/assembler/Choices.h"
#include "game/car/assembler/PartsResources.h"

namespace game {

class CarState;
class RivalCarMaster;
template <class T> class AssetList;
template <class T> class AssetChildList;

/// Builds cars. The main one, for the garage, is on the main management object; races and cutscenes have their own.
///
///     co_await setParts->ApplyCustomizeData(carId, look);   // finds and loads everything
///     setParts->Target(stand);
///     co_await setParts->CarSetup(true);                    // builds it, a step a frame
///     if (const auto car = setParts->Result()) …            // none for an unknown car
///
/// The car belongs to the caller. One build at a time. A single choice is changed by its `…ApplyData` and then its `…Setup`.
/// Identifiers and colours may leave a choice to the car, see `ExteriorCustomState`. What the content lacks is replaced by
/// what all cars share; no operation fails or says so.
class SetParts : public Component {
public:
    PartsResources Res;                                       // what was chosen, all defaults resolved
    GeneratedObject GenObj;
    std::function<void(Colour)> SetTireSmokeColorExternal;
    bool isRace = false;                                      // builds simpler cars, for the road

    SetParts();
    Ref<SceneObject> Target() const { return m_Target; }
    /// The road is at its height.
    void Target(const Ref<SceneObject>& target);
    void RoadHeight(float worldY);
    const Ref<SceneObject>& Result() const { return result; }
    /// Also while it is being built.
    const Ref<SceneObject>& GeneratingCar() const { return Car; }

    /// Begins to load all that such a car needs, for a build that comes soon.
    static void RequestAll(const std::string& carId, const ExteriorCustomState& look);
    FrameTask ApplyCustomizeData(const CarState& car, const ExteriorCustomState& state);
    FrameTask ApplyCustomizeData(std::string carId, ExteriorCustomState state);
    FrameTask ApplyCustomizeData(const RivalCarMaster& rivalCarMaster);
    FrameTask LoadPartResources();
    /// `isCentering`: right on the target; else far away, for the caller to place.
    FrameTask CarSetup(bool isCentering);
    /// Changes the car that was built last to another look.
    FrameTask DifferenceApplyCar(ExteriorCustomState state);

    bool IsInstancedData(const CarState* carState, const ExteriorCustomState& customState) const;
    bool IsInstancedData(std::string_view carId, const ExteriorCustomState& customState) const;
    bool IsUseTrimColor() const;
    void UpdateSSAO();
    // Of the car that was asked for last; none for an unknown one.
    const Ref<CarData>& GetCarDataAsync() const { return cachedCarData; }
    const Status::PartsResources* GetPartsResourcesAsync() const;

    // --- body -------------------------------------------------------------------------------------------------------
    FrameTask BodyKitApplyData(std::string state);
    FrameTask HoodApplyData(std::string state);
    FrameTask RearHatchApplyData(std::string state);
    FrameTask RearSpoilerApplyData(std::string state);
    FrameTask RoofscoupApplyData(std::string state);
    void BodyKitMaterialApplyData(std::string state);
    void HoodMaterialApplyData(std::string state);
    void RearHatchMaterialApplyData(std::string state);
    void RearSpoilerMaterialApplyData(std::string state);
    void RoofscoupMaterialApplyData(std::string state);
    void SideMirrorMaterialApplyData(std::string state);
    void BodyKitSetup();
    void BodyKitMaterialSetup();
    void HoodSetup();
    void HoodMaterialtSetup();
    void RearHatchSetup();
    void RearHatchMaterialSetup();
    void RearSoilerSetup();
    void RearSoilerMaterialSetup();
    void RoofscoupSetup();
    void RoofscoupMaterialSetup();
    void SideMirrorMaterialSetup();

    // --- paints -----------------------------------------------------------------------------------------------------
    FrameTask BodyColorMaterialApplyData(std::string state, BodyPaintCategory bodyPaintCategory);
    void BodyPaintColorApplyData(Colour state);
    void HoodPaintColorApplyData(Colour state);
    void RearSpoilerPaintColorApplyData(Colour state);
    void RearHatchPaintColorApplyData(Colour state);
    void TrimPaintColorApplyData(Colour state);
    void BodyColorSetup();
    void HoodPaintSetup() { HoodMaterialtSetup(); }
    void RearHatchPaintSetup() { RearHatchMaterialSetup(); }
    void RearSpoilerPaintSetup() { RearSoilerMaterialSetup(); }
    void TrimColorSetup();

    static BodyColor::CarMaterialType ConvertMaterialType(std::string_view id);
    static std::string ConvertMaterialTypeString(BodyColor::CarMaterialType type);
    /// One from the shop: it shows only once its data is loaded, as a whole look does.
    static bool IsBoughtMaterial(std::string_view id);
    /// `co_yield`s the material, see `FrameTask::value`; none for an unknown paint.
    FrameTask GetBodyPaintMaterialAsync(std::string id, bool isAdvanced);
    FrameTask GetWheelPaintMaterialAsync(std::string id, bool isSpork);
    static Ref<Material> GetBodyPaintMaterialFromCache(const std::string& id, bool isAdvanced);
    static Ref<Material> GetWheelPaintMaterialFromCache(const std::string& id, bool isSpork);

    // --- lights, exhaust, plates, emblems, neon -----------------------------------------------------------------------
    FrameTask HeadLightApplyData(std::string id);
    FrameTask TailLightApplyData(std::string id);
    void HeadLightMaterialApplyData(std::string id);
    void TailLightMaterialApplyData(std::string id);
    FrameTask LightColorApplyData(std::string id);
    FrameTask ExhaustApplyData(std::string id);
    void ExhaustPaintColorApplyData(Colour state);
    FrameTask NumberPlateApplyData(std::string id);
    FrameTask EmblemApplyData(std::string id);
    void EmblemPaintColorApplyData(Colour state);
    FrameTask NeonApplyData(std::string id);
    void HeadLightSetup();
    void HeadLightMaterialSetup();
    void TailLightSetup();
    void TailLightMaterialSetup();
    void LightColorSetup() { LightColorSetup_Generate(); }
    void ExhaustSetup();
    void ExhaustPaintSetup() { ExhaustPaintSetup_Generate(); }
    void NumberPlateSetup() { NumberPlateSetup_Generate(); }
    void EmblemSetup();
    void EmblemColorSetup() { EmblemColorSetup_Generate(); }
    void NeonSetup() { NeonSetup_Generate(); }

    // --- vinyls and windows -------------------------------------------------------------------------------------------
    FrameTask VinylsApplyData(std::string id);
    void VinylsPaintColorApplyData(Colour state, VinylsCategory category);
    FrameTask DecalApplyData(std::string id, BodyPosition position);
    void DecalApplyDataFromCache(const std::string& id, BodyPosition position);
    void FDecalPaintColorApplyData(Colour state);
    void RDecalPaintColorApplyData(Colour state);
    void SmokePaintColorApplyData(Colour state);
    void VinylsSetup();
    void Vinyls001Setup() { VinylsSetup(); }
    void Vinyls002Setup();
    void Vinyls003Setup() { VinylsSetup(); }
    void FrontWindowDecalSetup() { WindowSetup_Generate(); }
    void RearWindowDecalSetup() { WindowSetup_Generate(); }
    void SmokeWindowSetup() { WindowSetup_Generate(); }

    // --- wheels and tyres ---------------------------------------------------------------------------------------------
    // `…FromCache` take only what has been loaded before.
    FrameTask WheelApplyData(std::string id, BodyPosition position);
    void WheelApplyDataFromCache(const std::string& id, BodyPosition position);
    FrameTask TirePatternApplyData(std::string id, BodyPosition position);
    void TirePatternApplyDataFromCache(const std::string& id, BodyPosition position);
    FrameTask WheelRimColorMaterialApplyData(std::string id, BodyPosition position);
    void WheelRimColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position);
    FrameTask WheelSporkColorMaterialApplyData(std::string id, BodyPosition position);
    void WheelSporkColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position);
    FrameTask WheelFloaterColorMaterialApplyData(std::string id, BodyPosition position);
    void WheelFloaterColorMaterialApplyDataFromCache(const std::string& id, BodyPosition position);
    FrameTask WheelRimDecalApplyData(std::string id, BodyPosition position);
    void WheelRimDecalApplyDataFromCache(const std::string& id, BodyPosition position);
    void WheelRimPaintColorApplyData(Colour state, BodyPosition position);
    void WheelRimRimPaintColorApplyData(Colour state, BodyPosition position);
    void WheelSporkPaintColorApplyData(Colour state, BodyPosition position);
    void WheelSporkRimPaintColorApplyData(Colour state, BodyPosition position);
    void WheelFloaterPaintColorApplyData(Colour state, BodyPosition position);
    void WheelFloaterRimPaintColorApplyData(Colour state, BodyPosition position);
    void WheelRimDecalColorApplyData(Colour state, BodyPosition position);
    void PadPaintColorApplyData(Colour state, BodyPosition position);
    void TirePatternPaintColorApplyData(Colour state, BodyPosition position);
    void TireSmokeColorApplyData(Colour state);
    void FrontWheelSetup() { SetWheels(BodyPosition::Front), SetWheelColors(BodyPosition::Front); }
    void RearWheelSetup() { SetWheels(BodyPosition::Rear), SetWheelColors(BodyPosition::Rear); }
    void FrontWheelColorSetup() { SetWheelColors(BodyPosition::Front), SetRimDecalSize(BodyPosition::Front); }
    void RearWheelColorSetup() { SetWheelColors(BodyPosition::Rear), SetRimDecalSize(BodyPosition::Rear); }
    void FrontTireSetup() { SetTires(BodyPosition::Front), SetTirePatterns(BodyPosition::Front); }
    void RearTireSetup() { SetTires(BodyPosition::Rear), SetTirePatterns(BodyPosition::Rear); }
    void FrontTirePatternSetup() { SetTirePatterns(BodyPosition::Front); }
    void RearTirePatternSetup() { SetTirePatterns(BodyPosition::Rear); }
    void FrontTirePatternColorSetup() { SetTirePatterns(BodyPosition::Front); }
    void RearTirePatternColorSetup() { SetTirePatterns(BodyPosition::Rear); }
    void FrontPadColorSetup() { SetPadColors(BodyPosition::Front); }
    void RearPadColorSetup() { SetPadColors(BodyPosition::Rear); }
    void TireSmokeColorSetup() { TireSmokeColorSetup_Generate(); }

    // --- stance: shares 0..1 of what the preset allows; all else leaves the value to the car ---------------------------
    FrameTask StanceApplyData(std::string id);
    void CarHeightApplyData(float value, BodyPosition position);
    void TireWidthApplyData(float value, BodyPosition position);
    void CamberAngleApplyData(float value, BodyPosition position);
    void TireOffsetApplyData(float value, BodyPosition position);
    void WheelDepthApplyData(float value, BodyPosition position);
    void WheelInchApplyData(float value, BodyPosition position);
    void WheelRadiusApplyData(float value, BodyPosition position);
    void BrakeSizeApplyData(float value, BodyPosition position);
    void TireTensionApplyData(float value, BodyPosition position);
    void StanceSetup();
    void WheelWidthSetup();
    void WheelCamberAngleSetup() { WheelBoxSetup_Generate(); }
    void WheelOffsetSetup() { WheelBoxSetup_Generate(); }
    void WheelDepthSetup() { WheelBoxSetup_Generate(); }
    void WheelInchSetup() { WheelBoxSetup_Generate(); }
    void WheelRadiusSetup() { WheelBoxSetup_Generate(); }
    void BrakeSizeSetup() { WheelBoxSetup_Generate(); }
    void TireTensionSetup() { WheelBoxSetup_Generate(); }
    void CarHeightSetup() { WheelBoxSetup_Generate(); }

private:
    using Look = ExteriorCustomState;
    using Surface = PartsResources::BodySurface;
    using Axle = PartsResources::WheelObject;
    template <class T> using OfAxles = std::array<T Look::*, 2>;          // where the front's and the rear's value is stored
    struct TemplatePlace;
    struct MaterialPlace;
    struct WheelPaintPlace;
    struct Step;
    struct Rerun;

    const Status::PartsResources& defaults() const;
    FrameTask ApplyParts(Look look);
    FrameTask ApplyVisuals(Look look);
    void ApplyColors(const Look& look);
    FrameTask ApplyStance(Look look);
    void FindManagers();
    void FinishCar();
    static const std::vector<std::vector<Step>>& buildSteps();
    static const std::vector<Rerun>& reruns();
    void Run(std::initializer_list<Step> steps);

    template <class T> auto Request(AssetList<T>& common, AssetChildList<T>& own, const std::string& id) const;
    template <class T> FrameTask ApplyTemplate(AssetChildList<T>& list, TemplatePlace place, std::string id);
    template <class T> FrameTask ApplyTemplate(AssetList<T>& common, AssetChildList<T>& own, TemplatePlace place, std::string id);
    void ApplyMaterial(const MaterialPlace& place, std::string id);
    void ApplyColor(Colour state, Colour defaultColor, Colour8 Look::* stored, Colour& live);
    void ApplyColor(Colour state, BodyPosition position, Colour defaultColor, OfAxles<Colour8> stored, Colour Axle::* live);
    void ApplySetting(float value, BodyPosition position, float defaultValue, OfAxles<int> stored, float Axle::* live);
    template <class Change> void EachAxle(BodyPosition position, Change change);
    FrameTask LoadWheelPaint(const WheelPaintPlace& place, std::string id, BodyPosition position);
    void TakeWheelPaint(const WheelPaintPlace& place, const std::string& id, BodyPosition position);
    void TakeWheel(const std::string& id, BodyPosition position, const Ref<WheelData>& data);
    void TakeTirePattern(const std::string& id, BodyPosition position, const Ref<TirePatternData>& data);
    void TakeRimDecal(const std::string& id, BodyPosition position, const Ref<WheelRimDecalData>& data);
    void TakeDecal(const std::string& id, BodyPosition position, const Ref<DecalData>& data);

    BodyColor PaintOf(const Surface& surface) const;                      // with vinyls
    BodyColor PlainPaintOf(const Surface& surface) const;
    BodyColor VinylPaintFor(const Surface& surface) const;
    void SetMaterialFromColorType(BodyColor& color, const Surface& surface) const;

    // Each brings what was chosen onto the car, if the car has what it needs.
    void BodyKitSetup_Generate();
    void HoodSetup_Generate();
    void RearHatchSetup_Generate();
    void RearSpoilerSetup_Generate();
    void RoofscoupSetup_Generate();
    void BodyColorSetup_Generate();
    void BodyKitColorSetup_Generate();
    void HoodColorSetup_Generate();
    void RearHatchColorSetup_Generate();
    void RearSpoilerColorSetup_Generate();
    void RoofscoopColorSetup_Generate();
    void SideMirrorColorSetup_Generate();
    void BodyKitMaterialSetup_Generate();
    void HoodMaterialSetup_Generate();
    void RearHatchMaterialSetup_Generate();
    void RearSpoilerMaterialSetup_Generate();
    void RoofscoupMaterialSetup_Generate();
    void SideMirrorMaterialSetup_Generate();
    void EtcPartsColorSetup_Generate();
    void TrimColorSetup_Generate();
    void HeadLightSetup_Generate();
    void TailLightSetup_Generate();
    void HeadLightColorSetup_Generate();
    void TailLightColorSetup_Generate();
    void HeadLightMaterialSetup_Generate();
    void TailLightMaterialSetup_Generate();
    void LightColorSetup_Generate();
    void ExhaustSetup_Generate();
    void ExhaustPaintSetup_Generate();
    void NumberPlateSetup_Generate();
    void EmblemSetup_Generate();
    void EmblemColorSetup_Generate();
    void NeonSetup_Generate();
    void WindowSetup_Generate();
    template <class F> void EachWheel(BodyPosition position, F call);
    void SetWheels(BodyPosition position);
    void SetTires(BodyPosition position);
    void SetTirePatterns(BodyPosition position);
    void SetWheelColors(BodyPosition position);
    void SetRimDecalSize(BodyPosition position);
    void SetPadColors(BodyPosition position);
    void TireSmokeColorSetup_Generate();
    void StanceSetup_Generate();
    void WheelBoxSetup_Generate();

    Ref<SceneObject> m_Target, Car, result;
    float roadHeight = 0;
    std::string cachedCarDataId;
    Ref<CarData> cachedCarData;
    // Paints of the surfaces, made of what was chosen for them.
    BodyColor bodycolor, bodyKitColor, rSpoColor, rHatchColor, hoodColor, hLightColor, tLightColor, rScoopColor, sMirrorColor;
};

/// A build goes on a step a frame, to keep a screen smooth. Behind a dark one nobody sees that: here it takes many at once.
FrameTask Hurry(FrameTask build);

} // namespace game
