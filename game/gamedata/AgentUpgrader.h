#pragma once
#include "game/gamedata/ParameterUpgrader.h"
#include "game/gamedata/status/AgentStates.h"
#include <array>

namespace game {

/// An agent also gains one level of each skill that a material shares.
class AgentUpgrader : public ParameterUpgrader<AgentState> {
public:
    using ParameterUpgrader::SetExp;
    void SetBase(std::shared_ptr<AgentState> state) override;
    void SetExp(const Materials& materials) override;
    void SetExp(int exp) override;
    void OnUpgrade() override;

    /// -1 for a skill that the agent does not have.
    int GetAttainedSkillLevel(int index) const;

private:
    std::array<int, 3> skillLevels{};                         // gained
};

} // namespace game
