#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
}

namespace game {

class TextAutoFormat;

/// A count between a minus and a plus button. A button that is held goes on counting, faster and faster.
class SpecifyValueField : public Component {
public:
    using GetValue = std::function<int()>;
    using SetValue = std::function<void(int value)>;

    virtual void SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue);
    /// Shows the present count and its limit.
    virtual void InitializeReduceAndIncreaseButton();

    void OnCreated() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

protected:
    /// What can be chosen of what there is.
    virtual int GetInternalMaxValue(int maxValue) const { return maxValue; }
    virtual void OnClickReduceOrIncreaseButton() {}
    virtual void OnUpdateMaxValue(int /*maxValue*/) {}
    virtual void OnUpdateSelectValue(int selectValue, int maxValue);

private:
    void Step(int step);
    void Show(int value, int maxValue);

    Ref<Button> reduceButton, increaseButton;
    Ref<TextAutoFormat> m_ValueField;                         // the count, and if it has room for that, the limit
    int minCount = 0;
    float m_HeldSeconds = 0;                                  // of the button that is pressed now
    GetValue getUsingValue, applyHavingValue;
    SetValue setUsingValue;
};

} // namespace game
