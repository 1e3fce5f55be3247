#pragma once
#include "game/gamedata/master/PeriodMaster.h"

namespace game {

/// The season of battles against generated rivals.
class PvAIMaster : public PeriodMaster {};

} // namespace game
