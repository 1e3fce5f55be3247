#include "game/gamedata/status/AgentStates.h"
#include "engine/values/Random.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/ServerWords.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

template <class T> bool PowerUpStateBase<T>::isMaxLevel() const {
    const Ref<T> row = this->GetMaster();
    return row && _level >= row->maxLevel();
}

template <class T> DriveParameters PowerUpStateBase<T>::GetDriveParameters(bool isAddedPlusValue) const {
    const Ref<T> row = this->GetMaster();
    if (!row) return {};
    const auto withBonus = [&](float value, float coefficient) {
        if (!isAddedPlusValue) return value;
        return GameMath::GetAddedPlusValueParameter(value, GameMath::GetPlusValueRate(row->rarity(), _plusValue, coefficient));
    };
    return {
        .topSpeed = withBonus(row->GetCurrentTopSpeed(_level), row->topSpeedPlusCoefficient()),
        .acceleration = withBonus(row->GetCurrentAcceleration(_level), row->accelerationPlusCoefficient()),
        .grip = withBonus(row->GetCurrentGrip(_level), row->gripPlusCoefficient()),
        .recovery = withBonus(row->GetCurrentRecovery(_level), row->recoveryPlusCoefficient()),
    };
}

template <class T> void PowerUpStateBase<T>::Reset() {
    const Ref<T> row = MasterDataManager::isLoadCompletedMasters() ? this->GetMaster() : nullptr;
    _level = row ? row->initLevel() : 1;
    _exp = 0;
    _plusValue = 0;
    _isLock = false;
    m_IsNew = true;
}

/// Texts can be edited: what no play ever reaches would overflow in the formulas.
template <class T> void PowerUpStateBase<T>::DeSerializedReflesh() {
    constexpr int most = 10'000;
    StateBase<T>::DeSerializedReflesh();
    _level = std::clamp(_level, 0, most);
    _plusValue = std::clamp(_plusValue, 0, most);
}

template <class T> void PowerUpStateBase<T>::fields(Fields& f) {
    StateBase<T>::fields(f);
    f("_level", _level)("_exp", _exp, {"exp"})("_plusValue", _plusValue, {"selfSynthesizedTimes", "_selfSynthesizedCount"});
}

template class PowerUpStateBase<AgentMaster>;
template class PowerUpStateBase<PerformancePartsMaster>;

AgentState::AgentState(std::string id) : PowerUpStateBase(std::move(id)) { Reset(); }

void AgentState::Reset() {
    PowerUpStateBase::Reset();
    const Ref<AgentMaster> row = MasterDataManager::isLoadCompletedMasters() ? GetMaster() : nullptr;
    skillLevel.assign(row ? row->skillIds().size() : AgentMaster::MaxSkillLength, 1);
}

int AgentState::GetSkillLevel(int index) const { return size_t(index) < skillLevel.size() ? skillLevel[size_t(index)] : 1; }

void AgentState::SetRandomParameter() {
    const Ref<AgentMaster> row = GetMaster();
    if (!row) return;
    level(Dice().Range(row->initLevel(), row->maxLevel()));
    const auto skills = MasterDataUseful::GetSkillMasterBasedSkillId(row->skillIds());
    for (size_t i = 0; i < std::min(skillLevel.size(), skills.size()); ++i)
        if (skills[i]) skillLevel[i] = Dice().Range(skills[i]->initLevel(), skills[i]->maxLevel());
}

void AgentState::serverWords(ServerWords& w) {
    const auto setId = [this](const std::string& text) { id(text); };
    w("agente_id", id(), setId)("level", _level)("exp", _exp)("plus_value", _plusValue);
    w.Numbered("skill_level", skillLevel, AgentMaster::MaxSkillLength)("is_lock", _isLock);
}

JsonNode AgentState::GetJson(const AgentState* earlier, bool isNeedLock) const {
    return ServerWords::Write(*this, earlier, isNeedLock ? "" : "is_lock");
}
void AgentState::SetJson(const JsonNode& node) { ServerWords::Read(*this, node, ServerWords::Missing::Empties); }

void AgentState::fields(Fields& f) {
    PowerUpStateBase::fields(f);
    f("_skillLevel", skillLevel)("_isLock", _isLock)("m_IsNew", m_IsNew);
}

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
