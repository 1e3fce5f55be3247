#pragma once
#include <array>
#include "tools/courses/Route.h"
#include "tools/courses/Scenery.h"

namespace courses {

/// The ground beside the road: verge, walls, rock and slopes, one strip a side that follows the road.
class Terrain {
public:
    static constexpr float roadEdge = 1.275f;   // units from the road's middle

    explicit Terrain(const Route& route) : route(route) {}
    void Build(Scenery&) const;
    /// A place on the ground; `away` is its distance from the foot of the slope, units.
    glm::vec3 Slope(float distance, int side, float away) const;
    /// So deep in a tunnel that the hill above is out of sight.
    bool Hidden(float distance) const;

private:
    static constexpr int columns = 12, foot = 6;   // the slope begins at column `foot`
    static constexpr float step = 2;
    using Profile = std::array<glm::vec3, columns>;
    Profile At(float distance, int side) const;
    Profile Below(Profile) const;
    void Strip(Section&, const Profile& a, const Profile& b, const Side&, int side, glm::vec3 out) const;
    /// The end of the land. `foot`: how far it reaches out below.
    void Cliff(Section&, const Profile& low, const Profile& high, glm::vec3 towards, float foot) const;

    const Route& route;
};

}
