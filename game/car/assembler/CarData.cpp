#include "game/car/assembler/CarData.h"
#include "game/car/assembler/SetParts.h"
#include "game/gamedata/ConfigIds.h"

namespace game {

static constexpr std::array<std::string_view, 6> paintIds = {
    ConfigDatas::ID::reservationKey_Paint_Gloss, ConfigDatas::ID::reservationKey_Paint_Metalic,
    ConfigDatas::ID::reservationKey_Paint_Mad,   ConfigDatas::ID::reservationKey_Paint_Chrome,
    ConfigDatas::ID::reservationKey_Paint_Candy, ConfigDatas::ID::reservationKey_Paint_Maziora,
};

CarData::CarData() : defaultResources(std::make_unique<Status::PartsResources>()) {}
CarData::~CarData() = default;

CarData::PaintType CarData::ConvertStringToBodyType(std::string_view id) {
    const auto found = std::find(paintIds.begin(), paintIds.end(), id);
    return found == paintIds.end() ? PaintType::Gloss : PaintType(found - paintIds.begin());
}

std::string CarData::ConvertPaintToString(PaintType type) {
    const size_t index = size_t(type);
    return std::string(paintIds[index < paintIds.size() ? index : 0]);
}

void CarData::fields(Fields& f) {
    SceneObjectData::fields(f);
    f("driveType", driveType)("customizeRestruction", customizeRestruction)("defaultResources", *defaultResources);
}

void CustomizeRestruction::fields(Fields& f) {
    f("BodyKit", BodyKit)("RearSpoiler", RearSpoiler)("Hood", Hood)("HeadLight", HeadLight)("TailLight", TailLight)("Exhaust", Exhaust);
    f("Roofscoup", Roofscoup)("RearHatch", RearHatch)("SideMirror", SideMirror)("Wheel", Wheel)("Tire", Tire)("BodyPaint", BodyPaint);
    f("RearSpoilerPaint", RearSpoilerPaint)("HoodPaint", HoodPaint)("RearHatchPaint", RearHatchPaint)("Neon", Neon);
    f("LightColor", LightColor)("NumberPlate", NumberPlate)("Vinyls", Vinyls)("ExhaustPaint", ExhaustPaint)("Smoke", Smoke);
    f("Emblem", Emblem)("EmblemColor", EmblemColor)("TrimColor", TrimColor)("Decal", Decal)("WheelPaint", WheelPaint);
    f("WheelRimDecal", WheelRimDecal)("TirePattern", TirePattern)("PadPaint", PadPaint)("TireSmokeColor", TireSmokeColor)("Stance", Stance);
    f("CarHeight", CarHeight)("TireWidth", TireWidth)("CamberAngle", CamberAngle)("Offset", Offset)("WheelDepth", WheelDepth);
    f("WheelInch", WheelInch)("BrakeSize", BrakeSize)("TireTension", TireTension)("WheelRadius", WheelRadius)("Accessories", Accessories);
}

} // namespace game

namespace game::Status {

Colour PartsResources::GetVinylsColor(int num) { return num == 0 ? Colour::White : num == 1 ? Colour::Black : Grey; }

std::string PartsResources::BodyMaterial() const { return SetParts::ConvertMaterialTypeString(BodyKitMaterialType); }
std::string PartsResources::HoodMaterial() const { return SetParts::ConvertMaterialTypeString(HoodMaterialType); }
std::string PartsResources::RearSpoilerMaterial() const { return SetParts::ConvertMaterialTypeString(RearSpoilerMaterialType); }
std::string PartsResources::HeadLightMaterial() const { return SetParts::ConvertMaterialTypeString(HeadLightMaterialType); }
std::string PartsResources::TailLightMaterial() const { return SetParts::ConvertMaterialTypeString(TailLightMaterialType); }
std::string PartsResources::RoofscoopMaterial() const { return SetParts::ConvertMaterialTypeString(RoofscoupMaterialType); }
std::string PartsResources::RearHatchMaterial() const { return SetParts::ConvertMaterialTypeString(RearHatchMaterialType); }
std::string PartsResources::SideMirrorMaterial() const { return SetParts::ConvertMaterialTypeString(SideMirrorMaterialType); }

void PartsResources::fields(Fields& f) {
    f("BodyKit", BodyKit)("RearSpoiler", RearSpoiler)("Hood", Hood)("RearHatch", RearHatch)("HeadLight", HeadLight)("TailLight", TailLight);
    f("Exhaust", Exhaust)("CenterExhaust", CenterExhaust)("Roofscoup", Roofscoup)("Wheel", Wheel);
    f("BodyColorMaterial", BodyColorMaterial)("BodyColor", BodyColor);
    f("BodyKitMaterialType", BodyKitMaterialType)("HoodMaterialType", HoodMaterialType)("RearSpoilerMaterialType", RearSpoilerMaterialType);
    f("RoofscoupMaterialType", RoofscoupMaterialType)("HeadLightMaterialType", HeadLightMaterialType);
    f("TailLightMaterialType", TailLightMaterialType)("RearHatchMaterialType", RearHatchMaterialType);
    f("SideMirrorMaterialType", SideMirrorMaterialType);
    f("VinylsTex", VinylsTex)("ExhaustColor", ExhaustColor)("SmokeColor", SmokeColor)("TrimColor", TrimColor);
    f("FDecalTex", FDecalTex)("RDecalTex", RDecalTex);
    f("WheelSporkColor", WheelSporkColor)("WheelRimColor", WheelRimColor)("WheelSporkRimColor", WheelSporkRimColor);
    f("WheelRimRimColor", WheelRimRimColor)("isEditableSporkRimColor", isEditableSporkRimColor);
    f("isEditableRimRimColor", isEditableRimRimColor)("WheelSporkMaterial", WheelSporkMaterial)("WheelRimMaterial", WheelRimMaterial);
    f("TirePattern", TirePattern)("PadColor", PadColor)("DefaultEmblems", DefaultEmblems);
    f("CarHeight", CarHeight)("WheelInch", WheelInch)("WheelDepth", WheelDepth)("WheelWidth", WheelWidth)("BrakeSize", BrakeSize);
}

} // namespace game::Status
