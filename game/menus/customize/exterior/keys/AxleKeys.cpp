/*
 * Describes the menu pages for parts that the front and the rear carry separately, driven by a
 * table with one row per branch. DescribeAxleParts finds the row and goes by what follows the
 * branch: nothing gives the choice of sides, a side gives the list of parts, and a side with a `$`
 * at the end gives the colour. The views keep lambdas for later, so these refer to table rows and
 * sides that last as long as the program, and `edit` has to outlive the view. A change applies the
 * value first and runs the axle's setup afterwards.
 */
#include "game/gamedata/ConfigIds.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"

// What the front and the rear have each for themselves: wheels, and what sticks on rims, tyres and windows.
namespace game::KeyFamilies {

using namespace ExteriorKey;

const Side& Side::Of(Key below) {
    constexpr auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    // Static, because callers keep references to these in lambdas that run after the call. Both
    // axles together show the front's choice, hence 0 here as well.
    static constexpr Side all{BodyPosition::All, 0, words.customizeExteriorFR_All, Camera_WheelAll};
    static constexpr Side front{BodyPosition::Front, 0, words.customizeExteriorFR_F, Camera_WheelF};
    static constexpr Side rear{BodyPosition::Rear, 1, words.customizeExteriorFR_R, Camera_WheelR};
    // Only the first letter counts, so `F`, `F$` and `F_C$` all mean the front. Whatever starts
    // with neither `F` nor `R` means both, an empty key too.
    return below.starts_with('F') ? front : below.starts_with('R') ? rear : all;
}

KeyView::Directory Side::Directory(Key branch, Key ending) {
    KeyView::Directory sides;
    // The ending decides which page a row opens: for `VS_WP` and `$` the rows lead to `VS_WP_A$`,
    // `VS_WP_F$` and `VS_WP_R$`, for an empty ending to `VS_WP_A` and so on.
    for (const char* letter : {"A", "F", "R"})
        sides.rows.push_back({Of(letter).title, std::string(branch) + '_' + letter + std::string(ending)});
    return sides;
}

namespace {

struct AxlePartKey {
    Key branch;
    PartsType type;
    OfAxles<std::string Look::*> worn;
    // Gives a task for LoadParts to run, whereas applyFromCache returns nothing to wait for and
    // can be used while a page is being described.
    FrameTask (SetParts::*apply)(std::string, BodyPosition);
    void (SetParts::*applyFromCache)(const std::string&, BodyPosition);
    OfAxles<Setup> setups;
    std::array<Key, 3> cameras;                               // both axles, front, rear

    // Of what can be tinted.
    OfAxles<Colour8 Look::*> color = {};
    std::function<void(SetParts&, Colour, BodyPosition)> applyColor = {};
    // Null for parts without colour, and this is what the list goes by. A row that sets it needs
    // `color` and `applyColor` too.
    bool (*isTinted)(const ExteriorEdit&, size_t axle) = nullptr;

    // Both axles take entry 0, the front 1 + 0 = 1, the rear 1 + 1 = 2.
    Key camera(const Side& side) const { return cameras[side.isAll() ? 0 : 1 + side.shown]; }
};

// Window stickers have one function per axle instead of one that takes the position. This gives
// them the signature that the table expects.
void ApplyStickerColor(SetParts& parts, Colour color, BodyPosition position) {
    if (Has(position, BodyPosition::Front)) parts.FDecalPaintColorApplyData(color);
    if (Has(position, BodyPosition::Rear)) parts.RDecalPaintColorApplyData(color);
}

constexpr std::array wheelCameras{Camera_WheelAll, Camera_WheelF, Camera_WheelR};
// Pairs are front first, as they are indexed by axle and by Side::shown. Lookup is by branch, so
// the order of the rows is free.
const AxlePartKey axlePartKeys[] = {
    {Body_Wheel,
     PartsType::Wheel,
     {&Look::wheel_F, &Look::wheel_R},
     &SetParts::WheelApplyData,
     &SetParts::WheelApplyDataFromCache,
     {&SetParts::FrontWheelSetup, &SetParts::RearWheelSetup},
     wheelCameras},
    {Visual_WheelRimDecal,
     PartsType::WheelRimDecal,
     {&Look::wheel_F_Rim_Decal, &Look::wheel_R_Rim_Decal},
     &SetParts::WheelRimDecalApplyData,
     &SetParts::WheelRimDecalApplyDataFromCache,
     {&SetParts::FrontWheelColorSetup, &SetParts::RearWheelColorSetup},
     wheelCameras,
     {&Look::wheel_F_Rim_Decal_Paint_Color, &Look::wheel_R_Rim_Decal_Paint_Color},
     &SetParts::WheelRimDecalColorApplyData,
     [](const ExteriorEdit& edit, size_t axle) { return AxleOf(edit, axle).WheelRimDecalUseColor; }},
    {Visual_TireDecal,
     PartsType::TirePattern,
     {&Look::tirePattern_F, &Look::tirePattern_R},
     &SetParts::TirePatternApplyData,
     &SetParts::TirePatternApplyDataFromCache,
     {&SetParts::FrontTirePatternSetup, &SetParts::RearTirePatternSetup},
     wheelCameras,
     {&Look::tirePattern_F_Paint_Color, &Look::tirePattern_R_Paint_Color},
     &SetParts::TirePatternPaintColorApplyData,
     [](const ExteriorEdit& edit, size_t axle) { return AxleOf(edit, axle).TirePatternUseColor; }},
    {Visual_WindowSticker,
     PartsType::Decal,
     {&Look::windowDecal_F, &Look::windowDecal_R},
     &SetParts::DecalApplyData,
     &SetParts::DecalApplyDataFromCache,
     {&SetParts::FrontWindowDecalSetup, &SetParts::RearWindowDecalSetup},
     {Camera_AllWindow, Camera_FWindow, Camera_RWindow},
     {&Look::windowDecal_F_Paint_Color, &Look::windowDecal_R_Paint_Color},
     ApplyStickerColor,
     [](const ExteriorEdit& edit, size_t axle) { return (axle == 0 ? edit.parts().Res.FWindow : edit.parts().Res.RWindow).DecalUseColor; }},
};

} // namespace

// Puts back the colours from before the visit on both axles, whichever side was open. Parts
// without colour skip that step but still get their setups, which undoing a part relies on.
static void RestoreColors(const ExteriorEdit& edit, const AxlePartKey& part) {
    Side::Of("A").Each([&](size_t axle) {
        if (part.applyColor) part.applyColor(edit.parts(), edit.backupExteriorPattern().*part.color[axle], AxlePositions[axle]);
        (edit.parts().*part.setups[axle])();
    });
}

/// The rear becomes like the front.
static void TakeFrontColor(const ExteriorEdit& edit, const AxlePartKey& part) {
    if (part.applyColor) part.applyColor(edit.parts(), edit.exteriorPattern().*part.color[0], BodyPosition::Rear);
    (edit.parts().*part.setups[1])();
}

// Lists the parts for one side. A part with a colour isn't final here: the view leads on to `_C$`
// and leaves the committing to later.
static KeyView AxlePartList(ExteriorEdit& edit, const AxlePartKey& part, const Side& side, Key key) {
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    const bool hasColor = part.isTinted;
    KeyView view{.camera = part.camera(side)};
    view.panel = KeyView::PartList{
        .category = TitleOf(part.branch),
        .reserved = {hasColor ? KeyView::Reserved{ConfigDatas::ID::reservationKey_None, words.customizeExteriorNonSetup}
                              : KeyView::Reserved{ConfigDatas::ID::reservationKey_Default, words.customizeExteriorDefault}},
        .owned = edit.ExtractAndConvertID(part.type),
        .installed = edit.backupExteriorPattern().*part.worn[side.shown],
        .confirmed = edit.dirtiedExteriorPattern().*part.worn[side.shown],
        .choose = [&edit, &part, &side](const std::string& id) {
        // The setup waits in the callback until the part is loaded.
        edit.LoadParts({(edit.parts().*part.apply)(id, side.position)}, [&edit, &part, &side] { side.Show(edit.parts(), part.setups); });
    }};
    // Both axles go back to their own part, even if one side was open, because the page for both
    // has overwritten the rear.
    view.undo = [&edit, &part] {
        const auto load = [&](size_t axle) {
            return (edit.parts().*part.apply)(edit.backupExteriorPattern().*part.worn[axle], AxlePositions[axle]);
        };
        edit.LoadParts({load(0), load(1)}, [&edit, &part] { RestoreColors(edit, part); });
    };
    view.isCommitting = !hasColor;
    if (hasColor) view.next = std::string(key) + "_C$";
    else view.next = side.position == BodyPosition::Front ? std::string(part.branch) : PageOf(key);
    // The page for both shows the front's part, so the rear has to wear it from the start and not
    // just after a choice. The part goes on before its colour, and the setup that follows covers
    // both.
    if (side.isAll()) {
        (edit.parts().*part.applyFromCache)(edit.exteriorPattern().*part.worn[0], BodyPosition::Rear);
        TakeFrontColor(edit, part);
    }
    return view;
}

static KeyView AxlePartColor(ExteriorEdit& edit, const AxlePartKey& part, const Side& side) {
    const std::string next = side.isAll() ? PageOf(part.branch) : std::string(part.branch);
    // A part whose texture takes no colour has nothing to choose here, so the player is sent on to
    // where the page would have led. isTinted is called unchecked: rows without it must not lead
    // to a `$` key.
    if (!part.isTinted(edit, side.shown)) return {.instead = next};
    const auto get = [&edit, &part, &side] { return Shown(edit.exteriorPattern().*part.color[side.shown], Colour::White); };
    const auto set = [&edit, &part, &side](Colour color) {
        part.applyColor(edit.parts(), color, side.position);
        side.Show(edit.parts(), part.setups);
    };
    // Takes back colours alone. The part chosen on the list before stays on.
    return {.panel = KeyView::ColorField{{{get, set}}, {}}, .camera = part.camera(side), .next = next, .undo = [&edit, &part] {
        RestoreColors(edit, part);
    }};
}

KeyView DescribeAxleParts(ExteriorEdit& edit, Key branch, Key below) {
    // The result is used without a check, so the tree may name this function just for branches
    // that have a row here.
    const AxlePartKey& part = *std::ranges::find(axlePartKeys, branch, &AxlePartKey::branch);
    if (below.empty()) return {.panel = Side::Directory(branch, ""), .camera = branch == Body_Wheel ? Camera_Default : part.cameras[0]};
    const Side& side = Side::Of(below);
    // `F` opens the front's list under the key branch + `_F`. That list leads to `F_C$`, which
    // comes back here and opens the colour.
    if (below.ends_with('$')) return AxlePartColor(edit, part, side);
    return AxlePartList(edit, part, side, std::string(branch) + '_' + std::string(below));
}

} // namespace game::KeyFamilies
