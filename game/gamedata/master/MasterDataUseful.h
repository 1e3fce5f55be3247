#pragma once
#include "engine/core/Object.h"
#include "game/gamedata/master/Forward.h"

namespace game::MasterDataUseful {

using engine::Ref;

/// One for each identifier; none where there is no such skill.
std::vector<Ref<SkillMaster>> GetSkillMasterBasedSkillId(const std::vector<std::string>& skillIds);

/// The stage that follows in its group, else the first one of the next group of the same kind. None at the end.
Ref<StageMaster> TryGetNextStage(const std::string& stageId);

/// The rows of entries of the save data, seen as a row interface; none where a row does not offer it.
template <class Interface, class State> std::vector<Ref<Interface>> ConvertInterface(const std::vector<std::shared_ptr<State>>& states) {
    std::vector<Ref<Interface>> rows;
    for (const auto& state : states) rows.push_back(dynamic_cast<Interface*>(state->GetMasterBase().object()));
    return rows;
}

} // namespace game::MasterDataUseful
