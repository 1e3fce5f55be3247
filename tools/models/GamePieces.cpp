/*
 * Turns car models in metres into pieces in game units, each with a show mesh and a race mesh.
 * CutPiece and CutPart choose a pose, Gather merges the named nodes into one surface per material,
 * and MakePiece lets MatchSections give both meshes the same materials in the same order. Anchors
 * follow behind the two meshes as bare places.
 */
#include "tools/models/GamePieces.h"
#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <stdexcept>

namespace models {

static glm::mat4 PoseOf(const Node& node) {
    return glm::translate(glm::mat4(1), node.position) * glm::mat4_cast(node.rotation) * glm::scale(glm::mat4(1), node.scale);
}

// Searches depth first and returns the first match. The pointer leads into the given nodes and
// holds only as long as they stay in place.
const Node* FindNode(const std::vector<Node>& nodes, const std::string& name) {
    for (const Node& node : nodes) {
        if (node.name == name) return &node;
        if (const Node* below = FindNode(node.children, name)) return below;
    }
    return nullptr;
}

const Node* GamePiece::Find(const std::string& name) const { return FindNode(model.nodes, name); }

static void Append(Surface& to, const Surface& from, const glm::mat4& pose) {
    const auto first = uint32_t(to.positions.size());
    // The inverse transpose keeps normals upright on their surface even when the scale differs
    // between axes.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(pose)));
    for (glm::vec3 position : from.positions) to.positions.push_back(glm::vec3(pose * glm::vec4(position, 1)));
    for (glm::vec3 normal : from.normals) to.normals.push_back(glm::normalize(turn * normal));
    to.coordinates.insert(to.coordinates.end(), from.coordinates.begin(), from.coordinates.end());
    to.openness.insert(to.openness.end(), from.openness.begin(), from.openness.end());
    // Fills up with 1 where the source has no values. Without this, the values of the next surface
    // appended would land on the wrong corners.
    to.openness.resize(to.positions.size(), 1);
    to.lines.insert(to.lines.end(), from.lines.begin(), from.lines.end());
    to.lines.resize(to.positions.size(), 1);
    for (uint32_t corner : from.indices) to.indices.push_back(first + corner);
}

static std::map<Material, Surface> Gather(const Model& model, std::span<const std::string> nodes, const glm::mat4& pose) {
    std::map<Material, Surface> sections;
    for (const std::string& name : nodes)
        if (const Node* node = FindNode(model.nodes, name))
            for (const Surface& surface : node->surfaces) {
                Surface& section = sections[surface.material];
                section.material = surface.material;
                // Only the node's own pose counts, not those of the nodes above it; surfaces of
                // its children are not taken either. Names that are not found are skipped.
                Append(section, surface, pose * PoseOf(*node));
            }
    return sections;
}

/// Only the left one of a pair.
static void KeepLeft(std::map<Material, Surface>& sections, const glm::mat4& back) {
    for (auto& [material, surface] : sections) {
        std::vector<uint32_t> kept;
        for (size_t i = 0; i + 2 < surface.indices.size(); i += 3) {
            glm::vec3 sum(0);
            for (size_t corner = 0; corner < 3; ++corner) sum += surface.positions[surface.indices[i + corner]];
            // `back` leads to the car's own space, where the left side has positive x. The
            // triangle's centre decides, and a centre at exactly 0 stays.
            if ((back * glm::vec4(sum / 3.f, 1)).x >= 0)
                kept.insert(kept.end(), surface.indices.begin() + long(i), surface.indices.begin() + long(i) + 3);
        }
        // Only the indices shrink; corners that no triangle uses any more remain.
        surface.indices = kept;
    }
}

/// A section that the race leaves out is there, but empty.
static Surface Nothing(Material material) {
    Surface surface{material};
    surface.positions.resize(3);
    surface.normals.assign(3, glm::vec3(0, 1, 0));
    surface.coordinates.resize(3);
    surface.openness.resize(3);
    surface.lines.resize(3);
    // One triangle with the same corner three times: the section has valid data, but no area to
    // draw.
    surface.indices = {0, 0, 0};
    return surface;
}

void MatchSections(Node& show, Node& race) {
    const auto find = [](Node& node, Material material) {
        return std::ranges::find_if(node.surfaces, [=](const Surface& surface) { return surface.material == material; });
    };
    // Materials that only the race has come first, as empty sections in the show; otherwise the
    // reordering below would lose them.
    for (const Surface& surface : race.surfaces)
        if (find(show, surface.material) == show.surfaces.end()) show.surfaces.push_back(Nothing(surface.material));
    std::vector<Surface> ordered;
    for (const Surface& surface : show.surfaces) {
        const auto found = find(race, surface.material);
        // Moving a surface out is fine as long as each material stands once per node, as it does
        // for surfaces that come from Gather's maps.
        ordered.push_back(found == race.surfaces.end() ? Nothing(surface.material) : std::move(*found));
    }
    race.surfaces = std::move(ordered);
}

static GamePiece MakePiece(std::map<Material, Surface> show, std::map<Material, Surface> race) {
    GamePiece piece;
    // Without show surfaces the piece stays empty, whatever the race has.
    if (show.empty()) return piece;
    piece.model.nodes = {{"Mesh"}, {"Mesh-race"}};
    for (auto& [material, surface] : show) piece.model.nodes[0].surfaces.push_back(std::move(surface));
    for (auto& [material, surface] : race) piece.model.nodes[1].surfaces.push_back(std::move(surface));
    MatchSections(piece.model.nodes[0], piece.model.nodes[1]);
    // Read after the matching, so that entry i names section i of both meshes.
    for (const Surface& surface : piece.model.nodes[0].surfaces) piece.materials.push_back(surface.material);
    return piece;
}

/// Metres become units, and the nose turns to -z.
static glm::mat4 CarToGame() {
    return glm::scale(glm::rotate(glm::mat4(1), glm::pi<float>(), glm::vec3(0, 1, 0)), glm::vec3(unitsPerMetre));
}

static Node InGame(Node node) {
    node.position = glm::vec3(CarToGame() * glm::vec4(node.position, 1));
    // The same half turn about y as in CarToGame, written as w, x, y, z.
    node.rotation = glm::quat(0, 0, 1, 0) * node.rotation;
    node.surfaces.clear();
    node.children.clear();
    return node;
}

GamePiece CutPiece(const BothQualities& car, std::span<const std::string> nodes, std::span<const std::string> anchors, const Node* anchor) {
    // With an anchor the piece is measured from the anchor's place and in its directions, without
    // the half turn; otherwise it stays where it is on the car.
    const glm::mat4 pose = anchor ? glm::scale(glm::mat4(1), glm::vec3(unitsPerMetre)) * glm::inverse(PoseOf(*anchor)) : CarToGame();
    auto show = Gather(car.show, nodes, pose), race = Gather(car.race, nodes, pose);
    if (anchor) {
        // The sides are told apart in car space, because around the anchor the sign of x says
        // nothing about them.
        KeepLeft(show, glm::inverse(pose));
        KeepLeft(race, glm::inverse(pose));
    }
    GamePiece piece = MakePiece(std::move(show), std::move(race));
    for (const std::string& name : anchors)
        if (const Node* node = FindNode(car.show.nodes, name)) piece.model.nodes.push_back(InGame(*node));
    return piece;
}

GamePiece CutPart(const BothQualities& part, bool standsOnCar) {
    const glm::mat4 pose = standsOnCar ? CarToGame() : glm::scale(glm::mat4(1), glm::vec3(unitsPerMetre));
    std::vector<std::string> nodes;
    // The show's top nodes decide what is taken; the race is searched for the same names.
    for (const Node& node : part.show.nodes) nodes.push_back(node.name);
    return MakePiece(Gather(part.show, nodes, pose), Gather(part.race, nodes, pose));
}

TyreMeasure MeasureTyre(const Model& car, const std::string& wheel) {
    const Node* node = FindNode(car.nodes, wheel);
    const Node* tyre = node ? FindNode(node->children, "Tyre") : nullptr;
    if (!tyre) throw std::runtime_error("the car has no " + wheel + " with a Tyre");
    glm::vec3 most(0);
    for (const Surface& surface : tyre->surfaces)
        for (glm::vec3 position : surface.positions) most = glm::max(most, glm::abs(position));
    // Half the height, and the full width from twice the largest x: corners up to y = 0.33 and x =
    // 0.12 give 0.33 and 0.24 metres before scaling. This assumes that the tyre is centred on its
    // own origin with its axle along x.
    return {InGame(*node).position, most.y * unitsPerMetre, most.x * 2 * unitsPerMetre};
}

} // namespace models
