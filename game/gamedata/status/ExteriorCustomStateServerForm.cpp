#include "engine/data/JsonNode.h"
#include "game/gamedata/status/ApiUtility.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include <span>
#include <variant>

namespace game {

namespace {

using Pattern = ExteriorCustomState;
enum class NoText {};                                         // values that the server wants and no car has
enum class NoColour {};
using PatternValue = std::variant<std::string Pattern::*, Colour8 Pattern::*, int Pattern::*, NoText, NoColour>;

/// How a key is used. The server sends some values in other groups than it wants them.
enum class KeyUse {
    Both,
    Read,
    Written,
    WrittenInFull,                                            // only when everything is sent
};
struct ServerKey {
    std::string_view name;
    PatternValue value;
    KeyUse use = KeyUse::Both;
};
struct WheelKey {
    std::string_view name;
    PatternValue front, rear;
    KeyUse use = KeyUse::Both;
};

constexpr ServerKey partKeys[] = {
    {"body_kit", &Pattern::bodyKit},
    {"body_kit_material", &Pattern::bodyKit_Material, KeyUse::Written},
    {"body_paint_material", &Pattern::body_Paint_Material, KeyUse::Read},
    {"hood", &Pattern::hood},
    {"hood_material", &Pattern::hood_Material, KeyUse::Written},
    {"hood_paint_material", &Pattern::hood_Paint_Material, KeyUse::Read},
    {"head_light", &Pattern::headLight},
    {"head_light_material", &Pattern::headLight_Material},
    {"tail_light", &Pattern::tailLight},
    {"tail_light_material", &Pattern::tailLight_Material},
    {"rear_spoiler", &Pattern::rearSpoiler},
    {"rear_spoiler_material", &Pattern::rearSpoiler_Material, KeyUse::Written},
    {"rear_spoiler_paint_material", &Pattern::rearSpoiler_Paint_Material, KeyUse::Read},
    {"roof", NoText(), KeyUse::WrittenInFull},
    {"roof_material", NoText(), KeyUse::WrittenInFull},
    {"roofscoup", &Pattern::roofscoup},
    {"roofscoup_material", &Pattern::roofscoup_Material, KeyUse::Written},
    {"rear_hatch", &Pattern::rearHatch},
    {"rear_hatch_material", &Pattern::rearHatch_Material, KeyUse::Written},
    {"rear_hatch_paint_material", &Pattern::rearHatch_Paint_Material, KeyUse::Read},
    {"side_mirror", NoText(), KeyUse::WrittenInFull},
    {"side_mirror_material", &Pattern::sideMirror_Material},
    {"exhaust", &Pattern::exhaust},
    {"front_wheel", &Pattern::wheel_F},
    {"rear_wheel", &Pattern::wheel_R},
};

// The vinyl stands under several keys; of those that the server sends, the last one counts.
constexpr ServerKey visualKeys[] = {
    {"body_color", &Pattern::body_Paint_Color},
    {"body_paint_material", &Pattern::body_Paint_Material, KeyUse::Written},
    {"hood_color", &Pattern::hood_Paint_Color},
    {"hood_paint_material", &Pattern::hood_Paint_Material, KeyUse::Written},
    {"rear_spoiler_color", &Pattern::rearSpoiler_Paint_Color},
    {"rear_spoiler_paint_material", &Pattern::rearSpoiler_Paint_Material, KeyUse::Written},
    {"rear_hatch_color", &Pattern::rearHatch_Paint_Color},
    {"rear_hatch_paint_material", &Pattern::rearHatch_Paint_Material, KeyUse::Written},
    {"front_fender_color", NoColour(), KeyUse::WrittenInFull},
    {"front_fender_paint_material", NoText(), KeyUse::WrittenInFull},
    {"rear_fender_color", NoColour(), KeyUse::WrittenInFull},
    {"rear_fender_paint_material", NoText(), KeyUse::WrittenInFull},
    {"front_bumper_color", NoColour(), KeyUse::WrittenInFull},
    {"front_bumper_paint_material", NoText(), KeyUse::WrittenInFull},
    {"rear_bumper_color", NoColour(), KeyUse::WrittenInFull},
    {"rear_bumper_paint_material", NoText(), KeyUse::WrittenInFull},
    {"side_step_color", NoColour(), KeyUse::WrittenInFull},
    {"side_step_paint_material", NoText(), KeyUse::WrittenInFull},
    {"side_mirror_color", NoColour(), KeyUse::WrittenInFull},
    {"side_mirror_paint_material", NoText(), KeyUse::WrittenInFull},
    {"emblem", &Pattern::emblem},
    {"emblem_paint_color", &Pattern::emblem_Paint_Color},
    {"number_plate", &Pattern::numberPlate},
    {"front_window_decal", &Pattern::windowDecal_F},
    {"front_window_decal_color", &Pattern::windowDecal_F_Paint_Color},
    {"rear_window_decal_01", &Pattern::windowDecal_R},
    {"rear_window_decal_01_color", &Pattern::windowDecal_R_Paint_Color},
    {"rear_window_decal_02", NoText(), KeyUse::WrittenInFull},
    {"rear_window_decal_02_color", NoColour(), KeyUse::WrittenInFull},
    {"rear_window_decal_03", NoText(), KeyUse::WrittenInFull},
    {"rear_window_decal_03_color", NoColour(), KeyUse::WrittenInFull},
    {"vinyls", &Pattern::vinyls},
    {"vinyls_01_color", &Pattern::vinyls_01_Paint_Color},
    {"vinyls_02_color", &Pattern::vinyls_02_Paint_Color},
    {"vinyls_03_color", &Pattern::vinyls_03_Paint_Color},
    {"vinyls_hood", &Pattern::vinyls},
    {"vinyls_hood_01_color", &Pattern::vinyls_01_Paint_Color},
    {"vinyls_hood_02_color", &Pattern::vinyls_02_Paint_Color},
    {"vinyls_hood_03_color", &Pattern::vinyls_03_Paint_Color},
    {"vinyls_rear_hatch", &Pattern::vinyls},
    {"vinyls_rear_hatch_01_color", &Pattern::vinyls_01_Paint_Color},
    {"vinyls_rear_hatch_02_color", &Pattern::vinyls_02_Paint_Color},
    {"vinyls_rear_hatch_03_color", &Pattern::vinyls_03_Paint_Color},
    {"vinyls_roof", &Pattern::vinyls, KeyUse::WrittenInFull},
    {"vinyls_roof_01_color", NoColour(), KeyUse::WrittenInFull},
    {"vinyls_roof_02_color", NoColour(), KeyUse::WrittenInFull},
    {"vinyls_roof_03_color", NoColour(), KeyUse::WrittenInFull},
    {"neon", &Pattern::neon},
    {"head_light_color", &Pattern::lightColor},
    {"after_fire_color", NoColour(), KeyUse::WrittenInFull},
    {"exhaust_color", &Pattern::exhaust_Paint_Color},
    {"smoke_paint_color", &Pattern::smoke_Paint_Color},
    {"tire_smoke_color", &Pattern::tireSmoke_Color},
    {"trim_paint_color", &Pattern::trim_Paint_Color},
    {"stance", &Pattern::stance},
};

constexpr std::string_view tirePatternKey = "tire_pattern";
constexpr WheelKey wheelVisualKeys[] = {
    {"paint_color", &Pattern::wheel_F_Rim_Decal_Paint_Color, &Pattern::wheel_R_Rim_Decal_Paint_Color},
    {"rim_decal", &Pattern::wheel_F_Rim_Decal, &Pattern::wheel_R_Rim_Decal},
    {"rim_01_color", &Pattern::wheel_F_Rim_Paint_Color, &Pattern::wheel_R_Rim_Paint_Color},
    {"rim_02_color", &Pattern::wheel_F_RimRim_Paint_Color, &Pattern::wheel_R_RimRim_Paint_Color},
    {"rim_material", &Pattern::wheel_F_Rim_Paint_Material, &Pattern::wheel_R_Rim_Paint_Material},
    {"spork_01_color", &Pattern::wheel_F_Spork_Paint_Color, &Pattern::wheel_R_Spork_Paint_Color},
    {"spork_02_color", &Pattern::wheel_F_SporkRim_Paint_Color, &Pattern::wheel_R_SporkRim_Paint_Color},
    {"spork_material", &Pattern::wheel_F_Spork_Paint_Material, &Pattern::wheel_R_Spork_Paint_Material},
    {"floater_01_color", &Pattern::wheel_F_Floater_Paint_Color, &Pattern::wheel_R_Floater_Paint_Color},
    {"floater_02_color", &Pattern::wheel_F_FloaterRim_Paint_Color, &Pattern::wheel_R_FloaterRim_Paint_Color},
    {"floater_material", &Pattern::wheel_F_Floater_Paint_Material, &Pattern::wheel_R_Floater_Paint_Material},
    {"brake_paint_color", &Pattern::brakePad_F_Paint_Color, &Pattern::brakePad_R_Paint_Color},
    {tirePatternKey, &Pattern::tirePattern_F, &Pattern::tirePattern_R, KeyUse::Written},
    {"tire_pattern_color", &Pattern::tirePattern_F_Paint_Color, &Pattern::tirePattern_R_Paint_Color},
};

constexpr WheelKey wheelSettingKeys[] = {
    {"car_height", &Pattern::carHeight_F, &Pattern::carHeight_R},
    {"width", &Pattern::wheel_Width_F, &Pattern::wheel_Width_R},
    {"camber_angle", &Pattern::wheel_CamberAngle_F, &Pattern::wheel_CamberAngle_R},
    {"offset", &Pattern::wheel_Offset_F, &Pattern::wheel_Offset_R},
    {"depth", &Pattern::wheel_Depth_F, &Pattern::wheel_Depth_R},
    {"inch", &Pattern::wheel_Inch_F, &Pattern::wheel_Inch_R},
    {"radius", &Pattern::wheel_Radius_F, &Pattern::wheel_Radius_R},
    {"tire_tension", &Pattern::tire_Tension_F, &Pattern::tire_Tension_R},
    {"brake_size", &Pattern::brake_Size_F, &Pattern::brake_Size_R},
};

std::vector<ServerKey> Front(std::span<const WheelKey> keys) {
    std::vector<ServerKey> front;
    for (const WheelKey& key : keys) front.push_back({key.name, key.front, key.use});
    return front;
}
std::vector<ServerKey> Rear(std::span<const WheelKey> keys) {
    std::vector<ServerKey> rear;
    for (const WheelKey& key : keys) rear.push_back({key.name, key.rear, key.use});
    return rear;
}

/// The server also wants the front wheel among the visual values, but for its tyre pattern.
std::vector<ServerKey> VisualWithFrontWheel() {
    std::vector<ServerKey> keys(std::begin(visualKeys), std::end(visualKeys));
    for (const ServerKey& key : Front(wheelVisualKeys))
        if (key.name != tirePatternKey) keys.push_back({key.name, key.value, KeyUse::Written});
    return keys;
}

// ---------------------------------------------------------------------------------------------------------- writing

JsonNode ToNode(const std::string& text) { return text; }
JsonNode ToNode(Colour8 colour) { return ApiUtility::Color32ToHexInt(colour); }
JsonNode ToNode(int setting) { return setting; }

struct ValueWriter {
    const Pattern& pattern;

    template <class T> JsonNode operator()(T Pattern::* field) const { return ToNode(pattern.*field); }
    JsonNode operator()(NoText) const { return ""; }
    JsonNode operator()(NoColour) const { return -1; }
};

struct ValueComparison {
    const Pattern &a, &b;

    template <class T> bool operator()(T Pattern::* field) const { return Pattern::IsUnEquals(a.*field, b.*field); }
    bool operator()(NoText) const { return false; }
    bool operator()(NoColour) const { return false; }
};

JsonNode WriteGroup(std::span<const ServerKey> keys, const Pattern& pattern, const Pattern* earlier) {
    JsonNode group = JsonNode::EmptyObject();
    for (const ServerKey& key : keys) {
        if (key.use == KeyUse::Read) continue;
        if (earlier && (key.use == KeyUse::WrittenInFull || !std::visit(ValueComparison{pattern, *earlier}, key.value))) continue;
        group.Set(key.name, std::visit(ValueWriter{pattern}, key.value));
    }
    return group;
}

// ---------------------------------------------------------------------------------------------------------- reading

struct ValueReader {
    Pattern& pattern;
    const JsonNode& node;

    void operator()(std::string Pattern::* field) const { pattern.*field = node.asText(); }
    void operator()(Colour8 Pattern::* field) const { pattern.*field = ApiUtility::HexIntToColor32(node.asInt()); }
    void operator()(int Pattern::* field) const { pattern.*field = node.asInt(); }
    void operator()(NoText) const {}
    void operator()(NoColour) const {}
};

void ReadGroup(std::span<const ServerKey> keys, const JsonNode& group, Pattern& pattern) {
    for (const ServerKey& key : keys) {
        const bool isRead = key.use == KeyUse::Both || key.use == KeyUse::Read;
        if (isRead && group.Has(key.name)) std::visit(ValueReader{pattern, group[key.name]}, key.value);
    }
}

} // namespace

JsonNode ExteriorCustomState::GetJson(bool isBody, bool isVisual, bool isSetting, const ExteriorCustomState* earlier) const {
    JsonNode node;
    if (isBody) node.Set("parts", WriteGroup(partKeys, *this, earlier));
    if (isVisual) {
        node.Set("visual", WriteGroup(VisualWithFrontWheel(), *this, earlier));
        node.Set("front_wheel_visual", WriteGroup(Front(wheelVisualKeys), *this, earlier));
        node.Set("rear_wheel_visual", WriteGroup(Rear(wheelVisualKeys), *this, earlier));
    }
    if (isSetting) {
        node.Set("front_wheel_setting", WriteGroup(Front(wheelSettingKeys), *this, earlier));
        node.Set("rear_wheel_setting", WriteGroup(Rear(wheelSettingKeys), *this, earlier));
    }
    return node;
}

void ExteriorCustomState::SetJson(const JsonNode& node) {
    ReadGroup(partKeys, node["parts"], *this);
    ReadGroup(visualKeys, node["visual"], *this);
    ReadGroup(Front(wheelVisualKeys), node["front_wheel_visual"], *this);
    ReadGroup(Front(wheelSettingKeys), node["front_wheel_setting"], *this);
    ReadGroup(Rear(wheelVisualKeys), node["rear_wheel_visual"], *this);
    ReadGroup(Rear(wheelSettingKeys), node["rear_wheel_setting"], *this);
}

} // namespace game
