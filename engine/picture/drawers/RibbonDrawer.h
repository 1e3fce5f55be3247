#pragma once
#include "engine/picture/drawers/Drawer.h"
#include "engine/picture/things/BillboardMesh.h"
#include "engine/values/Curve.h"

namespace engine {

/// Base of what is drawn as a ribbon.
class RibbonDrawer : public Drawer {
public:
    float width = 0.1f;
    Curve widthAlong;                                         // 0..1 along it, multiplies the width; without keys: 1
    Gradient colours;                                         // along it; a trail begins at its object
    bool isFlat = false;                                      // lies on the ground; else it faces the eye

    void fields(Fields& f) override;

protected:
    BillboardMesh::Knot KnotAt(Vector3 place, float along) const;
    void Draw(DrawList& list, std::span<const BillboardMesh::Knot> knots);

private:
    BillboardMesh m_Ribbon;
};

/// A line through places.
class LineDrawer : public RibbonDrawer {
public:
    std::vector<Vector3> places;
    bool inWorld = false;                                     // else in its object's space
    bool closed = false;

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void fields(Fields& f) override;
};

/// What its object leaves behind as it moves. The places stay in the world, whoever its parent becomes; a copy begins empty.
class TrailDrawer : public RibbonDrawer {
public:
    static constexpr int order = 11000;
    float seconds = 1;                                        // until a place has faded
    float step = 0.1f;                                        // units between places
    bool emitting = true;

    void Clear() { m_Places.clear(); }
    size_t count() const { return m_Places.size(); }

    Bounds bounds() const override;
    void Gather(DrawList& list) override;
    void OnLateUpdate() override;
    void OnDisabled() override { Clear(); }
    void fields(Fields& f) override;

private:
    struct Place {
        Vector3 where;
        double since;
    };
    std::vector<Place> m_Places;                              // oldest first
};

} // namespace engine
