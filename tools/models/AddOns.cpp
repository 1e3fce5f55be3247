#include "tools/models/AddOns.h"
#include "tools/models/Contour.h"
#include "tools/models/Lathe.h"
#include "tools/models/Simplify.h"
#include <algorithm>
#include <cmath>

namespace models {

Mesh BuildWing(const WingDescription& wing, Quality quality) {
    Solid solid = [&](glm::vec3 p) {
        p.x = std::abs(p.x);
        float up = p.y - wing.height;
        float along = p.z - wing.z;
        float t = std::clamp(0.5f - along / wing.chord, 0.f, 1.f);   // 0 at the leading edge
        float curve = 0.25f * wing.chord * (t * t - 0.3f) - 0.05f * p.x * p.x;
        float half = wing.chord * (0.06f + 0.09f * t * (1 - t));
        float blade = SmoothMax(std::abs(up - curve) - half, std::abs(along) - wing.chord / 2, 0.012f);
        blade = SmoothMax(blade, p.x - wing.halfWidth, 0.006f);
        float leg = std::abs(p.x - wing.halfWidth * 0.6f) - 0.009f;
        leg = SmoothMax(leg, std::abs(along - 0.02f + 0.5f * up) - 0.05f, 0.006f);
        blade = std::min(blade, std::max({leg, up, -wing.legs - up}));
        if (wing.plates == 0) return blade;
        // Upright ends: thin, lower at the front, leaning back.
        const float low = up + wing.plates * 0.35f, high = up - wing.plates * (0.75f - 1.1f * along / wing.chord);
        float plate = SmoothMax(std::abs(p.x - wing.halfWidth) - 0.005f, std::max(-low - wing.plates * 0.3f, high), 0.006f);
        plate = SmoothMax(plate, std::abs(along + 0.35f * up) - wing.chord * 0.52f, 0.008f);
        return SmoothMin(blade, plate, 0.005f);
    };
    glm::vec3 low(-0.02f, wing.height - wing.legs - 0.05f, wing.z - 0.3f);
    glm::vec3 high(wing.halfWidth + 0.1f, wing.height + 0.15f, wing.z + 0.4f);
    Mesh mesh = Contour(solid, low, high, 0.006f);
    for (glm::vec3& place : mesh.positions)
        if (std::abs(place.x) < 0.0031f) place.x = 0;         // both halves meet
    mesh.Remove([&](const Face& face) { return mesh.Centre(face).x < 0; });
    Simplify(mesh, Triangles(quality, 1000));
    mesh.Tag(Piece::Spoiler, wing.material);
    mesh.Append(mesh.Mirrored());
    return mesh;
}

Mesh BuildScoop(const ScoopDescription& scoop, const Solid& skin, float roof, Quality quality) {
    constexpr float root = 0.03f;                             // it begins below the skin
    Solid solid = [&](glm::vec3 p) {
        float aboveSkin = skin(p);
        float back = (scoop.z - p.z) / scoop.length;          // 0 at the mouth, 1 where it sinks into the roof
        float over = aboveSkin - scoop.height * (1 - back * back);
        float side = std::abs(p.x) - scoop.halfWidth * (1 - 0.25f * back);
        float outer = SmoothMax(SmoothMax(over, side, 0.025f), p.z - scoop.z + 0.4f * (p.y - roof), 0.004f);
        float inner = SmoothMax(SmoothMax(over + 0.009f, side + 0.012f, 0.02f), scoop.z - 0.12f - p.z, 0.01f);
        return std::max(SmoothMax(outer, -inner, 0.003f), -aboveSkin - root);
    };
    glm::vec3 low(-0.3f, roof - 0.3f, scoop.z - scoop.length - 0.1f);
    glm::vec3 high(0.3f, roof + 0.15f, scoop.z + 0.1f);
    Mesh mesh = Contour(solid, low, high, 0.009f);
    Simplify(mesh, Triangles(quality, 900));
    mesh.Tag(Piece::RoofScoop, Material::PaintPlain);
    return mesh;
}

Mesh BuildPipe(float radius, Quality quality) {
    const int segments = Segments(quality, 36);
    const float r = radius;
    if (quality == Quality::Race) {
        Mesh mesh = Lathe({{-0.12f, r}, {0, r}, {-0.01f, r - 0.009f}}, segments, Piece::Exhaust, Material::Pipe);
        mesh.Append(Lathe({{-0.01f, r - 0.009f}, {-0.02f, 0}}, segments, Piece::Exhaust, Material::Gap));
        return mesh;
    }
    const std::vector<glm::vec2> tube{{-0.15f, r}, {-0.004f, r}, {0, r - 0.004f}, {-0.004f, r - 0.008f}, {-0.03f, r - 0.009f}};
    const std::vector<glm::vec2> hole{{-0.03f, r - 0.009f}, {-0.034f, r - 0.01f}, {-0.035f, 0}};
    Mesh mesh = Lathe(tube, segments, Piece::Exhaust, Material::Pipe);
    mesh.Append(Lathe(hole, segments, Piece::Exhaust, Material::Gap));
    return mesh;
}

} // namespace models
