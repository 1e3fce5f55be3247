#pragma once
#include "game/foundation/Assortement.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/RaceLevelState.h"
#include "game/gamedata/status/StateBase.h"

namespace game {

/// What the player reached in one stage. "Cleared" needs the bronze time in one difficulty; "cleared in all difficulties" asks
/// only for any time in each.
class StagesState : public StateBase<StageMaster> {
public:
    static constexpr int DifficultyCount = 4;
    /// Daily and event stages show a single one for stages never run.
    explicit StagesState(std::string id = {}, bool isNew = false, int raceLevelLength = DifficultyCount);

    /// None for a difficulty that it does not have.
    RaceLevelState* GetLevelFromDifficulty(Difficulty difficulty);

    // For a difficulty that it does not have, they throw `std::out_of_range`.
    float GetBestTime(Difficulty difficulty) const { return at(difficulty).bestTime(); }
    void SetBestTime(Difficulty difficulty, float time) { m_LevelOfDifficulty.at(size_t(difficulty)).bestTime(time); }
    bool GetIsNew(Difficulty difficulty) const { return at(difficulty).isNew(); }
    bool GetIsPlayed(Difficulty difficulty) const { return at(difficulty).isPlayed(); }
    bool GetIsPlayedOrNew(Difficulty difficulty) const { return at(difficulty).isPlayedOrNew(); }
    bool GetIsCleared(Difficulty difficulty) const;
    /// A time equal to a goal reaches it.
    TrophyType GetTrophy(Difficulty difficulty) const;

    bool isNew() const;                                       // in some difficulty
    bool isNewAllDifficulty() const;
    bool isPlayed() const;                                    // in some difficulty
    bool isCleared() const;
    bool isClearOrNewStage() const { return isCleared() || isNew(); }
    bool isClearedAllDifficulty() const;

    void SetAllNew(bool isNew);

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    const RaceLevelState& at(Difficulty difficulty) const { return m_LevelOfDifficulty.at(size_t(difficulty)); }
    std::vector<RaceLevelState> m_LevelOfDifficulty;
};

class StageListState : public ListStateBase<StagesState> {
public:
    /// The stages of a group in their order. For one never run: none with `isNullPremission`, else a new state that is not kept.
    std::vector<Element> GetStageStageFromStageParent(const StageParentMaster& stageParent, bool isNullPremission) const;
    bool IsCleared(const StageParentMaster& stageParent) const;
    bool IsClearedAllDifficulty(const StageParentMaster& stageParent) const;
    /// All stages but those of daily races, events, battles and the tutorial.
    bool IsClearAllBasicStages() const;
};

} // namespace game
