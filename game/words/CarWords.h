#pragma once
#include "game/words/Word.h"

namespace game {

/// The garage.
struct CarWords {
    struct {
        Word bodyText{"CarPartsName.bodyText"};
        Word visualText{"CarPartsName.visualText"};
        Word settingText{"CarPartsName.settingText"};
        Word body_BodyKitText{"CarPartsName.body_BodyKitText"};
        Word body_HoodText{"CarPartsName.body_HoodText"};
        Word body_HeadLightText{"CarPartsName.body_HeadLightText"};
        Word body_TailLightText{"CarPartsName.body_TailLightText"};
        Word body_RearSpoilerText{"CarPartsName.body_RearSpoilerText"};
        Word body_RoofscoupText{"CarPartsName.body_RoofscoupText"};
        Word body_RearHatchText{"CarPartsName.body_RearHatchText"};
        Word body_SideMirrorText{"CarPartsName.body_SideMirrorText"};
        Word body_WheelText{"CarPartsName.body_WheelText"};
        Word body_ExhaustText{"CarPartsName.body_ExhaustText"};
        Word visual_TirePatternText{"CarPartsName.visual_TirePatternText"};
        Word visual_VinylsText{"CarPartsName.visual_VinylsText"};
        Word visual_DecalText{"CarPartsName.visual_DecalText"};
        Word visual_NeonText{"CarPartsName.visual_NeonText"};
        Word visual_LightColorText{"CarPartsName.visual_LightColorText"};
        Word visual_NumberPlateText{"CarPartsName.visual_NumberPlateText"};
        Word visual_BodyPaintText{"CarPartsName.visual_BodyPaintText"};
        Word visual_WheelPaintText{"CarPartsName.visual_WheelPaintText"};
        Word visual_WheelRimDecalText{"CarPartsName.visual_WheelRimDecalText"};
        Word visual_BodyPaint_BodyPaintText{"CarPartsName.visual_BodyPaint_BodyPaintText"};
        Word visual_WheelPaint_FullPaintText{"CarPartsName.visual_WheelPaint_FullPaintText"};
        Word visual_HoodPaintText{"CarPartsName.visual_HoodPaintText"};
        Word visual_RearSpoilerPaintText{"CarPartsName.visual_RearSpoilerPaintText"};
        Word visual_RearHatchPaintText{"CarPartsName.visual_RearHatchPaintText"};
        Word visual_ExhaustPaintText{"CarPartsName.visual_ExhaustPaintText"};
        Word visual_PadPaintText{"CarPartsName.visual_PadPaintText"};
        Word visual_SmokeText{"CarPartsName.visual_SmokeText"};
        Word visual_EmblemText{"CarPartsName.visual_EmblemText"};
        Word visual_EmblemColorText{"CarPartsName.visual_EmblemColorText"};
        Word visual_TrimColorText{"CarPartsName.visual_TrimColorText"};
        Word visual_TireSmokeColorText{"CarPartsName.visual_TireSmokeColorText"};
        Word setting_StanceText{"CarPartsName.setting_StanceText"};
        Word setting_WheelOffsetText{"CarPartsName.setting_WheelOffsetText"};
        Word setting_TireWidthText{"CarPartsName.setting_TireWidthText"};
        Word setting_CamberAngleText{"CarPartsName.setting_CamberAngleText"};
        Word setting_WheelRadiusText{"CarPartsName.setting_WheelRadiusText"};
        Word setting_WheelInchText{"CarPartsName.setting_WheelInchText"};
        Word setting_WheelDepthText{"CarPartsName.setting_WheelDepthText"};
        Word setting_BrakeSizeText{"CarPartsName.setting_BrakeSizeText"};
        Word setting_TireTensionText{"CarPartsName.setting_TireTensionText"};
        Word setting_CarHeightText{"CarPartsName.setting_CarHeightText"};
        Word gloss_Text{"CarPartsName.gloss_Text"};
        Word metalic_Text{"CarPartsName.metalic_Text"};
        Word mad_Text{"CarPartsName.mad_Text"};
        Word chrome_Text{"CarPartsName.chrome_Text"};
        Word candy_Text{"CarPartsName.candy_Text"};
        Word maziora_Text{"CarPartsName.maziora_Text"};
        Word performance_EngineText{"CarPartsName.performance_EngineText"};
        Word performance_AirFilter_Text{"CarPartsName.performance_AirFilter_Text"};
        Word performance_Turbo_Text{"CarPartsName.performance_Turbo_Text"};
        Word performance_Transmission_Text{"CarPartsName.performance_Transmission_Text"};
        Word performance_Suspenstion_Text{"CarPartsName.performance_Suspenstion_Text"};
        Word performance_CustomTire_Text{"CarPartsName.performance_CustomTire_Text"};
    } CarPartsName;

    struct {
        Word customizeExteriorPattern{"MenuGUI_Menu_Customize.customizeExteriorPattern"};
        Word customizePerformancePattern{"MenuGUI_Menu_Customize.customizePerformancePattern"};
        Word customizeExteriorChange{"MenuGUI_Menu_Customize.customizeExteriorChange"};
        Word customizePerformanceChange{"MenuGUI_Menu_Customize.customizePerformanceChange"};
        Word customizeRideThisCar{"MenuGUI_Menu_Customize.customizeRideThisCar"};
        Word customizeViewCar{"MenuGUI_Menu_Customize.customizeViewCar"};
    } MenuGUI_Menu_Customize;

    struct {
        Word customizePerformanceEngine{"MenuGUI_Menu_Customize_Performance.customizePerformanceEngine"};
        Word customizePerformanceAirfilter{"MenuGUI_Menu_Customize_Performance.customizePerformanceAirfilter"};
        Word customizePerformanceTurbo{"MenuGUI_Menu_Customize_Performance.customizePerformanceTurbo"};
        Word customizePerformanceTransmission{"MenuGUI_Menu_Customize_Performance.customizePerformanceTransmission"};
        Word customizePerformanceSuspension{"MenuGUI_Menu_Customize_Performance.customizePerformanceSuspension"};
        Word customizePerformanceCustomTire{"MenuGUI_Menu_Customize_Performance.customizePerformanceCustomTire"};
        Word customizePerformancePartsNameFormat{"MenuGUI_Menu_Customize_Performance.customizePerformancePartsNameFormat"};
    } MenuGUI_Menu_Customize_Performance;

    struct {
        Word customizeExteriorDefault{"MenuGUI_Menu_Customize_Exterior.customizeExteriorDefault"};  // the car's own part
        Word customizeExteriorNonSetup{"MenuGUI_Menu_Customize_Exterior.customizeExteriorNonSetup"};
        Word customizeExteriorFR_All{"MenuGUI_Menu_Customize_Exterior.customizeExteriorFR_All"};
        Word customizeExteriorFR_F{"MenuGUI_Menu_Customize_Exterior.customizeExteriorFR_F"};
        Word customizeExteriorFR_R{"MenuGUI_Menu_Customize_Exterior.customizeExteriorFR_R"};
        Word customizeExteriorRS_All{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRS_All"};
        Word customizeExteriorRS_TwoTone{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRS_TwoTone"};
        Word customizeExteriorRS_Rim{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRS_Rim"};
        Word customizeExteriorRS_Spork{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRS_Spork"};
        Word customizeExteriorRS_Floater{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRS_Floater"};
        Word customizeExteriorRarityAndTitle{
            "MenuGUI_Menu_Customize_Exterior.customizeExteriorRarityAndTitle"};  // {0} rarity, {1} kind, {2} name
        Word customizeExteriorTitleOnly{"MenuGUI_Menu_Customize_Exterior.customizeExteriorTitleOnly"};  // {0} kind, {1} name
        Word customizeExteriorGoOn{"MenuGUI_Menu_Customize_Exterior.customizeExteriorGoOn"};
        Word customizeExteriorNoParts{"MenuGUI_Menu_Customize_Exterior.customizeExteriorNoParts"};
        Word customizeExteriorGoUpDirectory{"MenuGUI_Menu_Customize_Exterior.customizeExteriorGoUpDirectory"};
        Word customizeExteriorAllReset{"MenuGUI_Menu_Customize_Exterior.customizeExteriorAllReset"};
        Word customizeExteriorAllResetMessage{"MenuGUI_Menu_Customize_Exterior.customizeExteriorAllResetMessage"};
        Word customizeExteriorColorSingle{"MenuGUI_Menu_Customize_Exterior.customizeExteriorColorSingle"};
        Word customizeExteriorColorMultiple{"MenuGUI_Menu_Customize_Exterior.customizeExteriorColorMultiple"};
        Word customizeExteriorPalette{"MenuGUI_Menu_Customize_Exterior.customizeExteriorPalette"};
        Word customizeExteriorMaterial{"MenuGUI_Menu_Customize_Exterior.customizeExteriorMaterial"};
        Word customizeExteriorPainted{"MenuGUI_Menu_Customize_Exterior.customizeExteriorPainted"};
        Word customizeExteriorCarbon{"MenuGUI_Menu_Customize_Exterior.customizeExteriorCarbon"};
        Word customizeExteriorResin{"MenuGUI_Menu_Customize_Exterior.customizeExteriorResin"};
        Word customizeExteriorMetal{"MenuGUI_Menu_Customize_Exterior.customizeExteriorMetal"};
        Word customizeExteriorRust{"MenuGUI_Menu_Customize_Exterior.customizeExteriorRust"};
        Word customizeExteriorPercent0{"MenuGUI_Menu_Customize_Exterior.customizeExteriorPercent0"};
        Word customizeExteriorPercent100{"MenuGUI_Menu_Customize_Exterior.customizeExteriorPercent100"};
        Word customizeExteriorValueDescription{"MenuGUI_Menu_Customize_Exterior.customizeExteriorValueDescription"};
        Word customizeExteriorValueCurrent{"MenuGUI_Menu_Customize_Exterior.customizeExteriorValueCurrent"};
        Word resetAllCategory{"MenuGUI_Menu_Customize_Exterior.resetAllCategory"};
        Word resetThisCategory{"MenuGUI_Menu_Customize_Exterior.resetThisCategory"};
        Word valueField2WordFormat{"MenuGUI_Menu_Customize_Exterior.valueField2WordFormat"};
    } MenuGUI_Menu_Customize_Exterior;

    struct {
        Word onCaptured{"MenuGUI_Menu_Customize_View.onCaptured"};
        Word captureFailed{"MenuGUI_Menu_Customize_View.captureFailed"};
        Word onShared{"MenuGUI_Menu_Customize_View.onShared"};
        Word customizeViewBackChange{"MenuGUI_Menu_Customize_View.customizeViewBackChange"};
        Word capture{"MenuGUI_Menu_Customize_View.capture"};
        Word share{"MenuGUI_Menu_Customize_View.share"};
        Word shareWording{"MenuGUI_Menu_Customize_View.shareWording"};       // {0} whose car it is, {1} its name
        Word shareSmallWording{"MenuGUI_Menu_Customize_View.shareSmallWording"};
        Word shareWait{"MenuGUI_Menu_Customize_View.shareWait"};
        Word backLandscapeWarning{"MenuGUI_Menu_Customize_View.backLandscapeWarning"};
    } MenuGUI_Menu_Customize_View;
};
inline constexpr CarWords CarWord{};

} // namespace game
