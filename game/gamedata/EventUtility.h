#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/master/Forward.h"

namespace game {

/// The one event that the content describes, by the clock of the device. Without one, nothing has started.
namespace EventUtility {

Ref<EventMaster> eventMain();
bool IsStartedEventHolding();
bool IsFinishedEventHolding();                                // from its last moment on
bool IsInsessionEventHolding();

} // namespace EventUtility
} // namespace game
