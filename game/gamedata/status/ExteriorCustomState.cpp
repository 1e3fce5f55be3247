#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/exterior/ExteriorUtility.h"

namespace game {

void ExteriorCustomState::fields(Fields& f) {
    bodyFields(f);
    visualFields(f);
    settingFields(f);
}

void ExteriorCustomState::bodyFields(Fields& f) {
    f("bodyKit", bodyKit)("bodyKit_Material", bodyKit_Material);
    f("rearSpoiler", rearSpoiler)("rearSpoiler_Material", rearSpoiler_Material);
    f("hood", hood)("hood_Material", hood_Material);
    f("headLight", headLight)("headLight_Material", headLight_Material);
    f("tailLight", tailLight)("tailLight_Material", tailLight_Material);
    f("wheel_F", wheel_F)("wheel_R", wheel_R);
    f("exhaust", exhaust);
    f("roofscoup", roofscoup)("roofscoup_Material", roofscoup_Material);
    f("rearHatch", rearHatch)("rearHatch_Material", rearHatch_Material);
    f("sideMirror_Material", sideMirror_Material);
}

void ExteriorCustomState::visualFields(Fields& f) {
    f("emblem", emblem)("numberPlate", numberPlate);
    f("tirePattern_F", tirePattern_F)("tirePattern_R", tirePattern_R);
    f("windowDecal_F", windowDecal_F)("windowDecal_R", windowDecal_R);
    f("vinyls", vinyls);
    f("body_Paint_Material", body_Paint_Material)("rearSpoiler_Paint_Material", rearSpoiler_Paint_Material);
    f("hood_Paint_Material", hood_Paint_Material)("rearHatch_Paint_Material", rearHatch_Paint_Material);
    f("wheel_F_Rim_Paint_Material", wheel_F_Rim_Paint_Material)("wheel_R_Rim_Paint_Material", wheel_R_Rim_Paint_Material);
    f("wheel_F_Spork_Paint_Material", wheel_F_Spork_Paint_Material)("wheel_R_Spork_Paint_Material", wheel_R_Spork_Paint_Material);
    f("wheel_F_Floater_Paint_Material", wheel_F_Floater_Paint_Material)("wheel_R_Floater_Paint_Material", wheel_R_Floater_Paint_Material);
    f("wheel_F_Rim_Decal", wheel_F_Rim_Decal)("wheel_R_Rim_Decal", wheel_R_Rim_Decal);
    f("neon", neon)("lightColor", lightColor);

    f("body_Paint_Color", body_Paint_Color)("rearSpoiler_Paint_Color", rearSpoiler_Paint_Color);
    f("hood_Paint_Color", hood_Paint_Color)("rearHatch_Paint_Color", rearHatch_Paint_Color);
    f("wheel_F_Rim_Paint_Color", wheel_F_Rim_Paint_Color)("wheel_R_Rim_Paint_Color", wheel_R_Rim_Paint_Color);
    f("wheel_F_RimRim_Paint_Color", wheel_F_RimRim_Paint_Color)("wheel_R_RimRim_Paint_Color", wheel_R_RimRim_Paint_Color);
    f("wheel_F_Spork_Paint_Color", wheel_F_Spork_Paint_Color)("wheel_R_Spork_Paint_Color", wheel_R_Spork_Paint_Color);
    f("wheel_F_Floater_Paint_Color", wheel_F_Floater_Paint_Color)("wheel_R_Floater_Paint_Color", wheel_R_Floater_Paint_Color);
    f("wheel_F_SporkRim_Paint_Color", wheel_F_SporkRim_Paint_Color)("wheel_R_SporkRim_Paint_Color", wheel_R_SporkRim_Paint_Color);
    f("wheel_F_FloaterRim_Paint_Color", wheel_F_FloaterRim_Paint_Color)("wheel_R_FloaterRim_Paint_Color", wheel_R_FloaterRim_Paint_Color);
    f("wheel_F_Rim_Decal_Paint_Color", wheel_F_Rim_Decal_Paint_Color)("wheel_R_Rim_Decal_Paint_Color", wheel_R_Rim_Decal_Paint_Color);
    f("brakePad_F_Paint_Color", brakePad_F_Paint_Color)("brakePad_R_Paint_Color", brakePad_R_Paint_Color);
    f("exhaust_Paint_Color", exhaust_Paint_Color);
    f("tirePattern_F_Paint_Color", tirePattern_F_Paint_Color)("tirePattern_R_Paint_Color", tirePattern_R_Paint_Color);
    f("windowDecal_F_Paint_Color", windowDecal_F_Paint_Color)("windowDecal_R_Paint_Color", windowDecal_R_Paint_Color);
    f("vinyls_01_Paint_Color", vinyls_01_Paint_Color)("vinyls_02_Paint_Color", vinyls_02_Paint_Color);
    f("vinyls_03_Paint_Color", vinyls_03_Paint_Color);
    f("smoke_Paint_Color", smoke_Paint_Color)("emblem_Paint_Color", emblem_Paint_Color);
    f("trim_Paint_Color", trim_Paint_Color)("tireSmoke_Color", tireSmoke_Color);
}

void ExteriorCustomState::settingFields(Fields& f) {
    f("stance", stance);
    f("carHeight_F", carHeight_F)("carHeight_R", carHeight_R);
    f("wheel_Width_F", wheel_Width_F)("wheel_Width_R", wheel_Width_R);
    f("wheel_CamberAngle_F", wheel_CamberAngle_F)("wheel_CamberAngle_R", wheel_CamberAngle_R);
    f("wheel_Offset_F", wheel_Offset_F)("wheel_Offset_R", wheel_Offset_R);
    f("wheel_Depth_F", wheel_Depth_F)("wheel_Depth_R", wheel_Depth_R);
    f("wheel_Inch_F", wheel_Inch_F)("wheel_Inch_R", wheel_Inch_R);
    f("wheel_Radius_F", wheel_Radius_F)("wheel_Radius_R", wheel_Radius_R);
    f("brake_Size_F", brake_Size_F)("brake_Size_R", brake_Size_R);
    f("tire_Tension_F", tire_Tension_F)("tire_Tension_R", tire_Tension_R);
}

namespace {

class LeaveToCar final : public Fields {
    void Visit(std::string_view, FieldValue value, FormerNames) override {
        if (auto* id = value.If<std::string>()) id->clear();
        if (auto* colour = value.If<Colour8>()) *colour = {0, 0, 0, 0};
        if (auto* setting = value.If<int>()) *setting = -1;
    }
};

bool Differ(FieldValue a, FieldValue b) {
    if (a.If<std::string>()) return ExteriorCustomState::IsUnEquals(a.as<std::string>(), b.as<std::string>());
    if (a.If<Colour8>()) return ExteriorCustomState::IsUnEquals(a.as<Colour8>(), b.as<Colour8>());
    return ExteriorCustomState::IsUnEquals(a.as<int>(), b.as<int>());
}

bool LookDifferent(FieldValue a, FieldValue b) {
    if (!a.If<std::string>()) return Differ(a, b);
    const std::string &mine = a.as<std::string>(), &theirs = b.as<std::string>();
    return mine != theirs && !(ExteriorUtility::IsDefault(mine) && ExteriorUtility::IsDefault(theirs));
}

bool AreAlike(const ExteriorCustomState& a, const ExteriorCustomState& b, bool (*differ)(FieldValue, FieldValue)) {
    const auto mine = FieldsOf(FieldValue::Of(const_cast<ExteriorCustomState&>(a)));
    const auto theirs = FieldsOf(FieldValue::Of(const_cast<ExteriorCustomState&>(b)));
    return std::ranges::equal(mine, theirs, [=](const NamedField& a, const NamedField& b) { return !differ(a.value, b.value); });
}

} // namespace

void ExteriorCustomState::Reset(bool isBodyCategory, bool isVisualCategory, bool isSettingCategory) {
    LeaveToCar leaveToCar;
    if (isBodyCategory) bodyFields(leaveToCar);
    if (isVisualCategory) visualFields(leaveToCar);
    if (isSettingCategory) settingFields(leaveToCar);
}

bool ExteriorCustomState::Equals(const ExteriorCustomState& other) const { return AreAlike(*this, other, Differ); }
bool ExteriorCustomState::LooksLike(const ExteriorCustomState& other) const { return AreAlike(*this, other, LookDifferent); }

bool ExteriorCustomState::IsUnEquals(std::string_view a, std::string_view b) {
    using namespace ExteriorUtility;
    if (a == b || (IsDefault(a) && IsDefault(b)) || (IsNone(a) && IsNone(b))) return false;
    return !IsDefaultPaintMaterial(a) || !IsDefaultPaintMaterial(b);
}

template <class T> static bool DifferUnlessDefault(T a, T b) {
    return a != b && !(ExteriorUtility::IsDefault(a) && ExteriorUtility::IsDefault(b));
}
bool ExteriorCustomState::IsUnEquals(Colour8 a, Colour8 b) { return DifferUnlessDefault(a, b); }
bool ExteriorCustomState::IsUnEquals(int a, int b) { return DifferUnlessDefault(a, b); }

} // namespace game
