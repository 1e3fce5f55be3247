/*
 * Turns clicks and holding of two buttons into signed steps for one callback. Update adds up how
 * long a button is held and sends the steps that have come due since the frame before; a click
 * counts only if holding has made none yet.
 */
#include "game/ui/widgets/fields/StepButtons.h"
#include "engine/core/Clock.h"
#include "engine/interface/controls/Button.h"

namespace game {

/// Those made after a button was held so long.
static int StepsAfter(float heldSeconds) {
    // Nothing in the first half second; after 1 s it is 4 + 3 = 7 steps in all, after 1.5 s 8 + 12
    // = 20.
    const float counting = std::max(0.f, heldSeconds - 0.5f);
    return int(8 * counting + 12 * counting * counting);
}

void StepButtons::Connect(const Ref<Button>& less, const Ref<Button>& more, std::function<void(int)> step) {
    m_Less = less;
    m_More = more;
    m_Step = std::move(step);
    const auto listen = [this](const Ref<Button>& button, int way) {
        if (!button) return;
        button->onClick.Add(button, [this, way] {
            // Uses the time left by the last Update, so that letting go after a long hold doesn't
            // add one more step.
            if (StepsAfter(m_HeldSeconds) == 0) m_Step(way);
        });
    };
    listen(m_Less, -1);
    listen(m_More, 1);
}

void StepButtons::Update() {
    const auto isHeld = [](const Ref<Button>& button) { return button && button->state() == ControlState::Pressed; };
    // Both held at once cancel out, and the time starts again from 0.
    const int way = isHeld(m_More) - isHeld(m_Less);
    const int made = StepsAfter(m_HeldSeconds);
    m_HeldSeconds = way == 0 ? 0 : m_HeldSeconds + Time().frame();
    // The difference of two totals, so fractions aren't lost between frames. On release it is 0 or
    // less and nothing is sent.
    const int due = StepsAfter(m_HeldSeconds) - made;
    // The time runs on while isEnough holds, so steps that fall due then are dropped, not made up
    // for later.
    if (due > 0 && !(way > 0 && isEnough && isEnough())) m_Step(way * due);
}

} // namespace game
