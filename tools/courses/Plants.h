#pragma once
#include "tools/courses/Terrain.h"

namespace courses {

/// Trees: solid, with ragged outlines, and lighter where their leaves face the sky.
class Plants {
public:
    Plants(const Route& route, const Terrain& terrain) : route(route), terrain(terrain) {}
    void Build(Scenery&) const;

private:
    /// `fine`: as it looks from near.
    void Plant(Solid&, const std::string& kind, glm::vec3 foot, float away, bool fine, Dice) const;
    void Cedar(Solid&, glm::vec3 foot, float height, int tiers, int points, Dice&) const;
    void Palm(Solid&, glm::vec3 foot, float height, int parts, Dice&) const;
    void Cherry(Solid&, glm::vec3 foot, float height, int tufts, Dice&) const;
    void Trunk(Solid&, glm::vec3 foot, glm::vec3 top, float radius, glm::vec3 colour) const;

    const Route& route;
    const Terrain& terrain;
};

}
