#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/ItemStates.h"

namespace game::RewardUtility {

template <class T> static std::string NameOf(const Ref<T>& row) { return row ? row->name() : std::string(); }

std::string GetRewardDescriptionName(const PresentState& present) {
    bool isFormat = false;
    const std::string description = Assortement::GetDescription(present.descriptionType(), isFormat);
    if (!isFormat) return description;
    const auto extended = Split(present.descriptionExtend(), Assortement::RewardDescriptionSeparater);
    const std::string group = NameOf(MasterDataManager::stageParents()[extended.at(0)]);
    return Format(description, group, extended.size() > 1 ? NameOf(MasterDataManager::stages()[extended[1]]) : "");
}

std::string GetRewardName(const FixedRewardData& reward, bool isAddCount) {
    using namespace ConfigDatas;
    const std::string& id = reward.rewardId();
    const auto holds = [&](std::string_view header) { return id.find(header) != id.npos; };

    if (holds(ID::Header::agent)) return NameOf(MasterDataManager::agents()[id]);
    if (holds(ID::Header::parts))
        return IsPerformanceParts(id) ? NameOf(MasterDataManager::performances()[id]) : NameOf(MasterDataManager::exteriors()[id]);
    if (holds(ID::Header::car)) return NameOf(MasterDataManager::cars()[id]);
    if (holds(ID::Header::bgm)) return NameOf(MasterDataManager::bgms()[id]);
    if (reward.isUsingId() && !holds(ID::Header::garage)) return {};

    const std::string kind = Assortement::GetName(reward.rewardType());
    if (!isAddCount || reward.isUsingId()) return kind;
    return kind + " " + Format(Assortement::GetUnit(reward.rewardType()), reward.rewardNumber());
}

} // namespace game::RewardUtility
