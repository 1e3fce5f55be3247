#include "game/gamedata/status/RecoveryClock.h"

namespace game {

bool RecoveryClock::Step() {
    const DateTime now = DateTimeUtility::Now();
    if (last() > now) last(now);                              // the device's clock was set back
    if (now < last() + m_Interval) return false;
    last(last() + m_Interval);
    return true;
}

float RecoveryClock::secondsLeft() const { return float((last() + m_Interval - DateTimeUtility::Now()).totalSeconds()); }

} // namespace game
