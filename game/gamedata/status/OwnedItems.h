#pragma once
#include "game/gamedata/status/ListStates.h"

namespace game {

// Agents and performance parts lead the same life: they are drawn, powered up, and at last used up for another.

/// Of the player.
template <class State> ListStateBase<State>& OwnedItems();
/// Positions of those that no sale and no power-up may take: locked ones, agents of any deck, parts fitted to any car. May name one
/// more than once, and -1.
template <class State> std::vector<int> KeptItems();

} // namespace game
