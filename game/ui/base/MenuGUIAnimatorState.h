#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Animator;
}

namespace game {

/// Watches one layer of an animator.
struct MenuGUIAnimatorState {
    MenuGUIAnimatorState() = default;
    explicit MenuGUIAnimatorState(const Ref<Animator>& animator, int layerIndex = 0);

    /// The present state has not yet run to its end once. A missing or sleeping animator plays nothing.
    bool IsPlaying() const;

    Ref<Animator> animator;
    int layerIndex = 0;
};

} // namespace game
