#include "game/gamedata/EventUtility.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"

namespace game {

Ref<EventMaster> EventUtility::eventMain() { return MasterDataManager::eventMain(); }
bool EventUtility::IsStartedEventHolding() { return eventMain() && DateTimeUtility::Now() >= eventMain()->startEventDuration(); }
bool EventUtility::IsFinishedEventHolding() { return eventMain() && DateTimeUtility::Now() >= eventMain()->endEventDuration(); }
bool EventUtility::IsInsessionEventHolding() { return IsStartedEventHolding() && !IsFinishedEventHolding(); }

} // namespace game
