#include "game/gamedata/status/StageStates.h"
#include "engine/values/Numbers.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"

namespace game {

bool RaceLevelState::isPlayed() const { return !Near(bestTime(), 0); }

void RaceLevelState::fields(Fields& f) { f("m_IsNew", m_IsNew)("m_BestTime", *bestTime); }

StagesState::StagesState(std::string id, bool isNew, int raceLevelLength)
    : StateBase(std::move(id)), m_LevelOfDifficulty(size_t(raceLevelLength), RaceLevelState(isNew)) {}

RaceLevelState* StagesState::GetLevelFromDifficulty(Difficulty difficulty) {
    return IsContainDifficulty(difficulty) ? &m_LevelOfDifficulty[size_t(difficulty)] : nullptr;
}

bool StagesState::GetIsCleared(Difficulty difficulty) const {
    const Ref<StageMaster> row = GetMaster();
    return row && at(difficulty).IsCleared(row->GetLevelFromDifficulty(difficulty).bronzeGoalTime());
}

TrophyType StagesState::GetTrophy(Difficulty difficulty) const {
    const Ref<StageMaster> row = GetMaster();
    if (!row || !GetIsPlayed(difficulty)) return TrophyType::None;
    const RaceLevel& goals = row->GetLevelFromDifficulty(difficulty);
    const float time = GetBestTime(difficulty);
    if (time <= goals.goldGoalTime()) return TrophyType::Gold;
    if (time <= goals.silverGoalTime()) return TrophyType::Silver;
    return time <= goals.bronzeGoalTime() ? TrophyType::Bronz : TrophyType::None;
}

static bool IsNewLevel(const RaceLevelState& level) { return level.isNew(); }
bool StagesState::isNew() const { return std::ranges::any_of(m_LevelOfDifficulty, IsNewLevel); }
bool StagesState::isNewAllDifficulty() const { return std::ranges::all_of(m_LevelOfDifficulty, IsNewLevel); }
bool StagesState::isPlayed() const { return std::ranges::any_of(m_LevelOfDifficulty, &RaceLevelState::isPlayed); }
bool StagesState::isClearedAllDifficulty() const { return std::ranges::all_of(m_LevelOfDifficulty, &RaceLevelState::isCleared); }

bool StagesState::isCleared() const {
    for (size_t difficulty = 0; difficulty < m_LevelOfDifficulty.size(); ++difficulty)
        if (GetIsCleared(Difficulty(difficulty))) return true;
    return false;
}

bool StagesState::isMastered() const {
    for (size_t difficulty = 0; difficulty < m_LevelOfDifficulty.size(); ++difficulty)
        if (!GetIsCleared(Difficulty(difficulty))) return false;
    return true;
}

void StagesState::SetAllNew(bool isNew) {
    for (RaceLevelState& level : m_LevelOfDifficulty) level.isNew(isNew);
}

void StagesState::ResetAllBestTime() {
    for (RaceLevelState& level : m_LevelOfDifficulty) level.bestTime(0);
}

void StagesState::Reset() {
    for (RaceLevelState& level : m_LevelOfDifficulty) level.Reset();
}

void StagesState::DeSerializedReflesh() {
    StateBase::DeSerializedReflesh();
    m_LevelOfDifficulty.resize(DifficultyCount);
}

void StagesState::fields(Fields& f) {
    StateBase::fields(f);
    f("m_LevelOfDifficulty", m_LevelOfDifficulty);
}

auto StageListState::GetStageStageFromStageParent(const StageParentMaster& stageParent, bool isNullPremission) const
    -> std::vector<Element> {
    std::vector<Element> stages;
    for (const std::string& id : stageParent.stageIds()) {
        Element stage = (*this)[id];
        if (!stage && !isNullPremission) stage = std::make_shared<StagesState>(id);
        stages.push_back(std::move(stage));
    }
    return stages;
}

bool StageListState::IsCleared(const StageParentMaster& stageParent) const {
    const auto stages = GetStageStageFromStageParent(stageParent, false);
    return std::ranges::all_of(stages, [](const Element& stage) { return stage->isCleared(); });
}

bool StageListState::IsClearedAllDifficulty(const StageParentMaster& stageParent) const {
    const auto stages = GetStageStageFromStageParent(stageParent, false);
    return std::ranges::all_of(stages, [](const Element& stage) { return stage->isClearedAllDifficulty(); });
}

bool StageListState::IsClearAllBasicStages() const {
    return std::ranges::all_of(MasterDataManager::stages(), [&](const Ref<StageMaster>& row) {
        if (row->raceType() != RaceType::Normal) return true;
        const Element stage = (*this)[row->id()];
        return stage && stage->isCleared();
    });
}

} // namespace game
