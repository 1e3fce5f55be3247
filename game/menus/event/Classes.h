#pragma once

namespace game {

/// The running event and its rewards.
void AddEventClasses();

} // namespace game
