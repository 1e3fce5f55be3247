/*
 * Describes two kinds of pages that depend on each other: what a piece is made of, and how an area
 * is painted. Each piece names the area whose paint it wears, so the material page can show that
 * paint, and the paint page can leave out areas whose piece isn't made of painted material. Both
 * read the player's choice first and fall back to what the car has. Changes load the material
 * first and run the setups once it is there, and undoing takes the same path with the values from
 * the backup.
 */
#include "game/car/body/BodyManager.h"
#include "game/car/parts/BodyKitPropety.h"
#include "game/car/parts/HeadLightPropety.h"
#include "game/car/parts/TailLightPropety.h"
#include "game/gamedata/AssetListManager.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"
#include <span>

// What the pieces of the body are made of, and how they are painted.
namespace game::KeyFamilies {

using namespace ExteriorKey;

namespace {

/// An area with a paint of its own.
struct PaintedArea {
    Key key;
    Word title;
    BodyPaintCategory category;
    Colour8 Look::* color;
    std::string Look::* material;
    // Where the car's present colour is read from while the player has chosen none.
    Live::BodySurface Live::* worn;
    void (SetParts::*applyColor)(Colour);
    Setup setup;
    Key camera;
};

constexpr auto& partNames = CarWord.CarPartsName;
// The order matters: the references below pick areas by index, and the first one stands for all
// when everything is painted together.
constexpr PaintedArea areas[] = {
    {Visual_BodyPaint_Body, partNames.visual_BodyPaint_BodyPaintText, BodyPaintCategory::Body, &Look::body_Paint_Color,
     &Look::body_Paint_Material, &Live::bodySurface, &SetParts::BodyPaintColorApplyData, &SetParts::BodyColorSetup, Camera_BodyKit},
    {Visual_BodyPaint_Hood, partNames.visual_HoodPaintText, BodyPaintCategory::Hood, &Look::hood_Paint_Color, &Look::hood_Paint_Material,
     &Live::hoodSurface, &SetParts::HoodPaintColorApplyData, &SetParts::HoodPaintSetup, Camera_Hood},
    {Visual_BodyPaint_RearSpoiler, partNames.visual_RearSpoilerPaintText, BodyPaintCategory::RearSpoiler, &Look::rearSpoiler_Paint_Color,
     &Look::rearSpoiler_Paint_Material, &Live::rearSpoilerSurface, &SetParts::RearSpoilerPaintColorApplyData,
     &SetParts::RearSpoilerPaintSetup, Camera_RearSpoiler},
    {Visual_BodyPaint_RearHatch, partNames.visual_RearHatchPaintText, BodyPaintCategory::RearHatch, &Look::rearHatch_Paint_Color,
     &Look::rearHatch_Paint_Material, &Live::rearHatchSurface, &SetParts::RearHatchPaintColorApplyData, &SetParts::RearHatchPaintSetup,
     Camera_RearHatch},
};
// References and not copies, because IsPainted tells areas apart by their address.
constexpr const PaintedArea &bodyArea = areas[0], &hoodArea = areas[1], &spoilerArea = areas[2], &hatchArea = areas[3];

Colour ColorOf(const ExteriorEdit& edit, const PaintedArea& area) {
    return Shown(edit.exteriorPattern().*area.color, (edit.parts().Res.*area.worn).color);
}
// Unlike the colour, the fallback is one material for the whole car, the one it came with,
// whatever the area.
std::string PaintOf(const ExteriorEdit& edit, const PaintedArea& area) {
    return Shown(edit.exteriorPattern().*area.material, edit.defaultResources().BodyPaintMaterial());
}

/// A piece that can be made of something else.
struct SurfaceKey {
    Key part;
    std::string Look::* material;
    std::string (Own::*own)() const;
    void (SetParts::*apply)(std::string);
    Setup setup;
    // Several pieces share the body's area, while hood, rear spoiler and rear hatch have their
    // own. IsPainted searches by this link in the other direction.
    const PaintedArea& area;                                  // whose paint it wears when it is painted
    Key camera;
    bool (*isThere)(const ExteriorEdit&) = nullptr;           // none: always
};

/// `hasOwn`: the car came with one.
bool IsThere(const std::string& id, bool hasOwn) { return !ExteriorUtility::IsNone(id) && (hasOwn || !ExteriorUtility::IsDefault(id)); }

// What the car wears counts, though it is not fitted yet.
bool IsSpoilerThere(const ExteriorEdit& edit) {
    // With the default id the spoiler counts just if the car came with one. None never counts, and
    // any other id always does.
    return IsThere(edit.exteriorPattern().rearSpoiler, edit.defaultResources().isFindDefaultRearSpoiler());
}
bool IsScoopThere(const ExteriorEdit& edit) {
    return IsThere(edit.exteriorPattern().roofscoup, edit.defaultResources().isFindDefaultRoofscoup());
}
// Makes a plain function for the table out of a BodyManager getter. A part that isn't there gives
// null and counts as having no surface.
template <auto Part> bool HasSurface(const ExteriorEdit& edit) {
    const auto& part = ((*edit.car().BodyManager).*Part)();
    return part && part->IsContainReplaceMaterialBody();
}

// Pieces without a check at the end of their row can be opened on every car.
constexpr SurfaceKey surfaceKeys[] = {
    {Body_BodyKit, &Look::bodyKit_Material, &Own::BodyMaterial, &SetParts::BodyKitMaterialApplyData, &SetParts::BodyKitMaterialSetup,
     bodyArea, Camera_BodyKit, HasSurface<&BodyManager::bodyKitPropety>},
    {Body_Hood, &Look::hood_Material, &Own::HoodMaterial, &SetParts::HoodMaterialApplyData, &SetParts::HoodMaterialtSetup, hoodArea,
     Camera_Hood},
    {Body_HeadLight, &Look::headLight_Material, &Own::HeadLightMaterial, &SetParts::HeadLightMaterialApplyData,
     &SetParts::HeadLightMaterialSetup, bodyArea, Camera_HeadLight, HasSurface<&BodyManager::headLightPropety>},
    {Body_TailLight, &Look::tailLight_Material, &Own::TailLightMaterial, &SetParts::TailLightMaterialApplyData,
     &SetParts::TailLightMaterialSetup, bodyArea, Camera_TailLight, HasSurface<&BodyManager::tailLightPropety>},
    {Body_RearSpoiler, &Look::rearSpoiler_Material, &Own::RearSpoilerMaterial, &SetParts::RearSpoilerMaterialApplyData,
     &SetParts::RearSoilerMaterialSetup, spoilerArea, Camera_RearSpoiler, IsSpoilerThere},
    {Body_Roofscoop, &Look::roofscoup_Material, &Own::RoofscoopMaterial, &SetParts::RoofscoupMaterialApplyData,
     &SetParts::RoofscoupMaterialSetup, bodyArea, Camera_Roofscoop, IsScoopThere},
    {Body_RearHach, &Look::rearHatch_Material, &Own::RearHatchMaterial, &SetParts::RearHatchMaterialApplyData,
     &SetParts::RearHatchMaterialSetup, hatchArea, Camera_RearHatch},
    {Body_SideMirror, &Look::sideMirror_Material, &Own::SideMirrorMaterial, &SetParts::SideMirrorMaterialApplyData,
     &SetParts::SideMirrorMaterialSetup, bodyArea, Camera_SideMirror},
};

std::string MaterialOf(const ExteriorEdit& edit, const SurfaceKey& surface) {
    return Shown(edit.exteriorPattern().*surface.material, (edit.defaultResources().*surface.own)());
}

} // namespace

// Takes the id by value, as a coroutine may go on after the caller's string is gone. Materials
// that aren't bought have nothing to wait for here.
static FrameTask LoadMaterial(std::string id) {
    if (SetParts::IsBoughtMaterial(id)) co_await Finished(AssetListManager::bodyMaterialData->GetDataAsync(id));
}

// Describes the choice of material for one piece. The branch must have a row in surfaceKeys.
KeyView DescribeBodyMaterial(ExteriorEdit& edit, Key branch) {
    const SurfaceKey& surface = *std::ranges::find(surfaceKeys, branch, &SurfaceKey::part);
    // Without the piece, or without a surface that can be replaced, the player goes back to the
    // page instead.
    if (surface.isThere && !surface.isThere(edit)) return {.instead = PageOf(branch)};
    const auto set = [&edit, &surface](const std::string& id) {
        // `id` is copied into the callback, which runs when the load is done and the reference may
        // no longer hold.
        edit.LoadParts({LoadMaterial(id)}, [&edit, &surface, id] {
            (edit.parts().*surface.apply)(id);
            (edit.parts().*surface.setup)();
        });
    };
    const auto get = [&edit, &surface] { return MaterialOf(edit, surface); };
    // Takes its own copy of `set`, which is a local. Undoing therefore loads the old material in
    // the same way as choosing it.
    const auto undo = [&edit, &surface, set] { set(edit.backupExteriorPattern().*surface.material); };
    // Paint and colour are read once, now. The material is asked for through `get` and follows
    // each choice.
    const KeyView::MaterialChoice choice{KeyView::MaterialType::Body, get, set, PaintOf(edit, surface.area), ColorOf(edit, surface.area)};
    return {.panel = KeyView::ColorField{{}, choice}, .camera = surface.camera, .next = PageOf(branch), .undo = undo};
}

// --- paints ------------------------------------------------------------------------------------------------------------

/// Nothing else than painted surfaces takes a paint.
static bool IsPainted(const ExteriorEdit& edit, const PaintedArea& area) {
    // Always listed, whatever its pieces are made of. The search below would also be ambiguous for
    // it, as many pieces wear its paint.
    if (&area == &bodyArea) return true;
    const SurfaceKey& surface = *std::ranges::find(surfaceKeys, &area, [](const SurfaceKey& key) { return &key.area; });
    // A hood whose chosen material is the default one is judged by the material it came with. If
    // that isn't the default paint material, the hood has no row.
    if (!ExteriorUtility::IsDefaultPaintMaterial(MaterialOf(edit, surface))) return false;
    // The spoiler must be on the car as well: painted material alone isn't enough when the player
    // has chosen none.
    return &area != &spoilerArea || IsThere(edit.exteriorPattern().rearSpoiler, edit.defaultResources().isFindDefaultRearSpoiler());
}

static KeyView PaintedAreas(const ExteriorEdit& edit) {
    // The row for everything comes first and is there on every car, like the body's.
    KeyView::Directory rows{{{partNames.visual_WheelPaint_FullPaintText, std::string(Visual_BodyPaint_All)}}};
    for (const PaintedArea& area : areas)
        if (IsPainted(edit, area)) rows.rows.push_back({area.title, std::string(area.key)});
    return {.panel = std::move(rows)};
}

// Runs the setups after colours or materials were applied, once for each area.
static void ShowPaint(const ExteriorEdit& edit, std::span<const PaintedArea> painted) {
    for (const PaintedArea& area : painted) (edit.parts().*area.setup)();
}

/// All areas take what is chosen for all, also those that don't show it now.
KeyView DescribeBodyPaint(ExteriorEdit& edit, Key branch, Key below) {
    if (below.empty()) return PaintedAreas(edit);
    // From here on one area and all of them differ in the span alone, apart from category, camera
    // and way back.
    const bool isAll = below == "A$";
    std::span<const PaintedArea> painted(areas);
    // `below` has to be the end of an area's key, since the span of one starts at whatever is
    // found. It points into the static table, so the lambdas can keep it.
    if (!isAll) painted = {std::ranges::find_if(areas, [&](const PaintedArea& area) { return area.key.ends_with(below); }), 1};

    // For all areas this shows the body's colour, even if the others differ at the moment.
    const auto getColor = [&edit, painted] { return ColorOf(edit, painted.front()); };
    const auto setColor = [&edit, painted](Colour color) {
        for (const PaintedArea& area : painted) (edit.parts().*area.applyColor)(color);
        ShowPaint(edit, painted);
    };
    const auto getPaint = [&edit, painted] { return PaintOf(edit, painted.front()); };
    const auto setPaint = [&edit, painted, isAll](const std::string& id) {
        // One load covers everything when all are painted, instead of one per area.
        const auto category = isAll ? BodyPaintCategory::All : painted.front().category;
        edit.LoadParts({edit.parts().BodyColorMaterialApplyData(id, category)}, [&edit, painted] { ShowPaint(edit, painted); });
    };
    // Areas may have differed before they were painted together: with a red body and a black hood,
    // each gets its own material and colour back. That is why the loads go area by area here,
    // while choosing for all needs just one.
    const auto undo = [&edit, painted] {
        std::vector<FrameTask> loads;
        for (const PaintedArea& area : painted)
            loads.push_back(edit.parts().BodyColorMaterialApplyData(edit.backupExteriorPattern().*area.material, area.category));
        // Colours and setups wait until every material is loaded, so the setups run with both
        // restored.
        edit.LoadParts(std::move(loads), [&edit, painted] {
            for (const PaintedArea& area : painted) (edit.parts().*area.applyColor)(edit.backupExteriorPattern().*area.color);
            ShowPaint(edit, painted);
        });
    };
    // After one area the player returns to the list of areas, after all of them to the page.
    return {
        .panel = KeyView::ColorField{{{getColor, setColor}}, KeyView::MaterialChoice{KeyView::MaterialType::BodyPaint, getPaint, setPaint}},
        .camera = isAll ? Camera_Default : painted.front().camera,
        .next = isAll ? PageOf(branch) : std::string(branch),
        .undo = undo};
}

} // namespace game::KeyFamilies
