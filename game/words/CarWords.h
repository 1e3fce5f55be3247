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
        Word performance_EngineText{"CarPartsName.performance_EngineText"};
        Word performance_AirFilter_Text{"CarPartsName.performance_AirFilter_Text"};
        Word performance_Turbo_Text{"CarPartsName.performance_Turbo_Text"};
        Word performance_Transmission_Text{"CarPartsName.performance_Transmission_Text"};
        Word performance_Suspenstion_Text{"CarPartsName.performance_Suspenstion_Text"};
        Word performance_CustomTire_Text{"CarPartsName.performance_CustomTire_Text"};
    } CarPartsName;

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
