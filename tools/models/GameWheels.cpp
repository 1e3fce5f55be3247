/*
 * Turns wheels described about the axle x into pieces about the axle z, in the game's sizes.
 * CutWheel takes its surfaces from two given nodes, while MakeTyre and MakeBrake build theirs from
 * one standard axle through PieceOf. Both ways go through NodeOf, which copies the surfaces it
 * wants and lets Place turn and scale them, and then through MatchSections, so that a node and its
 * `-race` twin agree. The tyre's forms are worked out last, because they are offsets from corners
 * already in place.
 */
#include "tools/models/GameWheels.h"
#include "tools/models/Surfaces.h"
#include "tools/models/WheelBuilder.h"
#include <algorithm>
#include <cmath>

namespace models {

// The product, about 0.0570, is the radius of the hole in the unchanged tyre. StandardAxle and
// WithHole both rely on it and have to agree.
static constexpr float rimRadius = 0.0459f, rimInTyre = 1.242049f;   // of the game's rims, and how much larger they are in the tyre
static constexpr float largestRim = 1.520877f, smallestRim = 0.801447f;
static constexpr float stickerRadius = 0.254f;                // metres: of the wheels for which stickers are drawn

/// From a left wheel with the axle x: outwards becomes z, and forward goes to the nose.
static glm::vec3 AxleToZ(glm::vec3 p) { return {-p.z, p.y, p.x}; }

// Scales while the axle is still x, then turns. Normals are divided by the scale instead of
// multiplied, or they would no longer stand upright on a surface that is scaled differently along
// and across the axle. Openness is made anew from the depth.
static void Place(Surface& surface, float radial, float axial) {
    for (glm::vec3& p : surface.positions) p = AxleToZ(p * glm::vec3(axial, radial, radial));
    for (glm::vec3& n : surface.normals) n = glm::normalize(AxleToZ(n / glm::vec3(axial, radial, radial)));
    surface.openness.clear();
    const bool isBarrel = surface.material == Material::Rim;  // little light reaches its depth
    for (glm::vec3 p : surface.positions) {
        // It is 1 at the outer side of the tyre's width, 0 in the middle and -1 at the inner side.
        // A barrel stays at 0.1 up to 0.3 and reaches 0.85 only at 1.
        const float out = p.z / (gameTyreWidth / 2);
        surface.openness.push_back(isBarrel ? glm::mix(0.1f, 0.85f, glm::smoothstep(0.3f, 1.f, out))
                                            : glm::mix(0.25f, 0.85f, glm::smoothstep(-0.2f, 0.9f, out)));
    }
    surface.lines.clear();
}

// Gives the largest distance from the axle x and the largest distance along it to either side,
// both from the origin.
static glm::vec2 Extent(const std::vector<Surface>& surfaces) {
    glm::vec2 extent(0);
    for (const Surface& surface : surfaces)
        for (glm::vec3 p : surface.positions) extent = glm::max(extent, glm::vec2(std::hypot(p.y, p.z), std::abs(p.x)));
    return extent;
}

static Node NodeOf(const std::string& name, const std::vector<Surface>& all, const std::function<bool(Material)>& belongs, float radial,
                   float axial) {
    Node node{name};
    for (const Surface& surface : all) {
        if (!belongs(surface.material)) continue;
        // The copy is what gets placed, so the caller's surfaces keep their own units and can be
        // used for the next node.
        node.surfaces.push_back(surface);
        Place(node.surfaces.back(), radial, axial);
    }
    return node;
}

/// On smaller wheels they are smaller, too.
static void FitStickers(Node& node, float radius) {
    // Scales about the middle of the picture, 0.5. For a radius of 0.2 the factor is 1.27, so a
    // coordinate of 1 becomes 1.135 and the picture covers less of the wheel. The radius has to be
    // in metres, as before scaling.
    for (Surface& surface : node.surfaces)
        for (glm::vec2& place : surface.coordinates) place = 0.5f + (place - 0.5f) * (stickerRadius / radius);
}

GamePiece CutWheel(const Node& show, const Node& race) {
    GamePiece piece;
    const glm::vec2 extent = Extent(show.surfaces);
    // Measured on `show` alone and used for both qualities, so that they coincide. A wheel of
    // radius 0.254 is scaled by about 0.181 across the axle. `show` needs corners away from the
    // axle and from its middle plane, as both extents are divisors.
    const float radial = rimRadius / extent.x, axial = gameTyreWidth / 2 / extent.y;
    const auto isSpoke = [](Material material) { return material == Material::Spoke || material == Material::Carbon; };
    const auto isFloater = [](Material material) { return material == Material::Floater; };
    const auto isRim = [](Material material) { return material == Material::Rim; };
    // Nuts move with the spokes.
    const auto isOther = [&](Material material) { return !isFloater(material) && !isRim(material); };
    // This order is also that of the nodes and of the materials in the piece.
    const std::pair<const char*, std::function<bool(Material)>> parts[] = {{"Rim", isRim}, {"Spoke", isOther}, {"Floater", isFloater}};
    for (const auto& [name, belongs] : parts) {
        Node node = NodeOf(name, show.surfaces, belongs, radial, axial);
        Node simple = NodeOf(std::string(name) + "-race", race.surfaces, belongs, radial, axial);
        // Spokes and carbon come first, and the rest keeps its order. It has to happen before
        // MatchSections, which settles the common order of both nodes.
        std::ranges::stable_partition(node.surfaces, [&](const Surface& surface) { return isSpoke(surface.material); });
        // A part that `show` lacks gets neither node, even if `race` has surfaces for it.
        if (node.surfaces.empty()) continue;
        FitStickers(node, extent.x);
        FitStickers(simple, extent.x);
        MatchSections(node, simple);
        // Read after MatchSections, so that sections which came from the simpler node are listed
        // too.
        for (const Surface& surface : node.surfaces) piece.materials.push_back(surface.material);
        piece.model.nodes.push_back(std::move(node));
        piece.model.nodes.push_back(std::move(simple));
    }
    return piece;
}

/// The hole's radius as it is, as it shall be; what lies between it and the tread is pressed together or drawn out.
static std::vector<glm::vec3> WithHole(const std::vector<glm::vec3>& positions, float hole) {
    constexpr float present = rimRadius * rimInTyre;
    std::vector<glm::vec3> moves;
    for (glm::vec3 p : positions) {
        const float radius = std::hypot(p.x, p.y);
        // Keeps the tread at 0.075 and maps the present hole to the wanted one, linearly between.
        // For a hole of 0.0698, a corner at 0.0570 goes to 0.0698 and one halfway, at 0.0660, to
        // 0.0724.
        const float wanted = gameTyreRadius - (gameTyreRadius - radius) * (gameTyreRadius - hole) / (gameTyreRadius - present);
        // An offset, not a place. It is divided by the radius, so no corner may lie on the axle.
        moves.push_back(glm::vec3(p.x, p.y, 0) * (wanted / radius - 1));
    }
    return moves;
}

static std::vector<glm::vec3> Stretched(const std::vector<glm::vec3>& positions) {
    constexpr float narrower = 0.2f;                          // the tread, while the bead stays on the rim
    std::vector<glm::vec3> moves;
    for (glm::vec3 p : positions) {
        // From 0 at the hole to 1 at the tread. A tread corner at z = 0.027 moves by -0.0054, and
        // one at the hole stays.
        const float t = (std::hypot(p.x, p.y) - rimRadius * rimInTyre) / (gameTyreRadius - rimRadius * rimInTyre);
        moves.push_back({0, 0, -p.z * narrower * std::clamp(t, 0.f, 1.f)});
    }
    return moves;
}

static AxleDescription StandardAxle() {
    AxleDescription axle;
    axle.tyreRadius = 0.33f;
    // About 0.251 m. Scaled by 0.075 / 0.33 in MakeTyre it becomes the 0.0570 from which WithHole
    // starts.
    axle.rimRadius = axle.tyreRadius * rimRadius * rimInTyre / gameTyreRadius;
    axle.tyreWidth = 0.25f;
    return axle;
}

static std::vector<Surface> WheelSurfaces(Piece piece, Quality quality) {
    static const RimDescription plain;
    return SurfacesOf(BuildWheel(StandardAxle(), plain, quality), piece, [](const Mesh&, const Face&) { return VinylPart::Wheel; });
}

static GamePiece PieceOf(std::initializer_list<std::pair<const char*, Piece>> nodes, float radial, float axial) {
    const auto all = [](Material) { return true; };
    GamePiece piece;
    for (const auto& [name, part] : nodes) {
        Node show = NodeOf(name, WheelSurfaces(part, Quality::Show), all, radial, axial);
        Node race = NodeOf(std::string(name) + "-race", WheelSurfaces(part, Quality::Race), all, radial, axial);
        // Surfaces of the disc's material go first, before MatchSections fixes the order for both.
        std::ranges::stable_partition(show.surfaces, [](const Surface& surface) { return surface.material == Material::Disc; });
        MatchSections(show, race);
        piece.model.nodes.push_back(std::move(show));
        piece.model.nodes.push_back(std::move(race));
    }
    return piece;
}

GamePiece MakeTyre() {
    const AxleDescription axle = StandardAxle();
    GamePiece piece = PieceOf({{"Tyre", Piece::Tyre}}, gameTyreRadius / axle.tyreRadius, gameTyreWidth / axle.tyreWidth);
    for (Node& node : piece.model.nodes)
        for (Surface& surface : node.surfaces) {
            for (size_t i = 0; i < surface.positions.size(); ++i) {   // round the tyre, and from its inner to its outer bead
                const glm::vec3 p = surface.positions[i];
                // A corner at angle 0 gets 0.5 and one a quarter turn on 0.75; z from -0.027 to
                // 0.027 becomes 0 to 1. This counts on Place having made z the axle.
                surface.coordinates[i] = {std::atan2(p.y, p.x) / 6.2831853f + 0.5f, p.z / gameTyreWidth + 0.5f};
            }
            surface.forms = {WithHole(surface.positions, rimRadius * largestRim), Stretched(surface.positions),
                             WithHole(surface.positions, rimRadius * smallestRim)};
        }
    return piece;
}

GamePiece MakeBrake() {
    constexpr float discRadius = 0.030f;                      // at the least brake size
    const AxleDescription axle = StandardAxle();
    // Takes the disc as 0.8 of the rim's radius, which gives a scale of about 0.15. The caliper is
    // scaled alike and so keeps its place at the disc.
    return PieceOf({{"Disc", Piece::Disc}, {"Caliper", Piece::Caliper}}, discRadius / (axle.rimRadius * 0.8f),
                   gameTyreWidth / axle.tyreWidth);
}

GamePiece MakePlate() {
    GamePiece piece;
    Surface plate = PlateSurface();
    // One scale for all axes, so the normals can stay as they are.
    for (glm::vec3& p : plate.positions) p *= unitsPerMetre;
    // Has to be read before the plate is moved into its node below.
    piece.materials = {plate.material};
    piece.model.nodes = {{"Plate"}};
    piece.model.nodes[0].surfaces = {std::move(plate)};
    return piece;
}

} // namespace models
