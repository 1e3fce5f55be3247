/*
 * Builds the add-on parts of a car as one mesh, placing them on the body through BodyShape. Build
 * collects the parts of one side, mirrors them and then adds the strips that exist once. Strips
 * and slats are bars swept along a path by Bar, lenses are lathed around x and turned by Facing,
 * and the mirror is made of rows of corners that Skin joins. The quality decides how fine the
 * parts become, not which ones are made.
 */
#include "tools/models/FittingBuilder.h"
#include "tools/models/AddOns.h"
#include "tools/models/Lathe.h"
#include <algorithm>
#include <cmath>
#include <functional>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/matrix_transform.hpp>

namespace models {

Mesh FittingBuilder::Build() const {
    // What goes into left appears on both sides; single is appended after the mirroring, so its
    // strips are not doubled.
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
        // The step is rounded to fit each stretch: 0.26 at a step of 0.12 gives 2 parts of 0.13.
        // Short stretches keep at least one part, so the drawn points survive.
        int parts = std::max(1, int(glm::distance(line[i], line[i + 1]) / step + 0.5f));
        // Leaves out the end of the stretch, which is the start of the next; only the last point
        // of the line is added separately.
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
    // x runs across the bar and y into the car, so the face at y = 0 lies on the path. At a width
    // of 0.1 that face reaches from -0.035 to 0.035 and the back from -0.05 to 0.05.
    const glm::vec2 section[sides] = {{-w, t}, {-w, t * bevel}, {-w * (1 - bevel), 0}, {w * (1 - bevel), 0}, {w, t * bevel}, {w, t}};
    Mesh mesh;
    for (size_t i = 0; i < path.size(); ++i) {
        // The direction from the previous to the next point, or to the only neighbour at an end.
        // The path needs different points there and must not run along `in`, or normalize has no
        // direction to work with.
        glm::vec3 along = glm::normalize(path[std::min(i + 1, path.size() - 1)] - path[i > 0 ? i - 1 : 0]);
        glm::vec3 across = glm::normalize(glm::cross(along, in));
        for (glm::vec2 corner : section) mesh.positions.push_back(path[i] + across * corner.x + in * corner.y);
    }
    mesh.normals.resize(mesh.positions.size());
    auto add = [&](uint32_t a, uint32_t b, uint32_t c) { mesh.faces.push_back({{a, b, c}, strip.piece, strip.material}); };
    // Index of the first corner in the last ring, which serves as the loop's bound and as the
    // start of the far cap.
    auto last = uint32_t(path.size() - 1) * sides;
    for (uint32_t row = 0; row < last; row += sides) {
        for (uint32_t k = 0; k < sides; ++k) {
            uint32_t a = row + k;
            uint32_t b = row + (k + 1) % sides;
            add(a, a + sides, b);
            add(b, a + sides, b + sides);
        }
    }
    // Four triangles close each end, fanned from corner 0. The far cap runs the other way round so
    // that it faces outwards too.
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
    // Each point is placed on the body by itself and the bar is straight in between, so the step
    // decides how closely it follows the curve.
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
        // Dividing by one more than the count keeps slats off the upper and lower ends: 3 slats
        // between 0 and 0.4 lie at 0.1, 0.2 and 0.3.
        float y = glm::mix(low.y, high.y, float(i) / float(cut.slats + 1));
        // The limits start swapped, so a height at which no point lies inside gives no positive
        // length and no slat.
        float from = high.x;
        float to = low.x;
        // The scan starts no lower than 0 and takes steps of 5 mm, which is also how closely the
        // ends are found. One slat runs from the first to the last hit, even across a gap between
        // them.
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
    // The turn comes before the move, about the part's own origin. For the rear x becomes -z,
    // otherwise +z.
    return glm::rotate(place, glm::radians(view == View::Rear ? 90.f : -90.f), glm::vec3(0, 1, 0));
}

Mesh FittingBuilder::Lens(const LensDescription& lens) const {
    const int segments = Segments(m_Quality, 20);
    const float r = lens.radius;
    // Pairs of place along the axis, positive outwards, and radius. The ring starts 3 cm inside
    // the body, so no gap shows around it.
    const std::vector<glm::vec2> ring{{-0.03f, r}, {0.004f, r}, {0.005f, r * 0.92f}, {-0.004f, r * 0.84f}, {-0.008f, r * 0.7f}};
    // Starts slightly wider and deeper than the ring ends, so that the two overlap. The simple
    // version meets at exactly the same radius and depth instead.
    const std::vector<glm::vec2> glass{{-0.009f, r * 0.72f}, {0, r * 0.6f}, {0.006f, r * 0.4f}, {0.009f, 0}};
    const bool isSimple = m_Quality == Quality::Race;
    Mesh mesh = isSimple ? Lathe({{0.004f, r}, {-0.004f, r * 0.8f}}, segments, lens.piece, Material::Chrome)
                         : Lathe(ring, segments, lens.piece, Material::Chrome);
    mesh.Append(isSimple ? Lathe({{-0.004f, r * 0.8f}, {0.006f, 0}}, segments, lens.piece, lens.material)
                         : Lathe(glass, segments, lens.piece, lens.material));
    mesh.Transform(Facing(lens.view, m_Shape.Find(lens.view, lens.at, lens.depth)));
    return mesh;
}

/// Rows of as many corners each, closed to tubes.
static void Skin(Mesh& mesh, uint32_t sides, const std::function<Material(uint32_t row, uint32_t side)>& material) {
    // The mesh may hold nothing but rows of this size, which is why pod and arm are skinned apart
    // and joined later.
    const uint32_t rows = uint32_t(mesh.positions.size()) / sides;
    for (uint32_t row = 0; row + 1 < rows; ++row) {
        for (uint32_t k = 0; k < sides; ++k) {
            const uint32_t a = row * sides + k, b = row * sides + (k + 1) % sides;
            mesh.faces.push_back({{a, b, a + sides}, Piece::Mirrors, material(row, k)});
            mesh.faces.push_back({{b, b + sides, a + sides}, Piece::Mirrors, material(row, k)});
        }
    }
    mesh.normals.resize(mesh.positions.size());
    mesh.Smooth(50);
}

/// A drop with the glass at its back, its lower side black, on a flat arm.
Mesh FittingBuilder::Mirror() const {
    const bool isSimple = m_Quality == Quality::Race, isRound = m_Car.roundMirrors;
    const glm::vec3 at = m_Car.mirror, half = isRound ? glm::vec3(0.078f, 0.066f, 0.09f) : glm::vec3(0.108f, 0.062f, 0.125f);
    const uint32_t sides = isSimple ? 10 : 24;
    // From the middle of the glass over its rim to the tip, as (size, way ahead).
    std::vector<glm::vec2> rows{{0, 0.008f}, {0.9f, 0.008f}, {0.95f, 0}, {1, 0.012f}};
    // Follows a quarter of an ellipse from the rim to the tip: t = 0.6 gives the size 0.8, and t =
    // 1 gives 0, a point.
    for (float t : isSimple ? std::vector{0.6f, 1.f} : std::vector{0.3f, 0.55f, 0.75f, 0.9f, 0.98f, 1.f})
        rows.emplace_back(std::sqrt(1 - t * t), 0.012f + half.z * t);
    Mesh pod;
    for (glm::vec2 row : rows) {
        for (uint32_t k = 0; k < sides; ++k) {
            const float angle = (float(k) + 0.5f) / float(sides) * glm::two_pi<float>(), c = std::cos(angle), s = std::sin(angle);
            // Stretches the ellipse towards a rounded rectangle. On the axes the factor would be
            // 1, on the diagonal it is about 1.14.
            const float corner = isRound ? 1 : std::pow(std::pow(std::abs(c), 3.2f) + std::pow(std::abs(s), 3.2f), -1 / 3.2f);
            const float x = half.x * c * corner * row.x, y = half.y * s * corner * row.x;
            // Towards the outer end the pod gets lower, rises and sweeps back: at x = 0.1 its
            // height shrinks to 0.8, and it moves up by 0.012 and back by 0.015.
            pod.positions.push_back(at + glm::vec3(x, y * (1 - 2 * x) + 0.12f * x, row.y - 0.05f - 0.15f * x));
        }
    }
    Skin(pod, sides, [&](uint32_t row, uint32_t side) {
        // Corners sit half a step off, so side + 1 is the middle of the face between two of them.
        // Of 24 sides, the 5 from 240 to 300 degrees are black.
        const bool isBelow = std::sin((float(side) + 1) / float(sides) * glm::two_pi<float>()) < -0.75f;
        return row < 2 || isBelow ? Material::BlackGloss : Material::PaintPlain;
    });
    // The side view takes its points as (z, y).
    const glm::vec3 foot = m_Shape.Find(View::Side, {at.z + 0.06f, at.y - 0.1f}, 0.02f), hand = at + glm::vec3(-0.03f, -0.045f, 0);
    Mesh arm;
    for (glm::vec3 end : {foot, hand})
        for (int k = 0; k < 6; ++k) {
            const float angle = float(k) / 6 * glm::two_pi<float>();
            arm.positions.push_back(end + glm::vec3(0, 0.009f * std::cos(angle), 0.026f * std::sin(angle)));
        }
    Skin(arm, 6, [](uint32_t, uint32_t) { return Material::BlackGloss; });
    pod.Append(arm);
    // The first and last rows are single points, so half of the triangles next to them have no
    // area and are dropped here.
    pod.Remove([&](const Face& face) { return glm::length(pod.FlatNormal(face)) < 1e-10f; });
    return pod;
}

Mesh FittingBuilder::Exhaust(glm::vec3 pipe) const {
    constexpr float standOut = 0.04f;
    Mesh mesh = BuildPipe(pipe.z, m_Quality);
    // Only x and y place the pipe; z went to BuildPipe. The negative depth moves it out of the
    // body.
    mesh.Transform(Facing(View::Rear, m_Shape.Find(View::Rear, {pipe.x, pipe.y}, -standOut)));
    return mesh;
}

} // namespace models
