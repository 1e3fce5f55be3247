#include "game/race/course/RoadScript.h"
#include "engine/core/Layers.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/foundation/CatmullRom.h"
#include "game/race/course/PlayerRoute.h"

namespace game {

static constexpr int CurveLayer = 13;
static const Vector3 AboveGround(0, 0.01f, 0);

void RoadScript::fields(Fields& f) {
    SingletonBehaviour::fields(f);
    f("maxVectorSize", m_MaxVectorSize)("basicMeshLength", m_BasicMeshLength)("generateMinusPositionRoadLength", m_LengthBeforeStart);
    f("m_MeshLayerName", m_MeshLayerName)("spherePrefab", m_SpherePrefab)("vertexView", m_VertexView);
    f("curveDetectAngle", m_CurveDetectAngle);
}

/// Degrees.
static float TurnBetween(Vector3 a, Vector3 b) {
    return glm::degrees(std::acos(std::clamp(glm::dot(Normalized(a), Normalized(b)), -1.f, 1.f)));
}

void RoadScript::GenerateRoads(const Ref<PlayerRoute>& route, const Ref<Material>& material) {
    m_Material = material;
    m_HasBefore = false;
    m_Marks.clear();
    for (const auto& mark : route->routeMarks()) m_Marks.push_back(mark->worldPosition());
    if (m_Marks.size() < 2) return;
    m_Marks.insert(m_Marks.begin(), m_Marks[0] + Normalized(m_Marks[0] - m_Marks[1]) * m_LengthBeforeStart);

    const int count = int(m_Marks.size());
    int curveStart = 0, straights = 0;                        // straight pieces since the last curve
    bool isInCurve = false;
    for (int i = 0; i < count; ++i) {
        if (i > 0 && route->IsCurvePoint(i - generateMinusPositionRoad)) {
            if (!isInCurve) curveStart = i;
            isInCurve = route->IsCurvePoint(i);
            if (!isInCurve) MakeCurvedRoad(curveStart, i);
            straights = 0;
            continue;
        }
        const bool hasBothSides = i > 0 && i < count - 1 && straights > 0;
        if (hasBothSides &&
            TurnBetween(m_Marks[size_t(i) + 1] - m_Marks[size_t(i)], m_Marks[size_t(i)] - m_Marks[size_t(i) - 1]) > m_CurveDetectAngle)
            ModifyStraightToCurvedRoad(i);
        else MakeRoad(i);
        ++straights;
        isInCurve = false;
    }
    if (loadStageCubemapReflesh) loadStageCubemapReflesh();
}

Vector3 RoadScript::Point(int index) const {
    const int last = int(m_Marks.size()) - 1;
    if (index < 0) return 2.f * m_Marks[0] - m_Marks[1];
    return index <= last ? m_Marks[size_t(index)] : 2.f * m_Marks[size_t(last)] - m_Marks[size_t(last) - 1];
}

Vector3 RoadScript::Smooth(int index, float t) const {
    const Vector3 from = Point(index), to = Point(index + 1);
    Vector3 before = Point(index - 1), behind = Point(index + 2);
    if (glm::distance(before, from) > m_MaxVectorSize) before = from - Normalized(from - before) * m_MaxVectorSize;
    if (glm::distance(behind, to) > m_MaxVectorSize) behind = to + Normalized(behind - to) * m_MaxVectorSize;
    return CatmullRom::Interpolate(before, from, to, behind, t);
}

RoadScript::Edge RoadScript::EndOf(Vector3 from, Vector3 to, Vector3 next) const {
    const Vector3 way = to - from, left = Normalized(glm::cross(way, Up)) * (width / 2);
    const float mitre = width * std::tan(glm::radians(TurnBetween(way, next - to)) / 2);
    const Vector3 shift = Normalized(way) * (glm::cross(way, next - to).y > 0 ? mitre : -mitre);
    return {to + left + shift + AboveGround, to - left - shift + AboveGround};
}

RoadScript::Edge RoadScript::BeginningOf(Vector3 from, Vector3 to) const {
    const Vector3 left = Normalized(glm::cross(to - from, Up)) * (width / 2);
    return {from + left + AboveGround, from - left + AboveGround};
}

void RoadScript::Add(Quads& quads, const Edge& end, float from, float to) {
    quads.corners.insert(quads.corners.end(), {m_Before.right, m_Before.left, end.left, end.right});
    quads.uvs.insert(quads.uvs.end(), {{1, from}, {0, from}, {0, to}, {1, to}});
    m_Before = end;
}

void RoadScript::MakeRoad(int index) {
    if (index < 0 || index > int(m_Marks.size()) - 2) return;
    const Vector3 from = Point(index), to = Point(index + 1);
    if (!std::exchange(m_HasBefore, true)) m_Before = BeginningOf(from, to);
    Quads quads;
    Add(quads, EndOf(from, to, Point(index + 2)), 0, glm::distance(from, to));
    m_BeforePoint = to;
    Show(quads, index, std::max(LayerNumber(m_MeshLayerName), 0));
}

void RoadScript::MakeCurvedRoad(int start, int end) {
    if (start < 0 || end <= start || end >= int(m_Marks.size()) - 1) return;
    std::vector<float> ends;                                  // of the segments, from the curve's beginning
    for (int i = start; i <= end; ++i) ends.push_back((ends.empty() ? 0 : ends.back()) + glm::distance(Point(i), Point(i + 1)));
    const int pieces = int(ends.back() / m_BasicMeshLength) + 1;
    std::vector<Vector3> line{m_BeforePoint};
    for (int i = 1; i < pieces; ++i) {
        const float at = ends.back() / float(pieces) * float(i);
        const size_t segment = size_t(std::lower_bound(ends.begin(), ends.end() - 1, at) - ends.begin());
        const float begin = segment > 0 ? ends[segment - 1] : 0;
        line.push_back(Smooth(start + int(segment), (at - begin) / (ends[segment] - begin)));
    }
    line.push_back(m_BeforePoint = Point(end + 1));
    line.push_back(Point(end + 2));                           // only where the road leads next
    Quads quads;
    AddStrip(quads, line, start);
    Show(quads, start, CurveLayer);
}

void RoadScript::ModifyStraightToCurvedRoad(int index) {
    if (index < 0 || index > int(m_Marks.size()) - 2) return;
    const int pieces = int(glm::distance(Point(index), Point(index + 1)) / m_BasicMeshLength) + 1;
    std::vector<Vector3> line{m_BeforePoint};
    for (int i = 1; i <= pieces; ++i) line.push_back(m_BeforePoint = Smooth(index, float(i) / float(pieces)));
    Quads quads;
    AddStrip(quads, line, index);                             // ends one point short; the next piece begins there
    Show(quads, index, CurveLayer);
}

void RoadScript::AddStrip(Quads& quads, const std::vector<Vector3>& line, int start) {
    float along = 0;
    for (size_t i = 0; i + 2 < line.size(); ++i) {
        if (!std::exchange(m_HasBefore, true)) m_Before = BeginningOf(line[i], line[i + 1]);
        const float length = glm::distance(line[i], line[i + 1]);
        Edge end = EndOf(line[i], line[i + 1], line[i + 2]);
        // On the inner side of a tight bend a quad would turn over.
        const auto turn = [&](Vector3 corner) { return glm::cross(end.left - corner, end.right - corner).y; };
        if (glm::cross(line[i + 1] - line[i], line[i + 2] - line[i + 1]).y > 0) {
            if (turn(m_Before.right) <= 0) end.right = m_Before.right;
        } else if (-turn(m_Before.left) >= 0) {
            end.left = m_Before.left;
        }
        if (width - along < length) along = 0;
        Add(quads, end, along, along + length);
        along += length;
        MarkEdge(std::to_string(start) + "_" + std::to_string(i), line[i + 1], end);
    }
}

void RoadScript::Show(const Quads& quads, int number, int layer) {
    if (quads.corners.empty()) return;
    std::vector<uint32_t> triangles;
    for (uint32_t i = 0; i < quads.corners.size(); i += 4) triangles.insert(triangles.end(), {i, i + 1, i + 2, i + 2, i + 3, i});
    const auto mesh = NewAsset<Mesh>();
    mesh->vertices(quads.corners);
    mesh->normals(std::vector<Vector3>(quads.corners.size(), Up));
    mesh->uvs(quads.uvs);
    mesh->triangles(std::move(triangles));
    mesh->RecalculateBounds();

    const auto piece = NewObject("road_" + std::to_string(number));
    piece->layer(layer);
    piece->SetParent(&object());
    piece->position(piece->position() * Vector3(1, 0, 1));
    const auto drawer = piece->Add<MeshDrawer>();
    drawer->mesh = mesh;
    drawer->castsShadow = false;
    drawer->SetMaterial(m_Material);
}

void RoadScript::MarkEdge(const std::string& name, Vector3 middle, const Edge& edge) const {
    if (!m_VertexView || !m_SpherePrefab) return;
    for (const auto& [letter, place] : {std::pair("C", middle), {"L", edge.left}, {"R", edge.right}})
        Instantiate(m_SpherePrefab, place, NoRotation)->name = name + letter;
}

bool RoadScript::JudgeIntersected(Vector2 pointA1, Vector2 pointA2, Vector2 pointB1, Vector2 pointB2) {
    const auto side = [](Vector2 from, Vector2 to, Vector2 p) {
        return (from.x - to.x) * (p.y - from.y) + (from.y - to.y) * (from.x - p.x);
    };
    return side(pointA1, pointA2, pointB1) * side(pointA1, pointA2, pointB2) < 0 &&
           side(pointB1, pointB2, pointA1) * side(pointB1, pointB2, pointA2) < 0;
}

} // namespace game
