#pragma once
#include "engine/core/Object.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/Forward.h"

namespace game {

class CurrentDatas;
class ServerSaveData;

/// What a race has brought the player. The save data has it already; the screens after the race show it.
struct RaceOutcome {
    using Rewards = std::vector<FixedRewardData>;

    bool isNewRecord = false;
    TrophyType trophy = TrophyType::None;                     // for this time, as the list of courses would show it

    // Before the race; only after a won one.
    int fromLevel = 0;
    int fromExp = 0;                                          // of a battle: the battle points that it brought
    int fromMaxStamina = 0;
    int fromTotalExp = 0;                                     // battle points before the battle
    bool isLevelUp = false;

    Rewards gotRewards;                                       // of the course
    Rewards clearFirstRewards, clearAllDifficultyRewards;     // of its group
    std::vector<Ref<PointRewardMaster>> campainRewards;       // reached by battle or event points

    bool isGetEventPoint = false;
    int preEventPoint = 0, getEventPoint = 0;
};

struct FinishedRace {
    bool isWin = false;
    bool isRetire = false;                                    // given up; never won
    float time = 0;                                           // seconds
    FlickRank rank = FlickRank::E;                            // of all curves
};

/// Writes the race that `current` describes into the save data. Throws `std::out_of_range`, with nothing changed, when the content no
/// longer has its stage or group.
RaceOutcome ApplyRace(const FinishedRace& race, ServerSaveData& save, CurrentDatas& current);

} // namespace game
