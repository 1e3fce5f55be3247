#pragma once
#include "game/gamedata/AgentUpgrader.h"

namespace game {

/// A power-up as the player has put it together in `CurrentDatas`: the base, what is used up for it, and what comes of it. The screens
/// show `after` beforehand; `Commit` makes the base exactly that.
template <class State> class Synthesis {
public:
    using Item = std::shared_ptr<State>;
    using Items = std::vector<Item>;

    /// Of what is chosen now.
    Synthesis();
    /// With these as materials instead.
    explicit Synthesis(Items materials);

    Item based;                                               // none when it has left the player
    Items materials;                                          // without any that must stay
    int itemS = 0, itemM = 0, itemL = 0;
    int exp = 0;                                              // that all of it gives
    int cost = 0;
    Item after;                                               // a copy of the base

    bool isEmpty() const { return materials.empty() && itemS + itemM + itemL == 0; }
    bool isAffordable() const;

    /// Pays, uses up, and raises the base, all in this moment: the save has everything of it or nothing.
    void Commit() const;

private:
    void Foresee();
};

} // namespace game
