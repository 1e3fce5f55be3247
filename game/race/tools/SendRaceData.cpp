/*
 * Builds a form of name and text pairs from the current race: its result, its log and the time of
 * the call.
 */
#include "game/race/tools/SendRaceData.h"
#include "engine/values/DateTime.h"
#include "engine/values/Format.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

SendRaceData::Form SendRaceData::SendRaceResult() const {
    // A race must be present when this is called.
    const auto race = LevelGameManager::instance();
    return {{"result", race->GameResult()}, {"record", race->GetParadoxLog()}, {"timeStamp", Format("{0}", DateTime::Now())}};
}

} // namespace game
