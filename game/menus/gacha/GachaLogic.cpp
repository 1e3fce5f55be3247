/*
 * Draws agents, tuning parts and exterior parts by weighted chance and gives them to the player at
 * once. Each lottery builds its rows from the master data with its own filter; DrawInto then picks
 * from them, hands each find to a callback that changes the save data, and rewrites the results
 * list in CurrentDatas. IsPossible and ShareOf ask rows built in the same way, so the odds follow
 * the same filters as the draws.
 */
#include "game/menus/gacha/GachaLogic.h"
#include "engine/core/PerRun.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/gacha/GachaRows.h"

namespace game {

// Returns a reference, so the filter is set by assigning through it. An empty function keeps
// nothing out.
std::function<bool(const std::string&)>& GachaLogic::gachaDropExtension() {
    static PerRun<std::function<bool(const std::string&)>> isRejected;
    return *isRejected;
}

// --- what can come --------------------------------------------------------------------------------------------------

static GachaRows<AgentMaster> AgentRows(int minRarity) { return {MasterDataManager::agents(), minRarity}; }

/// What fits no car of the player's stays away.
static GachaRows<ExteriorPartsMaster> ExteriorRows(int minRarity) {
    // Parts with a common id stay whatever the player owns. Any other part needs at least one
    // matching car, so with no cars only the common ones are left.
    return {MasterDataManager::exteriors(), minRarity, [](const ExteriorPartsMaster& parts) {
        const auto& cars = StatusDataBase::current()->carState;
        const auto fits = [&](const auto& car) { return ConfigDatas::IsMatchCarFromPartsId(parts.id(), car->id()); };
        return !ConfigDatas::IsCommonId(parts.id()) && std::ranges::none_of(cars, fits);
    }};
}

static GachaRows<PerformancePartsMaster> PerformanceRows(int minRarity) {
    const auto& isRejected = GachaLogic::gachaDropExtension();
    // The filter is tested before it is called, because calling an empty std::function throws. It
    // is read while the rows are built, so a new filter counts from the next question or draw.
    return {MasterDataManager::performances(), minRarity,
            [&](const PerformancePartsMaster& parts) { return isRejected && isRejected(parts.id()); }};
}

/// Asks the rows of that lottery; the answer of one without rows is empty.
template <class Question> static auto AskRows(GachaType type, int minRarity, Question question) {
    switch (type) {
    case GachaType::Agent: return question(AgentRows(minRarity));
    case GachaType::Parts: return question(PerformanceRows(minRarity));
    case GachaType::Exterior: return question(ExteriorRows(minRarity));
    case GachaType::Limited: break;
    }
    // An empty answer in the type of the others: false for IsPossible, 0 for ShareOf.
    return decltype(question(AgentRows(minRarity))){};
}

bool GachaLogic::IsPossible(GachaType type, int minRarity) {
    return AskRows(type, minRarity, [](const auto& rows) { return !rows.empty(); });
}

float GachaLogic::ShareOf(GachaType type, int rarity) {
    // This minRarity is the class constant, not the limit of a ticket. If the rates of five stars
    // sum to 0.1 and all rates to 2, the share is 0.05.
    return AskRows(type, minRarity, [rarity](const auto& rows) { return rows.ShareOf(rarity); });
}

// --- draws ----------------------------------------------------------------------------------------------------------

/// `keep` makes the new thing the player's and tells whether it was known before. All things of one kind in a draw are known or
/// new together.
template <class State, class Rows, class Keep>
static void DrawInto(CurrentDatas::Drawn<State>& results, const Rows& rows, int playCount, Keep keep) {
    std::vector<std::shared_ptr<State>> drawn;
    // All draws are made before the old results go or the save changes. With no rows the first
    // Draw throws here, and everything stays as it was.
    for (int i = 0; i < playCount; ++i) drawn.push_back(std::make_shared<State>(rows.Draw()->id()));
    results.clear();
    for (const auto& state : drawn) {
        const bool wasKnown = keep(state);
        // Keeping the first copy makes the thing known, so for a second copy keep answers true.
        // The mark of the earlier result wins over that: a new agent drawn twice is marked false
        // both times, and both show as new.
        const auto earlier = std::ranges::find_if(results, [&](const auto& result) { return result.first->id() == state->id(); });
        results.emplace_back(state, earlier == results.end() ? wasKnown : earlier->second);
        state->isNew(!results.back().second);                 // its details say the same
    }
}

void GachaLogic::PlayAgentGachaLogic(int playCount, int minRarity) {
    auto& save = *StatusDataBase::current();
    DrawInto(MainManagements::GetCurrentDatas()->gachaOperatorsStatusList, AgentRows(minRarity), playCount, [&](const auto& agent) {
        // Read before the reward is given, since that may unlock the page. A missing page counts
        // as not known.
        const auto page = save.pictureBookState[agent->id()];
        const bool wasKnown = page && page->isUnlock();
        RewardUtility::AddRewardDirect({RewardType::Agent, agent->id(), 1});
        return wasKnown;
    });
}

void GachaLogic::PlayExteriorGachaLogic(int playCount, int minRarity) {
    auto& save = *StatusDataBase::current();
    DrawInto(MainManagements::GetCurrentDatas()->gachaExteriorPartsStateList, ExteriorRows(minRarity), playCount, [&](const auto& parts) {
        const bool wasOwned = save.exteriorState.ContainsId(parts->id());
        // A second copy in the same draw finds the first already owned and gives points too,
        // although DrawInto marks both as new.
        if (wasOwned) save.itemState.exchangePoints.Add(parts->GetMaster()->exchangePoint());
        else save.exteriorState.Add(parts);
        return wasOwned;
    });
}

void GachaLogic::PlayPerformanceGachaLogic(int playCount, int minRarity) {
    auto& save = *StatusDataBase::current();
    auto& results = MainManagements::GetCurrentDatas()->gachaPerformancePartsStateList;
    DrawInto(results, PerformanceRows(minRarity), playCount, [&](const auto& parts) {
        const bool wasKnown = save.performanceHistory.ContainsId(parts->id());
        RewardUtility::AddRewardDirect({RewardType::Performance, parts->id(), 1});
        return wasKnown;
    });
}

void GachaLogic::Play(GachaType type, int playCount, int minRarity) {
    switch (type) {
    case GachaType::Agent: return PlayAgentGachaLogic(playCount, minRarity);
    case GachaType::Parts: return PlayPerformanceGachaLogic(playCount, minRarity);
    case GachaType::Exterior: return PlayExteriorGachaLogic(playCount, minRarity);
    case GachaType::Limited: throw std::out_of_range("The limited lottery has nothing to give.");
    }
}

} // namespace game
