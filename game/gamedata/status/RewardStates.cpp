#include "game/gamedata/status/RewardStates.h"
#include "engine/data/JsonNode.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/RewardUtility.h"

namespace game {

void PointRewardState::Reset() {
    isGot(false);
    acquisitionsCount(0);
}

void PointRewardState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_IsGot", *isGot)("m_AcquisitionsCount", *acquisitionsCount);
}

std::string PointRewardListState::GetNextRewardId(std::string_view header) const {
    const auto& rows = MasterDataManager::pointReward();
    if (!isEmptyCurrentReward()) {
        const Ref<PointRewardMaster> current = rows[currentRewardId()];
        return current && current->nextEventRewardId() != currentRewardId() ? current->nextEventRewardId() : "";
    }
    const auto first = std::find_if(rows.begin(), rows.end(), [&](const auto& row) { return row->id().find(header) != std::string::npos; });
    return first == rows.end() ? "" : (*first)->id();
}

int PointRewardListState::NeededPoints(const PointRewardMaster& row) const {
    const Element state = (*this)[row.id()];
    return row.GetRequiredEventPoints(point(), state ? state->acquisitionsCount() : 0);
}

int PointRewardListState::GetNextRewardEventPoint(std::string_view header) const {
    const Ref<PointRewardMaster> next = MasterDataManager::pointReward()[GetNextRewardId(header)];
    return next ? NeededPoints(*next) : 0;
}

std::vector<std::string> PointRewardListState::AddPointAndGetRewards(std::string_view header, int points) {
    point.Add(points);
    const Ref<PointRewardMaster> next = MasterDataManager::pointReward()[GetNextRewardId(header)];
    if (!next) return {};
    const Element state = AddOrIgnore(std::make_shared<PointRewardState>(next->id()));
    if (state->isGot() || point() < NeededPoints(*next)) return {};

    currentRewardId(next->id());
    RewardUtility::AddRewardToPresetBox(*next);
    state->isGot(true);
    state->acquisitionsCount(state->acquisitionsCount() + 1);
    return {next->id()};
}

JsonNode PointRewardListState::GetJson() const {
    const auto reward = [](const Element& state) {
        return JsonNode::ObjectOf(
            {{"reward_id", state->id()}, {"is_got", state->isGot()}, {"acquisitions_count", state->acquisitionsCount()}});
    };
    return JsonNode::ObjectOf(
        {{"point", point()}, {"current_reward_id", currentRewardId()}, {"reward_status", JsonNode::ListOf(*this, reward)}});
}

void PointRewardListState::SetJson(const JsonNode& node) {
    point(node["point"].asInt());
    currentRewardId(node["current_reward_id"].asText());
    Clear();
    for (const auto& [none, reward] : node["reward_status"].items()) {
        const Element state = Add(std::make_shared<PointRewardState>(reward["reward_id"].asText()));
        state->isGot(reward["is_got"].asInt() == 1 || reward["is_got"].asBool());           // 1 from the server, true from us
        state->acquisitionsCount(reward["acquisitions_count"].asInt());
    }
}

void PointRewardListState::fields(Fields& f) {
    ListStateBase::fields(f);
    f("m_Point", *point)("m_CurrentRewardId", *currentRewardId);
}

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
