#pragma once
#include "game/gamedata/status/StoredDate.h"

namespace game {

/// Gives back one point after each interval. It keeps its pace while the game is closed.
class RecoveryClock {
public:
    explicit RecoveryClock(int intervalSeconds) : m_Interval(Duration::Seconds(intervalSeconds)) {}

    /// When the last point came back, or the first one was spent.
    StoredDate last;

    /// True when a point is due. At most one for each call; those that have piled up follow.
    bool Step();
    /// Until the next point; negative when it is due.
    float secondsLeft() const;

private:
    Duration m_Interval;
};

} // namespace game
