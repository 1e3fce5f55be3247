#pragma once
#include "engine/picture/things/Material.h"
#include "game/foundation/Singleton.h"

namespace game {

class PlayerRoute;

/// Lays a plain ribbon of road along the route, for courses that bring no road of their own. Its object stands at the height of the
/// ground; all pieces come to lie below it. Point 0 of the road lies behind the first mark, so that it also leads to the start.
class RoadScript : public SingletonBehaviour<RoadScript> {
public:
    static constexpr int generateMinusPositionRoad = 1;       // points that come before the route's marks

    std::function<void()> loadStageCubemapReflesh;            // called once the road is there
    float width = 2.55f;

    void GenerateRoads(const Ref<PlayerRoute>& route, const Ref<Material>& material);
    const std::vector<Vector3>& marks() const { return m_Marks; }

    // Pieces join the edge of the one before, so they are made in the order of the road.
    /// Lays the piece from point `index` to the next.
    void MakeRoad(int index);
    /// All segments from `start` to `end` as one smooth mesh; at least two.
    void MakeCurvedRoad(int start, int end);
    /// One segment, smoothed because the road bends at its beginning.
    void ModifyStraightToCurvedRoad(int index);

    /// Whether two lines cross; touching does not count.
    static bool JudgeIntersected(Vector2 pointA1, Vector2 pointA2, Vector2 pointB1, Vector2 pointB2);

    void fields(Fields& f) override;

private:
    struct Edge {
        Vector3 left{0}, right{0};
    };
    struct Quads {
        std::vector<Vector3> corners;
        std::vector<Vector2> uvs;
    };
    /// Beyond the end the road goes straight on.
    Vector3 Point(int index) const;
    /// On the smooth way from point `index` to the next.
    Vector3 Smooth(int index, float t) const;
    /// Where a piece ends that comes along `from`–`to` and is followed by one to `next`; mitred, so that the next one fits.
    Edge EndOf(Vector3 from, Vector3 to, Vector3 next) const;
    Edge BeginningOf(Vector3 from, Vector3 to) const;
    void Add(Quads& quads, const Edge& end, float from, float to);
    void AddStrip(Quads& quads, const std::vector<Vector3>& line, int start);
    void Show(const Quads& quads, int number, int layer);
    void MarkEdge(const std::string& name, Vector3 middle, const Edge& edge) const;

    Ref<Material> m_Material;
    std::vector<Vector3> m_Marks;
    float m_MaxVectorSize = 2, m_BasicMeshLength = 2, m_LengthBeforeStart = 20, m_CurveDetectAngle = 5;
    std::string m_MeshLayerName = "Enviroments";
    Ref<SceneObject> m_SpherePrefab;
    bool m_VertexView = false;

    Edge m_Before;                                            // of the piece built last
    Vector3 m_BeforePoint{0};
    bool m_HasBefore = false;
};

} // namespace game
