#pragma once
#include "game/foundation/Game.h"

namespace game {

/// Builds the player's car. There is one, on the main management object.
class SetParts : public Component {};

} // namespace game
