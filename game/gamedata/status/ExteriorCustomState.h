#pragma once
#include "engine/values/Colour.h"
#include "game/gamedata/status/ListStates.h"

namespace engine {
class JsonNode;
}

namespace game {

/// One look of a car: what it wears, by identifier, and how it is painted and set up. `_F` is the front, `_R` the rear.
///
/// Every value can be left to the car. That is an empty identifier or `_Default`, a colour that is not opaque, a setting
/// outside 0..10000. `_None` leaves the part off. Settings are shares of their range in 1/10000.
class ExteriorCustomState : public StatePrimitive {
public:
    ExteriorCustomState() { Reset(); }

    // Body: parts, and the materials of which they are made.
    std::string bodyKit, bodyKit_Material;
    std::string rearSpoiler, rearSpoiler_Material;
    std::string hood, hood_Material;
    std::string headLight, headLight_Material;
    std::string tailLight, tailLight_Material;
    std::string wheel_F, wheel_R;
    std::string exhaust;
    std::string roofscoup, roofscoup_Material;
    std::string rearHatch, rearHatch_Material;
    std::string sideMirror_Material;

    // Visual: what is stuck on, then paints and colours. A `Rim` after another word is its second colour.
    std::string emblem, numberPlate;
    std::string tirePattern_F, tirePattern_R;
    std::string windowDecal_F, windowDecal_R;
    std::string vinyls;
    std::string neon;
    std::string lightColor;

    std::string body_Paint_Material, rearSpoiler_Paint_Material, hood_Paint_Material, rearHatch_Paint_Material;
    Colour8 body_Paint_Color, rearSpoiler_Paint_Color, hood_Paint_Color, rearHatch_Paint_Color;

    std::string wheel_F_Rim_Paint_Material, wheel_R_Rim_Paint_Material;
    std::string wheel_F_Spork_Paint_Material, wheel_R_Spork_Paint_Material;
    std::string wheel_F_Floater_Paint_Material, wheel_R_Floater_Paint_Material;
    std::string wheel_F_Rim_Decal, wheel_R_Rim_Decal;
    Colour8 wheel_F_Rim_Paint_Color, wheel_R_Rim_Paint_Color, wheel_F_RimRim_Paint_Color, wheel_R_RimRim_Paint_Color;
    Colour8 wheel_F_Spork_Paint_Color, wheel_R_Spork_Paint_Color, wheel_F_SporkRim_Paint_Color, wheel_R_SporkRim_Paint_Color;
    Colour8 wheel_F_Floater_Paint_Color, wheel_R_Floater_Paint_Color, wheel_F_FloaterRim_Paint_Color, wheel_R_FloaterRim_Paint_Color;
    Colour8 wheel_F_Rim_Decal_Paint_Color, wheel_R_Rim_Decal_Paint_Color;

    Colour8 brakePad_F_Paint_Color, brakePad_R_Paint_Color;
    Colour8 tirePattern_F_Paint_Color, tirePattern_R_Paint_Color;
    Colour8 windowDecal_F_Paint_Color, windowDecal_R_Paint_Color;
    Colour8 vinyls_01_Paint_Color, vinyls_02_Paint_Color, vinyls_03_Paint_Color;
    Colour8 exhaust_Paint_Color, smoke_Paint_Color, emblem_Paint_Color, trim_Paint_Color, tireSmoke_Color;

    // Setting: how the car stands.
    std::string stance;
    int carHeight_F, carHeight_R;
    int wheel_Width_F, wheel_Width_R;
    int wheel_CamberAngle_F, wheel_CamberAngle_R;
    int wheel_Offset_F, wheel_Offset_R;
    int wheel_Depth_F, wheel_Depth_R;
    int wheel_Inch_F, wheel_Inch_R;
    int wheel_Radius_F, wheel_Radius_R;
    int brake_Size_F, brake_Size_R;
    int tire_Tension_F, tire_Tension_R;

    /// Leaves everything to the car.
    void Reset() override { Reset(true, true, true); }
    void Reset(bool isBodyCategory, bool isVisualCategory, bool isSettingCategory);
    /// Any parts of this car and any paint, for a rival or friend. A value that is set may stay.
    void SetRandomExterior(std::string_view carId);

    /// All ways to leave a value to the car are equal.
    bool Equals(const ExteriorCustomState& other) const;
    /// Whether every car wears the same with both. `Equals` also takes an empty identifier for `_None` and `_Gloss`, which is wrong for
    /// a car that came with a wing or in another paint.
    bool LooksLike(const ExteriorCustomState& other) const;
    static bool IsUnEquals(std::string_view a, std::string_view b);
    static bool IsUnEquals(Colour8 a, Colour8 b);
    static bool IsUnEquals(int a, int b);

    /// What the server is told of the chosen categories: all, or what differs from an earlier state.
    JsonNode GetJson(bool isBody, bool isVisual, bool isSetting, const ExteriorCustomState* earlier = nullptr) const;
    void SetJson(const JsonNode& node);

    void fields(Fields& f);

private:
    void bodyFields(Fields& f);
    void visualFields(Fields& f);
    void settingFields(Fields& f);
};

} // namespace game
