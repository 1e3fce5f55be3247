#include "game/gamedata/status/RankingRewardState.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RankingRewardMaster.h"

namespace game {

std::vector<std::string> RankingRewardListState::CheckRankAndGetRewards(int addRank) {
    std::vector<std::string> reached;
    for (int passed = rank(); passed < rank() + addRank; ++passed) {
        Ref<RankingRewardMaster> reward;
        for (const auto& row : MasterDataManager::rankingReward())
            if (row->IsContainRank(passed)) reward = row;     // of several the last one counts
        if (!reward || ContainsId(reward->id())) continue;
        Add(std::make_shared<RankingRewardState>(reward->id()));
        reached.push_back(reward->id());
    }
    rank(rank() + addRank);
    return reached;
}

void RankingRewardListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_Rank", *rank);
}

} // namespace game
