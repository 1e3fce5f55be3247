/*
 * Describes pages that offer nothing but colours: simple ones from a table, and emblem, tyre
 * smoke, vinyl and brake pads with rules of their own. A getter shows the player's choice or,
 * while that is the default, the colour the car wears. A setter applies the colour and then runs
 * the setup, and undoing does the same with the colour from the backup. Emblem and tyre smoke take
 * the simple view and change it, the others build theirs.
 */
#include "game/car/body/BodyManager.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"

// Colours of small things.
namespace game::KeyFamilies {

using namespace ExteriorKey;

namespace {

struct ColorKey {
    Key key;
    // May hold the default, which stands for no choice. `worn` then says what to show.
    Colour8 Look::* chosen;
    Colour Live::* worn;
    void (SetParts::*apply)(Colour);
    Setup setup;
    Key camera;
};

constexpr ColorKey colorKeys[] = {
    {Visual_ExhaustPaint, &Look::exhaust_Paint_Color, &Live::ExhaustColor, &SetParts::ExhaustPaintColorApplyData,
     &SetParts::ExhaustPaintSetup, Camera_Exhaust},
    {Visual_Smoke, &Look::smoke_Paint_Color, &Live::SmokeColor, &SetParts::SmokePaintColorApplyData, &SetParts::SmokeWindowSetup,
     Camera_AllWindow},
    {Visual_EmblemColor, &Look::emblem_Paint_Color, &Live::EmblemColor, &SetParts::EmblemPaintColorApplyData, &SetParts::EmblemColorSetup,
     Camera_EmblemReplaceOnly},
    {Visual_TrimColor, &Look::trim_Paint_Color, &Live::TrimColor, &SetParts::TrimPaintColorApplyData, &SetParts::TrimColorSetup,
     Camera_Default},
    {Visual_TireSmokeColor, &Look::tireSmoke_Color, &Live::TireSmokeColor, &SetParts::TireSmokeColorApplyData,
     &SetParts::TireSmokeColorSetup, Camera_Default},
};

} // namespace

KeyView DescribeColor(ExteriorEdit& edit, Key branch, Key) {
    // The branch must have a row in the table. The lambdas keep a reference to that row, which is
    // static.
    const ColorKey& key = *std::ranges::find(colorKeys, branch, &ColorKey::key);
    const auto get = [&edit, &key] { return Shown(edit.exteriorPattern().*key.chosen, edit.parts().Res.*key.worn); };
    const auto set = [&edit, &key](Colour color) {
        (edit.parts().*key.apply)(color);
        (edit.parts().*key.setup)();
    };
    // The backup is handed over as it is: if nothing was chosen before, the default goes back in
    // and not the colour that was shown.
    return {.panel = KeyView::ColorField{{{get, set}}, {}}, .camera = key.camera, .next = PageOf(branch), .undo = [&edit, &key, set] {
        set(edit.backupExteriorPattern().*key.chosen);
    }};
}

KeyView DescribeEmblemColor(ExteriorEdit& edit, Key, Key below) {
    const bool isLeftOff = edit.exteriorPattern().emblem == ConfigDatas::ID::reservationKey_None;
    // A car can keep an emblem although the replaceable one is left off, and that one can still be
    // coloured.
    const bool isThere = !isLeftOff || edit.car().BodyManager->IsUseEmblemWithoutRepace();
    if (!edit.customizeRestruction().EmblemColor || !isThere) return {.instead = PageOf(Visual)};
    // Names the row itself instead of using the branch it was called with, so other branches can
    // lead here too.
    KeyView view = DescribeColor(edit, Visual_EmblemColor, below);
    if (isLeftOff) view.camera = Camera_EmblemWithoutReplaceOnly;
    return view;
}

/// The tyres smoke meanwhile.
KeyView DescribeTireSmokeColor(ExteriorEdit& edit, Key branch, Key below) {
    KeyView view = DescribeColor(edit, branch, below);
    // Describing the page already starts the burnout, so whoever shows the view has to call
    // `leave` when it closes, or the tyres go on smoking.
    MenuGUI_IncludeCar::StartBurnout();
    view.leave = [] { MenuGUI_IncludeCar::StopBurnout(); };
    return view;
}

/// As many colours as the vinyl takes.
KeyView DescribeVinylsColor(ExteriorEdit& edit) {
    struct Slot {
        VinylsCategory category;
        Colour8 Look::* chosen;
        Colour Live::* worn;
        bool Live::* isUsed;
    };
    // The order of the colours on the page. Static, since the lambdas below keep references to the
    // slots.
    static constexpr Slot slots[] = {
        {VinylsCategory::B, &Look::vinyls_01_Paint_Color, &Live::Vinyls01Color, &Live::VinylsUseColor01},
        {VinylsCategory::G, &Look::vinyls_02_Paint_Color, &Live::Vinyls02Color, &Live::VinylsUseColor02},
        {VinylsCategory::R, &Look::vinyls_03_Paint_Color, &Live::Vinyls03Color, &Live::VinylsUseColor03},
    };
    const Live& worn = edit.parts().Res;
    // A vinyl has either kind of texture. Just when both are empty is there nothing to colour.
    const bool isMissing = worn.VinylsTex.isEmpty() && worn.TiledVinylsTex.isEmpty();
    // The choice and the car are both asked, as a vinyl may be chosen without its texture being
    // there. A vinyl that doesn't use the first colour is taken as having none.
    if (isMissing || ExteriorUtility::IsDefaultOrNone(edit.exteriorPattern().vinyls) || !worn.VinylsUseColor01)
        return {.instead = PageOf(Visual)};

    KeyView::ColorField field;
    for (const Slot& slot : slots) {
        // A vinyl that uses the first and the third colour gives two fields. The second of them
        // still sets the third colour, because each field keeps its slot and not its position.
        if (!(worn.*slot.isUsed)) continue;
        field.colors.push_back({[&edit, &slot] { return Shown(edit.exteriorPattern().*slot.chosen, edit.parts().Res.*slot.worn); },
                                [&edit, &slot](Colour color) {
            edit.parts().VinylsPaintColorApplyData(color, slot.category);
            edit.parts().VinylsSetup();
        }});
    }
    const auto undo = [&edit] {
        // Goes through all slots, also those this vinyl leaves unused, and needs a single setup at
        // the end.
        for (const Slot& slot : slots) edit.parts().VinylsPaintColorApplyData(edit.backupExteriorPattern().*slot.chosen, slot.category);
        edit.parts().VinylsSetup();
    };
    return {.panel = std::move(field), .camera = Camera_BodyKit, .next = PageOf(Visual), .undo = undo};
}

/// Of the brakes.
KeyView DescribePadColor(ExteriorEdit& edit, Key branch, Key below) {
    static constexpr OfAxles<Colour8 Look::*> chosen{&Look::brakePad_F_Paint_Color, &Look::brakePad_R_Paint_Color};
    static constexpr OfAxles<Setup> setups{&SetParts::FrontPadColorSetup, &SetParts::RearPadColorSetup};
    // Pads have no list of parts before the colour, so the rows lead straight to `$` keys such as
    // branch + `_A$`.
    if (below.empty()) return {.panel = Side::Directory(branch, "$"), .camera = Camera_WheelAll};

    const Side& side = Side::Of(below);
    const auto get = [&edit, &side] { return Shown(edit.exteriorPattern().*chosen[side.shown], AxleOf(edit, side.shown).PadColor); };
    const auto set = [&edit, &side](Colour color) {
        // One call covers both axles if the side is both. The setups are separate and run for each
        // axle of the side.
        edit.parts().PadPaintColorApplyData(color, side.position);
        side.Show(edit.parts(), setups);
    };
    const auto undo = [&edit, &side] {
        // Each axle gets its own colour back: with red in front and blue at the rear, yellow for
        // both is undone to red and blue.
        side.Each(
            [&](size_t axle) { edit.parts().PadPaintColorApplyData(edit.backupExteriorPattern().*chosen[axle], AxlePositions[axle]); });
        side.Show(edit.parts(), setups);
    };
    // The page for both shows the front's colour, so the rear takes it on opening, before anything
    // is chosen. `undo` reads the backup and still finds the rear's old colour.
    if (side.isAll()) set(edit.exteriorPattern().*chosen[0]);
    return {.panel = KeyView::ColorField{{{get, set}}, {}},
            .camera = side.wheels,
            .next = side.isAll() ? PageOf(branch) : std::string(branch),
            .undo = undo};
}

} // namespace game::KeyFamilies
