#pragma once
#include "game/foundation/Singleton.h"
#include "game/foundation/assets/AsyncProgress.h"
#include "game/gamedata/master/Forward.h"
#include "game/gamedata/master/MasterDataStore.h"

namespace game {

class AsyncProgressSender;

/// All master data, for everyone. The rows come with the downloaded content: nothing may be read before
/// `isLoadCompletedMasters`. Whoever keeps a row finds it none after the content was loaded anew.
class MasterDataManager : public InternalSingletonBehaviour<MasterDataManager> {
public:
    static const MasterDataStore<CarMaster>& cars();
    static const MasterDataStoreOnRarity<AgentMaster>& agents();
    static const MasterDataStoreOnRarity<PerformancePartsMaster>& performances();
    static const MasterDataStoreOnRarity<ExteriorPartsMaster>& exteriors();
    static const MasterDataStore<SkillMaster>& skills();
    static const MasterDataStore<StageParentMaster>& stageParents();
    static const MasterDataStore<StageMaster>& stages();
    static const MasterDataStore<BgmMaster>& bgms();
    static const MasterDataStore<TipsMaster>& tips();
    static const MasterDataStore<RivalCarMaster>& rivalCars();
    static const MasterDataStore<PointRewardMaster>& pointReward();
    static const MasterDataStore<ExchangeRewardMaster>& exchangeReward();
    static const MasterDataStore<BannerMaster>& banner();
    static const MasterDataStore<RankingRewardMaster>& rankingReward();

    // The tables of one row.
    static Ref<FlickGameMaster> flickGame();
    static Ref<EventMaster> eventMain();
    static Ref<PvAIMaster> pvaiMain();
    static Ref<TutorialUserMaster> tutorialUser();
    static Ref<AdRewardMaster> adReward();
    static Ref<ConfigMaster> config();

    static bool isLoadCompletedMasters();

    /// Loads everything in the background, on the manager's own object.
    static std::shared_ptr<AsyncProgress> LoadAndCacheMasters();
    /// Releases all rows; nothing happens when none are loaded.
    static void ClearAllLoadedMasters();
    /// Sorts rows into their stores by their identifiers. Those that are none or fit nowhere are left out.
    /// Throws `std::invalid_argument` when two have the same identifier.
    static void SetRows(const std::vector<Ref<BaseMaster>>& rows);

private:
    FrameTask Load(std::shared_ptr<AsyncProgressSender> sender);
};

} // namespace game
