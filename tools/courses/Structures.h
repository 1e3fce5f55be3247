#pragma once
#include "tools/courses/Terrain.h"

namespace courses {

/// Tunnels and bridges.
class Structures {
public:
    explicit Structures(const Route& route) : route(route) {}
    void Build(Scenery&) const;

private:
    void Tube(Scenery&, float distance, int count) const;
    void Portal(Section&, float distance, float towards) const;
    void Deck(Scenery&, float distance, int count) const;
    void Pylon(Scenery&, float distance) const;
    static constexpr float step = 4;
    const Route& route;
};

}
