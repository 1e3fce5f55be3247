/*
 * Switches the meshes below a car between full detail and their simpler twins.
 */
#include "game/car/surfaces/RaceMesh.h"

namespace game {

void CarDetail::isRace(bool race) {
    m_IsRace = race;
    for (const auto& mesh : object().GetAllBelow<RaceMesh>(Inactive::Too)) mesh->Show(race);
}

void RaceMesh::OnCreated() {
    if (const auto car = GetAbove<CarDetail>(); car && car->isRace()) Show(true);
}

void RaceMesh::Show(bool isRace) {
    const auto drawer = Get<MeshDrawer>();
    if (!drawer || !m_Race) return;
    // Kept before the first swap; afterwards the drawer may already hold the twin, and the full
    // mesh would be lost.
    if (!m_Show) m_Show = drawer->mesh;
    drawer->mesh = isRace ? m_Race->mesh : m_Show;
}

void RaceMesh::fields(Fields& f) {
    Component::fields(f);
    f("m_Race", m_Race);
}

} // namespace game
