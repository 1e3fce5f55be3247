#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class ExteriorCustomState;

/// A car to race against. For battles against a player's car the race makes one of its own.
class RivalCarMaster : public BaseMaster {
public:
    RivalCarMaster();

    Property<std::string> carId;
    Property<float> zeroto100;                                // seconds from 0 to 100 km/h
    Property<std::shared_ptr<ExteriorCustomState>> exteriorPattern;

    void fields(Fields& f) override;
};

} // namespace game
