/*
 * Measures how much of the sky each corner sees by drawing the car's depth from many directions in
 * the upper half. First the tree of nodes is flattened into corners in the car's space and a list
 * of triangles that throw shade. Then each direction gets its own map, against which all corners
 * are tested. The weighted share of directions that reach a corner is written back through the
 * pointer kept with it.
 */
#include "tools/models/Openness.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace models {

static constexpr int openSkyDirections = 96;
static constexpr int openMapSize = 320;
static constexpr float openMapReach = 2.9f;                   // metres from the car's middle to the edge of a map

namespace {

struct OpenCorner {
    glm::vec3 position;
    glm::vec3 normal;
    // Points into the surface's own list, so neither that list nor the surfaces may be moved until
    // the results are written.
    float* openness;
    bool isDark;                                              // throws on little of the light that reaches it
};

// The car as seen from one direction: the distance to what lies foremost, in metres.
class OpenMap {
public:
    explicit OpenMap(glm::vec3 towardsLight) : m_Towards(towardsLight) {
        // The cross product shrinks to nothing when both directions agree, so for light from
        // nearly overhead the x axis takes the place of y.
        m_Right = glm::normalize(glm::cross(std::abs(m_Towards.y) < 0.9f ? glm::vec3(0, 1, 0) : glm::vec3(1, 0, 0), m_Towards));
        m_Up = glm::cross(m_Towards, m_Right);
    }

    void Draw(const std::vector<glm::vec3>& triangles) {
        for (size_t i = 0; i + 2 < triangles.size(); i += 3)
            DrawTriangle(Place(triangles[i]), Place(triangles[i + 1]), Place(triangles[i + 2]));
    }

    bool Sees(glm::vec3 position) const {
        glm::vec3 at = Place(position);
        // Positions beyond the map are judged by the pixel at its edge.
        int x = std::clamp(int(at.x), 0, openMapSize - 1);
        int y = std::clamp(int(at.y), 0, openMapSize - 1);
        // Allows 2 cm, since a pixel holds a single height and a slanted surface would otherwise
        // shade itself.
        return at.z > m_Heights[size_t(y * openMapSize + x)] - 0.02f;
    }

private:
    // Pixels, and metres towards the light.
    glm::vec3 Place(glm::vec3 position) const {
        // 160 pixels for 2.9 m make about 55 to the metre, so one pixel covers roughly 18 mm.
        constexpr float pixels = openMapSize / 2 / openMapReach;
        // Puts the middle of the map 0.6 m above the ground. Drawing and asking both pass through
        // here, so their heights stay comparable.
        position.y -= 0.6f;
        return {glm::dot(position, m_Right) * pixels + openMapSize / 2, glm::dot(position, m_Up) * pixels + openMapSize / 2,
                glm::dot(position, m_Towards)};
    }

    void DrawTriangle(glm::vec3 a, glm::vec3 b, glm::vec3 c) {
        // Twice the area, with a sign that depends on the winding. u and v are divided by it, so
        // triangles count from either side.
        float area = (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
        if (std::abs(area) < 1e-6f) return;
        int left = std::max(int(std::min({a.x, b.x, c.x})), 0);
        int right = std::min(int(std::max({a.x, b.x, c.x})), openMapSize - 1);
        int low = std::max(int(std::min({a.y, b.y, c.y})), 0);
        int high = std::min(int(std::max({a.y, b.y, c.y})), openMapSize - 1);
        for (int y = low; y <= high; ++y) {
            for (int x = left; x <= right; ++x) {
                float px = float(x) + 0.5f;
                float py = float(y) + 0.5f;
                float u = ((px - a.x) * (c.y - a.y) - (py - a.y) * (c.x - a.x)) / area;
                float v = ((b.x - a.x) * (py - a.y) - (b.y - a.y) * (px - a.x)) / area;
                if (u >= 0 && v >= 0 && u + v <= 1) {
                    float& height = m_Heights[size_t(y * openMapSize + x)];
                    // The greatest height towards the light wins, whatever the order of the
                    // triangles. Pixels never drawn stay at -1e9, and everything is visible there.
                    height = std::max(height, a.z + u * (b.z - a.z) + v * (c.z - a.z));
                }
            }
        }
    }

    glm::vec3 m_Towards, m_Right, m_Up;
    std::vector<float> m_Heights = std::vector<float>(size_t(openMapSize) * openMapSize, -1e9f);
};

} // namespace

// What the player can take off leaves no shade behind.
static bool ComesOff(const Node& node) { return node.name == Name(Piece::Spoiler) || node.name == Name(Piece::RoofScoop); }

static void GatherOpenCorners(Node& node, const glm::mat4& above, std::vector<OpenCorner>& corners, std::vector<glm::vec3>& triangles) {
    glm::mat4 toCar = glm::translate(above, node.position) * glm::mat4_cast(node.rotation);
    for (Surface& surface : node.surfaces) {
        // The list gets its full size before pointers into it are taken.
        surface.openness.assign(surface.positions.size(), 1);
        size_t first = corners.size();
        const bool isDark = surface.material == Material::BlackMatte || surface.material == Material::Grille;
        for (size_t i = 0; i < surface.positions.size(); ++i) {
            corners.push_back({glm::vec3(toCar * glm::vec4(surface.positions[i], 1)), glm::mat3(toCar) * surface.normals[i],
                               &surface.openness[i], isDark});
        }
        // Such surfaces throw no shade, but their corners are already listed above and so still
        // receive a value.
        if (IsGlass(surface.material) || surface.material == Material::LampGlass || ComesOff(node)) continue;
        // Indices count from the surface's first corner, which is number `first` in the common
        // list.
        for (uint32_t index : surface.indices) triangles.push_back(corners[first + index].position);
    }
    for (Node& child : node.children) GatherOpenCorners(child, toCar, corners, triangles);
}

// Evenly spread over the upper half of all directions.
static glm::vec3 OpenSkyDirection(int index) {
    // Equal steps in height cut a sphere into bands of equal area, so no part of the sky gets too
    // many directions. They run from about 0.005 to 0.995.
    float height = (float(index) + 0.5f) / openSkyDirections;
    float turn = float(index) * 2.39996323f;
    // Chosen so that the direction has length 1.
    float flat = std::sqrt(1 - height * height);
    return {flat * std::cos(turn), height, flat * std::sin(turn)};
}

void MeasureOpenness(Model& model) {
    std::vector<OpenCorner> corners;
    std::vector<glm::vec3> triangles;
    for (Node& node : model.nodes) GatherOpenCorners(node, glm::mat4(1), corners, triangles);
    std::vector<float> seen(corners.size());
    // Starts just above zero so that the division below is always possible.
    std::vector<float> all(corners.size(), 1e-4f);
    for (int i = 0; i < openSkyDirections; ++i) {
        glm::vec3 direction = OpenSkyDirection(i);
        OpenMap map(direction);
        map.Draw(triangles);
        for (size_t k = 0; k < corners.size(); ++k) {
            float facing = glm::dot(corners[k].normal, direction) + 0.15f;   // a little light also comes round the edge
            if (facing > 0) {
                all[k] += facing;
                // Asks from 12 mm above the surface, which keeps the corner clear of its own
                // triangles. Blocked directions still count in `all`.
                seen[k] += map.Sees(corners[k].position + corners[k].normal * 0.012f) ? facing : 0;
            }
        }
    }
    for (size_t k = 0; k < corners.size(); ++k) {
        // A normal pointing straight down still gathers about 1.08 from the 14 lowest directions,
        // enough for a real share; 0.25 is for corners with hardly any weight.
        const float open = all[k] > 0.5f ? seen[k] / all[k] : 0.25f;
        *corners[k].openness = corners[k].isDark ? open * open : open;
    }
}

} // namespace models
