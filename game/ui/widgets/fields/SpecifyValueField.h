#pragma once
#include "game/ui/widgets/fields/StepButtons.h"

namespace game {

class TextAutoFormat;

/// A count between a minus and a plus button.
class SpecifyValueField : public Component {
public:
    using GetValue = std::function<int()>;
    using SetValue = std::function<void(int value)>;

    virtual void SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue);
    /// Shows the present count and its limit.
    virtual void InitializeReduceAndIncreaseButton();
    /// See `StepButtons::isEnough`.
    void isEnough(std::function<bool()> answer) { m_Buttons.isEnough = std::move(answer); }

    void OnCreated() override;
    void OnUpdate() override { m_Buttons.Update(); }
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
    StepButtons m_Buttons;
    GetValue getUsingValue, applyHavingValue;
    SetValue setUsingValue;
};

} // namespace game
