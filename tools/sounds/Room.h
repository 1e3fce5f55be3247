#pragma once
#include "tools/sounds/Wave.h"

namespace sounds {

/// What a room answers to a sound, without the sound itself. `seconds`: until it has died away; `size` 0.3 is a garage,
/// 1 a hall.
Wave RoomOf(const Wave& sound, float seconds, float size);

} // namespace sounds
