#pragma once

namespace game {

/// What the player buys or exchanges.
void AddShopClasses();

} // namespace game
