#include "tools/models/AeroBuilder.h"
#include "tools/models/AddOns.h"
#include "tools/models/Contour.h"
#include "tools/models/Simplify.h"
#include <algorithm>
#include <cmath>

namespace models {

Mesh AeroBuilder::Build() const {
    Mesh all;
    for (const BladeDescription& blade : m_Car.blades) all.Append(Blade(blade));
    if (m_Car.wing.chord > 0) all.Append(BuildWing(m_Car.wing, m_Quality));
    if (m_Car.scoop.length > 0) {
        Solid skin = [this](glm::vec3 p) { return m_Shape.Distance(p); };
        all.Append(BuildScoop(m_Car.scoop, skin, m_Car.roof(m_Car.scoop.z), m_Quality));
    }
    if (m_Car.roofSpoiler.length > 0) all.Append(RoofSpoiler());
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

} // namespace models
