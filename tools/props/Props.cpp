#include "tools/props/Props.h"
#include "tools/models/FieldReader.h"
#include "tools/models/Lathe.h"
#include "tools/props/Block.h"
#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <optional>

namespace props {

using glm::vec2;
using glm::vec3;
using models::FieldReader;
using models::Mesh;

static Mesh ShapeOf(FieldReader& fields) {
    if (fields.Find("turned")) {
        std::vector<vec2> line;
        fields("turned", line);
        Mesh mesh = models::Lathe(line, 24, models::Piece::Body, models::Material::Paint);
        const auto* axis = fields.Find("axis");
        if (axis && *axis == "y") mesh.Transform(glm::rotate(glm::mat4(1), glm::radians(90.f), {0, 0, 1}));
        if (axis && *axis == "z") mesh.Transform(glm::rotate(glm::mat4(1), glm::radians(-90.f), {0, 1, 0}));
        return mesh;
    }
    Block block;
    if (fields.Find("size")) {
        vec3 size(1);
        fields("size", size);
        const vec2 half(size.z / 2, size.y / 2);
        block.outline = {{half.x, -half.y}, {half.x, half.y}, {-half.x, half.y}, {-half.x, -half.y}};
        block.width = size.x;
        block.bevel = std::min(0.02f, std::min(size.x, std::min(size.y, size.z)) * 0.3f);
    } else {
        fields("side", block.outline);
        fields("width", block.width);
    }
    fields("bevel", block.bevel);
    fields("round", block.round);
    fields("narrow", block.narrow);
    return MakeBlock(block);
}

static Mesh PieceOf(const FieldReader::Json& json, const std::string& where) {
    FieldReader fields(json, where);
    Mesh shape = ShapeOf(fields), all;
    vec3 at(0), step(0), turn(0);
    int count = 1;
    bool isMirrored = false;
    models::Material material = models::Material::Paint;
    fields("at", at);
    fields("turn", turn);
    fields("count", count);
    fields("step", step);
    fields("mirrored", isMirrored);
    fields("material", material);
    fields.Finish();
    for (const int axis : {2, 1, 0}) {
        vec3 around(0);
        around[axis] = 1;
        shape.Transform(glm::rotate(glm::mat4(1), glm::radians(turn[axis]), around));
    }
    for (int i = 0; i < count; ++i) {
        Mesh copy = shape;
        copy.Transform(glm::translate(glm::mat4(1), at + step * float(i)));
        all.Append(copy);
        if (isMirrored) all.Append(copy.Mirrored());
    }
    for (models::Face& face : all.faces) face.material = material;
    return all;
}

/// What lies below, or faces the ground, sees little of the sky.
static float OpennessAt(vec3 position, vec3 normal) {
    return std::clamp(0.55f + 0.45f * normal.y, 0.f, 1.f) * std::clamp(0.35f + position.y * 0.6f, 0.f, 1.f);
}

static std::vector<models::Surface> SurfacesOf(const Mesh& mesh, const std::optional<glm::vec4>& picture) {
    std::map<models::Material, models::Surface> surfaces;
    std::map<std::pair<models::Material, uint32_t>, uint32_t> known;
    for (const models::Face& face : mesh.faces) {
        models::Surface& surface = surfaces.try_emplace(face.material, models::Surface{.material = face.material}).first->second;
        for (const uint32_t corner : face.corners) {
            const auto [entry, isNew] = known.try_emplace({face.material, corner}, uint32_t(surface.positions.size()));
            surface.indices.push_back(entry->second);
            if (!isNew) continue;
            const vec3 position = mesh.positions[corner], normal = mesh.normals[corner];
            vec2 place(-1);                                   // outside of every picture
            if (picture && std::abs(normal.x) > 0.7f) {
                place = {(picture->x - position.z) / picture->z, 1 - (position.y - picture->y) / picture->w};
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

static models::Node NodeOf(const std::string& name, const FieldReader::Json& json, const std::string& where) {
    FieldReader fields(json, where);
    models::Node node{.name = name};
    fields("at", node.position);
    std::vector<float> span;
    if (fields.Find("picture")) fields("picture", span);
    if (!span.empty() && span.size() != 4) throw std::runtime_error(where + ": picture needs 4 numbers");
    Mesh mesh;
    if (const auto* pieces = fields.Find("pieces"))
        for (size_t i = 0; i < pieces->size(); ++i) mesh.Append(PieceOf((*pieces)[i], where + ": pieces " + std::to_string(i + 1)));
    if (!mesh.faces.empty())
        node.surfaces = SurfacesOf(mesh, span.empty() ? std::nullopt : std::optional(glm::vec4(span[0], span[1], span[2], span[3])));
    if (const auto* parts = fields.Find("parts"))
        for (const auto& [part, inner] : parts->items()) node.children.push_back(NodeOf(part, inner, where + ": " + part));
    fields.Finish();
    return node;
}

models::Model BuildProp(const std::filesystem::path& description) {
    const FieldReader::Json json = models::ParseFields(description);
    models::Model model{.name = description.stem().string(), .paint = vec3(0.5f)};
    for (const auto& [name, part] : json.items()) model.nodes.push_back(NodeOf(name, part, description.string() + ": " + name));
    return model;
}

} // namespace props
