#include "tools/courses/Spot.h"

namespace courses {

Spot::Spot(Scenery& scenery, const Route& route, const Terrain& terrain, float distance, int side)
    : m_Scenery(scenery),
      m_Terrain(terrain),
      m_Section(scenery.At(distance)),
      m_Frame(route.At(distance)),
      m_Ahead(glm::normalize(vec3(m_Frame.forward.x, 0, m_Frame.forward.z))),
      m_Distance(distance),
      m_Way(side < 0 ? -1.f : 1.f),
      m_Edge(side ? Terrain::roadEdge : 0) {}

vec3 Spot::At(float x, float y, float z) const { return m_Frame.position + m_Frame.right * ((x + m_Edge) * m_Way) + up * y + m_Ahead * z; }

float Spot::Ground(float x) const {
    const int side = m_Way < 0 ? -1 : 1;
    const vec3 foot = m_Terrain.Slope(m_Distance, side, 0);
    const float away = std::max(x + m_Edge - glm::dot(foot - m_Frame.position, out()), 0.f);
    return m_Terrain.Slope(m_Distance, side, away).y - m_Frame.position.y;
}

void Spot::Box(vec3 centre, vec3 half, vec3 colour, vec3 glow) const {
    m_Section.Box(World(centre), m_Frame.right * half.x, up * half.y, m_Ahead * half.z, colour, glow);
}

void Spot::Beam(vec3 from, vec3 to, float thick, vec3 colour, vec3 glow) const {
    m_Section.Tube(World(from), World(to), thick, thick, 4, colour, glow);
}

void Spot::Pole(vec3 foot, float height, float radius, vec3 colour, int sides) const {
    m_Section.Tube(World(foot), World(foot + up * height), radius, radius * 0.8f, sides, colour);
}

void Spot::Plate(vec3 centre, float halfWidth, float halfHeight, vec3 colour, vec3 glow, float shine) const {
    const vec3 c = World(centre), x = m_Frame.right * halfWidth, y = up * halfHeight;
    m_Section.Face(c - x - y, c + x - y, c + x + y, c - x + y, back(), colour, glow, shine);
}

void Spot::Front(vec3 centre, float halfWidth, float halfHeight, vec3 colour, vec3 glow) const {
    const vec3 c = World(centre), z = m_Ahead * halfWidth, y = up * halfHeight;
    m_Section.Face(c - z - y, c + z - y, c + z + y, c - z + y, -out(), colour, glow);
}

void Spot::Shine(vec3 centre, vec3 colour, float radius) const { m_Section.sparks.push_back({World(centre), colour, radius}); }
void Spot::ShineWet(vec3 centre, vec3 colour, float radius) const { m_Section.sparks.push_back({World(centre), colour, radius, centre.y}); }
void Spot::Blink(vec3 centre, vec3 colour, float radius, float beat, float phase, float depth) const {
    m_Section.sparks.push_back({World(centre), colour, radius, 0, 0, beat, phase, depth});
}
void Spot::Light(vec3 centre, vec3 colour, float reach) const { m_Scenery.lamps.push_back({World(centre), colour, reach}); }

} // namespace courses
