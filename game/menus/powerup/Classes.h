#pragma once

namespace game {

/// Power-ups of agents and performance parts.
void AddPowerUpClasses();

} // namespace game
