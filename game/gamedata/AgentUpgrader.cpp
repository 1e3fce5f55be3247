#include "game/gamedata/AgentUpgrader.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/AgentMasters.h"

namespace game {

/// None for an agent without a row.
static std::vector<std::string> SkillsOf(const AgentState& agent) {
    const Ref<AgentMaster> row = agent.GetMaster();
    return row ? row->skillIds() : std::vector<std::string>();
}

void AgentUpgrader::SetBase(std::shared_ptr<AgentState> state) {
    ParameterUpgrader::SetBase(std::move(state));
    skillLevels.fill(0);
}

void AgentUpgrader::SetExp(int exp) {
    ParameterUpgrader::SetExp(exp);
    skillLevels.fill(0);
}

void AgentUpgrader::SetExp(const Materials& materials) {
    ParameterUpgrader::SetExp(materials);
    const std::vector<std::string> skills = SkillsOf(*based);
    for (const auto& material : materials) {
        const std::vector<std::string> others = SkillsOf(*material);
        for (size_t i = 0; i < std::min(skills.size(), skillLevels.size()); ++i)
            skillLevels[i] += std::ranges::count(others, skills[i]) > 0;
    }
}

int AgentUpgrader::GetAttainedSkillLevel(int index) const {
    if (index < 0 || size_t(index) >= std::min(SkillsOf(*based).size(), skillLevels.size())) return -1;
    return std::min(based->GetSkillLevel(index) + skillLevels[size_t(index)], ConfigDatas::maxSkillLevel);
}

void AgentUpgrader::OnUpgrade() {
    ParameterUpgrader::OnUpgrade();
    std::vector<int> attained;
    for (int i = 0; GetAttainedSkillLevel(i) >= 0; ++i) attained.push_back(GetAttainedSkillLevel(i));
    based->skillLevel = std::move(attained);
}

} // namespace game
