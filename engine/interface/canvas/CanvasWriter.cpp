/*
 * Gathers the meshes of graphics into as few draws as their order allows. `Add` drops what cannot
 * be seen, moves, fades and cuts the rest, and appends it to a batch of the same look; `Finish`
 * joins the batches into one geometry and leaves the writer empty for the next. Working buffers
 * and batches are kept between calls for their memory.
 */
#include "engine/interface/canvas/CanvasWriter.h"
#include "engine/values/Numbers.h"

namespace engine {

// Corners have to go round the area, in either direction, since the middle decides which side is
// inside. For (0,0), (0,10), (20,10), (20,0) the first edge gives the normal (-10,0); the middle
// (10,5) yields -100, so it is turned to (10,0). A point at x = 3 then yields 30, its distance
// times the length of the edge.
void AddClipLines(ClipLines& lines, const std::array<Vector2, 4>& corners) {
    const Vector2 middle = (corners[0] + corners[2]) * 0.5f;
    for (size_t i = 0; i < 4; ++i) {
        const Vector2 along = corners[(i + 1) % 4] - corners[i];
        ClipLine line{{-along.y, along.x}, 0};
        line.distance = glm::dot(line.normal, corners[i]);
        if (glm::dot(line.normal, middle) < line.distance) line = {-line.normal, -line.distance};
        lines.push_back(line);
    }
}

static float Inside(const CanvasVertex& vertex, const ClipLine& line) {
    return glm::dot(line.normal, Vector2(vertex.position)) - line.distance;
}

static CanvasVertex Between(const CanvasVertex& a, const CanvasVertex& b, float t) {
    CanvasVertex result;
    result.position = LerpFree(a.position, b.position, t);
    result.uv = Lerp(a.uv, b.uv, t);
    result.uv2 = Lerp(a.uv2, b.uv2, t);
    result.colour = Lerp(Colour(a.colour), Colour(b.colour), t);
    return result;
}

// Cuts the triangle by one line after another, each working on what the last one left. A corner
// cut off a triangle leaves four corners, thus two triangles; if nothing is left, nothing is
// added.
void CanvasWriter::Cut(const CanvasVertex* triangle, const ClipLines& clip) {
    m_Polygon.assign(triangle, triangle + 3);
    for (const ClipLine& line : clip) {
        m_NextPolygon.clear();
        for (size_t i = 0; i < m_Polygon.size(); ++i) {
            const CanvasVertex& from = m_Polygon[i];
            const CanvasVertex& to = m_Polygon[(i + 1) % m_Polygon.size()];
            const float start = Inside(from, line), end = Inside(to, line);
            if (start >= 0) m_NextPolygon.push_back(from);
            // The signs differ, so the divisor is never 0. From 30 to -10 the edge is crossed at
            // 30 / 40 = 0.75 of its way.
            if ((start < 0) != (end < 0)) m_NextPolygon.push_back(Between(from, to, start / (start - end)));
        }
        m_Polygon.swap(m_NextPolygon);
    }
    for (size_t i = 2; i < m_Polygon.size(); ++i) m_Cut.insert(m_Cut.end(), {m_Polygon[0], m_Polygon[i - 1], m_Polygon[i]});
}

void CanvasWriter::Add(const std::vector<CanvasVertex>& mesh, const Matrix4& matrix, float alpha, const Look& look, const ClipLines& clip) {
    m_Moved.clear();
    const bool isShown = look.mask == CanvasDraw::Mask::Shown;
    const auto isClear = [](const CanvasVertex& vertex) { return vertex.colour.a == 0; };
    // Meshes come as quads of six vertices, two triangles each; a remainder below six is ignored.
    for (size_t quad = 0; quad + 6 <= mesh.size(); quad += 6) {
        if (mesh[quad].position == mesh[quad + 3].position) continue;              // of a blank
        // Shapes of masks are kept even if clear, because there the area counts.
        if (isShown && std::all_of(&mesh[quad], &mesh[quad] + 6, isClear)) continue;   // it only takes touches
        m_Moved.insert(m_Moved.end(), mesh.begin() + std::ptrdiff_t(quad), mesh.begin() + std::ptrdiff_t(quad) + 6);
    }
    const bool fades = alpha < 1;
    for (CanvasVertex& vertex : m_Moved) {
        vertex.position = Vector3(matrix * Vector4(vertex.position, 1));
        // Adding one half rounds to the nearest: 255 at an alpha of 0.5 becomes 128.
        if (fades) vertex.colour.a = uint8_t(float(vertex.colour.a) * alpha + 0.5f);
    }
    if (!clip.empty()) {
        m_Cut.clear();
        for (size_t i = 0; i < m_Moved.size(); i += 3) {
            const CanvasVertex* corners = &m_Moved[i];
            const bool isInside = std::all_of(clip.begin(), clip.end(), [&](const ClipLine& line) {
                return Inside(corners[0], line) >= 0 && Inside(corners[1], line) >= 0 && Inside(corners[2], line) >= 0;
            });
            // Taken whole, which spares the cutting and keeps the triangle as it was.
            if (isInside) m_Cut.insert(m_Cut.end(), corners, corners + 3);
            else Cut(corners, clip);
        }
        m_Moved.swap(m_Cut);
    }
    if (m_Moved.empty()) return;

    Vector2 low(m_Moved.front().position), high = low;
    for (const CanvasVertex& vertex : m_Moved) {
        low = glm::min(low, Vector2(vertex.position));
        high = glm::max(high, Vector2(vertex.position));
    }
    const Rect place{low.x, low.y, high.x - low.x, high.y - low.y};
    Batch& batch = BatchFor(look, place);
    batch.vertices.insert(batch.vertices.end(), m_Moved.begin(), m_Moved.end());
    // A reused batch still has the rectangle of its former use, so `around` counts only once there
    // are places.
    const Vector2 corner = batch.places.empty() ? low : glm::min(low, batch.around.position());
    const Vector2 opposite = batch.places.empty() ? high : glm::max(high, Vector2(batch.around.right(), batch.around.top()));
    batch.around = {corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
    batch.places.push_back(place);
}

// Looks back for a batch with the same look and may pass others only if the new place overlaps
// nothing in them. A second button's picture thus joins the first one's across the first label,
// unless it touches that label. Draws of masks are neither joined nor passed, since what comes
// before and after them must stay there.
CanvasWriter::Batch& CanvasWriter::BatchFor(const Look& look, const Rect& place) {
    for (size_t i = m_Used; i-- > 0;) {
        Batch& batch = m_Batches[i];
        if (batch.look.mask != CanvasDraw::Mask::Shown || look.mask != CanvasDraw::Mask::Shown) break;
        const bool isSameMaterial = batch.look.material == look.material && batch.look.maskDepth == look.maskDepth;
        if (isSameMaterial && batch.look.texture == look.texture) return batch;
        const auto liesOn = [&](const Rect& other) { return other.Overlaps(place); };
        // The rectangle around all places is a quick test that mostly spares the single ones.
        if (liesOn(batch.around) && std::any_of(batch.places.begin(), batch.places.end(), liesOn)) break;
    }
    if (m_Used == m_Batches.size()) m_Batches.emplace_back();
    Batch& batch = m_Batches[m_Used++];
    batch.look = look;
    batch.vertices.clear();
    batch.places.clear();
    return batch;
}

void CanvasWriter::Finish(CanvasGeometry& geometry) {
    geometry.vertices.clear();
    geometry.draws.clear();
    size_t count = 0;
    for (size_t i = 0; i < m_Used; ++i) count += m_Batches[i].vertices.size();
    geometry.vertices.reserve(count);
    for (size_t i = 0; i < m_Used; ++i) {
        Batch& batch = m_Batches[i];
        CanvasDraw& draw = geometry.draws.emplace_back();
        // Batches of 12 and 6 vertices become draws that start at 0 and 12.
        draw.first = uint32_t(geometry.vertices.size());
        draw.count = uint32_t(batch.vertices.size());
        draw.texture = batch.look.texture;
        draw.material = batch.look.material;
        draw.maskDepth = batch.look.maskDepth;
        draw.mask = batch.look.mask;
        geometry.vertices.insert(geometry.vertices.end(), batch.vertices.begin(), batch.vertices.end());
        batch.look = {};                                      // lets go of textures and materials
    }
    m_Used = 0;
    ++geometry.version;
}

} // namespace engine
