#pragma once
#include <algorithm>
#include <cstdint>
#include <glm/glm.hpp>
#include <vector>

namespace courses {

using glm::vec2;
using glm::vec3;

inline const vec3 up(0, 1, 0);

/// A corner of something solid. Colours are amounts of light.
struct Vertex {
    vec3 position, normal;
    vec3 colour;                                              // what it reflects
    vec3 glow{0};                                             // what it sends out by itself
    float shine = 0;                                          // 1: sends head light back to the driver
    float open = 1;                                           // 1: the sky's light reaches it
    vec2 spray{0};                                            // of leaves: place from the triangle's middle, in leaves
};

/// A corner of the road's surface.
struct RoadVertex {
    vec3 position;
    vec2 place;                                               // units: to the right of the middle, along the road
    float open = 1;                                           // 1: rain and sky reach it
};

/// A point of light with its halo.
struct Spark {
    vec3 position, colour;
    float size;                                               // radius of the halo, units
    float height = 0;                                         // above the road; 0: has no reflection in it
    float shine = 0;                                          // 1: shines only in the head lights
    float beat = 0;                                           // goes dark so many times a second, at most 4; 0: steady
    float phase = 0;                                          // when within the beat, 0..1
    float depth = 1;                                          // how dark
};

/// What lights its surroundings.
struct Lamp {
    vec3 position, colour;
    float reach;                                              // units
    bool isInside = false;                                    // in a tunnel
};
/// The light, at most as bright as a street lamp's. White dazzles sooner than orange.
vec3 WithoutDazzling(vec3 light);

/// A corner of light in the air, added to what is behind it.
struct Ray {
    vec3 position, colour;
    vec2 pivot{0};                                            // x, z around which it turns
    float turn = 0;                                           // turns a second, at most 1
};

/// Triangles, three corners each. The front is where they turn against the clock in right-handed coordinates.
struct Solid {
    std::vector<Vertex> corners;

    void Triangle(vec3 a, vec3 b, vec3 c, vec3 colour, vec3 glow = vec3(0), float shine = 0);
    /// Corners in order around.
    void Quad(vec3 a, vec3 b, vec3 c, vec3 d, vec3 colour, vec3 glow = vec3(0), float shine = 0);
    /// A quad, turned so that its front looks `towards`.
    void Face(vec3 a, vec3 b, vec3 c, vec3 d, vec3 towards, vec3 colour, vec3 glow = vec3(0), float shine = 0);
    /// A triangle whose corners have normals and colours of their own, so that neighbours can share them.
    void Soft(const Vertex& a, const Vertex& b, const Vertex& c) { corners.insert(corners.end(), {a, b, c}); }
    /// `x`, `y`, `z` are the box's half edges: right, up, ahead. Upright ones stand on something and have no lower face.
    void Box(vec3 centre, vec3 x, vec3 y, vec3 z, vec3 colour, vec3 glow = vec3(0));
    /// A round column or cone with so many sides, without its ends.
    void Tube(vec3 foot, vec3 top, float radius, float topRadius, int sides, vec3 colour, vec3 glow = vec3(0));
};

/// All that stands along one piece of the road; drawn or left out as a whole.
struct Section : Solid {
    Solid border, farBorder;                                  // ground, walls and rails along it: one of them is drawn, by distance
    Solid near, far;                                          // likewise of what stands there in numbers
    Solid filler;                                             // belongs to `far`, as long as one sees whether it is there
    std::vector<RoadVertex> road;
    std::vector<Spark> sparks;
    std::vector<Ray> rays;                                    // three corners a triangle
};

struct Scenery {
    static constexpr float sectionLength = 32, before = 64;   // units; the road begins behind the start
    static constexpr int farStep = 2;                         // rows of borders that are one in the distance
    std::vector<Section> sections;
    std::vector<Lamp> lamps;
    Section& At(float distance) {
        return sections[size_t(std::clamp((distance + before) / sectionLength, 0.f, float(sections.size() - 1)))];
    }
};

/// The same random numbers on every machine.
class Dice {
public:
    explicit Dice(uint32_t seed) : m_State(seed * 2654435761u + 12345u) {}
    float operator()(float low = 0, float high = 1) {
        m_State = m_State * 1664525u + 1013904223u;
        return low + (high - low) * float(m_State >> 8) / 16777216.f;
    }

private:
    uint32_t m_State;
};

} // namespace courses
