#pragma once
#include "tools/courses/Terrain.h"

namespace courses {

/// A place beside or above the road, to build things in: x away from the road's edge (above the road: to the right of its middle),
/// y up from the road, z along it. Sizes are half edges.
class Spot {
public:
    /// `side` -1: left, 1: right, 0: above the road.
    Spot(Scenery& scenery, const Route& route, const Terrain& terrain, float distance, int side);

    vec3 At(float x, float y, float z = 0) const;
    /// Height of the ground there, above the road.
    float Ground(float x) const;
    vec3 out() const { return m_Frame.right * m_Way; }        // away from the road
    vec3 ahead() const { return m_Ahead; }
    vec3 back() const { return -m_Ahead; }                    // towards the drivers
    const Frame& frame() const { return m_Frame; }
    float distance() const { return m_Distance; }
    Section& section() const { return m_Section; }

    void Box(vec3 centre, vec3 half, vec3 colour, vec3 glow = vec3(0)) const;
    /// A beam between two places.
    void Beam(vec3 from, vec3 to, float thick, vec3 colour, vec3 glow = vec3(0)) const;
    void Pole(vec3 foot, float height, float radius, vec3 colour, int sides = 4) const;
    /// An upright plate that faces the drivers.
    void Plate(vec3 centre, float halfWidth, float halfHeight, vec3 colour, vec3 glow = vec3(0), float shine = 0) const;
    /// The same, facing the road.
    void Front(vec3 centre, float halfWidth, float halfHeight, vec3 colour, vec3 glow = vec3(0)) const;

    /// A light that is seen; from 3 units up it lights the air below it.
    void Shine(vec3 centre, vec3 colour, float radius) const;
    /// The same, mirrored in the wet road.
    void ShineWet(vec3 centre, vec3 colour, float radius) const;
    void Blink(vec3 centre, vec3 colour, float radius, float beat, float phase, float depth = 1) const;
    /// A light that falls on its surroundings.
    void Light(vec3 centre, vec3 colour, float reach) const;

private:
    vec3 World(vec3 place) const { return At(place.x, place.y, place.z); }

    Scenery& m_Scenery;
    const Terrain& m_Terrain;
    Section& m_Section;
    Frame m_Frame;
    vec3 m_Ahead;                                             // level
    float m_Distance, m_Way, m_Edge;
};

} // namespace courses
