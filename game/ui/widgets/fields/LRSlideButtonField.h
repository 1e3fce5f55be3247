#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
}

namespace game {

class TextAutoFormat;

/// Steps through numbered choices: `< 3/12 >`.
class LRSlideButtonField : public Component {
public:
    /// -1, 1 or 0; gives the number that is shown after the step.
    using UpdateItem = std::function<int(int step)>;
    using IsPossible = std::function<bool()>;

    /// `selectViewDisable`: without anything to choose, the numbers are hidden. Buttons without a test can always be pressed.
    void SetField(bool selectViewDisable, UpdateItem updateItemFunction, std::function<int()> getMaxValue,
                  IsPossible interactableLButton = {}, IsPossible interactableRButton = {});
    /// While it says so, presses don't count.
    IsPossible isIgnoreInput;

    void UpdateValue() { Step(0); }
    void UpdateMaxValue();
    /// Lets each button be pressed or not, as is right now.
    void UpdateField();

    const Ref<Button>& lButton() const { return m_LButton; }
    const Ref<Button>& rButton() const { return m_RButton; }

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    void Press(int step);
    void Step(int step);

    Ref<Button> m_LButton, m_RButton;
    Ref<TextAutoFormat> m_CurrentSelectView;
    UpdateItem m_UpdateItem;
    std::function<int()> m_GetMaxValue;
    IsPossible m_InteractableL, m_InteractableR;
    bool m_SelectViewDisable = false;
};

} // namespace game
