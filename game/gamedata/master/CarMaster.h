#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class CarMaster : public BaseMaster {
public:
    // Factors on what agents and parts bring.
    Property<float> accelerationScale;
    Property<float> topSpeedScale;
    Property<float> gripScale;
    Property<float> recoveryScale;

    Property<std::string> engineSeId;
    bool isFindEngineSeId() const { return !engineSeId().empty(); }
    /// The car's own sound or the one of all cars without.
    std::string GetCustomOrDefaultEngineSeId() const;

    // Engine speeds between which a start is perfect.
    Property<int> sweetSpotLowEngineRpm = 6000;
    Property<int> sweetSpotHighEngineRpm = 7500;
    // How fast the engine follows the throttle before the start.
    Property<float> addAccelerationPower = 1;
    Property<float> reduceAccelerationPower = 1;

    void fields(Fields& f) override;
};

} // namespace game
