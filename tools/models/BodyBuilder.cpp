#include "tools/models/BodyBuilder.h"
#include "tools/models/Contour.h"
#include "tools/models/Windows.h"
#include <algorithm>
#include <cmath>

namespace models {

BodyBuilder::BodyBuilder(const CarDescription& car)
    : m_Car(car), m_Shape(car), m_Solid([this](glm::vec3 p) { return m_Shape.Distance(p); }) {}

Mesh BodyBuilder::Build() {
    MakeSkin();
    CutVinylRegions();
    CutUnderBody();
    CutWindows();
    for (const CutDescription& cut : m_Car.cuts)
        if (cut.depth == 0) CutPanel(cut);
    for (const CutDescription& cut : m_Car.cuts)
        if (cut.depth != 0) CutOpening(cut);
    CutArch(m_Car.front);
    CutArch(m_Car.rear);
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

void BodyBuilder::MakeSkin() {
    constexpr float cell = 0.0125f;
    m_Mesh = Contour(m_Solid, {-3 * cell, 0.02f, -2.6f}, {1.1f, 1.55f, 2.6f}, cell);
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
    constexpr float edge = 0.018f;   // the paint ends this far above the lowest point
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
    CutWindow([&](glm::vec3 p, glm::vec3 n) { return windows.Front(p, n); });
    Field cowl = Measure([&](glm::vec3 p, glm::vec3) { return m_Car.screenEnd - p.z - m_Car.screenBow * p.x * p.x; });
    Cut(m_Mesh, cowl, 0, m_Solid);
    for (Face& face : m_Mesh.faces)
        if (face.material == Material::Glass && Inside(face, cowl, 0)) face.material = Material::Gap;
    CutWindow([&](glm::vec3 p, glm::vec3 n) { return windows.Rear(p, n); });
    CutWindow([&](glm::vec3 p, glm::vec3 n) { return windows.Side(p, n); });
    for (float pillar : m_Car.pillars) CutPillar(pillar);
}

void BodyBuilder::CutWindow(const Distance& distance) {
    constexpr float frame = 0.014f;   // black rim of the glass
    Field field = Measure(distance);
    Cut(m_Mesh, field, 0, m_Solid);
    Cut(m_Mesh, field, -frame, m_Solid);
    for (Face& face : m_Mesh.faces) {
        if (Inside(face, field, 0)) {
            face.piece = Piece::Glass;
            face.material = Inside(face, field, -frame) ? Material::Glass : Material::Gap;
        }
    }
}

void BodyBuilder::CutPillar(float z) {
    constexpr float half = 0.032f;
    constexpr float lean = 0.25f;
    Field field = Measure([&](glm::vec3 p, glm::vec3) { return std::abs(p.z - z - lean * (p.y - m_Car.cabinFoot)) - half; });
    Cut(m_Mesh, field, 0, m_Solid);
    for (Face& face : m_Mesh.faces) {
        glm::vec3 centre = m_Mesh.Centre(face);
        bool side = m_Shape.CabinSide(centre) > m_Shape.RoofSurface(centre);
        if (face.material == Material::Glass && side && Inside(face, field, 0)) face.material = Material::BlackGloss;
    }
}

float BodyBuilder::Flat(const CutDescription& cut, glm::vec3 p) const {
    switch (cut.view) {
    case View::Side: return cut.outline.Distance({p.z, p.y});
    case View::Top: return cut.outline.Distance({p.x, p.z});
    case View::Front: return std::max(cut.outline.Distance({p.x, p.y}), m_Car.front.z - p.z);
    default: {
        float clearOfWheel = cut.depth > 0 ? m_Car.rear.arch + 0.05f : 0;
        return std::max(cut.outline.Distance({p.x, p.y}), p.z - m_Car.rear.z + clearOfWheel);
    }
    }
}

bool BodyBuilder::Seen(const Face& face, const CutDescription& cut) const {
    if (cut.through) return true;
    float least = cut.depth > 0 ? 0.05f : 0.4f;   // shut lines end earlier, openings may wrap round a corner
    glm::vec3 normal(0);
    for (uint32_t corner : face.corners) normal += m_Mesh.normals[corner] / 3.f;
    return glm::dot(normal, BodyShape::Direction(cut.view)) < -least;
}

void BodyBuilder::CutPanel(const CutDescription& cut) {
    Solid border = [this](glm::vec3 p) { return m_Shape.LowerBody(p) - m_Shape.Cabin(p); };
    Field field = Measure([&](glm::vec3 p, glm::vec3 n) {
        float distance = Flat(cut, p);
        bool onBodyOnly = !cut.cabin && distance <= 0.02f;
        return onBodyOnly ? std::max(distance, DistanceAlong(border, p, n)) : distance;
    });
    if (cut.gap) Groove(field, cut);
    else Cut(m_Mesh, field, 0, m_Solid);
    for (Face& face : m_Mesh.faces) {
        bool sheetMetal = face.piece != Piece::Glass && face.piece != Piece::UnderBody;
        if (sheetMetal && Inside(face, field, 0) && Seen(face, cut)) {
            face.piece = cut.piece;
            if (face.material == Material::Paint) face.material = cut.floor;
        }
    }
}

void BodyBuilder::Groove(Field& field, const CutDescription& cut) {
    constexpr float half = 0.0045f;
    constexpr float depth = 0.012f;
    for (float level : {0.f, half, -half}) Cut(m_Mesh, field, level, m_Solid);
    std::vector<bool> bottom(field.size());
    for (Face& face : m_Mesh.faces) {
        bool inGroove = Inside(face, field, half) && !Inside(face, field, -half);
        if (face.material == Material::Glass || !inGroove || !Seen(face, cut)) continue;
        face.material = Material::Gap;
        face.formed = true;
        for (uint32_t corner : face.corners) bottom[corner] = std::abs(field[corner]) < 0.0005f;
    }
    for (size_t i = 0; i < field.size(); ++i)
        if (bottom[i]) m_Mesh.positions[i] -= m_Mesh.normals[i] * depth;
}

} // namespace models
