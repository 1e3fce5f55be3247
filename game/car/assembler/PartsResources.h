#pragma once
#include "game/car/effects/Neon.h"
#include "game/car/surfaces/BodyColor.h"
#include "game/car/surfaces/Emblems.h"
#include "game/car/surfaces/LightColorProperty.h"
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

/// All that the car now being built is made of.
class PartsResources {
public:
    struct BodySurface {
        BodyColor::CarMaterialType materialType = BodyColor::CarMaterialType::Gloss;
        Ref<Material> bought;                                 // a material from the shop; its type is `Gloss`
        Ref<Material> material;                               // the paint
        Colour color;

        bool isPainted() const { return materialType == BodyColor::CarMaterialType::Gloss && !bought; }
    };

    /// The wheels of one axle.
    struct WheelObject {
        Ref<SceneObject> Wheel;
        Colour WheelSporkColor, WheelRimColor, WheelRimRimColor, WheelSporkRimColor, WheelFloaterColor, WheelFloaterRimColor, PadColor;
        Ref<Material> WheelSporkMaterial, WheelRimMaterial, WheelFloaterMaterial;
        Ref<Texture> TirePattern;
        Colour TirePatternColor;
        bool TirePatternUseColor = false;
        float TirePatternTileCount = 0;
        Ref<Texture> WheelRimDecalTex, WheelSporkDecalTex, WheelFloaterDecalTex;
        Colour WheelRimDecalColor;
        bool WheelRimDecalUseColor = false;
        float WheelRimDecalFixedRatio = 0;
        float CarHeight = 2, WheelWidth = 1, CamberAngle = 0, Offset = 1, WheelDepth = 0.5f, WheelInch = 0, WheelRadius = 1, BrakeSize = 0,
              TireTension = 0;
    };

    struct WindowObject {
        Colour DecalColor;
        Ref<Texture> DecalTex;
        bool DecalUseColor = false;
    };

    std::string carId;
    std::shared_ptr<ExteriorCustomState> customizeState;
    Ref<SceneObject> Car, BodyKit, RearSpoiler, Hood, RearHatch, HeadLight, TailLight, Exhaust, Roofscoup;
    Ref<SceneObject> CenterExhaust;                           // for mounts in the middle of the car
    BodySurface bodySurface, rearSpoilerSurface, hoodSurface, headLightSurface, tailLightSurface, rearHatchSurface, roofScoopSurface,
        sideMirrorSurface;

    Colour EmblemColor;
    EmblemTextureSet Emblem;                                  // the player's choice
    std::vector<EmblemTextureSet> defaultEmblems;
    NeonPropety NeonPropaties;
    game::LightColorProperty LightColorProperty;
    Ref<Material> NumberPlate;

    Texture2DSet VinylsTex, TiledVinylsTex;
    Vector2 TiledVinylsLevel{0};
    bool useColorDecal = false, useColorTiledDecal = false;
    bool isIgnoreNonColoredDecal = false, isIgnoreNonColoredTiledDecal = false;         // left off all surfaces but glossy ones
    Colour Vinyls01Color, Vinyls02Color, Vinyls03Color;
    bool VinylsUseColor01 = false, VinylsUseColor02 = false, VinylsUseColor03 = false;  // else white

    Colour ExhaustColor, SmokeColor, TrimColor, TireSmokeColor;                         // SmokeColor: of the windows
    WheelObject FTire, RTire;
    WindowObject FWindow, RWindow;
    std::shared_ptr<StancePresetProperty> stanceProperty;
};

/// The car that was built last.
class GeneratedObject {
public:
    Ref<CarManager> carManager;
    Ref<WheelManager> wheelManager;
    Ref<BodyManager> bodyManager;
};

} // namespace game
