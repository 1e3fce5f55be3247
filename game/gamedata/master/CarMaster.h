#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class CarMaster : public BaseMaster {
public:
    // Factors on what agents and parts bring.
    RowValue<float> accelerationScale;
    RowValue<float> topSpeedScale;
    RowValue<float> gripScale;
    RowValue<float> recoveryScale;

    RowValue<std::string> engineSeId;
    bool isFindEngineSeId() const { return !engineSeId().empty(); }
    /// The car's own sound or the one of all cars without.
    std::string GetCustomOrDefaultEngineSeId() const;

    // Engine speeds between which a start is perfect.
    RowValue<int> sweetSpotLowEngineRpm = 6000;
    RowValue<int> sweetSpotHighEngineRpm = 7500;
    // How fast the engine follows the throttle before the start.
    RowValue<float> addAccelerationPower = 1;
    RowValue<float> reduceAccelerationPower = 1;

    void fields(Fields& f) override;
};

} // namespace game
