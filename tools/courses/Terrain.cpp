/*
 * Shapes the ground on both sides of the road as two strips of cross-sections, 2 units apart, and
 * turns them into coloured triangles. The constructor does the shaping: it smooths the heights of
 * walls, rock and slopes along the route, then computes a profile of 16 points for every row, and
 * the normals. Build walks the finished rows, joins neighbours into near and far surfaces and
 * closes the land with cliffs at tunnels and bridges. Slope and Reach look places up in the same
 * rows. The route is held by reference, so it must outlive the terrain.
 */
#include "tools/courses/Terrain.h"
#include <glm/gtc/noise.hpp>

namespace courses {

// Simplex noise lies roughly between -1 and 1, and a larger size gives wider bumps. It depends on
// the place alone, so equal points get equal values and shared corners stay together.
static float Noise(vec3 p, float size) { return glm::simplex(p / size); }

namespace {

// AddSurface blends from near at the foot of the slope to far at its outer edge, then lays patches
// over both by noise. AddRock borrows near for its ledges.
struct GroundColours {
    vec3 near, far, patches;
};

}

static GroundColours ColoursOf(Ground ground) {
    switch (ground) {
    case Ground::Grass: return {{0.040f, 0.062f, 0.026f}, {0.026f, 0.042f, 0.022f}, {0.075f, 0.080f, 0.030f}};
    case Ground::Forest: return {{0.026f, 0.044f, 0.022f}, {0.016f, 0.028f, 0.018f}, {0.070f, 0.044f, 0.020f}};
    case Ground::Sand: return {{0.170f, 0.140f, 0.095f}, {0.090f, 0.085f, 0.055f}, {0.060f, 0.070f, 0.035f}};
    case Ground::Stone: return {{0.090f, 0.088f, 0.085f}, {0.065f, 0.066f, 0.066f}, {0.045f, 0.055f, 0.030f}};
    case Ground::Snow: return {{0.420f, 0.460f, 0.520f}, {0.360f, 0.400f, 0.470f}, {0.080f, 0.085f, 0.080f}};
    case Ground::Concrete: return {{0.130f, 0.128f, 0.125f}, {0.080f, 0.080f, 0.080f}, {0.055f, 0.055f, 0.055f}};
    case Ground::Pampas: return {{0.200f, 0.165f, 0.095f}, {0.120f, 0.108f, 0.075f}, {0.050f, 0.060f, 0.032f}};
    }
    return {};
}

Terrain::Terrain(const Route& route) : m_Route(route) {
    // Both sides need their heights before the first call of At, which in a tunnel reads the
    // opposite side too.
    for (const int side : {-1, 1}) m_Strips[side > 0].heights = SmoothHeights(route, side);
    for (const int side : {-1, 1}) {
        Strip& strip = m_Strips[side > 0];
        // Sampling 0.01 early gives a row on the border of two stretches the shape of the earlier
        // one. Build asks At for the shape 0.01 past the border when it needs the other.
        for (float d = -Scenery::before; d <= route.Length(); d += step) strip.rows.push_back(At(d - 0.01f, side));
        strip.normals = strip.rows;
        const size_t count = strip.rows.size();
        for (size_t row = 0; row < count; ++row)
            for (size_t i = 0; i < columns; ++i) {
                // The slope along the road is taken over both neighbouring rows; the first and
                // last row stand in for the neighbour they lack.
                const auto &before = strip.rows[row ? row - 1 : 0], &behind = strip.rows[std::min(row + 1, count - 1)],
                           &here = strip.rows[row];
                const vec3 along = behind[i] - before[i],
                           across = here[std::min<size_t>(i + 1, columns - 1)] - here[std::max<size_t>(i, foot + 1) - 1];
                // Outwards is mirrored between the sides, which would flip the cross product; the
                // factor undoes that. Where points coincide the product is nearly zero and cannot
                // be normalised, so up takes its place.
                const vec3 normal = glm::cross(along, across) * float(side);
                strip.normals[row][i] = glm::length(normal) > 1e-6f ? glm::normalize(normal) : up;
            }
    }
}

std::vector<Terrain::Heights> Terrain::SmoothHeights(const Route& route, int side) {
    std::vector<Heights> heights;
    // One entry beyond the end of the route lets At interpolate towards a next entry there.
    for (float d = -Scenery::before; d <= route.Length() + step; d += step) {
        const Stretch& stretch = route.StretchAt(d);
        const Side& beside = side < 0 ? stretch.left : stretch.right;
        constexpr float shore = -34;                          // the land falls off towards bridges
        heights.push_back({beside.wall, beside.rock, stretch.cover == Cover::Bridge ? shore : beside.slope});
    }
    // Means go into a copy, so a row already averaged does not feed into the next one. Past either
    // end the outermost row is repeated, which keeps the divisor at 2 * reach + 1.
    const auto blur = [&](float Heights::* height, int reach) {           // the mean of the rows around each
        std::vector<Heights> blurred = heights;
        for (int i = 0; i < int(heights.size()); ++i) {
            float sum = 0;
            for (int k = i - reach; k <= i + reach; ++k) sum += heights[size_t(std::clamp(k, 0, int(heights.size()) - 1))].*height;
            blurred[size_t(i)].*height = sum / float(2 * reach + 1);
        }
        heights = std::move(blurred);
    };
    // Repeated means round off the corners that a single one would leave. Walls and rock mix over
    // 3 + 2 = 5 rows, 10 units each way; slopes over 9 + 7 + 5 = 21 rows, 42 units, so the land
    // starts to sink well before a bridge.
    for (const int reach : {3, 2}) blur(&Heights::wall, reach), blur(&Heights::rock, reach);
    for (const int reach : {9, 7, 5}) blur(&Heights::slope, reach);
    return heights;
}

// Builds the cross-section in the flat first, as x outwards and y above the road, then places it
// in the world with the road's frame and roughens it. Columns 0 and 1 are the verge, 2 the top of
// the wall, 3 to 8 the rock and 9 to 15 the slope.
Terrain::Profile Terrain::At(float distance, int side) const {
    const Frame frame = m_Route.At(distance);
    const auto heightsAt = [&](const Strip& strip) {
        // The upper bound stays just below the last index so that the entry after it exists: with
        // 100 entries, 98.999 mixes entries 98 and 99.
        const float row = std::clamp((distance + Scenery::before) / step, 0.f, float(strip.heights.size()) - 1.001f);
        const Heights &from = strip.heights[size_t(row)], &to = strip.heights[size_t(row) + 1];
        const float part = row - std::floor(row);
        return Heights{glm::mix(from.wall, to.wall, part), glm::mix(from.rock, to.rock, part), glm::mix(from.slope, to.slope, part)};
    };
    const auto [wall, rock, slope] = heightsAt(m_Strips[side > 0]);
    const auto isTunnel = [&](float d) { return m_Route.StretchAt(d).cover == Cover::Tunnel; };
    const float inner = frame.bend * float(side);             // the strip must not fold over the middle of a bend
    // Only a bend towards this side limits the strip. An inner bend of 3 gives 0.75 * 57.3 / 3,
    // about 14.3 units, and columns further out are drawn in to there.
    float limit = inner > 0.05f ? 0.75f * 57.3f / inner : 1000.f;
    const Route::Neighbour other = m_Route.Beside(frame, distance, side);
    // Each of two neighbouring parts of the road gets half the ground between them, but the limit
    // never falls below 1.875 units, so the verge remains.
    limit = std::min(limit, std::max(other.away / 2, roadEdge + 0.6f));

    float x[columns], y[columns];
    x[0] = roadEdge, y[0] = 0;
    x[1] = roadEdge + 0.4f, y[1] = 0.02f;
    x[2] = x[1] + wall * 0.06f, y[2] = wall;
    for (int i = 3; i <= foot; ++i) {
        const float up_ = float(i - 2) / (foot - 2);
        x[i] = x[2] + 0.05f + rock * 0.25f * up_, y[i] = wall + rock * up_;
    }
    // One entry for each column after the foot: 16 - 8 - 1 = 7. Changing columns or foot means
    // changing this list.
    constexpr float away[] = {1.3f, 3.5f, 7, 12, 20, 32, 50};
    for (int i = foot + 1; i < columns; ++i) {
        // The slope height is reached 25 units from the foot, where t is 1 and the factor 1.6 -
        // 0.6. The rise is steep at first and then eases: a slope of 10 is 6.3 high at 12 units,
        // 10.6 at 32 and 13.1 at 50.
        const float a = away[i - foot - 1], t = std::min(a / 25, 1.6f);
        x[i] = x[foot] + a, y[i] = y[foot] + slope * t * (1.6f - 0.6f * std::min(t, 1.3f));
    }
    if (isTunnel(distance)) {                                 // the hill begins above the portal and rises behind it
        float behind = 0, ahead = 0;
        constexpr float portal = 3.6f;
        // Four samples each way, 1.5 to 10.5 units off, count how deep this place lies. The lesser
        // count decides, so the hill rises from both portals: 6 units in, two samples hit, and a
        // height of 2 becomes halfway between 3.6 and 11, which is 7.3.
        for (float d = 1.5f; d < 12; d += 3) behind += isTunnel(distance - d) ? 0.25f : 0, ahead += isTunnel(distance + d) ? 0.25f : 0;
        for (int i = 1; i < foot; ++i) y[i] = y[foot];        // no road runs over it
        const Heights opposite = heightsAt(m_Strips[side < 0]);
        // The formula gives the same height from either side, and with x[0] at 0 the two strips
        // close over the road without a gap.
        y[0] = (y[foot] + opposite.wall + opposite.rock) / 2; // both sides meet above its middle
        for (float& height : y) height = glm::mix(std::max(height, portal), std::max(9 + height, portal), std::min(behind, ahead));
        x[0] = 0;
    }
    Profile profile;
    const float meeting = (other.height - frame.position.y) / 2;           // as high above both parts of the road
    for (int i = 0; i < columns; ++i) {
        const float out = std::min(x[i], limit);
        // The ground keeps its own height up to 35% of the way to the meeting line and reaches the
        // common height on it. With the other road 40 units away, blending starts 7 units out and
        // ends at 20.
        if (i > foot && other.away < 110) y[i] = glm::mix(y[i], meeting, glm::smoothstep(0.35f, 1.f, out * 2 / other.away));
        vec3 p = frame.At(out * float(side), y[i]);
        // Column 2 stays in place so that the rock still joins the top of the wall. Low rock gets
        // proportionally smaller bumps, and above a height of 4 they grow no further.
        if (i > 2 && i <= foot && rock > 0.1f) {
            const float rough = std::min(rock, 4.f) * 0.22f, ledge = std::sin(p.y * 2.6f + Noise(p, 6) * 2);
            p += frame.right * float(side) * rough * (0.7f * std::abs(Noise(p, 2.6f)) + 0.45f * Noise(p, 1.2f) + 0.2f * ledge) +
                 vec3(0, rough * 0.5f * Noise(p, 1.7f), 0);
        }
        // Columns drawn in to the limit get no bumps, because they must hit the meeting line
        // exactly. Elsewhere the bumps grow from nothing at the foot, so the slope stays attached
        // to the rock.
        if (i > foot && x[i] < limit) {
            const float far = x[i] - x[foot], wild = std::min(3.f, 1 + std::abs(slope) * 0.12f);
            p.y += 0.045f * far * wild * Noise(p, 19 + far * 0.5f) + 0.14f * std::min(far, 6.f) * Noise(p, 6);
        }
        profile[size_t(i)] = p;
    }
    return profile;
}

// The place lies on the row at or before the distance, not between rows. Widths are measured level
// and outwards from the foot; an `away` beyond the strip gives its outermost point.
vec3 Terrain::Slope(float distance, int side, float away) const {
    const size_t row = size_t(std::clamp((distance + Scenery::before) / step, 0.f, float(m_Strips[0].rows.size() - 1)));
    const Profile& p = m_Strips[side > 0].rows[row];
    const vec3 out = m_Route.At(DistanceOf(row)).right * float(side);
    const float from = glm::dot(p[foot], out);
    for (size_t i = foot; i + 1 < columns; ++i) {
        const float a = glm::dot(p[i], out) - from, b = glm::dot(p[i + 1], out) - from;
        // Segments without width are passed over, which also keeps the division from meeting zero.
        if (away <= b && b > a) return glm::mix(p[i], p[i + 1], (away - a) / (b - a));
    }
    return p.back();
}

float Terrain::Reach(float distance, int side) const {
    const size_t row = size_t(std::clamp((distance + Scenery::before) / step, 0.f, float(m_Strips[0].rows.size() - 1)));
    const Profile& p = m_Strips[side > 0].rows[row];
    // This is less than the full 50 units where a bend or another part of the road has narrowed
    // the strip.
    return glm::dot(p.back() - p[foot], m_Route.At(DistanceOf(row)).right * float(side));
}

// Both samples must lie in a tunnel, so the hill is still built within 36 units of a portal. Build
// leaves out the rows for which this holds.
bool Terrain::Hidden(float distance) const {
    return m_Route.StretchAt(distance - 36).cover == Cover::Tunnel && m_Route.StretchAt(distance + 36).cover == Cover::Tunnel;
}

void Terrain::AddWall(Solid& solid, const Band& band, const Frame& frame) const {
    const auto& [first, last, from, to, side, isFar] = band;
    const vec3 towards = -frame.right * float(side), concrete(0.27f, 0.262f, 0.245f);
    // Where there is hardly any wall, one dark face that also looks upwards covers the narrow step
    // between verge and rock.
    if (from[2].y - from[1].y + to[2].y - to[1].y < 0.1f) return solid.Face(from[1], to[1], to[2], from[2], towards + up, concrete * 0.5f);
    // Integer division gives two rows one tint, so a panel is 4 units long: rows 2 and 3 share
    // theirs, 4 and 5 the next.
    const vec3 panel = concrete * (0.86f + 0.22f * Noise(vec3(float(last / 2) * 3.7f, float(side), 0), 1));
    if (isFar) return solid.Face(from[1], to[1], to[2], from[2], towards, panel);
    const auto at = [](const Profile& p, float part) { return glm::mix(p[1], p[2], part); };
    // A wet, mossy foot, a pale crown.
    solid.Face(at(from, 0), at(to, 0), at(to, 0.22f), at(from, 0.22f), towards, panel * vec3(0.45f, 0.5f, 0.42f));
    solid.Face(at(from, 0.22f), at(to, 0.22f), at(to, 0.9f), at(from, 0.9f), towards, panel);
    solid.Face(at(from, 0.9f), at(to, 0.9f), to[2], from[2], towards, concrete * 1.5f);
}

void Terrain::AddRock(Solid& solid, vec3 a, vec3 b, vec3 c, vec3 d, vec3 towards, Ground ground) const {
    const auto facet = [&](vec3 p, vec3 q, vec3 r) {
        vec3 normal = glm::cross(q - p, r - p);
        // Where there is no rock, columns 3 to 8 coincide. Their pieces have no area and no
        // direction, and are dropped here.
        if (glm::length(normal) < 1e-5f) return;
        if (glm::dot(normal, towards) < 0) std::swap(q, r), normal = -normal;
        const vec3 middle = (p + q + r) / 3.f;
        const float flat = glm::normalize(normal).y;
        vec3 colour = vec3(0.135f, 0.125f, 0.128f) * (0.85f + 0.45f * Noise(middle, 1.1f) + 0.25f * std::sin(middle.y * 5));
        // Parts that face upwards carry the ground's colour: none at 0.3, half of it at 0.45, all
        // from 0.6.
        if (flat > 0.3f) colour = glm::mix(colour, ColoursOf(ground).near * 1.2f, glm::smoothstep(0.3f, 0.6f, flat));
        solid.Triangle(p, q, r, colour);
    };
    // Noise picks the diagonal, so the facets do not all run the same way.
    if (Noise(a, 3) > 0) facet(a, b, c), facet(a, c, d);
    else facet(a, b, d), facet(b, c, d);
}

void Terrain::AddSurface(Solid& solid, const Band& band) const {
    const auto& [first, last, from, to, side, isFar] = band;
    const Strip& strip = m_Strips[side > 0];
    const float distance = DistanceOf(last) - step / 2;
    const Stretch& stretch = m_Route.StretchAt(distance);
    const Frame frame = m_Route.At(distance);
    const GroundColours colours = ColoursOf(stretch.ground);
    const vec3 gravel = stretch.ground == Ground::Snow ? vec3(0.3f, 0.32f, 0.36f) : vec3(0.06f, 0.058f, 0.054f);
    solid.Face(from[0], to[0], to[1], from[1], up, gravel);
    AddWall(solid, band, frame);
    // Far rock takes columns 2, 5 and 8. The ledge must divide foot - 2 evenly, or the last piece
    // would run past the foot and overlap the slope.
    const size_t ledge = isFar ? 3 : 1, stride = isFar ? 2 : 1;
    for (size_t i = 2; i < foot; i += ledge)
        AddRock(solid, from[i], to[i], to[i + ledge], from[i + ledge], up * 0.6f - frame.right * float(side), stretch.ground);

    const auto corner = [&](const Profile& p, size_t ofRow, size_t i) {
        const float part = float(i - foot) / (columns - foot - 1), patch = glm::smoothstep(0.15f, 0.6f, Noise(p[i], 5.5f));
        vec3 colour = glm::mix(glm::mix(colours.near, colours.far, part), colours.patches, patch * 0.7f) * (1 + 0.35f * Noise(p[i], 2.3f));
        return Vertex{p[i], strip.normals[ofRow][i], colour};
    };
    for (size_t i = foot, next; i + 1 < columns; i = next) {
        // Far slopes take columns 8, 10, 12 and 14; the clamp then ends them at 15, the same outer
        // edge as the near ones.
        next = std::min<size_t>(i + stride, columns - 1);
        // Strips drawn in to a limit can have columns that coincide; they would only add empty
        // triangles.
        if (glm::distance(from[i], from[next]) + glm::distance(to[i], to[next]) < 0.04f) continue;
        const Vertex a = corner(from, first, i), b = corner(to, last, i), c = corner(to, last, next), d = corner(from, first, next);
        // The order of the corners is mirrored with the side, so that both slopes show the same
        // face upwards.
        if (side > 0) solid.Soft(a, b, c), solid.Soft(a, c, d);
        else solid.Soft(a, c, b), solid.Soft(a, d, c);
    }
}

void Terrain::AddCliff(Section& section, const Profile& low, const Profile& high, vec3 towards, float reach) const {
    constexpr int rows = 5;
    const auto at = [&](size_t i, int row) {
        // The top and bottom rows are never displaced, so the cliff fits the profiles it joins. In
        // between it bulges more the lower it gets; a reach of 0 keeps it flat.
        const float part = float(row) / rows, rough = std::min(glm::distance(high[i], low[i]) * 0.2f, 4.f) * (row % rows ? 1.f : 0.f);
        const vec3 p = glm::mix(high[i], low[i], part);
        return p + towards * rough * (0.3f * Noise(p, 6) + part) * reach;
    };
    for (size_t i = 0; i + 1 < columns; ++i)
        for (int row = 0; row < rows; ++row)
            section.Face(at(i, row), at(i + 1, row), at(i + 1, row + 1), at(i, row + 1), towards + up * 0.5f,
                         vec3(0.06f, 0.065f, 0.05f) * (1 + 0.4f * Noise(at(i, row), 3)));
}

void Terrain::Build(Scenery& scenery) const {
    for (const int side : {-1, 1}) {
        const Strip& strip = m_Strips[side > 0];
        Profile last = strip.rows[0];
        Cover cover = Cover::Open;
        std::optional<Band> far;                              // not ended yet
        // A far band goes to the section where it began, even if it ended in a later one.
        const auto endFar = [&] {
            if (far) AddSurface(scenery.At(DistanceOf(far->first) + step / 2).farBorder, *far);
            far.reset();
        };
        for (size_t row = 1; row < strip.rows.size(); ++row) {
            const float begins = DistanceOf(row - 1);
            const Cover now = m_Route.StretchAt(begins + step / 2).cover;
            Section& section = scenery.At(begins + step / 2);
            const auto isOwn = [](Cover kind) { return kind == Cover::Tunnel || kind == Cover::Bridge; };
            // Stored rows hold the shape before the border, so `open` is really the inside of a
            // tunnel when the road leaves one, and `covered` the ground outside.
            if (now != cover && (isOwn(now) || isOwn(cover))) {            // the open ground ends
                Profile open = strip.rows[row - 1], covered = At(begins + 0.01f, side);
                const Frame frame = m_Route.At(begins);
                if (now == Cover::Tunnel) {
                    for (size_t i = 0; i < columns; ++i)      // behind the portal
                        if (glm::distance(open[i], frame.position) < 3.5f) open[i] = covered[i];
                    AddCliff(section, open, covered, -frame.forward, 0);
                }
                if (cover == Cover::Tunnel) {
                    Profile inside = open;
                    for (size_t i = 0; i < columns; ++i)
                        if (glm::distance(covered[i], frame.position) < 3.5f) covered[i] = inside[i];
                    AddCliff(section, covered, inside, frame.forward, 0);
                    // The points near the road were moved for the cliff alone; the next band has
                    // to start from the true ground.
                    covered = At(begins + 0.01f, side);
                }
                if (now == Cover::Bridge || cover == Cover::Bridge) {
                    const Profile& shore = now == Cover::Bridge ? open : covered;
                    Profile below = shore;
                    for (vec3& p : below) p.y -= 30;
                    AddCliff(section, below, shore, frame.forward * (now == Cover::Bridge ? 1.f : -1.f), 3);
                }
                last = covered;
                // A far band must not stretch across the border, where the profile jumps.
                endFar();
            }
            cover = now;
            const bool isBare = cover == Cover::Bridge || Hidden(DistanceOf(row));
            if (!isBare) {
                const Band band{row - 1, row, last, strip.rows[row], side};
                AddSurface(section.border, band);
                if (!far) far = {band.first, row, last, band.to, side, true};
                far->last = row, far->to = band.to;
            }
            if (isBare || row % Scenery::farStep == 0) endFar();
            // Bare rows are remembered too, so that the ground after them starts at its own edge.
            last = strip.rows[row];
        }
        endFar();
    }
}

} // namespace courses
