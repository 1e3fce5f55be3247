#include "game/gamedata/status/AgentState.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/AgentMaster.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterDataUseful.h"
#include "game/gamedata/master/SkillMaster.h"
#include "game/gamedata/status/ServerForm.h"

namespace game {

AgentState::AgentState(std::string id) : PowerUpStateBase(std::move(id)) { Reset(); }

void AgentState::Reset() {
    PowerUpStateBase::Reset();
    _isLock = false;
    m_IsNew = true;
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

static std::string SkillKey(size_t index) { return "skill_level" + std::to_string(index + 1); }

JsonNode AgentState::GetJson(const AgentState* earlier, bool isNeedLock) const {
    JsonNode node;
    node.Set("agente_id", id());
    node.Set("level", level());
    node.Set("exp", exp());
    node.Set("plus_value", plusValue());
    for (size_t i = 0; i < skillLevel.size(); ++i) node.Set(SkillKey(i), skillLevel[i]);
    if (isNeedLock) node.Set("is_lock", int(_isLock));
    return earlier ? ServerForm::Changes(node, earlier->GetJson()) : node;
}

void AgentState::SetJson(const JsonNode& node) {
    id(node["agente_id"].asText());
    level(node["level"].asInt());
    exp(node["exp"].asInt());
    plusValue(node["plus_value"].asInt());
    skillLevel.clear();
    for (size_t i = 0; i < AgentMaster::MaxSkillLength; ++i)
        if (node.Has(SkillKey(i))) skillLevel.push_back(node[SkillKey(i)].asInt());
    _isLock = node["is_lock"].asInt() == 1;
}

void AgentState::fields(Fields& f) {
    PowerUpStateBase::fields(f);
    f("_skillLevel", skillLevel)("_isLock", _isLock)("m_IsNew", m_IsNew);
}

} // namespace game
