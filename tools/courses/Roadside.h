#pragma once
#include "tools/courses/Terrain.h"

namespace courses {

/// What people have put beside the road: kerbs, rails, posts, lamps, signs, machines, gates.
class Roadside {
public:
    explicit Roadside(const Route& route) : route(route) {}
    void Build(Scenery&, const std::vector<Landmark>&) const;

private:
    void Rail(Section&, const Frame& a, const Frame& b, int side) const;
    void Kerb(Section&, const Frame& a, const Frame& b, int side, bool light) const;
    void Post(Section&, const Frame&, int side) const;
    void Arrow(Section&, const Frame&, int side) const;
    void StreetLamp(Scenery&, float distance, int side, glm::vec3 colour) const;
    void Machines(Scenery&, const Landmark&) const;
    void Shop(Scenery&, const Landmark&) const;
    void Sign(Scenery&, const Landmark&) const;
    void Torii(Scenery&, const Landmark&) const;
    void Gantry(Scenery&, const Landmark&) const;

    const Route& route;
};

}
