#pragma once
#include <string>

namespace game {

// What screens and formulas know of a row without knowing its class. Rows do not change in play, so these only read.

/// A row, or an entry of the save data that belongs to one.
class IMasterStateID {
public:
    virtual const std::string& id() const = 0;
    virtual void id(std::string id) = 0;

protected:
    ~IMasterStateID() = default;
};

class IMasterRarity : public virtual IMasterStateID {
public:
    virtual int rarity() const = 0;                           // 1..5
};

class IThumbnail {
public:
    virtual const std::string& thumbnailId() const = 0;

protected:
    ~IThumbnail() = default;
};

class IGacha {
public:
    virtual float gachaDropRate() const = 0;                  // 0..1
    /// One draw with that chance.
    bool GetGachaElected() const;

protected:
    ~IGacha() = default;
};

class IMasterLevel : public virtual IMasterStateID {
public:
    virtual int initLevel() const = 0;
    virtual int maxLevel() const = 0;
};

class IMasterDriveParameters : public virtual IMasterLevel {
public:
    // At the first and at the highest level.
    virtual float initAcceleration() const = 0;
    virtual float maxAcceleration() const = 0;
    virtual float initTopSpeed() const = 0;
    virtual float maxTopSpeed() const = 0;
    virtual float initGrip() const = 0;
    virtual float maxGrip() const = 0;
    virtual float initRecovery() const = 0;
    virtual float maxRecovery() const = 0;

    // Whole numbers.
    float GetCurrentAcceleration(int level) const;
    float GetCurrentTopSpeed(int level) const;
    float GetCurrentGrip(int level) const;
    float GetCurrentRecovery(int level) const;
};

/// How much of the bonus for merging equals reaches each parameter.
class IMasterPlusValue : public virtual IMasterDriveParameters, public virtual IMasterRarity {
public:
    virtual float accelerationPlusCoefficient() const = 0;
    virtual float topSpeedPlusCoefficient() const = 0;
    virtual float gripPlusCoefficient() const = 0;
    virtual float recoveryPlusCoefficient() const = 0;
};

class IMasterMaterialExp : public virtual IMasterRarity {
public:
    virtual int materialExp() const = 0;                      // -1: follows from rarity, level and plus value
};

class IMasterSell : public virtual IMasterRarity {
public:
    virtual int sellPrice() const = 0;                        // -1: follows from rarity, level and plus value
};

class IDescription {
public:
    virtual std::string description() const = 0;

protected:
    ~IDescription() = default;
};

} // namespace game
