#pragma once
#include "game/gamedata/master/RowInterfaces.h"

namespace game {

/// What rows of agents and performance parts share: the player levels and merges both.
class PowerUpMaster : public virtual IMasterPlusValue, public virtual IMasterMaterialExp, public virtual IMasterSell {
public:
    int initLevel() const override { return _initLevel; }
    int maxLevel() const override { return _maxLevel; }

    float initAcceleration() const override { return _initAcceleration; }
    float maxAcceleration() const override { return _maxAcceleration; }
    float initTopSpeed() const override { return _initTopSpeed; }
    float maxTopSpeed() const override { return _maxTopSpeed; }
    float initGrip() const override { return _initGrip; }
    float maxGrip() const override { return _maxGrip; }
    float initRecovery() const override { return _initRecovery; }
    float maxRecovery() const override { return _maxRecovery; }

    float accelerationPlusCoefficient() const override { return _accelerationPlusCoefficient; }
    float topSpeedPlusCoefficient() const override { return _topSpeedPlusCoefficient; }
    float gripPlusCoefficient() const override { return _gripPlusCoefficient; }
    float recoveryPlusCoefficient() const override { return _recoveryPlusCoefficient; }

    int sellPrice() const override { return _sellPrice; }
    int materialExp() const override { return _materialExp; }

protected:
    int _initLevel = 0;
    int _maxLevel = 0;
    float _initAcceleration = 0, _maxAcceleration = 0;
    float _initTopSpeed = 0, _maxTopSpeed = 0;
    float _initGrip = 0, _maxGrip = 0;
    float _initRecovery = 0, _maxRecovery = 0;
    float _accelerationPlusCoefficient = 0;
    float _topSpeedPlusCoefficient = 0;
    float _gripPlusCoefficient = 0;
    float _recoveryPlusCoefficient = 0;
    int _sellPrice = -1;
    int _materialExp = -1;
};

} // namespace game
