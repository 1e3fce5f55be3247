#include "game/gamedata/master/RankingRewardMaster.h"

namespace game {

void RankingRewardMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_MinRank", *minRank)("m_MaxRank", *maxRank)("m_Rewards", *rewards);
}

} // namespace game
