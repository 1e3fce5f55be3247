#include "tools/models/BodyBuilder.h"
#include "tools/models/Hollow.h"
#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace models {

/// A lamp stands in a hollow of the body, which stays closed whatever lamp is put in.
static Mesh LampFloor(const Mesh& body, const std::vector<uint32_t>& floor, const CutDescription& cut) {
    constexpr float overHollow = 0.004f;
    Mesh lamp{body.positions, body.normals, {}, {}};
    for (uint32_t index : floor) lamp.faces.push_back({body.faces[index].corners, cut.piece, cut.floor});
    lamp.Remove([](const Face&) { return false; });
    for (glm::vec3& position : lamp.positions) position += BodyShape::Direction(cut.view) * (cut.depth - overHollow);
    return lamp;
}

void BodyBuilder::CutOpening(const CutDescription& cut) {
    Field field = Measure([&](glm::vec3 p, glm::vec3) { return m_Shape.Flat(cut, p); });
    Cut(m_Mesh, field, 0, m_Solid);
    std::vector<uint32_t> floor;
    for (uint32_t index = 0; index < m_Mesh.faces.size(); ++index)
        if (Inside(m_Mesh.faces[index], field, 0) && Seen(m_Mesh.faces[index], cut)) floor.push_back(index);
    if (cut.glazed) {
        Mesh cover{m_Mesh.positions, m_Mesh.normals, {}, {}};
        for (uint32_t index : floor) cover.faces.push_back({m_Mesh.faces[index].corners, cut.piece, Material::LampGlass});
        cover.Remove([](const Face&) { return false; });
        m_Covers.Append(cover);
    }
    const bool isLamp = cut.piece == Piece::HeadLights || cut.piece == Piece::TailLights;
    if (isLamp) m_Covers.Append(LampFloor(m_Mesh, floor, cut));
    Sink(m_Mesh, floor, BodyShape::Direction(cut.view) * cut.depth, isLamp ? Piece::Body : cut.piece);
    for (uint32_t index : floor) {
        m_Mesh.faces[index].material = isLamp ? Material::BlackMatte : cut.floor;
        m_Mesh.faces[index].line = ShutLine::None;
    }
}

void BodyBuilder::CutArch(const AxleDescription& axle) {
    constexpr float fold = 0.04f;                             // how deep the sheet metal turns in
    float inner = m_Car.width(axle.z) - axle.tyreWidth - 0.05f;
    Field field = Measure([&](glm::vec3 p, glm::vec3) { return std::max(BodyShape::Arch(axle, p), inner - p.x); });
    Cut(m_Mesh, field, 0, m_Solid);
    std::vector<uint32_t> opened;
    for (uint32_t index = 0; index < m_Mesh.faces.size(); ++index) {
        Face& face = m_Mesh.faces[index];
        glm::vec3 normal = m_Mesh.normals[face.corners[0]] + m_Mesh.normals[face.corners[1]];
        bool hood = normal.x < 0.4f && normal.y > 0;          // may dip below the wheel's top
        if (!Inside(face, field, 0) || hood) continue;
        opened.push_back(index);
        face.material = Material::BlackMatte;                 // a painted edge would shine in the dark
    }
    Sink(m_Mesh, opened, {-fold, 0, 0}, Piece::Body);
    for (uint32_t index : opened) m_Mesh.faces[index].material = Material::Count;
    m_Mesh.Remove([](const Face& face) { return face.material == Material::Count; });
    AddHousing(axle, inner);
}

void BodyBuilder::AddHousing(const AxleDescription& axle, float inner) {
    constexpr int round = 26, straight = 3;                   // rows over the wheel, and down to the sill on either side
    constexpr uint32_t segments = round + 2 * straight;
    constexpr uint32_t rowLength = 4;
    const float radius = axle.arch + 0.002f;
    Mesh housing;
    for (int i = 0; i <= int(segments); ++i) {
        const int over = std::clamp(i - straight, 0, round);
        const float angle = float(over) / float(round) * glm::pi<float>(), down = float(std::abs(i - straight - over)) / float(straight);
        glm::vec2 at(radius * std::cos(angle), axle.tyreRadius + radius * std::sin(angle));
        at.y = glm::mix(at.y, m_Car.sill(axle.z + at.x), down);
        float z = axle.z + at.x;
        float outer = m_Shape.Find(View::Side, {z, at.y + 0.01f}, 0.02f).x;
        float under = m_Shape.Find(View::Top, {inner, z}, 0.03f).y;   // a low hood may dip below the wheel's top
        float low = std::min(at.y, axle.tyreRadius);          // the under-body's height between the wheels
        housing.positions.emplace_back(outer, at.y, z);
        housing.positions.emplace_back(inner, std::min(at.y, under), z);
        housing.positions.emplace_back(inner, low, z);
        housing.positions.emplace_back(0, low, z);
    }
    housing.normals.resize(housing.positions.size());
    for (uint32_t i = 0; i < segments; ++i) {
        for (uint32_t k = 0; k + 1 < rowLength; ++k) {
            uint32_t a = i * rowLength + k;
            uint32_t b = a + rowLength;
            housing.faces.push_back({{a, a + 1, b}, Piece::UnderBody, Material::BlackMatte, true});
            housing.faces.push_back({{a + 1, b + 1, b}, Piece::UnderBody, Material::BlackMatte, true});
        }
    }
    m_Covers.Append(housing);
}

} // namespace models
