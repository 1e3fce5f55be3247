#include "tools/models/AeroBuilder.h"

#include <algorithm>
#include <cmath>

#include "tools/models/Contour.h"
#include "tools/models/Simplify.h"

namespace models {

Mesh AeroBuilder::Build() const {
    Mesh all;
    for (const BladeDescription& blade : m_Car.blades) {
        all.Append(Blade(blade));
    }
    if (m_Car.wing.chord > 0) {
        all.Append(Wing());
    }
    if (m_Car.scoop.length > 0) {
        all.Append(Scoop());
    }
    if (m_Car.roofSpoiler.length > 0) {
        all.Append(RoofSpoiler());
    }
    return all;
}

Mesh AeroBuilder::Blade(const BladeDescription& blade) const {
    constexpr float thickness = 0.02f;
    constexpr float outlineHeight = 0.27f;   // the blade follows the body's outline up there
    Solid solid = [&](glm::vec3 p) {
        p.x = std::abs(p.x);
        float out = m_Shape.LowerBody({p.x, outlineHeight, p.z}) - blade.overhang;
        float ends = std::max(blade.from - p.z, p.z - blade.to);
        return SmoothMax(SmoothMax(out, ends, 0.03f), std::abs(p.y - blade.height) - thickness / 2, 0.005f);
    };
    glm::vec3 low(-1.1f, blade.height - 0.03f, blade.from - 0.05f);
    glm::vec3 high(1.1f, blade.height + 0.03f, blade.to + 0.05f);
    Mesh mesh = Contour(solid, low, high, 0.012f);
    Simplify(mesh, Triangles(m_Quality, 700));
    mesh.Tag(blade.piece, Material::Carbon);
    return mesh;
}

Mesh AeroBuilder::Wing() const {
    constexpr float legs = 0.3f;   // they reach down this far
    const WingDescription& wing = m_Car.wing;
    Solid solid = [&](glm::vec3 p) {
        p.x = std::abs(p.x);
        float up = p.y - wing.height;
        float along = p.z - wing.z;
        float t = std::clamp(0.5f - along / wing.chord, 0.f, 1.f);   // 0 at the leading edge
        float curve = 0.25f * wing.chord * (t * t - 0.3f) - 0.05f * p.x * p.x;
        float half = wing.chord * (0.06f + 0.09f * t * (1 - t));
        float blade = SmoothMax(std::abs(up - curve) - half, std::abs(along) - wing.chord / 2, 0.012f);
        blade = SmoothMax(blade, p.x - wing.halfWidth, 0.006f);
        float plate = SmoothMax(std::abs(p.x - wing.halfWidth) - 0.008f, std::abs(up) - 0.07f, 0.02f);
        plate = SmoothMax(plate, std::abs(along) - wing.chord * 0.55f, 0.03f);
        float leg = std::abs(p.x - wing.halfWidth * 0.6f) - 0.009f;
        leg = SmoothMax(leg, std::abs(along - 0.02f + 0.5f * up) - 0.05f, 0.006f);
        return SmoothMin(std::min(blade, std::max({leg, up, -legs - up})), plate, 0.005f);
    };
    Mesh mesh = Contour(solid, {-0.02f, wing.height - legs, wing.z - 0.3f}, {1.f, wing.height + 0.15f, wing.z + 0.4f}, 0.006f);
    mesh.Remove([&](const Face& face) { return mesh.Centre(face).x < 0; });
    Simplify(mesh, Triangles(m_Quality, 1000));
    mesh.Tag(Piece::Spoiler, Material::Carbon);
    mesh.Append(mesh.Mirrored());
    return mesh;
}

Mesh AeroBuilder::RoofSpoiler() const {
    const RoofSpoilerDescription& spoiler = m_Car.roofSpoiler;
    const float height = m_Car.roof(spoiler.z);
    Solid solid = [&](glm::vec3 p) {
        p.x = std::abs(p.x);
        float back = spoiler.z - p.z - 0.12f * p.x * p.x;
        float top = height + 0.008f - 0.08f * p.x * p.x - spoiler.drop * back;
        float thickness = 0.05f - 0.035f * back / spoiler.length;
        float flat = std::abs(p.y - top + thickness / 2) - thickness / 2;
        float blade = SmoothMax(flat, std::abs(back - spoiler.length / 2) - spoiler.length / 2, 0.006f);
        return SmoothMax(blade, m_Shape.CabinSide({p.x, height, p.z}) + 0.02f, 0.02f);
    };
    glm::vec3 low(-0.9f, height - 0.2f, spoiler.z - spoiler.length - 0.1f);
    glm::vec3 high(0.9f, height + 0.05f, spoiler.z + 0.1f);
    Mesh mesh = Contour(solid, low, high, 0.01f);
    Simplify(mesh, Triangles(m_Quality, 800));
    mesh.Tag(Piece::Spoiler, Material::Paint);
    return mesh;
}

Mesh AeroBuilder::Scoop() const {
    const ScoopDescription& scoop = m_Car.scoop;
    const float roof = m_Car.roof(scoop.z);
    Solid solid = [&](glm::vec3 p) {
        float skin = m_Shape.Distance(p);
        float back = (scoop.z - p.z) / scoop.length;   // 0 at the mouth, 1 where it sinks into the roof
        float over = skin - scoop.height * (1 - back * back);
        float side = std::abs(p.x) - scoop.halfWidth * (1 - 0.25f * back);
        float outer = SmoothMax(SmoothMax(over, side, 0.025f), p.z - scoop.z + 0.4f * (p.y - roof), 0.004f);
        float inner = SmoothMax(SmoothMax(over + 0.009f, side + 0.012f, 0.02f), scoop.z - 0.12f - p.z, 0.01f);
        return std::max(SmoothMax(outer, -inner, 0.003f), -skin - 0.02f);
    };
    Mesh mesh = Contour(solid, {-0.3f, roof - 0.3f, scoop.z - scoop.length - 0.1f}, {0.3f, roof + 0.15f, scoop.z + 0.1f}, 0.009f);
    Simplify(mesh, Triangles(m_Quality, 900));
    mesh.Tag(Piece::RoofScoop, Material::Carbon);
    return mesh;
}

}
