#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Animator;
class ScrollBar;
}

namespace game {

/// Shows the scroll bar on its object only while it moves, by a switch of the animator.
class AutoHideScrollBar : public Component {
public:
    static constexpr int order = 10002;                       // after lists have moved
    void OnEnabled() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    std::string m_ShowBoolParameter = "Show";
    // None: those on its object.
    Ref<ScrollBar> m_Scrollbar;
    Ref<Animator> m_Animator;
    float preValue = 0, preSize = 0;
};

} // namespace game
