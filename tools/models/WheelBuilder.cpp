#include "tools/models/WheelBuilder.h"
#include "tools/models/Contour.h"
#include "tools/models/Cutting.h"
#include "tools/models/Lathe.h"
#include "tools/models/Simplify.h"
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/matrix_transform.hpp>

namespace models {

namespace {

/// One spoke along +y and the hub, as a solid.
class SpokeShape {
public:
    SpokeShape(const AxleDescription& axle, const RimDescription& rim)
        : m_Rim(rim), m_Face(axle.tyreWidth / 2 - 0.012f), m_Reach(axle.rimRadius - 0.004f) {}

    float face() const { return m_Face; }
    float reach() const { return m_Reach; }

    float Distance(glm::vec3 p) const {
        float radius = std::hypot(p.y, p.z);
        float t = radius / m_Reach;
        float front = m_Face - m_Rim.dish * (1 - t * t);
        float along = std::atan2(p.z, p.y) * radius - m_Rim.twist * t * t;
        float parted = m_Rim.split * std::max(t - 0.2f, 0.f) * m_Reach * 0.5f;
        float spoke = Bar(p.x, along - parted, t, front);
        if (m_Rim.split > 0) spoke = SmoothMin(spoke, Bar(p.x, along + parted, t, front), 0.012f);
        spoke = std::max(spoke, radius - m_Reach + 0.006f);   // ends within the barrel
        float hub = SmoothMax(radius - 0.06f, std::abs(p.x - (m_Face - m_Rim.dish) + 0.03f) - 0.03f, 0.015f);
        return std::max(SmoothMin(spoke, hub, 0.02f), p.x - front - 0.001f);
    }

private:
    /// `across` is the distance from the bar's middle line, `t` runs from the axle to the rim's edge.
    float Bar(float x, float across, float t, float front) const {
        float half = m_Rim.width * (1 - 0.4f * t);
        float thickness = 0.05f - 0.02f * t;
        float ridge = front - 0.25f * std::sqrt(across * across + 0.00003f);
        return SmoothMax(std::abs(across) - half, std::abs(x - ridge + thickness / 2) - thickness / 2, 0.004f);
    }

    const RimDescription& m_Rim;
    float m_Face;
    float m_Reach;
};

} // namespace

static Mesh Spokes(const AxleDescription& axle, const RimDescription& rim, Quality quality) {
    const float cell = quality == Quality::Show ? 0.005f : 0.009f;
    const float step = glm::two_pi<float>() / float(rim.spokes);
    SpokeShape shape(axle, rim);
    Solid solid = [&](glm::vec3 p) { return shape.Distance(p); };
    Mesh one = Contour(solid, {shape.face() - 0.09f - rim.dish, -0.05f, -0.2f}, {shape.face() + 0.03f, shape.reach() + 0.02f, 0.2f}, cell);
    for (float side : {1.f, -1.f}) {   // keep what lies between the half planes to the neighbours
        Field field(one.positions.size());
        for (size_t i = 0; i < field.size(); ++i) {
            glm::vec3 p = one.positions[i];
            field[i] = p.z * side * std::cos(step / 2) - p.y * std::sin(step / 2);
        }
        Cut(one, field, 0, solid);
        one.Remove([&](const Face& face) { return !Inside(face, field, 0); });
    }
    Simplify(one, Triangles(quality, 1300) / size_t(rim.spokes));
    one.Tag(Piece::Rim, rim.material);
    Mesh all;
    for (int i = 0; i < rim.spokes; ++i) {
        Mesh copy = one;
        copy.Transform(glm::rotate(glm::mat4(1), step * float(i), glm::vec3(1, 0, 0)));
        all.Append(copy);
    }
    return all;
}

/// Cap and nuts on a hub whose face lies at `x`.
static Mesh HubFittings(float x, Quality quality) {
    constexpr int nuts = 5;
    const std::vector<glm::vec2> cap{{x - 0.01f, 0.027f}, {x, 0.027f}, {x + 0.003f, 0.022f}, {x + 0.004f, 0}};
    Mesh all = Lathe(cap, Segments(quality, 18), Piece::Rim, Material::Floater);
    if (quality == Quality::Race) return all;
    Mesh nut = Lathe({{x - 0.01f, 0.0075f}, {x + 0.006f, 0.0065f}, {x + 0.007f, 0}}, 6, Piece::Rim, Material::Chrome);
    for (int i = 0; i < nuts; ++i) {
        float angle = (float(i) + 0.5f) / nuts * glm::two_pi<float>();
        Mesh copy = nut;
        copy.Transform(glm::translate(glm::mat4(1), 0.043f * glm::vec3(0, std::cos(angle), std::sin(angle))));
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
    std::vector<glm::vec2> line{{-w + 0.02f, f}, {-w, f + 0.02f}, {-w + 0.005f, r - 0.025f}, {-w + 0.025f, r - 0.004f}};
    for (float x : {-0.05f, 0.05f}) line.insert(line.end(), {{x - 0.005f, r}, {x, r - groove}, {x + 0.005f, r}});
    // Shoulder, two rings pressed into the flank, and the bead that guards the rim.
    line.insert(line.end(), {{w - 0.022f, r - 0.003f}, {w - 0.009f, r - 0.010f}, {w - 0.004f, r - 0.024f}});
    line.insert(line.end(), {{w - 0.0075f, r - 0.0265f}, {w - 0.0075f, r - 0.030f}, {w - 0.003f, r - 0.0325f}});
    line.insert(line.end(), {{w - 0.001f, (r + f) / 2}, {w - 0.003f, f + 0.026f}, {w - 0.006f, f + 0.024f}, {w + 0.001f, f + 0.018f}});
    line.insert(line.end(), {{w + 0.001f, f + 0.011f}, {w - 0.007f, f + 0.006f}, {w - 0.018f, f}});
    Mesh tyre = Lathe(line, Segments(quality, 64), Piece::Tyre, Material::Tyre);
    Simplify(tyre, Triangles(quality, 2000));
    return tyre;
}

static Mesh Barrel(const AxleDescription& axle, Quality quality) {
    const float w = axle.tyreWidth / 2;
    const float f = axle.rimRadius;
    if (quality == Quality::Race) {
        const std::vector<glm::vec2> line{{w - 0.016f, f + 0.002f}, {w - 0.008f, f}, {w - 0.02f, f - 0.012f}, {-w + 0.03f, f - 0.026f}};
        return Lathe(line, Segments(quality, 48), Piece::Rim, Material::Rim);
    }
    const std::vector<glm::vec2> line{{w - 0.016f, f + 0.002f}, {w - 0.009f, f + 0.004f}, {w - 0.006f, f - 0.001f},
                                      {w - 0.009f, f - 0.007f}, {w - 0.02f, f - 0.012f},  {w - 0.06f, f - 0.022f},
                                      {-w + 0.03f, f - 0.026f}};
    return Lathe(line, Segments(quality, 48), Piece::Rim, Material::Rim);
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
    const std::vector<glm::vec2> ring{{-0.03f, inner}, {-0.03f, radius}, {0, radius}, {0, inner}};
    const std::vector<glm::vec2> bell{{-0.004f, inner + 0.004f}, {0.022f, inner - 0.006f}, {0.03f, inner - 0.02f}, {0.03f, 0}};
    Mesh mesh = Lathe(ring, segments, Piece::Disc, Material::Disc);
    mesh.Append(Lathe(bell, segments, Piece::Disc, Material::BlackMatte));
    return mesh;
}

Mesh BuildRim(const AxleDescription& axle, const RimDescription& rim, Quality quality) {
    Mesh mesh = Barrel(axle, quality);
    mesh.Append(Spokes(axle, rim, quality));
    mesh.Append(HubFittings(axle.tyreWidth / 2 - 0.012f - rim.dish, quality));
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
