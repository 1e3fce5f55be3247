#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"

namespace game {

static const auto& TableOf(const AgentMaster*) { return MasterDataManager::agents(); }
static const auto& TableOf(const BgmMaster*) { return MasterDataManager::bgms(); }
static const auto& TableOf(const CarMaster*) { return MasterDataManager::cars(); }
static const auto& TableOf(const ExchangeRewardMaster*) { return MasterDataManager::exchangeReward(); }
static const auto& TableOf(const ExteriorPartsMaster*) { return MasterDataManager::exteriors(); }
static const auto& TableOf(const PerformancePartsMaster*) { return MasterDataManager::performances(); }
static const auto& TableOf(const PointRewardMaster*) { return MasterDataManager::pointReward(); }
static const auto& TableOf(const RankingRewardMaster*) { return MasterDataManager::rankingReward(); }
static const auto& TableOf(const StageMaster*) { return MasterDataManager::stages(); }

template <class T> Ref<T> StateBase<T>::GetMaster() const {
    if (!_cachedMaster) _cachedMaster = TableOf(static_cast<const T*>(nullptr))[_id];
    return _cachedMaster;
}

template <class T> Ref<BaseMaster> StateBase<T>::GetMasterBase() const { return GetMaster(); }

template <class T> void StateBase<T>::fields(Fields& f) { f("_id", _id, {"id"}); }

template class StateBase<AgentMaster>;
template class StateBase<BgmMaster>;
template class StateBase<CarMaster>;
template class StateBase<ExchangeRewardMaster>;
template class StateBase<ExteriorPartsMaster>;
template class StateBase<PerformancePartsMaster>;
template class StateBase<PointRewardMaster>;
template class StateBase<RankingRewardMaster>;
template class StateBase<StageMaster>;

} // namespace game
