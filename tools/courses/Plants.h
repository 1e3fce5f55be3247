#pragma once
#include "tools/courses/Terrain.h"
#include <string>

namespace courses {

/// Trees and what grows below them: solid, with ragged outlines, and lighter where their leaves face the sky.
class Plants {
public:
    Plants(const Route& route, const Terrain& terrain) : m_Route(route), m_Terrain(terrain) {}
    static bool Knows(const std::string& tree);
    void Build(Scenery&) const;

private:
    /// Whether it hangs in the way of cars or of the camera behind them.
    bool IsInTheWay(const Solid& tree) const;
    static bool HidesLamp(const Solid& tree, vec3 foot, const std::vector<Lamp>&);
    void AddTrees(Scenery&, int side) const;
    /// Tufts beside the road, which catch the head lights and fly past.
    void AddUndergrowth(Scenery&, int side) const;
    /// A piece of it; `stride` 2 makes it simpler.
    void AddHedge(Solid&, float from, float to, int side, float away, size_t stride) const;
    /// Rounded hedges that follow the slope.
    void AddTea(Scenery&, int side) const;

    const Route& m_Route;
    const Terrain& m_Terrain;
};

} // namespace courses
