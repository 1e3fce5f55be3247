/*
 * Keeps triangle meshes whole while they are joined, cut, mirrored, moved and smoothed. Faces
 * refer to corners by index, so whatever adds, drops or splits corners also renumbers the faces.
 * Positions and normals run side by side, and `lines` is either empty or just as long. Smooth
 * rebuilds the corners from the faces alone, so it belongs after changes of shape.
 */
#include "tools/models/Mesh.h"
#include <algorithm>
#include <cmath>

namespace models {

void Mesh::Append(const Mesh& other) {
    auto base = uint32_t(positions.size());
    if (!lines.empty() || !other.lines.empty()) {
        // Once either mesh has shut lines, corners without them get 1, the far end of the reach.
        // With 4 plain corners here and 3 marked ones there, the list grows to four ones and then
        // takes the 3 values.
        lines.resize(base, 1);
        lines.insert(lines.end(), other.lines.begin(), other.lines.end());
        lines.resize(base + other.positions.size(), 1);
    }
    positions.insert(positions.end(), other.positions.begin(), other.positions.end());
    normals.insert(normals.end(), other.normals.begin(), other.normals.end());
    faces.reserve(faces.size() + other.faces.size());
    for (Face face : other.faces) {
        for (uint32_t& corner : face.corners) corner += base;
        faces.push_back(face);
    }
}

void Mesh::Tag(Piece piece, Material material) {
    for (Face& face : faces) {
        face.piece = piece;
        face.material = material;
    }
}

// Expects as many normals as positions, because both are moved down together.
void Mesh::Remove(const std::function<bool(const Face&)>& unwanted) {
    constexpr uint32_t unused = ~0u;
    std::erase_if(faces, unwanted);
    std::vector<uint32_t> moved(positions.size(), unused);
    for (const Face& face : faces)
        for (uint32_t corner : face.corners) moved[corner] = 0;
    uint32_t count = 0;
    for (uint32_t i = 0; i < moved.size(); ++i) {
        if (moved[i] != unused) {
            positions[count] = positions[i];
            normals[count] = normals[i];
            if (!lines.empty()) lines[count] = lines[i];
            // First a mere mark, now the corner's new index. With corners 0 and 2 of three in use,
            // `moved` becomes 0, unused, 1. As count never passes i, nothing is overwritten before
            // it has been copied.
            moved[i] = count++;
        }
    }
    positions.resize(count);
    normals.resize(count);
    if (!lines.empty()) lines.resize(count);
    for (Face& face : faces)
        for (uint32_t& corner : face.corners) corner = moved[corner];
}

glm::vec3 Mesh::Centre(const Face& face) const {
    return (positions[face.corners[0]] + positions[face.corners[1]] + positions[face.corners[2]]) / 3.f;
}

glm::vec3 Mesh::FlatNormal(const Face& face) const {
    glm::vec3 at = positions[face.corners[0]];
    return glm::cross(positions[face.corners[1]] - at, positions[face.corners[2]] - at);
}

Mesh Mesh::Mirrored() const {
    Mesh copy = *this;
    for (glm::vec3& position : copy.positions) position.x = -position.x;
    for (glm::vec3& normal : copy.normals) normal.x = -normal.x;
    for (Face& face : copy.faces) {
        // Mirroring turns the winding round; the swap turns it back, so FlatNormal keeps pointing
        // to the same side of the surface.
        std::swap(face.corners[1], face.corners[2]);
        // These lines exist only on the left side, and the copy of a left part lies on the right.
        if (face.line == ShutLine::InsideLeft || face.line == ShutLine::OutsideLeft) face.line = ShutLine::None;
    }
    return copy;
}

void Mesh::Transform(const glm::mat4& rigid) {
    for (glm::vec3& position : positions) position = glm::vec3(rigid * glm::vec4(position, 1));
    // Normals turn with the same matrix, which holds only for rotations and shifts; scaling would
    // change their length or tilt them.
    for (glm::vec3& normal : normals) normal = glm::mat3(rigid) * normal;
}

void Mesh::Smooth(float angle) {
    std::vector<glm::vec3> flat(faces.size());
    std::vector<std::vector<uint32_t>> around(positions.size());
    for (uint32_t f = 0; f < faces.size(); ++f) {
        flat[f] = FlatNormal(faces[f]);
        for (uint32_t corner : faces[f].corners) around[corner].push_back(f);
    }
    const float limit = std::cos(glm::radians(angle));
    auto normalAt = [&](uint32_t corner, uint32_t f) {
        glm::vec3 own = flat[f] / std::max(glm::length(flat[f]), 1e-12f);
        glm::vec3 sum(0);
        for (uint32_t other : around[corner])
            if (glm::dot(own, flat[other]) >= limit * glm::length(flat[other])) sum += flat[other];
        // Points up where only faces without area meet, since there is no direction to normalise.
        return glm::length(sum) > 1e-12f ? glm::normalize(sum) : glm::vec3(0, 1, 0);
    };
    Mesh result;
    result.faces = faces;
    for (uint32_t corner = 0; corner < positions.size(); ++corner) {
        auto first = uint32_t(result.positions.size());
        for (uint32_t f : around[corner]) {
            glm::vec3 normal = normalAt(corner, f);
            // Looks only among the copies made of this corner. Faces with nearly the same normal
            // share one; at the corner of a box, with a limit of 40 degrees, three copies arise.
            uint32_t index = first;
            while (index < result.normals.size() && glm::dot(result.normals[index], normal) <= 0.9999f) ++index;
            if (index == result.normals.size()) {
                result.positions.push_back(positions[corner]);
                result.normals.push_back(normal);
                if (!lines.empty()) result.lines.push_back(lines[corner]);
            }
            // Compares with the old faces, because those in `result` may already hold new numbers.
            for (size_t k = 0; k < 3; ++k)
                if (faces[f].corners[k] == corner) result.faces[f].corners[k] = index;
        }
    }
    *this = std::move(result);
}

} // namespace models
