#pragma once
#include "game/ui/widgets/Tweener.h"

namespace engine {
class Label;
}

namespace game {

/// Lets a time run up or down in a label.
class TweenTimeIncrement : public Tweener {
public:
    enum class TimeMode { Days, Hours, Minutes, Seconds, Milliseconds };

    TimeMode timeMode = TimeMode::Seconds;                    // the unit of `from` and `to`
    double from = 0, to = 0;
    std::string format = "mm:ss:ff";                          // a pattern for times of day

    void SetCurrentValueToStart() override { OnTween(0, false); }
    void SetCurrentValueToEnd() override { OnTween(1, false); }
    void ApplyTweenFromValue() override { OnTween(0, false); }
    void fields(Fields& f) override;

protected:
    void OnTween(float factor, bool isFinished) override;

private:
    Ref<Label> m_Text;                                        // none: the one on its object
};
constexpr std::array<std::string_view, 5> EnumWords(TweenTimeIncrement::TimeMode) {
    return {"days", "hours", "minutes", "seconds", "milliseconds"};
}

} // namespace game
