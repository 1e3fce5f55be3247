#pragma once
#include "game/car/assembler/PartsDatas.h"
#include "game/car/surfaces/BodyColor.h"
#include "game/car/surfaces/Emblems.h"
#include "game/car/wheels/WheelManager.h"

namespace game {

/// What the exterior editor offers for a car.
class CustomizeRestruction {
public:
    bool BodyKit = true, RearSpoiler = true, Hood = true, HeadLight = true, TailLight = true, Exhaust = true, Roofscoup = true;
    bool RearHatch = true, SideMirror = true, Wheel = true, Tire = true;
    bool BodyPaint = true, RearSpoilerPaint = true, HoodPaint = true, RearHatchPaint = true, Neon = true, LightColor = true;
    bool NumberPlate = true, Vinyls = true, ExhaustPaint = true, Smoke = true, Emblem = true, EmblemColor = true, TrimColor = true;
    bool Decal = true, WheelPaint = true, WheelRimDecal = true, TirePattern = true, PadPaint = true, TireSmokeColor = true;
    bool Stance = true, CarHeight = true, TireWidth = true, CamberAngle = true, Offset = true, WheelDepth = true, WheelInch = true;
    bool BrakeSize = true, TireTension = true, WheelRadius = true, Accessories = true;

    void fields(Fields& f);
};

namespace Status {
class PartsResources;
}

/// A car as it leaves the works.
class CarData : public SceneObjectData {
public:
    enum class PaintType : int { Gloss, Metalic, Mad, Chrome, Candy, Maziora };

    CarData();
    ~CarData() override;

    DriveSystemType driveType = DriveSystemType::AWD;
    CustomizeRestruction customizeRestruction;
    const std::unique_ptr<Status::PartsResources> defaultResources;

    /// Gloss for anything but a reserved identifier of a paint.
    static PaintType ConvertStringToBodyType(std::string_view id);
    static std::string ConvertPaintToString(PaintType type);

    void fields(Fields& f) override;
};
constexpr std::array<std::string_view, 6> EnumWords(CarData::PaintType) {
    return {"gloss", "metalic", "mad", "chrome", "candy", "maziora"};
}

} // namespace game

/// What is stored, by names that the car's live resources have too.
namespace game::Status {

/// The parts and values that a car came with. They hold wherever the player chose nothing. A missing part is taken from
/// what all cars share.
class PartsResources {
public:
    Ref<SceneObject> BodyKit, RearSpoiler, Hood, RearHatch, HeadLight, TailLight, Exhaust, Roofscoup, Wheel;
    Ref<SceneObject> CenterExhaust;                           // for mounts in the middle of the car

    CarData::PaintType BodyColorMaterial = CarData::PaintType::Gloss;
    Colour BodyColor = Colour::White;

    using CarMaterialType = game::BodyColor::CarMaterialType;
    CarMaterialType BodyKitMaterialType{}, HoodMaterialType{}, RearSpoilerMaterialType{}, RoofscoupMaterialType{};
    CarMaterialType HeadLightMaterialType{}, TailLightMaterialType{}, RearHatchMaterialType{}, SideMirrorMaterialType{};

    Texture2DSet VinylsTex;
    Colour ExhaustColor = Grey, SmokeColor = Colour::White, TrimColor = Colour::White;  // SmokeColor: of the windows
    Ref<Texture> FDecalTex, RDecalTex;

    Colour WheelSporkColor = Grey, WheelRimColor = Grey;
    Colour WheelSporkRimColor = Grey, WheelRimRimColor = Grey;                          // of their edges
    bool isEditableSporkRimColor = true, isEditableRimRimColor = true;
    CarData::PaintType WheelSporkMaterial = CarData::PaintType::Gloss, WheelRimMaterial = CarData::PaintType::Gloss;
    Ref<Texture> TirePattern;
    Colour PadColor = Grey;
    std::vector<EmblemTextureSet> DefaultEmblems;

    // Shares of what the stance allows.
    float CarHeight = 0, WheelInch = 0, WheelDepth = 0.5f, WheelWidth = 1, BrakeSize = 0;
    static constexpr float CamberAngle = 0, WheelOffset = 0, TireTension = 0, WheelRadius = 1;

    Colour WheelFloaterColor() const { return WheelSporkColor; }
    Colour WheelFloaterRimColor() const { return WheelSporkRimColor; }
    static Colour EmblemColor() { return Colour::White; }
    static Colour TirePatternColor() { return Colour::White; }
    static Colour RimDecalColor() { return Colour::White; }
    static Colour DecalColor() { return Colour::White; }
    static Colour TireSmokeColor() { return Colour::White; }
    static Colour GetVinylsColor(int num);

    // Reserved identifiers of the paints and materials above.
    std::string WheelRimPaintMaterial() const { return CarData::ConvertPaintToString(WheelRimMaterial); }
    std::string WheelSporkPaintMaterial() const { return CarData::ConvertPaintToString(WheelSporkMaterial); }
    std::string BodyPaintMaterial() const { return CarData::ConvertPaintToString(BodyColorMaterial); }
    std::string BodyMaterial() const;
    std::string HoodMaterial() const;
    std::string RearSpoilerMaterial() const;
    std::string HeadLightMaterial() const;
    std::string TailLightMaterial() const;
    std::string RoofscoopMaterial() const;
    std::string RearHatchMaterial() const;
    std::string SideMirrorMaterial() const;

    bool isFindDefaultRearSpoiler() const { return bool(RearSpoiler); }
    bool isFindDefaultRoofscoup() const { return bool(Roofscoup); }
    bool isFindDefaultVinyls() const { return !VinylsTex.isEmpty(); }

    void fields(Fields& f);

private:
    static constexpr Colour Grey{0.5f, 0.5f, 0.5f, 1};
};

} // namespace game::Status
