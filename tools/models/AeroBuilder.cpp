#include "tools/models/AeroBuilder.h"
#include "tools/models/AddOns.h"
#include "tools/models/Contour.h"
#include "tools/models/Simplify.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace models {

Mesh AeroBuilder::Build() const {
    Mesh all;
    for (const BladeDescription& blade : m_Car.blades)
        if (m_Car.Makes(blade.piece)) all.Append(Blade(blade));
    if (m_Car.wing.chord > 0 && m_Car.Makes(Piece::Spoiler)) all.Append(BuildWing(m_Car.wing, m_Quality));
    if (m_Car.scoop.length > 0 && m_Car.Makes(Piece::RoofScoop)) {
        const Solid skin = [this](glm::vec3 p) { return m_Shape.Distance(p); };
        all.Append(BuildScoop(m_Car.scoop, skin, m_Car.roof(m_Car.scoop.z), m_Quality));
    }
    if (m_Car.roofSpoiler.length > 0 && m_Car.Makes(Piece::Spoiler)) all.Append(RoofSpoiler());
    return all;
}

/// Where the body's outline, seen from above, is `out` metres inside; left side, from the back to the front.
std::vector<glm::vec2> AeroBuilder::Path(const BladeDescription& blade) const {
    constexpr float outlineHeight = 0.27f, step = 0.07f, farthest = 3;   // the blade follows the outline up there
    const auto isOutside = [&](glm::vec2 at) { return m_Shape.LowerBody({at.x, outlineHeight, at.y}) > blade.overhang; };
    const auto find = [&](glm::vec2 from, glm::vec2 way) {
        float near = 0, far = farthest;
        for (int i = 0; i < 18; ++i) (isOutside(from + way * (near + far) / 2.f) ? far : near) = (near + far) / 2;
        return from + way * near;
    };
    const bool roundNose = isOutside({0, blade.to}), roundTail = isOutside({0, blade.from});
    std::vector<glm::vec2> path;
    const int count = m_Quality == Quality::Show ? int((blade.to - blade.from) / step) + 2 : 6;
    if (!roundNose && !roundTail) {
        for (int i = 0; i <= count; ++i) {                    // a skirt runs straight, whatever the fenders beside it do
            const float z = glm::mix(blade.from, blade.to, float(i) / float(count)), low = m_Car.sill(z);
            path.emplace_back(m_Car.width(z) - m_Car.section((outlineHeight - low) / (m_Car.crest(z) - low)) + blade.overhang, z);
        }
        return path;
    }
    const float start = roundNose ? blade.from : blade.to, ahead = roundNose ? 1 : -1;
    const int turns = m_Quality == Quality::Show ? 26 : 10;
    for (int i = 0; i <= turns; ++i) {
        const float angle = float(i) / float(turns) * glm::half_pi<float>();
        path.push_back(find({0, start}, {std::cos(angle), std::sin(angle) * ahead}));
    }
    path.back().x = 0;
    if (roundTail) std::reverse(path.begin(), path.end());
    return path;
}

/// A plate with a bevelled edge, or one bent upwards; its inner edge hides below the body.
Mesh AeroBuilder::Blade(const BladeDescription& blade) const {
    constexpr float half = 0.009f, bevel = 0.004f, depth = 0.16f;
    std::vector<glm::vec2> section{{-depth, half}, {-bevel, half}, {0, half - bevel}, {0, bevel - half}, {-bevel, -half}, {-depth, -half}};
    if (blade.lip > 0)
        section = {{-depth, half},
                   {-0.016f, half},
                   {-0.007f, half + blade.lip - bevel},
                   {-0.004f, half + blade.lip},
                   {0, half + blade.lip - bevel},
                   {0, -half},
                   {-depth, -half}};
    const std::vector<glm::vec2> path = Path(blade);
    const auto sides = uint32_t(section.size());
    Mesh mesh;
    const auto add = [&](uint32_t a, uint32_t b, uint32_t c) { mesh.faces.push_back({{a, b, c}, blade.piece, Material::Kit}); };
    for (size_t i = 0; i < path.size(); ++i) {
        const glm::vec2 along = path[std::min(i + 1, path.size() - 1)] - path[i > 0 ? i - 1 : 0];
        glm::vec2 out = glm::normalize(glm::vec2(along.y, -along.x));
        if (path[i].x == 0) out = {0, out.y > 0 ? 1 : -1};
        else if (i == 0 || i + 1 == path.size()) out = {1, 0};   // a free end stays clear of the wheel beside it
        for (glm::vec2 corner : section) {
            const glm::vec2 at = path[i] + out * corner.x;
            mesh.positions.emplace_back(std::max(at.x, 0.f), blade.height + corner.y, std::clamp(at.y, blade.from, blade.to));
        }
    }
    mesh.normals.resize(mesh.positions.size());
    for (uint32_t row = 0; row + sides < uint32_t(mesh.positions.size()); row += sides) {
        for (uint32_t k = 0; k < sides; ++k) {
            const uint32_t a = row + k, b = row + (k + 1) % sides;
            add(a, a + sides, b);
            add(b, a + sides, b + sides);
        }
    }
    const auto last = uint32_t(mesh.positions.size()) - sides;
    for (uint32_t k = 1; k + 1 < sides; ++k) {
        if (path.front().x > 0) add(0, k, k + 1);
        if (path.back().x > 0) add(last, last + k + 1, last + k);
    }
    mesh.Smooth(30);
    if (blade.plates > 0) {
        const bool isFirst = path.back().x == 0;              // the free end; skirts have theirs at the front
        const glm::vec2 end = isFirst ? path.front() : path.back(), next = isFirst ? path[2] : path[path.size() - 3];
        mesh.Append(EndPlate(blade, end, glm::normalize(next - end)));
    }
    mesh.Append(mesh.Mirrored());
    return mesh;
}

/// An upright fin on a blade's free end.
Mesh AeroBuilder::EndPlate(const BladeDescription& blade, glm::vec2 at, glm::vec2 along) {
    constexpr float half = 0.005f, length = 0.15f;
    const float top = blade.height + blade.plates;
    const glm::vec2 outline[] = {
        {0, blade.height - 0.01f}, {0, top - 0.015f}, {0.03f, top}, {length, blade.height + 0.02f}, {length, blade.height - 0.01f}};
    Mesh mesh;
    for (float side : {half, -half})
        for (glm::vec2 corner : outline) {
            const glm::vec2 place = at + along * corner.x;
            mesh.positions.emplace_back(place.x - half + side, corner.y, place.y);
        }
    mesh.normals.resize(mesh.positions.size());
    constexpr auto count = uint32_t(std::size(outline));
    const auto add = [&](uint32_t a, uint32_t b, uint32_t c) {
        if (along.y > 0) std::swap(b, c);
        mesh.faces.push_back({{a, b, c}, blade.piece, Material::Kit});
    };
    for (uint32_t k = 0; k < count; ++k) {
        const uint32_t next = (k + 1) % count;
        add(k, k + count, next);
        add(next, k + count, next + count);
        if (k > 0 && k + 1 < count) {
            add(0, k, k + 1);
            add(count, count + k + 1, count + k);
        }
    }
    mesh.Smooth(30);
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
    mesh.Tag(Piece::Spoiler, Material::PaintPlain);
    return mesh;
}

} // namespace models
