#include "tools/models/BodyBuilder.h"
#include "tools/models/Contour.h"
#include "tools/models/Windows.h"
#include <algorithm>
#include <cmath>

namespace models {

BodyBuilder::BodyBuilder(const CarDescription& car)
    : m_Car(car), m_Shape(car), m_Solid([this](glm::vec3 p) { return m_Shape.Distance(p); }) {}

Mesh BodyBuilder::Build(Piece wanted) {
    MakeSkin(wanted);
    CutVinylRegions();
    CutUnderBody();
    CutWindows();
    for (const CutDescription& cut : m_Car.cuts)
        if (cut.depth == 0) CutPanel(cut);
    for (const CutDescription& cut : m_Car.cuts)
        if (cut.depth != 0) CutOpening(cut);
    if (wanted == Piece::Count || wanted == Piece::Body) {
        CutArch(m_Car.front);
        CutArch(m_Car.rear);
    }
    for (Face& face : m_Mesh.faces)
        if (face.material != Material::Paint) face.region = VinylRegion::ByNormal;   // no borders where no vinyl shows
    m_Mesh.Append(m_Covers);
    return std::move(m_Mesh);
}

Field BodyBuilder::Measure(const Distance& distance) const {
    Field field(m_Mesh.positions.size());
    for (size_t i = 0; i < field.size(); ++i) field[i] = distance(m_Mesh.positions[i], m_Mesh.normals[i]);
    return field;
}

/// What a piece's cuts can reach.
static void Limit(const CarDescription& car, Piece piece, glm::vec3& low, glm::vec3& high) {
    constexpr float margin = 0.08f;
    glm::vec3 from = high, to = low;
    for (const CutDescription& cut : car.cuts) {
        if (cut.piece != piece) continue;
        const glm::vec2 a = cut.outline.low() - margin, b = cut.outline.high() + margin;
        switch (cut.view) {
        case View::Side: from = glm::min(from, {low.x, a.y, a.x}), to = glm::max(to, {high.x, b.y, b.x}); break;
        case View::Top: from = glm::min(from, {a.x, car.deck((a.y + b.y) / 2) - 0.3f, a.y}), to = glm::max(to, {b.x, high.y, b.y}); break;
        case View::Front: from = glm::min(from, {a.x, a.y, car.front.z}), to = glm::max(to, {b.x, b.y, high.z}); break;
        default: from = glm::min(from, {a.x, a.y, low.z}), to = glm::max(to, {b.x, b.y, car.rear.z}); break;
        }
    }
    low = glm::max(low, from);
    high = glm::min(high, to);
}

void BodyBuilder::MakeSkin(Piece wanted) {
    constexpr float cell = 0.0125f;
    const glm::vec3 corner(-3 * cell, 0.02f, -2.6f);
    glm::vec3 low = corner, high(1.1f, 1.55f, 2.6f);
    if (wanted != Piece::Count && wanted != Piece::Body) Limit(m_Car, wanted, low, high);
    low = corner + glm::floor((low - corner) / cell) * cell;  // the same cells, whatever part of the car is made
    m_Mesh = Contour(m_Solid, low, high, cell);
    Field right = Measure([](glm::vec3 p, glm::vec3) { return -p.x; });
    Cut(m_Mesh, right, 0, m_Solid);
    m_Mesh.Remove([&](const Face& face) { return !Inside(face, right, 0); });
    for (size_t i = 0; i < m_Mesh.positions.size(); ++i) {
        if (std::abs(m_Mesh.positions[i].x) < 0.0005f) {
            m_Mesh.positions[i].x = 0;
            m_Mesh.normals[i].x = 0;
        }
    }
}

void BodyBuilder::CutVinylRegions() {
    Field ends = Measure([](glm::vec3, glm::vec3 n) { return std::max(std::abs(n.x), std::abs(n.y)) - std::abs(n.z); });
    Cut(m_Mesh, ends, 0, m_Solid);
    for (Face& face : m_Mesh.faces)
        if (Inside(face, ends, 0)) face.region = m_Mesh.Centre(face).z > 0 ? VinylRegion::Front : VinylRegion::Rear;
    Field top = Measure([](glm::vec3, glm::vec3 n) { return n.x - n.y; });
    Cut(m_Mesh, top, 0, m_Solid);
    for (Face& face : m_Mesh.faces)
        if (face.region == VinylRegion::ByNormal) face.region = Inside(face, top, 0) ? VinylRegion::Top : VinylRegion::Side;
}

void BodyBuilder::CutUnderBody() {
    constexpr float edge = 0.018f;                            // the paint ends this far above the lowest point
    Field field = Measure([&](glm::vec3 p, glm::vec3) { return p.y - m_Car.sill(p.z) - edge; });
    Cut(m_Mesh, field, 0, m_Solid);
    for (Face& face : m_Mesh.faces) {
        if (Inside(face, field, 0)) {
            face.piece = Piece::UnderBody;
            face.material = Material::BlackMatte;
        }
    }
}

void BodyBuilder::CutWindows() {
    const Windows windows(m_Car);
    CutWindow(Material::GlassFront, [&](glm::vec3 p, glm::vec3 n) { return windows.Front(p, n); });
    Field cowl = Measure([&](glm::vec3 p, glm::vec3) { return m_Car.screenEnd - p.z - m_Car.screenBow * p.x * p.x; });
    Cut(m_Mesh, cowl, 0, m_Solid);
    for (Face& face : m_Mesh.faces)
        if (face.material == Material::GlassFront && Inside(face, cowl, 0)) face.material = Material::Gap;
    CutWindow(Material::GlassRear, [&](glm::vec3 p, glm::vec3 n) { return windows.Rear(p, n); });
    CutWindow(Material::GlassSide, [&](glm::vec3 p, glm::vec3 n) { return windows.Side(p, n); });
    for (float pillar : m_Car.pillars) CutPillar(pillar);
}

void BodyBuilder::CutWindow(Material glass, const Distance& distance) {
    constexpr float frame = 0.014f;                           // black rim of the glass
    Field field = Measure(distance);
    Cut(m_Mesh, field, 0, m_Solid);
    Cut(m_Mesh, field, -frame, m_Solid);
    for (Face& face : m_Mesh.faces) {
        if (Inside(face, field, 0)) {
            face.piece = Piece::Glass;
            face.material = Inside(face, field, -frame) ? glass : Material::Trim;
        }
    }
}

void BodyBuilder::CutPillar(float z) {
    constexpr float half = 0.032f, lean = 0.25f;
    Field field = Measure([&](glm::vec3 p, glm::vec3) { return std::abs(p.z - z - lean * (p.y - m_Car.cabinFoot)) - half; });
    Cut(m_Mesh, field, 0, m_Solid);
    for (Face& face : m_Mesh.faces) {
        const glm::vec3 centre = m_Mesh.Centre(face);
        const bool side = m_Shape.CabinSide(centre) > m_Shape.RoofSurface(centre);
        if (IsGlass(face.material) && side && Inside(face, field, 0)) face.material = Material::BlackGloss;
    }
}

/// Openings may wrap round a corner.
static float LeastFacing(const CutDescription& cut) { return cut.through ? -1 : cut.depth > 0 ? 0.05f : 0.4f; }

bool BodyBuilder::Seen(const Face& face, const CutDescription& cut) const {
    glm::vec3 normal(0);
    for (uint32_t corner : face.corners) normal += m_Mesh.normals[corner] / 3.f;
    return glm::dot(normal, BodyShape::Direction(cut.view)) < -LeastFacing(cut);
}

float BodyBuilder::PanelDistance(const CutDescription& cut, glm::vec3 p, glm::vec3 normal) const {
    const float distance = m_Shape.Flat(cut, p);
    if (cut.cabin || distance > 0.02f) return distance;
    return std::max(distance, DistanceAlong([this](glm::vec3 at) { return m_Shape.LowerBody(at) - m_Shape.Cabin(at); }, p, normal));
}

void BodyBuilder::CutPanel(const CutDescription& cut) {
    Field field = Measure([&](glm::vec3 p, glm::vec3 n) { return PanelDistance(cut, p, n); });
    if (cut.gap) MarkLine(field, cut);
    else Cut(m_Mesh, field, 0, m_Solid);
    for (Face& face : m_Mesh.faces) {
        const bool sheetMetal = face.piece != Piece::Glass && face.piece != Piece::UnderBody;
        if (sheetMetal && Inside(face, field, 0) && Seen(face, cut)) {
            face.piece = cut.piece;
            if (face.material == Material::Paint) face.material = cut.floor;
        }
    }
    if (cut.gap && IsExchanged(cut.piece)) AddLedge(cut);
}

static float Width(const CutDescription& cut) {
    const glm::vec2 size = cut.outline.high() - cut.outline.low();
    return std::min(size.x, size.y);
}

void BodyBuilder::MarkLine(Field& field, const CutDescription& cut) {
    // In a small panel such as a door's handle the lines of both sides come close.
    const float inner = -std::min(shutLineReach, 0.25f * Width(cut));
    for (float level : {0.f, shutLineReach, inner}) Cut(m_Mesh, field, level, m_Solid);
    for (Face& face : m_Mesh.faces) {
        const bool near = Inside(face, field, shutLineReach) && !Inside(face, field, inner);
        if (!near || face.piece == Piece::Glass || !Seen(face, cut)) continue;
        const bool inside = Inside(face, field, 0);
        if (cut.oneSided) face.line = inside ? ShutLine::InsideLeft : ShutLine::OutsideLeft;
        else face.line = inside ? ShutLine::Inside : ShutLine::Outside;
    }
}

void BodyBuilder::AddLedge(const CutDescription& cut) {
    constexpr float depth = 0.005f;
    Mesh ledge = m_Mesh;
    ledge.Remove([&](const Face& face) {
        if (face.line == ShutLine::None || face.piece == Piece::Glass || !Seen(face, cut)) return true;
        return std::abs(PanelDistance(cut, m_Mesh.Centre(face), m_Mesh.normals[face.corners[0]])) > shutLineReach;
    });
    for (size_t i = 0; i < ledge.positions.size(); ++i) ledge.positions[i] -= ledge.normals[i] * depth;
    for (Face& face : ledge.faces) face = {face.corners, Piece::Body, Material::Gap};
    m_Covers.Append(ledge);
}

void BodyBuilder::MeasureLines(Mesh& mesh, float narrowest) const {
    mesh.lines.assign(mesh.positions.size(), 1);
    for (const Face& face : mesh.faces) {
        if (face.line == ShutLine::None) continue;
        for (uint32_t corner : face.corners) {
            if (mesh.lines[corner] < 1) continue;
            const glm::vec3 p = mesh.positions[corner], n = mesh.normals[corner];
            for (const CutDescription& cut : m_Car.cuts) {
                constexpr float tolerance = 0.1f;             // a corner may face away a little more than its faces
                if (cut.depth != 0 || !cut.gap || Width(cut) < narrowest) continue;
                if (glm::dot(n, BodyShape::Direction(cut.view)) > tolerance - LeastFacing(cut)) continue;
                const float distance = m_Shape.Flat(cut, p) > 2 * shutLineReach ? 1 : std::abs(PanelDistance(cut, p, n));
                mesh.lines[corner] = std::min(mesh.lines[corner], distance / shutLineReach);
            }
        }
    }
}

} // namespace models
