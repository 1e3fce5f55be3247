/*
 * Draws rows of lamps and the light that a lamp throws on the road. The chain computes its corners
 * in world coordinates each time it is gathered and draws one mesh with each of its materials. The
 * glow has no geometry of its own: it hands position, reach and colour to a material and draws the
 * road's mesh with it.
 */
#include "game/presentation/effects/MovingLamps.h"
#include "engine/core/Clock.h"

namespace game {

void LampChain::Row::fields(Fields& f) { f("from", from)("to", to)("count", count)("size", size); }

void LampChain::OnCreated() {
    m_Mesh = NewAsset<Mesh>();
    m_Mesh->changesOften = true;
}

void LampChain::OnDestroyed() {
    Drawer::OnDestroyed();
    Destroy(m_Mesh);
}

Bounds LampChain::bounds() const {
    Bounds bounds{object().worldPosition(), Vector3(0)};
    for (const Row& row : m_Rows)
        for (const Vector3& end : {row.from, row.to}) bounds.Include(object().ToWorld(end));
    bounds.extents += Vector3(10, 1, 10);                     // the road shows them before they are seen themselves
    return bounds;
}

/// Each lamp has four equal corners, which the shaders pull apart. They take square roots of light.
void LampChain::Rebuild() {
    m_Places.clear();
    m_Colours.clear();
    m_Uvs.clear();
    const float scale = object().worldScale().y;
    int number = 0;
    // The gap moves on by 14 lamps a second and starts again after 9. At 4.0 it dims the lamps
    // whose number modulo 9 is 3, 4 or 5.
    const float gap = float(std::fmod(Time().now() * 14, 9));
    // The number runs on across rows and also counts lamps that do not burn, so the gap's pattern
    // stays put when the lit share changes.
    for (const Row& row : m_Rows)
        for (int i = 0; i < row.count; ++i, ++number) {
            // With 10 lamps and a share of 0.25 the limit is 2.5, so lamps 0, 1 and 2 burn.
            if (float(i) >= m_Lit * float(row.count)) continue;
            const bool isDim = m_IsRunning && std::abs(float(number % 9) - gap) < 1.2f;
            const float strength = std::sqrt(m_Strength * (isDim ? 0.12f : 1));
            // Five lamps stand at 0, 0.25, 0.5, 0.75 and 1 of the way. A single one stands at the
            // beginning, which also avoids dividing by zero.
            const Vector3 place = object().ToWorld(row.from + (row.to - row.from) * (row.count > 1 ? float(i) / float(row.count - 1) : 0));
            m_Places.insert(m_Places.end(), 4, place);
            m_Colours.insert(m_Colours.end(), 4, Colour8((m_Colour * strength).WithAlpha(0)));
            m_Uvs.insert(m_Uvs.end(), 4, Vector2(row.size * scale, std::max(place.y - m_GroundHeight, 0.02f)));
        }
}

void LampChain::Gather(DrawList& list) {
    Rebuild();
    if (m_Places.empty() || m_Strength <= 0) return;
    const size_t corners = m_Places.size();
    // The indices depend only on the number of corners. This must be compared before the new
    // vertices are set, or the sizes would always agree. The second lamp gets 4, 5, 6 and 4, 6, 7.
    if (m_Mesh->vertices().size() != corners) {
        std::vector<uint32_t> triangles;
        for (uint32_t first = 0; first < corners; first += 4)
            for (const uint32_t corner : {0u, 1u, 2u, 0u, 2u, 3u}) triangles.push_back(first + corner);
        m_Mesh->triangles(std::move(triangles));
    }
    m_Mesh->vertices(m_Places);
    m_Mesh->colours(m_Colours);
    m_Mesh->uvs(m_Uvs);
    // The places are already in world coordinates, hence the unit matrix.
    for (size_t slot = 0; slot < slotCount(); ++slot) list.Add(*this, *m_Mesh, 0, material(slot), Matrix4(1));
}

void LampChain::fields(Fields& f) {
    Drawer::fields(f);
    f("rows", m_Rows)("colour", m_Colour)("strength", m_Strength)("lit", m_Lit)("groundHeight", m_GroundHeight)("isRunning", m_IsRunning);
}

// ------------------------------------------------------------------------------------------------------------- road

void RoadGlow::Gather(DrawList& list) {
    const auto shown = ownMaterial();
    if (!m_Road || !shown || m_Strength <= 0.004f) return;
    shown->Set("_Color", m_Colour);
    shown->Set("_Strength", m_Strength);
    shown->Set("_Lamp", Vector4(object().worldPosition(), m_Reach));
    for (size_t section = 0; section < m_Road->sectionCount(); ++section) list.Add(*this, *m_Road, section, shown, Matrix4(1));
}

void RoadGlow::fields(Fields& f) {
    Drawer::fields(f);
    f("road", m_Road)("colour", m_Colour)("strength", m_Strength)("reach", m_Reach);
}

} // namespace game
