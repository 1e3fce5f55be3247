/*
 * Sets up one ring of corners per segment, joins neighbouring rings with two triangles for each
 * step of the line, then lets Mesh clean up and give the normals.
 */
#include "tools/models/Lathe.h"
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace models {

Mesh Lathe(const std::vector<glm::vec2>& line, int segments, Piece piece, Material material) {
    Mesh mesh;
    for (int i = 0; i < segments; ++i) {
        float angle = float(i) / float(segments) * glm::two_pi<float>();
        for (glm::vec2 point : line) mesh.positions.emplace_back(point.x, point.y * std::cos(angle), point.y * std::sin(angle));
    }
    // Remove moves normals along with positions, so they need a place before Smooth works out
    // their values.
    mesh.normals.resize(mesh.positions.size());
    auto count = uint32_t(line.size());
    for (uint32_t i = 0; i < uint32_t(segments); ++i) {
        // The last ring joins the first again, so the surface closes without doubled corners.
        uint32_t next = (i + 1) % uint32_t(segments);
        for (uint32_t k = 0; k + 1 < count; ++k) {
            uint32_t a = i * count + k;
            uint32_t b = next * count + k;
            mesh.faces.push_back({{a, b, a + 1}, piece, material});
            mesh.faces.push_back({{a + 1, b, b + 1}, piece, material});
        }
    }
    mesh.Remove([&](const Face& face) { return glm::length(mesh.FlatNormal(face)) < 1e-10f; });   // where the line meets the axis
    mesh.Smooth(40);
    return mesh;
}

} // namespace models
