#pragma once
#include "game/gamedata/status/PartsStates.h"

namespace game {

/// Synthesis: an owned agent or part grows by what is used up for it. Experience leads through the levels, and each material
/// that is its equal adds one to its plus value.
///
/// Set the base, then what is used up, read what it would attain, and commit. Nothing is taken from the player here.
template <class State> class ParameterUpgrader {
public:
    using Materials = std::vector<std::shared_ptr<State>>;

    virtual ~ParameterUpgrader() = default;

    virtual void SetBase(std::shared_ptr<State> state) { based = std::move(state); }

    // Each replaces what was set before.
    virtual void SetExp(const Materials& materials);
    void SetExp(int powerUpItemSCount, int powerUpItemMCount, int powerUpItemLCount);
    virtual void SetExp(int exp);
    void SetPlusValue(int gained) { plusValue = gained; }

    /// The row's highest level at most; what is left over there is lost.
    int GetAttainedLevel() const;
    int GetAttainedExp() const;

    /// Writes it into the base.
    virtual void OnUpgrade();

protected:
    std::shared_ptr<State> based;

private:
    int MaxLevel() const;
    int exp = 0;
    int plusValue = 0;                                        // gained
};

using PerformanceUpgrader = ParameterUpgrader<PerformancePartsState>;

} // namespace game
