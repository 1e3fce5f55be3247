#include "game/gamedata/master/MasterDataManager.h"
#include "engine/values/Text.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/master/StageMasters.h"

namespace game {

namespace {

struct Masters {
    MasterDataStore<CarMaster> cars;
    MasterDataStoreOnRarity<AgentMaster> agents;
    MasterDataStoreOnRarity<PerformancePartsMaster> performances;
    MasterDataStoreOnRarity<ExteriorPartsMaster> exteriors;
    MasterDataStore<SkillMaster> skills;
    MasterDataStore<StageParentMaster> stageParents;
    MasterDataStore<StageMaster> stages;
    MasterDataStore<BgmMaster> bgms;
    MasterDataStore<TipsMaster> tips;
    MasterDataStore<RivalCarMaster> rivalCars;
    MasterDataStore<PointRewardMaster> pointReward;
    MasterDataStore<ExchangeRewardMaster> exchangeReward;
    MasterDataStore<BannerMaster> banner;
    MasterDataStore<RankingRewardMaster> rankingReward;

    Ref<FlickGameMaster> flickGame;
    Ref<EventMaster> eventMain;
    Ref<PvAIMaster> pvaiMain;
    Ref<TutorialUserMaster> tutorialUser;
    Ref<AdRewardMaster> adReward;
    Ref<ConfigMaster> config;

    std::vector<Ref<BaseMaster>> rows;                        // all of them
    bool isComplete = false;
};

PerRun<Masters> masters;

/// Rows by the place that their identifiers give them.
using Tables = std::map<std::string_view, std::vector<Ref<BaseMaster>>>;

/// A row of another class has no place there.
template <class T> std::vector<Ref<T>> RowsOf(Tables& tables, std::string_view place) {
    std::vector<Ref<T>> found;
    for (const Ref<BaseMaster>& row : tables[place])
        if (auto* fitting = dynamic_cast<T*>(row.get())) found.push_back(fitting);
    return found;
}
template <class T> Ref<T> RowOf(Tables& tables, std::string_view place) {
    const auto rows = RowsOf<T>(tables, place);
    return rows.empty() ? nullptr : rows.back();
}

Ref<BaseMaster> CopyOfRow(const Ref<BaseMaster>& row) {
    const Ref<Asset> copy = CopyAsset<Asset>(row);
    copy->name = row->id();
    return dynamic_cast<BaseMaster*>(copy.get());
}

} // namespace

void MasterDataManager::SetRows(const std::vector<Ref<BaseMaster>>& rows) {
    Tables tables;
    for (const Ref<BaseMaster>& row : rows)
        if (row) tables[ConfigDatas::GetTableFromId(row->id())].push_back(row);

    namespace ID = ConfigDatas::ID;
    namespace Header = ConfigDatas::ID::Header;
    Masters made;
    made.cars = MasterDataStore(RowsOf<CarMaster>(tables, Header::car));
    made.agents = MasterDataStoreOnRarity(RowsOf<AgentMaster>(tables, Header::agent));
    made.performances = MasterDataStoreOnRarity(RowsOf<PerformancePartsMaster>(tables, Header::parts));
    made.exteriors = MasterDataStoreOnRarity(RowsOf<ExteriorPartsMaster>(tables, Header::parts));
    made.skills = MasterDataStore(RowsOf<SkillMaster>(tables, Header::skill));
    made.stageParents = MasterDataStore(RowsOf<StageParentMaster>(tables, Header::stage));
    made.stages = MasterDataStore(RowsOf<StageMaster>(tables, Header::stage));
    made.bgms = MasterDataStore(RowsOf<BgmMaster>(tables, Header::bgm));
    made.tips = MasterDataStore(RowsOf<TipsMaster>(tables, Header::tips));
    made.rivalCars = MasterDataStore(RowsOf<RivalCarMaster>(tables, Header::rivalCar));
    made.pointReward = MasterDataStore(RowsOf<PointRewardMaster>(tables, Header::pointReward));
    made.exchangeReward = MasterDataStore(RowsOf<ExchangeRewardMaster>(tables, Header::exchangeReward));
    made.banner = MasterDataStore(RowsOf<BannerMaster>(tables, Header::banner));
    made.rankingReward = MasterDataStore(RowsOf<RankingRewardMaster>(tables, Header::rankingReward));

    made.flickGame = RowOf<FlickGameMaster>(tables, ID::flickGame);
    made.eventMain = RowOf<EventMaster>(tables, ID::eventMain);
    made.pvaiMain = RowOf<PvAIMaster>(tables, ID::pvaiMain);
    made.tutorialUser = RowOf<TutorialUserMaster>(tables, ID::tutorialUser);
    made.adReward = RowOf<AdRewardMaster>(tables, ID::adReward);
    made.config = RowOf<ConfigMaster>(tables, ID::config);

    made.rows = rows;
    made.isComplete = true;
    *masters = std::move(made);
}

void MasterDataManager::ClearAllLoadedMasters() {
    for (const Ref<BaseMaster>& row : std::exchange(*masters, Masters()).rows) Destroy(row);
}

// ---------------------------------------------------------------------------------------------------------------- load

std::shared_ptr<AsyncProgress> MasterDataManager::LoadAndCacheMasters() {
    const auto sender = std::make_shared<AsyncProgressSender>();
    const auto manager = instance();
    manager->Start(manager->Load(sender));
    return sender->progressView();
}

FrameTask MasterDataManager::Load(std::shared_ptr<AsyncProgressSender> sender) {
    std::vector<Ref<BaseMaster>> rows;
    std::set<std::string> ids;
    const auto take = [&](const std::vector<Ref<BaseMaster>>& loaded) {
        for (const Ref<BaseMaster>& row : loaded)
            if (row && ids.insert(row->id()).second) rows.push_back(CopyOfRow(row));
    };
    // The end is reached only when the rows can be read.
    const auto show = [&](const AsyncProgressSender& load) { sender->progress(std::min(load.progress(), 0.99f)); };
    co_await AssetListManager::masterData->LoadAllSmallDataAsync(take,
                                                                 [&](AsyncProgressSender& load) { load.onProgressUpdate.push_back(show); });
    AssetListManager::masterData->ClearCache();
    SetRows(rows);
    sender->progress(1);
}

// ---------------------------------------------------------------------------------------------------------------- read

const MasterDataStore<CarMaster>& MasterDataManager::cars() { return masters->cars; }
const MasterDataStoreOnRarity<AgentMaster>& MasterDataManager::agents() { return masters->agents; }
const MasterDataStoreOnRarity<PerformancePartsMaster>& MasterDataManager::performances() { return masters->performances; }
const MasterDataStoreOnRarity<ExteriorPartsMaster>& MasterDataManager::exteriors() { return masters->exteriors; }
const MasterDataStore<SkillMaster>& MasterDataManager::skills() { return masters->skills; }
const MasterDataStore<StageParentMaster>& MasterDataManager::stageParents() { return masters->stageParents; }
const MasterDataStore<StageMaster>& MasterDataManager::stages() { return masters->stages; }
const MasterDataStore<BgmMaster>& MasterDataManager::bgms() { return masters->bgms; }
const MasterDataStore<TipsMaster>& MasterDataManager::tips() { return masters->tips; }
const MasterDataStore<RivalCarMaster>& MasterDataManager::rivalCars() { return masters->rivalCars; }
const MasterDataStore<PointRewardMaster>& MasterDataManager::pointReward() { return masters->pointReward; }
const MasterDataStore<ExchangeRewardMaster>& MasterDataManager::exchangeReward() { return masters->exchangeReward; }
const MasterDataStore<BannerMaster>& MasterDataManager::banner() { return masters->banner; }
const MasterDataStore<RankingRewardMaster>& MasterDataManager::rankingReward() { return masters->rankingReward; }

Ref<FlickGameMaster> MasterDataManager::flickGame() { return masters->flickGame; }
Ref<EventMaster> MasterDataManager::eventMain() { return masters->eventMain; }
Ref<PvAIMaster> MasterDataManager::pvaiMain() { return masters->pvaiMain; }
Ref<TutorialUserMaster> MasterDataManager::tutorialUser() { return masters->tutorialUser; }
Ref<AdRewardMaster> MasterDataManager::adReward() { return masters->adReward; }
Ref<ConfigMaster> MasterDataManager::config() { return masters->config; }
bool MasterDataManager::isLoadCompletedMasters() { return masters->isComplete; }
bool MasterDataManager::isPlayable() {
    return cars().Length() > 0 && agents().Length() > 0 && performances().Length() > 0 && stageParents().Length() > 0 &&
           stages().Length() > 0;
}

} // namespace game

namespace game::MasterDataUseful {

std::vector<Ref<SkillMaster>> GetSkillMasterBasedSkillId(const std::vector<std::string>& skillIds) {
    std::vector<Ref<SkillMaster>> skills;
    for (const std::string& id : skillIds) skills.push_back(MasterDataManager::skills()[id]);
    return skills;
}

Ref<StageMaster> TryGetNextStage(const std::string& stageId) {
    const auto& groups = MasterDataManager::stageParents();
    const auto& stages = MasterDataManager::stages();
    const Ref<StageMaster> stage = stages[stageId];
    const Ref<StageParentMaster> group = stage ? groups[stage->GetStageParentId()] : nullptr;
    if (!group) return nullptr;

    const auto& ids = group->stageIds();
    const auto place = std::find(ids.begin(), ids.end(), stageId);
    if (place != ids.end() && place + 1 != ids.end()) return stages[*(place + 1)];

    const int next = groups.IndexOf(group->id()) + 1;
    if (!groups.Exist(next) || groups[next]->raceType() != group->raceType() || groups[next]->stageIds().empty()) return nullptr;
    return stages[groups[next]->stageIds().front()];
}

} // namespace game::MasterDataUseful

namespace game::MasterDataUtility {

std::string ConvertNewLine(std::string text) { return engine::Replace(std::move(text), "\\n", "\n"); }

} // namespace game::MasterDataUtility
