#pragma once
#include "game/gamedata/master/PartsMaster.h"
#include "game/gamedata/master/PowerUpMaster.h"

namespace game {

class PerformancePartsMaster : public PartsMaster, public PowerUpMaster {
public:
    void fields(Fields& f) override;

private:
    bool OneObtain = false;                                   // kept for the content; means nothing to the game
};

} // namespace game
