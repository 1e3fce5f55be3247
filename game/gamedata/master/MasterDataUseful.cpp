#include "game/gamedata/master/MasterDataUseful.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/SkillMaster.h"
#include "game/gamedata/master/StageMaster.h"
#include "game/gamedata/master/StageParentMaster.h"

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
