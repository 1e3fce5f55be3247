#pragma once
#include "tools/courses/Terrain.h"

namespace courses {

/// What the road runs through: tunnels, bridges, below viaducts, behind the pillars of rock sheds.
class Structures {
public:
    explicit Structures(const Route& route) : m_Route(route) {}
    void Build(Scenery&) const;

private:
    void AddTube(Scenery&, float distance, int count) const;
    void AddPortal(Section&, float distance, float towards) const;
    void AddDeck(Scenery&, float distance, int count) const;
    /// Holds the deck by cables from one mast.
    void AddPylon(Scenery&, float distance) const;
    /// One of the two towers between which the main cables hang.
    void AddTower(Scenery&, float distance) const;
    void AddSuspension(Scenery&, float begins) const;
    /// One piece of the main cable, from one height to the next, and what hangs from it.
    void AddHangers(Scenery&, float distance, float height, float next) const;
    void AddViaduct(Scenery&, float distance, int count) const;
    void AddShed(Scenery&, float distance, int count) const;

    static constexpr float step = 4;                          // units
    const Route& m_Route;
};

} // namespace courses
