#pragma once
#include "engine/core/Object.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/Forward.h"
#include "game/gamedata/master/StageMasters.h"

namespace game {

class CarState;
class ExteriorCustomState;

/// Which level of a stage comes next, and against which car. The stage screens set it, the race reads it.
class RaceParameters {
public:
    const RaceLevel& raceLevel() const { return m_RaceLevel; }
    void raceLevel(RaceLevel level) { m_RaceLevel = std::move(level); }
    /// None before a race was chosen.
    Ref<RivalCarMaster> rivalCar() const;

    /// A stage with its own rival.
    void SetParams(const StageMaster& stageMaster, Difficulty difficulty);
    // Against another player's car, which takes `goalTime` seconds to the goal and `zeroTo100` to 100 km/h.
    void SetParams(float goalTime, const CarState& car, float zeroTo100);
    void SetParams(float goalTime, std::string carId, std::shared_ptr<ExteriorCustomState> exterior, float zeroTo100);

private:
    RaceLevel m_RaceLevel;
    Ref<RivalCarMaster> rivalMaster;                          // of the stage
    Ref<RivalCarMaster> rivalInstance;                        // another player's; in no table
};

} // namespace game
