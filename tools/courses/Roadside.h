#pragma once
#include "tools/courses/Spot.h"

namespace courses {

/// What people have put beside the road: kerbs, rails, posts, arrows, lamps, and every landmark that a description names.
class Roadside {
public:
    Roadside(const Route& route, const Terrain& terrain) : m_Route(route), m_Terrain(terrain) {}
    void Build(Scenery&, const CourseDescription&) const;

private:
    void AddEdge(Scenery&, float distance, int side, int count) const;
    void AddRail(Solid&, const Frame& a, const Frame& b, int side) const;
    void AddKerb(Solid&, const Frame& a, const Frame& b, int side, bool isLight) const;
    void AddBarrier(Solid&, const Frame& a, const Frame& b, int side, vec3 light, int count) const;
    /// All of them, so far away that a few faces do.
    void AddFarEdge(Solid&, const Side& kind, const Frame& a, const Frame& b, int side, vec3 light) const;
    void AddPost(const Spot&, int side) const;
    void AddArrow(const Spot&, const Side& kind) const;
    void AddLamps(Scenery&) const;
    void AddRows(Scenery&, int side) const;
    void AddDrops(Scenery&, float amount) const;

    const Route& m_Route;
    const Terrain& m_Terrain;
};

} // namespace courses
