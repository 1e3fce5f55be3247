#pragma once

namespace game {

/// The lotteries and what they gave.
void AddGachaClasses();

} // namespace game
