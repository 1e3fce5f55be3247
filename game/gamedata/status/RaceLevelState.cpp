#include "game/gamedata/status/RaceLevelState.h"
#include "engine/values/Numbers.h"

namespace game {

bool RaceLevelState::isPlayed() const { return !Near(bestTime(), 0); }

void RaceLevelState::fields(Fields& f) { f("m_IsNew", m_IsNew)("m_BestTime", *bestTime); }

} // namespace game
