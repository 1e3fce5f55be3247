#pragma once

namespace game {

/// The garage: screens that show the player's car.
void AddCustomizeClasses();

} // namespace game
