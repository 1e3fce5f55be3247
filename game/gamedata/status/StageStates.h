#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/StateInterfaces.h"

namespace game {

/// What the player reached in one difficulty of a stage.
class RaceLevelState : public StatePrimitive, public IStateNew {
public:
    explicit RaceLevelState(bool isNew = false) : m_IsNew(isNew) {}

    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    Property<float> bestTime;                                 // seconds; 0: none yet
    bool isPlayed() const;
    /// A time counts, whether it was good enough to win or not.
    bool isCleared() const { return isPlayed(); }
    bool isPlayedOrNew() const { return isPlayed() || m_IsNew; }
    bool IsCleared(float bronzGoalTime) const { return isPlayed() && bestTime() <= bronzGoalTime; }

    void Reset() override { *this = RaceLevelState(); }
    void fields(Fields& f);

private:
    bool m_IsNew;
};

/// What the player reached in one stage. "Cleared" needs the bronze time in one difficulty, "mastered" in each; "cleared in all
/// difficulties" asks only for any time in each.
class StagesState : public StateBase<StageMaster> {
public:
    static constexpr int DifficultyCount = 4;
    /// Daily and event stages show a single one for stages never run.
    explicit StagesState(std::string id = {}, bool isNew = false, int raceLevelLength = DifficultyCount);

    bool IsContainDifficulty(Difficulty difficulty) const { return size_t(difficulty) < m_LevelOfDifficulty.size(); }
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
    bool isMastered() const;

    void SetAllNew(bool isNew);
    void ResetAllBestTime();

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

/// Daily races of today; the first ones cost no stamina.
class DailyState : public StatePrimitive {
public:
    Property<int> playCount;
    /// Negative when more were run.
    int remainFreePlayCount() const { return ConfigDatas::dailyRaceFreeStaminaPlayCount - playCount(); }
    bool isPossibleFreePlay() const { return remainFreePlayCount() > 0; }

    void Reset() override { playCount(0); }
    void fields(Fields& f) { f("m_playCount", *playCount); }
};

} // namespace game
