#pragma once
#include "engine/picture/drawers/RibbonDrawer.h"
#include "game/car/Forward.h"
#include "game/foundation/Game.h"

namespace game {

/// Draws the shafts under a car: one across each axle and one from there to the body.
class WheelShaftController : public Component {
public:
    static constexpr int order = 20;                          // once the wheels have their places

    void OnStart() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    /// Gives the middle between the wheels.
    Vector3 DrawAxle(const Ref<LineDrawer>& line, const Ref<WheelController>& left, const Ref<WheelController>& right);
    std::array<Ref<LineDrawer>, 4> lines() const { return {m_FrontWheelShaft, m_RearWheelShaft, m_FrontToBodyShaft, m_RearToBodyShaft}; }

    Ref<BodyManager> m_BodyManager;
    Ref<WheelManager> m_WheelManager;
    Ref<LineDrawer> m_FrontWheelShaft, m_RearWheelShaft, m_FrontToBodyShaft, m_RearToBodyShaft;
};

} // namespace game
