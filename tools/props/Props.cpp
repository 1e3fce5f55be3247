/*
 * Builds a model tree from a JSON description. `BuildProp` makes one node per top-level entry, and
 * `NodeOf` calls itself for nested parts. Within a node each piece is read into the struct its
 * keys call for, shaped, turned, placed and repeated, then merged into one mesh that `SurfacesOf`
 * splits by material. `where` grows along the way, so that a mistake is reported with its place.
 */
#include "tools/props/Props.h"
#include "tools/models/DescriptionReader.h"
#include "tools/models/Lathe.h"
#include "tools/props/Block.h"
#include <glm/gtc/matrix_transform.hpp>
#include <map>

namespace props {

using engine::Fields;
using glm::vec2;
using glm::vec3;
using models::Mesh;
using nlohmann::json;

namespace {

enum class Axis { X, Y, Z };
constexpr std::array<std::string_view, 3> EnumWords(Axis) { return {"x", "y", "z"}; }

/// Where a piece stands, how often, and what it is made of.
struct Piece {
    vec3 at{0}, turn{0}, step{0};
    int count = 1;
    bool mirrored = false;
    models::Material material = models::Material::Paint;

    void fields(Fields& f) { f("at", at)("turn", turn)("step", step)("count", count)("mirrored", mirrored)("material", material); }
};

struct TurnedPiece : Piece {
    std::vector<vec2> line;
    Axis axis = Axis::X;

    void fields(Fields& f) {
        Piece::fields(f);
        f("turned", line)("axis", axis);
    }
    Mesh Shape() const {
        Mesh mesh = models::Lathe(line, 24, models::Piece::Body, models::Material::Paint);
        // A turn of 90 degrees about z carries +x to +y; the one below, of -90 about y, carries +x
        // to +z. For X the mesh stays as the lathe made it.
        if (axis == Axis::Y) mesh.Transform(glm::rotate(glm::mat4(1), glm::radians(90.f), {0, 0, 1}));
        if (axis == Axis::Z) mesh.Transform(glm::rotate(glm::mat4(1), glm::radians(-90.f), {0, 1, 0}));
        return mesh;
    }
};

struct SlicedPiece : Piece {
    Block block;

    void fields(Fields& f) {
        Piece::fields(f);
        f("side", block.outline)("width", block.width);
        RoundingFields(f);
    }
    Mesh Shape() const { return MakeBlock(block); }

protected:
    void RoundingFields(Fields& f) { f("bevel", block.bevel)("round", block.round)("narrow", block.narrow); }
};

struct BoxPiece : SlicedPiece {
    void fields(Fields& f) {
        Piece::fields(f);
        vec3 size(1);
        f("size", size);
        const vec2 half(size.z / 2, size.y / 2);
        block.outline = {{half.x, -half.y}, {half.x, half.y}, {-half.x, half.y}, {-half.x, -half.y}};
        block.width = size.x;
        // Set before `RoundingFields`, so that it serves as the default and a stated bevel
        // replaces it. A plate 0.05 m thick gets 0.015 m; a box whose smallest side is over 0.067
        // m gets 0.02 m.
        block.bevel = std::min(0.02f, std::min(size.x, std::min(size.y, size.z)) * 0.3f);
        RoundingFields(f);
    }
};

} // namespace

// `Kind` must be the final type: `fields` and `Shape` are not virtual, so they are chosen at
// compile time.
template <class Kind> static Mesh BuildPiece(const json& fields, const std::string& where) {
    Kind piece;
    models::ReadDescription(fields, where, piece);
    Mesh shape = piece.Shape(), all;
    // Turns about z, then y, then x, each about the fixed axes through the piece's origin. Moving
    // comes afterwards, or the turn would swing the piece round the node's origin.
    for (const int axis : {2, 1, 0}) {
        vec3 around(0);
        around[axis] = 1;
        shape.Transform(glm::rotate(glm::mat4(1), glm::radians(piece.turn[axis]), around));
    }
    for (int i = 0; i < piece.count; ++i) {
        Mesh copy = shape;
        copy.Transform(glm::translate(glm::mat4(1), piece.at + piece.step * float(i)));
        all.Append(copy);
        if (piece.mirrored) all.Append(copy.Mirrored());
    }
    for (models::Face& face : all.faces) face.material = piece.material;
    return all;
}

// `turned` wins if both keys are there; with neither, the piece is a box, 1 m along each axis
// unless `size` says otherwise.
static Mesh PieceOf(const json& fields, const std::string& where) {
    if (fields.contains("turned")) return BuildPiece<TurnedPiece>(fields, where);
    return fields.contains("side") ? BuildPiece<SlicedPiece>(fields, where) : BuildPiece<BoxPiece>(fields, where);
}

/// What lies below, or faces the ground, sees little of the sky.
static float OpennessAt(vec3 position, vec3 normal) {
    // The two factors multiply: a face looking down at height 0 gets 0.1 * 0.35 = 0.035, one
    // looking up from about 1.1 m or higher gets 1.
    return std::clamp(0.55f + 0.45f * normal.y, 0.f, 1.f) * std::clamp(0.35f + position.y * 0.6f, 0.f, 1.f);
}

static std::vector<models::Surface> SurfacesOf(const Mesh& mesh, const glm::vec4& picture) {
    std::map<models::Material, models::Surface> surfaces;
    // Keyed by material too, because each surface counts its vertices from 0: a corner shared by
    // two materials is stored once in each.
    std::map<std::pair<models::Material, uint32_t>, uint32_t> known;
    for (const models::Face& face : mesh.faces) {
        models::Surface& surface = surfaces.try_emplace(face.material, models::Surface{.material = face.material}).first->second;
        for (const uint32_t corner : face.corners) {
            const auto [entry, isNew] = known.try_emplace({face.material, corner}, uint32_t(surface.positions.size()));
            surface.indices.push_back(entry->second);
            if (!isNew) continue;
            const vec3 position = mesh.positions[corner], normal = mesh.normals[corner];
            vec2 place(-1);                                   // outside of every picture
            if (picture.z > 0 && std::abs(normal.x) > 0.7f) {
                // With a front end of -2.4 and a length of 7.6, z = -2.4 gives 0 and z = -10 gives
                // 1; the foot gives 1 and the top 0. The flank that faces -x is flipped, since its
                // front end is on the right.
                place = {(picture.x - position.z) / picture.z, 1 - (position.y - picture.y) / picture.w};
                if (normal.x < 0) place.x = 1 - place.x;
            }
            surface.positions.push_back(position);
            surface.normals.push_back(normal);
            surface.coordinates.push_back(place);
            surface.openness.push_back(OpennessAt(position, normal));
        }
    }
    std::vector<models::Surface> list;
    for (auto& [material, surface] : surfaces) list.push_back(std::move(surface));
    return list;
}

/// A field whose value is none of a record: it is read on its own.
static json Taken(json& fields, const char* key) {
    // A missing key yields null, which iterates as an empty list, so `pieces` and `parts` may be
    // left out.
    const auto found = fields.is_object() ? fields.find(key) : fields.end();
    if (found == fields.end()) return {};
    json value = std::move(*found);
    fields.erase(found);
    return value;
}

namespace {

struct Place {
    vec3 at{0};
    glm::vec4 picture{0};

    void fields(Fields& f) { f("at", at)("picture", picture); }
};

} // namespace

// `fields` is a copy because `Taken` removes keys from it; what remains goes to `Place`.
static models::Node NodeOf(const std::string& name, json fields, const std::string& where) {
    const json pieces = Taken(fields, "pieces"), parts = Taken(fields, "parts");
    Place place;
    models::ReadDescription(fields, where, place);
    models::Node node{.name = name, .position = place.at};
    Mesh mesh;
    for (size_t i = 0; i < pieces.size(); ++i) mesh.Append(PieceOf(pieces[i], where + ": pieces " + std::to_string(i + 1)));
    if (!mesh.faces.empty()) node.surfaces = SurfacesOf(mesh, place.picture);
    for (const auto& [part, inner] : parts.items()) node.children.push_back(NodeOf(part, inner, where + ": " + part));
    return node;
}

models::Model BuildProp(const std::filesystem::path& description) {
    const json parts = models::ParseDescription(description);
    models::Model model{.name = description.stem().string(), .paint = vec3(0.5f)};
    for (const auto& [name, part] : parts.items()) model.nodes.push_back(NodeOf(name, part, description.string() + ": " + name));
    return model;
}

} // namespace props
