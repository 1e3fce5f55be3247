#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Graphic;
}

namespace game {

/// Fades graphics in and out with the toggle on its object; at once if that shows its own state at once.
class ToggleGraphicActive : public Component {
public:
    void OnStart() override;
    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    void PlayEffect(bool isOn) const;
    std::vector<Ref<Graphic>> m_enabledGraphics, m_disabledGraphics;      // seen while it is on, and while it is off
};

} // namespace game
