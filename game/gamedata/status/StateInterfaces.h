#pragma once
#include "game/gamedata/DriveParameters.h"

namespace game {

// What screens and formulas know of an owned thing without knowing its class.

/// The player can lock it against being sold or used up.
class ILock {
public:
    virtual bool isLock() const = 0;
    virtual void isLock(bool lock) = 0;

protected:
    ~ILock() = default;
};

/// Bears a mark until the player has looked at it.
class IStateNew {
public:
    virtual bool isNew() const = 0;
    virtual void isNew(bool isNew) = 0;
    void SetNoNew() { isNew(false); }

protected:
    ~IStateNew() = default;
};

class IStateLevel {
public:
    virtual int level() const = 0;
    virtual void level(int level) = 0;
    virtual int exp() const = 0;                              // within the level
    virtual void exp(int exp) = 0;
    virtual bool isMaxLevel() const = 0;

protected:
    ~IStateLevel() = default;
};

/// What an agent, a part or a whole car brings to the race.
class IStatePlusValueDriveParameters {
public:
    /// `isAddedPlusValue`: with the bonus for merged equals.
    virtual DriveParameters GetDriveParameters(bool isAddedPlusValue) const = 0;

    float GetCurrentTopSpeed(bool isAddedPlusValue = false) const { return GetDriveParameters(isAddedPlusValue).topSpeed; }
    float GetCurrentAcceleration(bool isAddedPlusValue = false) const { return GetDriveParameters(isAddedPlusValue).acceleration; }
    float GetCurrentGrip(bool isAddedPlusValue = false) const { return GetDriveParameters(isAddedPlusValue).grip; }
    float GetCurrentRecovery(bool isAddedPlusValue = false) const { return GetDriveParameters(isAddedPlusValue).recovery; }

protected:
    ~IStatePlusValueDriveParameters() = default;
};

} // namespace game
