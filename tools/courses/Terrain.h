#pragma once
#include "tools/courses/Route.h"
#include <array>
#include <optional>

namespace courses {

/// The ground beside the road: verge, walls, rock and slopes, one strip a side that follows the road. Where two parts of the road run
/// beside each other, their strips meet halfway.
class Terrain {
public:
    static constexpr float roadEdge = 1.275f;                 // units from the road's middle

    explicit Terrain(const Route&);
    void Build(Scenery&) const;
    /// A place on the slope; `away` is its distance from the slope's foot, units.
    vec3 Slope(float distance, int side, float away) const;
    /// How far the slope goes from its foot.
    float Reach(float distance, int side) const;
    /// So deep in a tunnel that the hill above is out of sight.
    bool Hidden(float distance) const;

private:
    static constexpr int columns = 16, foot = 8;              // the slope begins at column `foot`
    static constexpr float step = 2;
    using Profile = std::array<vec3, columns>;
    struct Heights {                                          // of what lies beside the road
        float wall = 0, rock = 0, slope = 0;
    };
    struct Strip {                                            // one side of the whole road
        std::vector<Profile> rows, normals;
        std::vector<Heights> heights;
    };
    /// One kind of roadside grows out of the other.
    static std::vector<Heights> SmoothHeights(const Route&, int side);
    Profile At(float distance, int side) const;
    float DistanceOf(size_t row) const { return float(row) * step - Scenery::before; }
    /// The ground between two rows, `from` and `to`.
    struct Band {
        size_t first, last;                                   // numbers of the rows
        Profile from, to;
        int side;
        bool isFar = false;                                   // a few corners do
    };
    void AddSurface(Solid&, const Band&) const;
    void AddWall(Solid&, const Band&, const Frame&) const;
    void AddRock(Solid&, vec3 a, vec3 b, vec3 c, vec3 d, vec3 towards, Ground) const;
    /// The end of the land. `reach`: how far it comes out below.
    void AddCliff(Section&, const Profile& low, const Profile& high, vec3 towards, float reach) const;

    const Route& m_Route;
    std::array<Strip, 2> m_Strips;
};

} // namespace courses
