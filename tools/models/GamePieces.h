#pragma once
#include "tools/models/Model.h"
#include <array>
#include <span>

namespace models {

/// A piece of a car as the game puts cars together, in the game's units (0.375 a metre), nose to -z.
///
/// All that a piece shows is one mesh, the node `Mesh`, with a section for each material; `Mesh-race` is the same with fewer
/// triangles and the same sections.
struct GamePiece {
    Model model;
    std::vector<Material> materials;                          // of the sections, in their order

    bool empty() const { return materials.empty(); }
    const Node* Find(const std::string& name) const;
};

/// The two forms of one model.
struct BothQualities {
    const Model& show;
    const Model& race;
};

/// What nodes of these names show; with `anchor` about its place instead of the car's. `anchors` go with it.
GamePiece CutPiece(const BothQualities& car, std::span<const std::string> nodes, std::span<const std::string> anchors,
                   const Node* anchor = nullptr);

/// A part from the shop, about its own origin. What stands on a car looks to its nose, what hangs at an anchor along that.
GamePiece CutPart(const BothQualities& part, bool standsOnCar);

/// Of a tyre, in the game's units: its middle, half its height, and its width.
struct TyreMeasure {
    glm::vec3 place;
    float radius;
    float width;
};
TyreMeasure MeasureTyre(const Model& car, const std::string& wheel);

/// Both get the same sections in the same order; what one of them lacks is there, but shows nothing.
void MatchSections(Node& show, Node& race);

const Node* FindNode(const std::vector<Node>& nodes, const std::string& name);

inline constexpr float unitsPerMetre = 0.375f;

} // namespace models
