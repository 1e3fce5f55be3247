/*
 * Paints wheels by piece and by axle, and builds the panels that lead there. DescribeWheelPaint
 * walks three levels: the sides, the paint choices for a side, then the colour and material field.
 * A WheelPaint object holds one opened choice, and the field's callbacks carry copies of it.
 * Painting applies values to the pieces first and then calls Show, which runs the setup for the
 * side. Opening a choice that covers several pieces or all wheels already repaints them alike, and
 * undo restores them from the backup look.
 */
#include "game/gamedata/AssetListManager.h"
#include "game/menus/customize/exterior/keys/KeyFamilies.h"
#include <span>

// The paint of wheels: of a whole wheel in one colour or in two, or of each piece.
namespace game::KeyFamilies {

using namespace ExteriorKey;

namespace {

// A piece has a main colour, an edge colour and a material, stored per axle in the look. Colours
// are applied directly, while a material either comes through a load task or, with the FromCache
// setter, at once.
struct WheelPiece {
    OfAxles<Colour8 Look::*> color, edgeColor;
    OfAxles<std::string Look::*> material;
    Colour Axle::*wornColor, Axle::*wornEdgeColor;
    std::string (Own::*ownMaterial)() const;
    void (SetParts::*applyColor)(Colour, BodyPosition);
    void (SetParts::*applyEdgeColor)(Colour, BodyPosition);
    FrameTask (SetParts::*applyMaterial)(std::string, BodyPosition);
    void (SetParts::*applyMaterialFromCache)(const std::string&, BodyPosition);
};

// The order is rim, spork, floater. Capabilities::edges and the slices in wheelPaintKeys count on
// it.
constexpr WheelPiece pieces[] = {
    {{&Look::wheel_F_Rim_Paint_Color, &Look::wheel_R_Rim_Paint_Color},
     {&Look::wheel_F_RimRim_Paint_Color, &Look::wheel_R_RimRim_Paint_Color},
     {&Look::wheel_F_Rim_Paint_Material, &Look::wheel_R_Rim_Paint_Material},
     &Axle::WheelRimColor,
     &Axle::WheelRimRimColor,
     &Own::WheelRimPaintMaterial,
     &SetParts::WheelRimPaintColorApplyData,
     &SetParts::WheelRimRimPaintColorApplyData,
     &SetParts::WheelRimColorMaterialApplyData,
     &SetParts::WheelRimColorMaterialApplyDataFromCache},
    {{&Look::wheel_F_Spork_Paint_Color, &Look::wheel_R_Spork_Paint_Color},
     {&Look::wheel_F_SporkRim_Paint_Color, &Look::wheel_R_SporkRim_Paint_Color},
     {&Look::wheel_F_Spork_Paint_Material, &Look::wheel_R_Spork_Paint_Material},
     &Axle::WheelSporkColor,
     &Axle::WheelSporkRimColor,
     &Own::WheelSporkPaintMaterial,
     &SetParts::WheelSporkPaintColorApplyData,
     &SetParts::WheelSporkRimPaintColorApplyData,
     &SetParts::WheelSporkColorMaterialApplyData,
     &SetParts::WheelSporkColorMaterialApplyDataFromCache},
    {{&Look::wheel_F_Floater_Paint_Color, &Look::wheel_R_Floater_Paint_Color},
     {&Look::wheel_F_FloaterRim_Paint_Color, &Look::wheel_R_FloaterRim_Paint_Color},
     {&Look::wheel_F_Floater_Paint_Material, &Look::wheel_R_Floater_Paint_Material},
     &Axle::WheelFloaterColor,
     &Axle::WheelFloaterRimColor,
     &Own::WheelSporkPaintMaterial,
     &SetParts::WheelFloaterPaintColorApplyData,
     &SetParts::WheelFloaterRimPaintColorApplyData,
     &SetParts::WheelFloaterColorMaterialApplyData,
     &SetParts::WheelFloaterColorMaterialApplyDataFromCache},
};

/// What a key paints.
struct WheelPaintKey {
    Key ending;
    Word title;
    std::span<const WheelPiece> pieces;                       // the first one's paint is shown
    bool isTwoTone = true;                                    // else edges take the first colour too
    bool isAligningEdges = true;                              // else both axles keep their own
};

constexpr auto& rowNames = CarWord.MenuGUI_Menu_Customize_Exterior;
// The first two rows span all three pieces, the others are slices of one. "_A$" is not two-toned,
// so its single colour covers the edges as well.
constexpr WheelPaintKey wheelPaintKeys[] = {
    {"_A$", rowNames.customizeExteriorRS_All, pieces, false},
    {"_TT$", rowNames.customizeExteriorRS_TwoTone, pieces},
    {"_RM$", rowNames.customizeExteriorRS_Rim, {pieces, 1}, true, false},
    {"_SP$", rowNames.customizeExteriorRS_Spork, {pieces + 1, 1}},
    {"_FL$", rowNames.customizeExteriorRS_Floater, {pieces + 2, 1}},
};

/// Which edges take a colour of their own, in the order of the pieces.
struct Capabilities {
    std::array<bool, 3> edges{};
    bool hasFloater = false;

    bool HasEdge(std::span<const WheelPiece> of) const {
        // The piece's distance from the start of the table is its index into edges, so the span
        // must point into pieces itself: for the spork that distance is 1. A span over copied
        // pieces would give a meaningless index.
        return std::ranges::any_of(of, [this](const WheelPiece& piece) { return edges[size_t(&piece - pieces)]; });
    }
};

// Tells what the wheel worn on an axle can show. A default or absent wheel takes its flags from
// the car's own resources and has no floater. A wheel whose data isn't in the cache counts as
// having no edges and no floater.
Capabilities CapabilitiesOf(const ExteriorEdit& edit, size_t axle) {
    const std::string& id = edit.exteriorPattern().*OfAxles<std::string Look::*>{&Look::wheel_F, &Look::wheel_R}[axle];
    const Own& own = edit.defaultResources();
    if (ExteriorUtility::IsDefaultOrNone(id)) return {{own.isEditableRimRimColor, own.isEditableSporkRimColor, false}, false};
    const Ref<WheelData> wheel = AssetListManager::wheelData->GetDataFromCache(id);
    if (!wheel) return {};
    return {{wheel->useRimRimColor(), wheel->useSporkRimColor(), wheel->useFloaterRimColor()}, wheel->useFloater()};
}

constexpr OfAxles<Setup> wheelSetups{&SetParts::FrontWheelColorSetup, &SetParts::RearWheelColorSetup};

/// One opened key: some pieces of the wheels of one axle or both.
class WheelPaint {
public:
    WheelPaint(ExteriorEdit& edit, const Side& side, const WheelPaintKey& key)
        : edit(edit), side(side), key(key), wheels{CapabilitiesOf(edit, 0), CapabilitiesOf(edit, 1)} {}

    bool hasTwoColors() const {
        bool has = false;
        // One capable axle is enough: if the front wheel has a rim edge and the rear has none, the
        // second colour is still offered for both.
        side.Each([&](size_t axle) { has |= wheels[axle].HasEdge(key.pieces); });
        return has && key.isTwoTone;
    }

    Colour color() const { return Shown(worn().*lead().color[side.shown], AxleOf(edit, side.shown).*lead().wornColor); }
    Colour edgeColor() const { return Shown(worn().*lead().edgeColor[side.shown], AxleOf(edit, side.shown).*lead().wornEdgeColor); }
    std::string material() const { return Shown(worn().*lead().material[side.shown], (edit.defaultResources().*lead().ownMaterial)()); }

    void Paint(Colour color) const {
        for (const WheelPiece& piece : key.pieces) (edit.parts().*piece.applyColor)(color, side.position);
        // A single-colour key has no field for edges, so they must follow here or keep their
        // former colour.
        if (!key.isTwoTone) ApplyEdges(color);
        Show();
    }
    void PaintEdges(Colour color) const {
        ApplyEdges(color);
        Show();
    }
    void PaintMaterial(const std::string& id) const {
        std::vector<FrameTask> loads;
        for (const WheelPiece& piece : key.pieces) loads.push_back((edit.parts().*piece.applyMaterial)(id, side.position));
        // The callback holds a copy of this object, so it doesn't depend on the original still
        // existing when the loads finish.
        edit.LoadParts(std::move(loads), [paint = *this] { paint.Show(); });
    }

    /// All that the key paints becomes alike, as its panel shows it.
    void Align() const {
        // All three values are copied before anything is applied, so the loop spreads one fixed
        // set taken from the first piece on the shown axle, whatever the setters do to the look
        // meanwhile.
        const std::string material = worn().*lead().material[side.shown];
        const Colour color = worn().*lead().color[side.shown], edgeColor = worn().*lead().edgeColor[side.shown];
        for (const WheelPiece& piece : key.pieces) {
            (edit.parts().*piece.applyMaterialFromCache)(material, side.position);
            (edit.parts().*piece.applyColor)(color, side.position);
        }
        // With "_A$" the main colour goes to the edges, with "_TT$" the edge colour does. The rim
        // key skips this step.
        if (key.isAligningEdges) ApplyEdges(key.isTwoTone ? edgeColor : color);
        Show();
    }

    // Unlike Paint, this goes axle by axle, since front and rear may have been fitted differently.
    // Colours wait until the materials have loaded, and Show comes last. The backup look is held
    // by reference, so it must stay in place until then.
    void Restore() const {
        const Look& fitted = edit.backupExteriorPattern();
        std::vector<FrameTask> loads;
        side.Each([&](size_t axle) {
            for (const WheelPiece& piece : key.pieces)
                loads.push_back((edit.parts().*piece.applyMaterial)(fitted.*piece.material[axle], AxlePositions[axle]));
        });
        edit.LoadParts(std::move(loads), [paint = *this, &fitted] {
            paint.side.Each([&](size_t axle) {
                for (const WheelPiece& piece : paint.key.pieces) {
                    (paint.edit.parts().*piece.applyColor)(fitted.*piece.color[axle], AxlePositions[axle]);
                    (paint.edit.parts().*piece.applyEdgeColor)(fitted.*piece.edgeColor[axle], AxlePositions[axle]);
                }
            });
            paint.Show();
        });
    }

private:
    const Look& worn() const { return edit.exteriorPattern(); }
    const WheelPiece& lead() const { return key.pieces.front(); }

    void ApplyEdges(Colour color) const {
        side.Each([&](size_t axle) {
            for (const WheelPiece& piece : key.pieces)
                if (key.pieces.size() == 1 || wheels[axle].HasEdge({&piece, 1}))
                    (edit.parts().*piece.applyEdgeColor)(color, AxlePositions[axle]);
        });
    }
    void Show() const { side.Show(edit.parts(), wheelSetups); }

    ExteriorEdit& edit;
    const Side& side;
    const WheelPaintKey& key;
    OfAxles<Capabilities> wheels;
};

} // namespace

// Lists the paint choices for a side. Two-tone needs an edge and the floater row needs a floater,
// on at least one of the side's axles; the other rows are always there.
static KeyView WheelPieces(const ExteriorEdit& edit, Key parent, const Side& side) {
    bool hasEdge = false, hasFloater = false;
    side.Each([&](size_t axle) {
        const Capabilities wheel = CapabilitiesOf(edit, axle);
        hasEdge |= wheel.HasEdge(pieces);
        hasFloater |= wheel.hasFloater;
    });
    KeyView::Directory rows;
    for (const WheelPaintKey& key : wheelPaintKeys)
        if ((key.ending != "_TT$" || hasEdge) && (key.ending != "_FL$" || hasFloater))
            rows.rows.push_back({key.title, std::string(parent) + std::string(key.ending)});
    return {.panel = std::move(rows), .camera = side.wheels};
}

// The length of below selects the level: empty gives the sides, one character gives that side's
// choices, and more opens a choice. With X as the side character, "X_TT$" splits into the side X
// and the ending "_TT$".
KeyView DescribeWheelPaint(ExteriorEdit& edit, Key branch, Key below) {
    if (below.empty()) return {.panel = Side::Directory(branch, ""), .camera = Camera_WheelAll};
    const Side& side = Side::Of(below);
    const std::string parent = std::string(branch) + '_' + below.front();
    if (below.size() == 1) return WheelPieces(edit, parent, side);

    const WheelPaintKey& key = *std::ranges::find(wheelPaintKeys, below.substr(1), &WheelPaintKey::ending);
    const WheelPaint paint(edit, side, key);
    // One panel stands for several pieces or both axles, so they are made equal first; otherwise
    // it would show the paint of one and hide that the rest differ. A single piece on one axle
    // needs no such step.
    if (side.isAll() || key.pieces.size() > 1) paint.Align();
    KeyView::ColorField field{{{[paint] { return paint.color(); }, [paint](Colour color) { paint.Paint(color); }}},
                              KeyView::MaterialChoice{KeyView::MaterialType::WheelPaint, [paint] { return paint.material(); },
                                                      [paint](const std::string& id) { paint.PaintMaterial(id); }}};
    // The edge colour is added second, so the main colour stays first in the field.
    if (paint.hasTwoColors())
        field.colors.push_back({[paint] { return paint.edgeColor(); }, [paint](Colour color) { paint.PaintEdges(color); }});
    return {.panel = std::move(field), .camera = side.wheels, .next = side.isAll() ? std::string(branch) : parent, .undo = [paint] {
        paint.Restore();
    }};
}

} // namespace game::KeyFamilies
