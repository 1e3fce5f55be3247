#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class ExteriorCustomState;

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
    /// The same by the car's identifier; none for one that the content lacks.
    static std::string EngineSoundOf(const std::string& carId);

    // Engine speeds between which a start is perfect.
    Property<int> sweetSpotLowEngineRpm = 6000;
    Property<int> sweetSpotHighEngineRpm = 7500;
    // How fast the engine follows the throttle before the start.
    Property<float> addAccelerationPower = 1;
    Property<float> reduceAccelerationPower = 1;

    void fields(Fields& f) override;
};

/// A car to race against. For battles against a player's car the race makes one of its own.
class RivalCarMaster : public BaseMaster {
public:
    RivalCarMaster();

    Property<std::string> carId;
    Property<float> zeroto100;                                // seconds from 0 to 100 km/h
    Property<std::shared_ptr<ExteriorCustomState>> exteriorPattern;

    void fields(Fields& f) override;
};

class PerformancePartsMaster : public PartsMaster, public PowerUpMaster {
public:
    void fields(Fields& f) override;

private:
    bool OneObtain = false;                                   // kept for the content; means nothing to the game
};

class ExteriorPartsMaster : public PartsMaster {
public:
    RowText shortName;
    Property<std::string> afterMarketLogoId;                  // of the maker
    bool isUseAfterMarketLogo() const { return !afterMarketLogoId().empty(); }
    /// What the player gets for drawing it again.
    Property<int> exchangePoint;

    void fields(Fields& f) override;

private:
    std::string _shortName;                                   // of older content with a single language; not shown
};

} // namespace game
