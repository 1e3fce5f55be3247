#pragma once
// All classes of rows, for those who treat them alike.
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/master/StageMasters.h"
