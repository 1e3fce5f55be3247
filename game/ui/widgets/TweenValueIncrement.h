#pragma once
#include "game/ui/widgets/Tweener.h"

namespace engine {
class Label;
}

namespace game {

/// Counts a number up or down in a label.
class TweenValueIncrement : public Tweener {
public:
    enum class RoundingMode { Round, Floor, Ceil };

    double from = 0, to = 0;                                  // money has more digits than a float
    bool isInteger = false;
    RoundingMode roundingMode = RoundingMode::Round;          // halves to the even neighbour
    std::string format;                                       // of {0}; empty: plain digits

    double value() const { return currentValue; }
    int64_t intValue() const { return GetValuePerfect(currentValue); }

    void SetStartToCurrentValue() override { from = currentValue; }
    void SetEndToCurrentValue() override { to = currentValue; }
    void SetCurrentValueToStart() override { OnTween(0, false); }
    void SetCurrentValueToEnd() override { OnTween(1, false); }
    void ApplyTweenFromValue() override { OnTween(0, false); }
    void fields(Fields& f) override;

protected:
    void OnTween(float factor, bool isFinished) override;

private:
    int64_t GetValuePerfect(double value) const;

    Ref<Label> m_Text;                                        // none: the one on its object
    double currentValue = 0;
};
constexpr std::array<std::string_view, 3> EnumWords(TweenValueIncrement::RoundingMode) { return {"round", "floor", "ceil"}; }

} // namespace game
