#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/StatePrimitive.h"

namespace game {

/// Daily races of today; the first ones cost no stamina.
class DailyState : public StatePrimitive {
public:
    Property<int> playCount;
    /// Negative when more were run.
    int remainFreePlayCount() const { return ConfigDatas::dailyRaceFreeStaminaPlayCount - playCount(); }
    bool isPossibleFreePlay() const { return remainFreePlayCount() > 0; }

    void Reset() override { playCount(0); }
    void fields(Fields& f) { f("m_playCount", *playCount); }
};

} // namespace game
