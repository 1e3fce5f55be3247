#include "tools/models/WheelBuilder.h"
#include "tools/models/Contour.h"
#include "tools/models/Lathe.h"
#include "tools/models/Simplify.h"
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/matrix_transform.hpp>

namespace models {

namespace {

/// A spoke along +y: a bar with bevelled edges that grows out of the hub and into the barrel.
class SpokeShape {
public:
    SpokeShape(const AxleDescription& axle, const RimDescription& rim)
        : m_Rim(rim), m_Face(axle.tyreWidth / 2 - 0.022f), m_Reach(axle.rimRadius - 0.005f) {}

    float reach() const { return m_Reach; }
    /// Height of the ridge above the middle of the wheel; `t` runs from the axle to the rim's edge.
    float Front(float t) const { return m_Face - m_Rim.dish * (1 - t * t); }
    /// Metres round the axle at which the middle of an arm lies; those of a parted spoke have a side.
    float Middle(float t, float side) const { return m_Rim.twist * t * t + side * m_Rim.split * std::max(t - 0.2f, 0.f) * m_Reach * 0.5f; }
    float HalfWidth(float t) const {
        const float atHub = std::max(0.45f - t, 0.f), atRim = std::max(t - 0.84f, 0.f);   // it widens at both ends
        return m_Rim.width * (1 - 0.4f * t) + 0.06f * atHub * atHub + 0.7f * atRim * atRim;
    }

    /// From one flank over the front to the other, as (metres across, height).
    std::vector<glm::vec2> Section(float t, Quality quality) const {
        const float half = HalfWidth(t), front = Front(t), back = front - 0.046f + 0.016f * t;
        const float bevel = std::min(0.006f, half * 0.35f), edge = front - 0.3f * (half - bevel);
        if (quality == Quality::Race) return {{-half, back}, {-half, edge}, {0, front}, {half, edge}, {half, back}};
        return {{-half * 0.8f, back}, {-half, edge - bevel}, {-half + bevel, edge}, {0, front},
                {half - bevel, edge}, {half, edge - bevel},  {half * 0.8f, back}};
    }

private:
    const RimDescription& m_Rim;
    float m_Face;
    float m_Reach;
};

} // namespace

static Mesh Arm(const SpokeShape& shape, float side, const std::vector<float>& stations, Quality quality) {
    Mesh arm;
    uint32_t width = 0;
    for (const float t : stations) {
        const float radius = t * shape.reach();
        const std::vector<glm::vec2> section = shape.Section(t, quality);
        width = uint32_t(section.size());
        for (glm::vec2 p : section) {
            const float angle = (shape.Middle(t, side) + p.x) / radius;
            arm.positions.emplace_back(p.y, radius * std::cos(angle), radius * std::sin(angle));
        }
    }
    arm.normals.resize(arm.positions.size());
    for (uint32_t a = 0; a + width < uint32_t(arm.positions.size()); ++a) {
        if (a % width == width - 1) continue;
        arm.faces.push_back({{a, a + width, a + 1}});
        arm.faces.push_back({{a + 1, a + width, a + width + 1}});
    }
    arm.Smooth(22);
    return arm;
}

/// Joins the ends of the spokes, wherever in the barrel they lie.
static Mesh Ledge(const AxleDescription& axle, float front, Material material) {
    const float outer = axle.rimRadius - 0.005f, inner = axle.rimRadius - 0.034f;
    return Lathe({{front - 0.004f, outer}, {front - 0.02f, inner}, {front - 0.038f, inner}}, 60, Piece::Rim, material);
}

static Mesh Spokes(const AxleDescription& axle, const RimDescription& rim, Quality quality) {
    const SpokeShape shape(axle, rim);
    const bool isParted = rim.split > 0, isSimple = rim.spokes * (isParted ? 2 : 1) > 10;
    std::vector<float> stations{0.2f, 0.36f, 0.52f, 0.68f, 0.84f, 0.92f, 0.97f, 1};
    if (isSimple) stations = {0.2f, 0.45f, 0.7f, 0.88f, 1};
    if (quality == Quality::Race) stations = {0.2f, 0.6f, 1};
    Mesh spoke = Arm(shape, 1, stations, quality);
    if (isParted) spoke.Append(Arm(shape, -1, stations, quality));
    Mesh all;
    for (int i = 0; i < rim.spokes; ++i) {
        Mesh copy = spoke;
        copy.Transform(glm::rotate(glm::mat4(1), glm::two_pi<float>() * float(i) / float(rim.spokes), glm::vec3(1, 0, 0)));
        all.Append(copy);
    }
    if (quality == Quality::Show) all.Append(Ledge(axle, shape.Front(1), rim.material));
    const float hub = shape.Front(0.2f) + 0.003f;
    all.Append(Lathe({{hub - 0.05f, 0.06f}, {hub - 0.005f, 0.06f}, {hub, 0.055f}, {hub, 0.034f}, {hub - 0.008f, 0.031f}, {hub - 0.008f, 0}},
                     Segments(quality, 30), Piece::Rim, rim.material));
    all.Tag(Piece::Rim, rim.material);
    return all;
}

/// Cap and nuts on a hub whose face lies at `x`.
static Mesh HubFittings(float x, Quality quality) {
    constexpr int nuts = 5;
    const std::vector<glm::vec2> cap{{x - 0.01f, 0.028f}, {x + 0.002f, 0.028f}, {x + 0.005f, 0.024f}, {x + 0.006f, 0}};
    Mesh all = Lathe(cap, Segments(quality, 20), Piece::Rim, Material::Floater);
    if (quality == Quality::Race) return all;
    Mesh nut = Lathe({{x - 0.002f, 0.0065f}, {x + 0.007f, 0.0058f}, {x + 0.008f, 0}}, 6, Piece::Rim, Material::Chrome);
    for (int i = 0; i < nuts; ++i) {
        float angle = (float(i) + 0.5f) / nuts * glm::two_pi<float>();
        Mesh copy = nut;
        copy.Transform(glm::translate(glm::mat4(1), 0.0445f * glm::vec3(0, std::cos(angle), std::sin(angle))));
        all.Append(copy);
    }
    return all;
}

static Mesh Tyre(const AxleDescription& axle, Quality quality) {
    constexpr float groove = 0.008f;
    const float w = axle.tyreWidth / 2;
    const float r = axle.tyreRadius;
    const float f = axle.rimRadius;
    if (quality == Quality::Race) {
        const std::vector<glm::vec2> line{{-w, f}, {-w + 0.02f, r}, {w - 0.02f, r}, {w, (r + f) / 2}, {w - 0.018f, f}};
        return Lathe(line, Segments(quality, 48), Piece::Tyre, Material::Tyre);
    }
    std::vector<glm::vec2> line{{-w + 0.01f, f}, {-w, (r + f) / 2}, {-w + 0.025f, r - 0.004f}};
    for (float x : {-0.05f, 0.05f}) line.insert(line.end(), {{x - 0.005f, r}, {x, r - groove}, {x + 0.005f, r}});
    // Shoulder, a ring pressed into the flank, and the bead that guards the rim.
    line.insert(line.end(), {{w - 0.022f, r - 0.003f}, {w - 0.009f, r - 0.010f}, {w - 0.003f, r - 0.026f}});
    line.insert(line.end(), {{w - 0.006f, r - 0.029f}, {w - 0.001f, (r + f) / 2}, {w - 0.004f, f + 0.022f}});
    line.insert(line.end(), {{w + 0.001f, f + 0.016f}, {w - 0.003f, f + 0.006f}, {w - 0.018f, f}});
    return Lathe(line, Segments(quality, 60), Piece::Tyre, Material::Tyre);
}

static Mesh Barrel(const AxleDescription& axle, Quality quality) {
    const float w = axle.tyreWidth / 2;
    const float f = axle.rimRadius;
    if (quality == Quality::Race) {
        const std::vector<glm::vec2> line{{w - 0.016f, f + 0.002f}, {w - 0.008f, f}, {w - 0.02f, f - 0.012f}, {-w + 0.03f, f - 0.026f}};
        return Lathe(line, Segments(quality, 48), Piece::Rim, Material::Rim);
    }
    const std::vector<glm::vec2> line{{w - 0.016f, f + 0.002f}, {w - 0.007f, f + 0.004f}, {w - 0.004f, f - 0.001f},
                                      {w - 0.007f, f - 0.007f}, {w - 0.024f, f - 0.012f}, {w - 0.06f, f - 0.022f},
                                      {-w + 0.03f, f - 0.026f}};
    return Lathe(line, Segments(quality, 60), Piece::Rim, Material::Rim);
}

static Mesh Caliper(float disc, Quality quality) {
    Solid solid = [=](glm::vec3 p) {
        float radius = std::hypot(p.y, p.z);
        float angle = std::atan2(p.y, -p.z);
        float flat = SmoothMax(std::abs(radius - disc + 0.02f) - 0.033f, std::abs(angle) * radius - 0.085f, 0.012f);
        return SmoothMax(flat, std::abs(p.x + 0.005f) - 0.045f, 0.012f);
    };
    Mesh caliper = Contour(solid, {-0.08f, -0.15f, -disc - 0.06f}, {0.07f, 0.15f, -0.05f}, 0.009f);
    Simplify(caliper, Triangles(quality, 180));
    caliper.Tag(Piece::Caliper, Material::Caliper);
    return caliper;
}

/// A steel ring on a black bell.
static Mesh Disc(float radius, Quality quality) {
    const float inner = radius * 0.62f;
    const int segments = Segments(quality, 32);
    if (quality == Quality::Race) return Lathe({{0, radius}, {0, inner}, {0.02f, 0}}, segments, Piece::Disc, Material::Disc);
    // Bulged a little, so that a gleam runs over it.
    const std::vector<glm::vec2> ring{{-0.03f, radius}, {0, radius}, {0.003f, (radius + inner) / 2}, {0, inner}};
    const std::vector<glm::vec2> bell{{-0.004f, inner + 0.004f}, {0.022f, inner - 0.006f}, {0.03f, inner - 0.02f}, {0.03f, 0}};
    Mesh mesh = Lathe(ring, segments, Piece::Disc, Material::Disc);
    mesh.Append(Lathe(bell, segments, Piece::Disc, Material::BlackMatte));
    return mesh;
}

Mesh BuildRim(const AxleDescription& axle, const RimDescription& rim, Quality quality) {
    Mesh mesh = Barrel(axle, quality);
    mesh.Append(Spokes(axle, rim, quality));
    mesh.Append(HubFittings(SpokeShape(axle, rim).Front(0.2f) + 0.003f, quality));
    return mesh;
}

Mesh BuildWheel(const AxleDescription& axle, const RimDescription& rim, Quality quality) {
    const float disc = axle.rimRadius * 0.8f;
    Mesh wheel = Tyre(axle, quality);
    wheel.Append(BuildRim(axle, rim, quality));
    wheel.Append(Disc(disc, quality));
    wheel.Append(Caliper(disc, quality));
    return wheel;
}

} // namespace models
