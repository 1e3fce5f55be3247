#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Covers the background of the menus' common frame, wherever its object hangs.
class MenuGUIFollowing : public Component {
public:
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    bool m_RectTransform = true;                              // follows
};

} // namespace game
