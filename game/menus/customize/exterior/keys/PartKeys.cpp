/*
 * Turns a key for a one-of-a-kind car part into the panel the editor shows. A table pairs such
 * keys with their part type, the look field holding the worn id, and the two setters that put a
 * part on. DescribePart first hands material and colour keys to other describers, then looks up
 * the row and builds a list whose choices load a part and set it up. DescribeLightColor wraps that
 * view and borrows the car's night state until the view is left. The views capture the editor by
 * reference, so it must outlive them.
 */
#include "game/car/body/BodyManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"

// Parts of which a car wears one.
namespace game::KeyFamilies {

using namespace ExteriorKey;

namespace {

/// What the rows before the player's own parts offer.
enum class First { Own, None, Either, EitherIfOwn };

// One table row drives a whole panel. The worn pointer is read from the backup look and from the
// edited one, so a single entry gives both the installed and the confirmed id. Putting a part on
// takes two steps: apply yields a load task for an id, and setup runs once that load is done.
struct PartKey {
    Key key;
    PartsType type;
    std::string Look::* worn;
    FrameTask (SetParts::*apply)(std::string);
    Setup setup;
    Key camera;
    Key next = {};                                            // none: it is complete
    First first = First::Own;
    bool (Own::*hasOwn)() const = nullptr;                    // whether the car came with one, for `EitherIfOwn`
};

// A row that names First::EitherIfOwn must also give hasOwn, because FirstRows calls through that
// pointer unchecked. An empty next makes a part commit at once, as with the exhaust.
constexpr PartKey partKeys[] = {
    {Body_BodyKit, PartsType::BodyKit, &Look::bodyKit, &SetParts::BodyKitApplyData, &SetParts::BodyKitSetup, Camera_BodyKit,
     Body_BodyKit_Material},
    {Body_Hood, PartsType::Hood, &Look::hood, &SetParts::HoodApplyData, &SetParts::HoodSetup, Camera_Hood, Body_Hood_Material},
    {Body_HeadLight, PartsType::HeadLight, &Look::headLight, &SetParts::HeadLightApplyData, &SetParts::HeadLightSetup, Camera_HeadLight,
     Body_HeadLight_Material},
    {Body_TailLight, PartsType::TailLight, &Look::tailLight, &SetParts::TailLightApplyData, &SetParts::TailLightSetup, Camera_TailLight,
     Body_TailLight_Material},
    {Body_RearSpoiler, PartsType::RearSpoiler, &Look::rearSpoiler, &SetParts::RearSpoilerApplyData, &SetParts::RearSoilerSetup,
     Camera_RearSpoiler, Body_RearSpoiler_Material, First::EitherIfOwn, &Own::isFindDefaultRearSpoiler},
    {Body_Roofscoop, PartsType::Roofscoup, &Look::roofscoup, &SetParts::RoofscoupApplyData, &SetParts::RoofscoupSetup, Camera_Roofscoop,
     Body_Roofscoop_Material, First::EitherIfOwn, &Own::isFindDefaultRoofscoup},
    {Body_RearHach, PartsType::RearHatch, &Look::rearHatch, &SetParts::RearHatchApplyData, &SetParts::RearHatchSetup, Camera_RearHatch,
     Body_RearHach_Material},
    {Body_Exhaust, PartsType::Exhaust, &Look::exhaust, &SetParts::ExhaustApplyData, &SetParts::ExhaustSetup, Camera_Exhaust},
    {Visual_VinylGraphic, PartsType::Vinyls, &Look::vinyls, &SetParts::VinylsApplyData, &SetParts::VinylsSetup, Camera_BodyKit,
     Visual_VinylGraphic_Color, First::EitherIfOwn, &Own::isFindDefaultVinyls},
    {Visual_NumberPlate, PartsType::NumberPlate, &Look::numberPlate, &SetParts::NumberPlateApplyData, &SetParts::NumberPlateSetup,
     Camera_NumberPlate},
    {Visual_UnderNeon, PartsType::Neon, &Look::neon, &SetParts::NeonApplyData, &SetParts::NeonSetup, Camera_Default, {}, First::None},
    {Visual_LightColor, PartsType::LightColor, &Look::lightColor, &SetParts::LightColorApplyData, &SetParts::LightColorSetup,
     Camera_HeadLight},
    {Visual_Emblem, PartsType::Emblem, &Look::emblem, &SetParts::EmblemApplyData, &SetParts::EmblemSetup, Camera_EmblemReplaceOnly,
     Visual_Emblem_Color, First::Either},
    {Setting_Stance, PartsType::Stance, &Look::stance, &SetParts::StanceApplyData, &SetParts::StanceSetup, Camera_Default},
};

} // namespace

// Picks the reserved rows above the owned parts. A rear spoiler on a car that came with one gives
// two rows, none and then default.
static std::vector<KeyView::Reserved> FirstRows(const PartKey& part, const Own& own) {
    using namespace ConfigDatas::ID;
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    const KeyView::Reserved asItCame{reservationKey_Default, words.customizeExteriorDefault};
    const KeyView::Reserved none{reservationKey_None, words.customizeExteriorNonSetup};
    switch (part.first) {
    case First::Own: return {asItCame};
    case First::None: return {none};
    case First::EitherIfOwn:
        // Without an original part the default is an empty place, so a single row remains: it
        // keeps the default id but carries the label for nothing fitted.
        if (!(own.*part.hasOwn)()) return {{reservationKey_Default, words.customizeExteriorNonSetup}};
        break;
    case First::Either: break;
    }
    return {none, asItCame};
}

/// They cannot be exchanged: the list only leads to their material.
static KeyView SideMirrors() {
    const auto& words = CarWord.MenuGUI_Menu_Customize_Exterior;
    return {.panel = KeyView::PartList{.category = TitleOf(Body_SideMirror),
                                       .reserved = {{ConfigDatas::ID::reservationKey_Default, words.customizeExteriorDefault}}},
            .camera = Camera_SideMirror,
            .next = std::string(Body_SideMirror_Material),
            .isCommitting = false};
}

// Order matters here. The material and colour endings are tested before the side mirrors, so "MT$"
// under Body_SideMirror still reaches the material panel. The mirrors must then return early, as
// they have no row in the table.
KeyView DescribePart(ExteriorEdit& edit, Key branch, Key below) {
    if (below == "MT$") return DescribeBodyMaterial(edit, branch);
    if (below == "C$") return branch == Visual_Emblem ? DescribeEmblemColor(edit, branch, below) : DescribeVinylsColor(edit);
    if (branch == Body_SideMirror) return SideMirrors();

    // The branch must be in partKeys, as the search result is used without a check. Lambdas below
    // may hold the row by reference because the table is static.
    const PartKey& part = *std::ranges::find(partKeys, branch, &PartKey::key);
    // Shared by the list and by undo, so going back to the installed part runs the same load and
    // setup as picking a new one.
    const auto choose = [&edit, &part](const std::string& id) {
        edit.LoadParts({(edit.parts().*part.apply)(id)}, [&edit, &part] {
            (edit.parts().*part.setup)();
            edit.car().BodyManager->SetupExhaustEffects();    // it may have brought other exhausts
        });
    };
    return {.panel = KeyView::PartList{.category = TitleOf(branch),
                                       .reserved = FirstRows(part, edit.defaultResources()),
                                       .owned = edit.ExtractAndConvertID(part.type),
                                       .installed = edit.backupExteriorPattern().*part.worn,
                                       .confirmed = edit.dirtiedExteriorPattern().*part.worn,
                                       .choose = choose},
            .camera = part.camera,
            .next = part.next.empty() ? PageOf(branch) : std::string(part.next),
            .isCommitting = part.next.empty() || branch == Body_TailLight,  // not all tail lamps have a housing of some material
            .undo = [&edit, &part, choose] { choose(edit.backupExteriorPattern().*part.worn); }};
}

/// The lamps shine meanwhile.
KeyView DescribeLightColor(ExteriorEdit& edit, Key branch, Key below) {
    // The part view is complete before the lamps change, and only its leave action is added here.
    KeyView view = DescribePart(edit, branch, below);
    // The earlier state is kept rather than assumed to be dark: a car already lit stays lit after
    // leave. Leave has to run when the view closes, or the forced night state and the disabled
    // switch would remain.
    const bool wasLit = std::exchange(edit.car().OnNight, true);
    edit.screen.isEnabledCarLightSwitch(false);
    view.leave = [&edit, wasLit] {
        edit.car().OnNight = wasLit;
        edit.screen.isEnabledCarLightSwitch(true);
    };
    return view;
}

} // namespace game::KeyFamilies
