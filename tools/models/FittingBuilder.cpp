#include "tools/models/FittingBuilder.h"
#include "tools/models/AddOns.h"
#include "tools/models/Contour.h"
#include "tools/models/Cutting.h"
#include "tools/models/Lathe.h"
#include "tools/models/Simplify.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace models {

Mesh FittingBuilder::Build() const {
    Mesh left, single;
    for (const StripDescription& strip : m_Car.strips)
        if (m_Car.Makes(strip.piece)) (strip.single ? single : left).Append(Strip(strip));
    for (const CutDescription& cut : m_Car.cuts)
        if (m_Car.Makes(cut.piece)) left.Append(Slats(cut));
    for (const LensDescription& lens : m_Car.lenses)
        if (m_Car.Makes(lens.piece)) left.Append(Lens(lens));
    if (m_Car.Makes(Piece::Exhaust))
        for (glm::vec3 pipe : m_Car.exhausts) left.Append(Exhaust(pipe));
    if (m_Car.Makes(Piece::Mirrors)) left.Append(Mirror());
    Mesh all = left;
    all.Append(left.Mirrored());
    all.Append(single);
    return all;
}

static std::vector<glm::vec2> Resampled(const std::vector<glm::vec2>& line, float step) {
    std::vector<glm::vec2> points;
    for (size_t i = 0; i + 1 < line.size(); ++i) {
        int parts = std::max(1, int(glm::distance(line[i], line[i + 1]) / step + 0.5f));
        for (int k = 0; k < parts; ++k) points.push_back(glm::mix(line[i], line[i + 1], float(k) / float(parts)));
    }
    points.push_back(line.back());
    return points;
}

/// A bar along `path` with bevelled edges towards the outside; `in` points into the car.
static Mesh Bar(const std::vector<glm::vec3>& path, glm::vec3 in, const StripDescription& strip) {
    constexpr float bevel = 0.3f;
    constexpr uint32_t sides = 6;
    const float w = strip.width / 2;
    const float t = strip.thickness;
    const glm::vec2 section[sides] = {{-w, t}, {-w, t * bevel}, {-w * (1 - bevel), 0}, {w * (1 - bevel), 0}, {w, t * bevel}, {w, t}};
    Mesh mesh;
    for (size_t i = 0; i < path.size(); ++i) {
        glm::vec3 along = glm::normalize(path[std::min(i + 1, path.size() - 1)] - path[i > 0 ? i - 1 : 0]);
        glm::vec3 across = glm::normalize(glm::cross(along, in));
        for (glm::vec2 corner : section) mesh.positions.push_back(path[i] + across * corner.x + in * corner.y);
    }
    mesh.normals.resize(mesh.positions.size());
    auto add = [&](uint32_t a, uint32_t b, uint32_t c) { mesh.faces.push_back({{a, b, c}, strip.piece, strip.material}); };
    auto last = uint32_t(path.size() - 1) * sides;
    for (uint32_t row = 0; row < last; row += sides) {
        for (uint32_t k = 0; k < sides; ++k) {
            uint32_t a = row + k;
            uint32_t b = row + (k + 1) % sides;
            add(a, a + sides, b);
            add(b, a + sides, b + sides);
        }
    }
    for (uint32_t k = 1; k + 1 < sides; ++k) {
        add(0, k, k + 1);
        add(last, last + k + 1, last + k);
    }
    mesh.Smooth(25);
    return mesh;
}

Mesh FittingBuilder::Strip(const StripDescription& strip) const {
    const float step = m_Quality == Quality::Show ? 0.05f : 0.12f;
    std::vector<glm::vec3> path;
    for (glm::vec2 point : Resampled(strip.line, step)) path.push_back(m_Shape.Find(strip.view, point, strip.depth));
    return Bar(path, BodyShape::Direction(strip.view), strip);
}

Mesh FittingBuilder::Slats(const CutDescription& cut) const {
    constexpr float gap = 0.004f;   // to the opening's edge
    constexpr float shortest = 0.03f;
    Mesh mesh;
    glm::vec2 low = cut.outline.low();
    glm::vec2 high = cut.outline.high();
    for (int i = 1; i <= cut.slats; ++i) {
        float y = glm::mix(low.y, high.y, float(i) / float(cut.slats + 1));
        float from = high.x;
        float to = low.x;
        for (float x = std::max(low.x, 0.f); x <= high.x; x += 0.005f) {
            if (cut.outline.Distance({x, y}) < -gap) {
                from = std::min(from, x);
                to = std::max(to, x);
            }
        }
        if (to - from > shortest) mesh.Append(Strip({cut.view, {{from, y}, {to, y}}, 0.010f, 0.03f, 0.025f, cut.piece, cut.bars}));
    }
    return mesh;
}

/// Turns x into the direction against a view.
static glm::mat4 Facing(View view, glm::vec3 at) {
    glm::mat4 place = glm::translate(glm::mat4(1), at);
    if (view == View::Side) return place;
    return glm::rotate(place, glm::radians(view == View::Rear ? 90.f : -90.f), glm::vec3(0, 1, 0));
}

Mesh FittingBuilder::Lens(const LensDescription& lens) const {
    const int segments = Segments(m_Quality, 20);
    const float r = lens.radius;
    const std::vector<glm::vec2> ring{{-0.03f, r}, {0.004f, r}, {0.005f, r * 0.92f}, {-0.004f, r * 0.84f}, {-0.008f, r * 0.7f}};
    const std::vector<glm::vec2> glass{{-0.009f, r * 0.72f}, {0, r * 0.6f}, {0.006f, r * 0.4f}, {0.009f, 0}};
    const bool isSimple = m_Quality == Quality::Race;
    Mesh mesh = isSimple ? Lathe({{0.004f, r}, {-0.004f, r * 0.8f}}, segments, lens.piece, Material::Chrome)
                         : Lathe(ring, segments, lens.piece, Material::Chrome);
    mesh.Append(isSimple ? Lathe({{-0.004f, r * 0.8f}, {0.006f, 0}}, segments, lens.piece, lens.material)
                         : Lathe(glass, segments, lens.piece, lens.material));
    mesh.Transform(Facing(lens.view, m_Shape.Find(lens.view, lens.at, lens.depth)));
    return mesh;
}

Mesh FittingBuilder::Mirror() const {
    const glm::vec3 at = m_Car.mirror;
    const glm::vec3 foot = m_Shape.Find(View::Side, {at.z + 0.06f, at.y - 0.1f}, 0.02f);
    const glm::vec3 stalk = at + glm::vec3(-0.03f, -0.045f, 0) - foot;
    const bool isRound = m_Car.roundMirrors;
    const Solid solid = [=](glm::vec3 p) {
        glm::vec3 q = p - at;
        float ahead = std::max(q.z + 0.05f, 0.f);   // the pod gets smaller towards its front and its outer end
        glm::vec2 half = glm::vec2(0.108f, 0.064f - 0.12f * (q.x + 0.05f)) * (1 - 45 * ahead * ahead);
        float pod = SmoothMax(SmoothMax(std::abs(q.x) - half.x, std::abs(q.y) - half.y, 0.022f), -q.z - 0.05f, 0.005f);
        if (isRound) pod = SmoothMax(glm::length(q * glm::vec3(1, 1.25f, 1.1f)) - 0.08f, -q.z - 0.035f, 0.006f);
        float t = std::clamp(glm::dot(p - foot, stalk) / glm::dot(stalk, stalk), 0.f, 1.f);
        glm::vec3 off = (p - foot - stalk * t) * glm::vec3(1, 1.6f, 0.5f);
        return SmoothMin(pod, glm::length(off) - 0.013f, 0.012f);
    };
    Mesh mesh = Contour(solid, glm::min(at - 0.15f, foot - 0.05f), glm::max(at + 0.2f, foot + 0.05f), 0.008f);
    Field painted(mesh.positions.size());
    for (size_t i = 0; i < painted.size(); ++i) {
        glm::vec3 p = mesh.positions[i];
        painted[i] = std::max(at.y - 0.032f - p.y, at.x - 0.115f - p.x);
    }
    Cut(mesh, painted, 0, solid);
    for (Face& face : mesh.faces) {
        bool glass = mesh.normals[face.corners[0]].z < -0.9f && mesh.Centre(face).x > at.x - 0.09f;
        const Material housing = Inside(face, painted, 0) ? Material::PaintPlain : Material::BlackGloss;
        face.piece = Piece::Mirrors;
        face.material = glass ? Material::BlackGloss : housing;
    }
    Simplify(mesh, Triangles(m_Quality, m_Quality == Quality::Show ? 500 : 300));
    return mesh;
}

Mesh FittingBuilder::Exhaust(glm::vec3 pipe) const {
    constexpr float standOut = 0.04f;
    Mesh mesh = BuildPipe(pipe.z, m_Quality);
    mesh.Transform(Facing(View::Rear, m_Shape.Find(View::Rear, {pipe.x, pipe.y}, -standOut)));
    return mesh;
}

} // namespace models
