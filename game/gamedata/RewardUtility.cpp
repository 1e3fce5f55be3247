#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/AgentUpgrader.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game::RewardUtility {

// ------------------------------------------------------------------------------------------------------------ at once

/// Where a counted item is kept; none for other kinds.
static ItemCount* CountOf(ItemState& items, RewardType type) {
    switch (type) {
    case RewardType::PowerUpItemS: return &items.powerUpItemS;
    case RewardType::PowerUpItemM: return &items.powerUpItemM;
    case RewardType::PowerUpItemL: return &items.powerUpItemL;
    case RewardType::AgentGachaTicketNormal: return &items.agentGachaTickets.normal;
    case RewardType::AgentGachaTicketRarity4: return &items.agentGachaTickets.rarity4Confirm;
    case RewardType::AgentGachaTicketRarity5: return &items.agentGachaTickets.rarity5Confirm;
    case RewardType::PerformanceGachaTicketNormal: return &items.performanceGachaTickets.normal;
    case RewardType::PerformanceGachaTicketRarity4: return &items.performanceGachaTickets.rarity4Confirm;
    case RewardType::PerformanceGachaTicketRarity5: return &items.performanceGachaTickets.rarity5Confirm;
    case RewardType::ExteriorGachaTicketNormal: return &items.exteriorGachaTickets.normal;
    case RewardType::ExteriorGachaTicketRarity4: return &items.exteriorGachaTickets.rarity4Confirm;
    case RewardType::ExteriorGachaTicketRarity5: return &items.exteriorGachaTickets.rarity5Confirm;
    case RewardType::LimitedGachaTicketNormal: return &items.limitedGachaTickets.normal;
    case RewardType::LimitedGachaTicketRarity4: return &items.limitedGachaTickets.rarity4Confirm;
    case RewardType::LimitedGachaTicketRarity5: return &items.limitedGachaTickets.rarity5Confirm;
    case RewardType::StaminaRecovery: return &items.staminaRecoveryTicket;
    default: return nullptr;
    }
}

/// Adds it, or uses it up for the one that is there.
template <class Upgrader, class State> static void AddOrUpgrade(ListStateBase<State>& owned, const std::string& id) {
    const auto gained = std::make_shared<State>(id);
    const auto former = owned[id];
    if (!former) {
        owned.Add(gained);
        return;
    }
    Upgrader upgrader;
    upgrader.SetBase(former);
    upgrader.SetExp({gained});
    upgrader.OnUpgrade();
}

static bool AddAgent(ServerSaveData& save, const std::string& id) {
    if (!MasterDataManager::agents().Exist(id)) return false;
    AddOrUpgrade<AgentUpgrader>(save.agentState, id);
    const auto page = save.pictureBookState.AddOrIgnore(std::make_shared<PictureBookState>(id));
    page->isUnlock(true);
    if (save.agentState[id]->isMaxLevel()) page->isUnlockDescription(true);
    return true;
}

static bool AddPerformancePart(ServerSaveData& save, const std::string& id) {
    if (!MasterDataManager::performances().Exist(id)) return false;
    AddOrUpgrade<PerformanceUpgrader>(save.performanceState, id);
    save.performanceHistory.AddOrIgnore(std::make_shared<PerformanceHistoryState>(id));
    return true;
}

static bool AddCar(ServerSaveData& save, const std::string& id) {
    if (!MasterDataManager::cars().Exist(id)) return false;
    save.carState.AddOrIgnore(save.carState.MakeCar(id));
    return true;
}

template <class State> static bool AddOnce(ListStateBase<State>& owned, const std::string& id, bool exists) {
    if (exists) owned.AddOrIgnore(std::make_shared<State>(id));
    return exists;
}

bool AddRewardDirect(const FixedRewardData& reward) {
    const auto save = StatusDataBase::current();
    if (!save) return false;
    const std::string& id = reward.rewardId();
    const int count = reward.rewardNumber();
    PlayerState& player = save->playerState;

    if (ItemCount* items = CountOf(save->itemState, reward.rewardType())) {
        items->Add(count);
        return true;
    }
    switch (reward.rewardType()) {
    case RewardType::Car: return AddCar(*save, id);
    case RewardType::Exterior: return AddOnce(save->exteriorState, id, MasterDataManager::exteriors().Exist(id));
    case RewardType::BGM: return AddOnce(save->bgmState, id, MasterDataManager::bgms().Exist(id));
    case RewardType::Garage: return AddOnce(save->garageState, id, !id.empty());
    case RewardType::Agent: return AddAgent(*save, id);
    case RewardType::Performance: return AddPerformancePart(*save, id);
    case RewardType::BillingCurrency: player.freeBillingCurrency.Add(count); return true;
    case RewardType::StaminaRecoveryDirect: player.Stamina(player.Stamina() + count); return true;
    case RewardType::Cache:
        player.Cash.Add(count);
        player.totalGettedCash.Add(count);
        return true;
    default: return true;                                     // no reward
    }
}

bool AddRewardDirect(const PresentState& present) { return AddRewardDirect(present.reward()); }

bool HasRoomFor(const FixedRewardData& reward) {
    const auto save = StatusDataBase::current();
    const ItemCount* items = save ? CountOf(save->itemState, reward.rewardType()) : nullptr;
    return !items || (*items)() + reward.rewardNumber() <= ConfigDatas::maxHavePowerUpItemCount;
}

int GetOwnedCount(const FixedRewardData& reward) {
    const auto save = StatusDataBase::current();
    if (!save) return 0;
    const std::string& id = reward.rewardId();
    if (const ItemCount* items = CountOf(save->itemState, reward.rewardType())) return (*items)();
    switch (reward.rewardType()) {
    case RewardType::Car: return save->carState.ContainsId(id);
    case RewardType::Agent: return save->agentState.ContainsId(id);
    case RewardType::Performance: return save->performanceState.ContainsId(id);
    case RewardType::Exterior: return save->exteriorState.ContainsId(id);
    case RewardType::BGM: return save->bgmState.ContainsId(id);
    case RewardType::Garage: return save->garageState.ContainsId(id);
    case RewardType::BillingCurrency: return save->playerState.totalBillingCurrency();
    case RewardType::Cache: return save->playerState.Cash();
    case RewardType::StaminaRecoveryDirect: return save->playerState.Stamina();
    default: return 1;
    }
}

// -------------------------------------------------------------------------------------------------------- present box

void AddRewardToPresetBox(const FixedRewardData& reward, RewardDescriptionType descriptionType, const std::vector<std::string>& extended) {
    const auto save = StatusDataBase::current();
    if (!save) return;
    const auto present = std::make_shared<PresentState>(reward, descriptionType, extended);
    while (save->presentState.ContainsId(present->id())) present->id(PresentState::GetInternalHash());
    save->presentState.Add(present);
}

void AddRewardToPresetBox(const Rewards& rewards, RewardDescriptionType descriptionType, const std::vector<std::string>& extended) {
    for (const FixedRewardData& reward : rewards) AddRewardToPresetBox(reward, descriptionType, extended);
}

void AddRewardToPresetBox(const PointRewardMaster& reached) {
    const bool isForBattles = reached.id().find(ConfigDatas::ID::Header::pvAi) != std::string::npos;
    AddRewardToPresetBox(reached.rewards(), isForBattles ? RewardDescriptionType::PvAiReward : RewardDescriptionType::EventAchievedReward);
}
void AddRewardToPresentBox(const RankingRewardMaster& reached) {
    AddRewardToPresetBox(reached.rewards(), RewardDescriptionType::PvAiReward);
}

bool AddRewardOrPresent(const FixedRewardData& reward, RewardDescriptionType descriptionType, const std::vector<std::string>& extended) {
    if (HasRoomFor(reward)) return AddRewardDirect(reward);
    AddRewardToPresetBox(reward, descriptionType, extended);
    return true;
}

} // namespace game::RewardUtility
