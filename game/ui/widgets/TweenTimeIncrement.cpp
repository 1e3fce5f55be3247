/*
 * Writes a running time into a label: each step blends `from` and `to` in the unit of timeMode,
 * turns the result into a Duration, adds it to a default DateTime and formats the sum.
 */
#include "game/ui/widgets/TweenTimeIncrement.h"
#include "engine/interface/Label.h"
#include "engine/values/DateTime.h"

namespace game {

static Duration ToDuration(double value, TweenTimeIncrement::TimeMode unit) {
    switch (unit) {
    case TweenTimeIncrement::TimeMode::Days: return Duration::Days(value);
    case TweenTimeIncrement::TimeMode::Hours: return Duration::Hours(value);
    case TweenTimeIncrement::TimeMode::Minutes: return Duration::Minutes(value);
    case TweenTimeIncrement::TimeMode::Seconds: return Duration::Seconds(value);
    // 1500 becomes 1.5 seconds.
    case TweenTimeIncrement::TimeMode::Milliseconds: return Duration::Seconds(value / 1000);
    }
    return {};
}

void TweenTimeIncrement::OnTween(float factor, bool) {
    if (!m_Text) m_Text = Get<Label>();
    if (!m_Text) {
        Log(LogKind::Error, "TweenTimeIncliment needs an Text to work with");
        enabled(false);
        return;
    }
    // The clamped factor keeps the time between both ends: from 0 to 90, a factor of 0.5 gives 45
    // and 1.2 gives 90.
    const double time = from + (to - from) * std::clamp(double(factor), 0.0, 1.0);
    m_Text->text((DateTime() + ToDuration(time, timeMode)).Text(format));
}

void TweenTimeIncrement::fields(Fields& f) {
    Tweener::fields(f);
    f("timeMode", timeMode)("from", from)("to", to)("format", format)("m_Text", m_Text);
}

} // namespace game
