#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
}

namespace game {

/// Two buttons that change a number. One that is held goes on, faster and faster.
class StepButtons {
public:
    /// `step` gets by how much; either button may be missing.
    void Connect(const Ref<Button>& less, const Ref<Button>& more, std::function<void(int)> step);
    /// To be called in every frame.
    void Update();

    /// As long as it says so, a held button counts no further up; a new press does.
    std::function<bool()> isEnough;

private:
    Ref<Button> m_Less, m_More;
    std::function<void(int)> m_Step;
    float m_HeldSeconds = 0;                                  // the one that is pressed now
};

} // namespace game
