#pragma once

namespace game {

/// The agents: lists, details, decks.
void AddAgentClasses();

} // namespace game
