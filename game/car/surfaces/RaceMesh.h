#pragma once
#include "engine/picture/drawers/MeshDrawer.h"
#include "game/foundation/Game.h"

namespace game {

/// On the root of a car: whether it shows all its detail, as in garages, or little, as several cars on the road do.
class CarDetail : public Component {
public:
    bool isRace() const { return m_IsRace; }
    void isRace(bool race);

private:
    bool m_IsRace = false;
};

/// Beside a drawer whose mesh has a simpler twin for the road.
class RaceMesh : public Component {
public:
    void Show(bool isRace);
    void OnCreated() override;
    void fields(Fields& f) override;

private:
    Ref<MeshDrawer> m_Race;                                   // an inactive object that holds the twin
    Ref<Mesh> m_Show;
};

} // namespace game
