/*
 * Counts a number between two ends in a label; each step keeps the unrounded result in
 * currentValue, from which the text, value() and intValue() are all made.
 */
#include "game/ui/widgets/TweenValueIncrement.h"
#include "engine/interface/Label.h"
#include "engine/values/Format.h"
#include <cmath>

namespace game {

int64_t TweenValueIncrement::GetValuePerfect(double value) const {
    switch (roundingMode) {
    case RoundingMode::Floor: return int64_t(std::floor(value));
    case RoundingMode::Ceil: return int64_t(std::ceil(value));
    // In the default floating-point mode halves go to the even neighbour: 2.5 gives 2, 3.5 gives
    // 4.
    default: return int64_t(std::nearbyint(value));
    }
}

void TweenValueIncrement::OnTween(float factor, bool) {
    if (!m_Text) m_Text = Get<Label>();
    if (!m_Text) {
        Log(LogKind::Error, "TweenValueIncliment needs an Text to work with");
        enabled(false);
        return;
    }
    const double part = std::clamp(double(factor), 0.0, 1.0);
    currentValue = from + (to - from) * part;
    // Rounding affects the text only: halfway from 100 to 205 an integer label shows 152, while
    // value() returns 152.5.
    const FormatArgument shown = isInteger ? FormatArgument(intValue()) : FormatArgument(currentValue);
    m_Text->text(format.empty() ? shown.Text({}) : FormatList(format, {shown}));
}

void TweenValueIncrement::fields(Fields& f) {
    Tweener::fields(f);
    f("from", from)("to", to)("isInteger", isInteger)("roundingMode", roundingMode)("format", format)("m_Text", m_Text);
}

} // namespace game
