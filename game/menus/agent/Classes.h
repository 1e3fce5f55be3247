#pragma once

namespace game {

/// The agents: lists, details, decks, lotteries.
void AddAgentClasses();

} // namespace game
