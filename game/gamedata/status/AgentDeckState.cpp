#include "game/gamedata/status/AgentDeckState.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

std::shared_ptr<AgentState> AgentDeckState::GetAgentFromDeckIndex(int slot) const {
    const auto save = StatusDataBase::current();
    return save && slot >= 0 && slot < SlotCount ? save->agentState[currentAgentId[size_t(slot)]] : nullptr;
}

std::vector<std::shared_ptr<AgentState>> AgentDeckState::GetAgents() const {
    std::vector<std::shared_ptr<AgentState>> agents;
    for (int slot = 0; slot < SlotCount; ++slot) agents.push_back(GetAgentFromDeckIndex(slot));
    return agents;
}

std::array<int, AgentDeckState::SlotCount> AgentDeckState::GetIdToIndexArray() const {
    std::array<int, SlotCount> positions;
    const auto save = StatusDataBase::current();
    for (size_t slot = 0; slot < positions.size(); ++slot) positions[slot] = save ? save->agentState.IdOfIndex(currentAgentId[slot]) : -1;
    return positions;
}

void AgentDeckState::Reset() {
    currentAgentId = {"AGE_B_00000001", "AGE_B_00000002", "AGE_B_00000003"};
    if (!MasterDataManager::isLoadCompletedMasters()) return;
    const auto& agents = MasterDataManager::agents();
    for (int slot = 0; slot < SlotCount; ++slot) currentAgentId[size_t(slot)] = agents.Exist(slot) ? agents[slot]->id() : "";
}

void AgentDeckState::fields(Fields& f) { f("m_CurrentAgent", currentAgentId); }

void AgentDeckListState::Reset() {
    Clear();
    for (int i = 0; i < ConfigDatas::agentDeckLength; ++i) Add(std::make_shared<AgentDeckState>());
    m_CurrentDeckIndex = 0;
}

void AgentDeckListState::DeSerializedReflesh() {
    ArrayListStateBase::DeSerializedReflesh();
    while (Length() < ConfigDatas::agentDeckLength) Add(std::make_shared<AgentDeckState>());
    if (m_CurrentDeckIndex < 0 || m_CurrentDeckIndex >= Length()) m_CurrentDeckIndex = 0;
}

void AgentDeckListState::fields(Fields& f) {
    ArrayListStateBase::fields(f);
    f("m_CurrentDeckIndex", m_CurrentDeckIndex);
}

} // namespace game
