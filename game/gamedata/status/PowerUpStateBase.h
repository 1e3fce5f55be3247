#pragma once
#include "game/gamedata/status/StateBase.h"
#include "game/gamedata/status/StateInterfaces.h"

namespace game {

/// An agent or a performance part: it gains experience and levels from others that are used up for it, and a plus value
/// from each that is its equal.
template <class T> class PowerUpStateBase : public StateBase<T>, public IStateLevel, public IStatePlusValueDriveParameters {
public:
    int level() const override { return _level; }
    void level(int level) override { _level = level; }
    int exp() const override { return _exp; }
    void exp(int exp) override { _exp = exp; }
    int plusValue() const { return _plusValue; }
    void plusValue(int plusValue) { _plusValue = plusValue; }

    /// False for an entry without a row.
    bool isMaxLevel() const override;
    /// At its level. An entry without a row brings nothing.
    DriveParameters GetDriveParameters(bool isAddedPlusValue) const override;

    void Reset() override;
    void fields(Fields& f);

protected:
    using StateBase<T>::StateBase;

private:
    int _level = 1;
    int _exp = 0;
    int _plusValue = 0;
};

} // namespace game
