#pragma once
#include "game/foundation/Assortement.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// A stage or a stage group.
class BaseStageMaster : public BaseMaster {
public:
    RaceType raceType() const;

protected:
    BaseStageMaster() = default;
};

} // namespace game
