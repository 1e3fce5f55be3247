/*
 * Books a finished race into the save data and collects what the result dialogs need to tell.
 * Writing looks up the stage, its group and the goals of the chosen difficulty, then Write runs
 * one concern after the other: time, earnings, next stage, rewards, battle, new mark and event
 * points. The order matters, because several steps compare the state before the race with the
 * state after it. Save data and current data are changed in place, while the outcome gathers old
 * values, gains and the rewards given.
 */
#include "game/race/ui/result/RaceOutcome.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include "game/gamedata/EventUtility.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/ServerSaveData.h"

namespace game {
namespace {

constexpr int maxHistory = 50;                                // battles that are remembered

// Throws instead of returning an empty reference, so the rows can be used without a check. Both
// lookups happen in the constructor, before anything is written to the save data.
template <class T> Ref<T> RowOf(const MasterDataStore<T>& store, const std::string& id) {
    if (const Ref<T> row = store[id]) return row;
    throw std::out_of_range("Not Found Key : " + id);
}

/// A race being written into the save data, one concern after the other.
class Writing {
public:
    Writing(const FinishedRace& race, ServerSaveData& save, CurrentDatas& current)
        : m_Race(race),
          m_Save(save),
          m_Current(current),
          m_Stage(RowOf(MasterDataManager::stages(), current.currentStageData)),
          m_Group(RowOf(MasterDataManager::stageParents(), current.CurrentStageList)),
          m_Goals(m_Stage->GetLevelFromDifficulty(current.currentStageDifficulty)) {}

    RaceOutcome Write() {
        const std::shared_ptr<StagesState> stage = m_Save.stageState.AddOrIgnore(std::make_shared<StagesState>(m_Stage->id()));
        // These three answers must be taken before KeepTime and OpenNextStage change the stages.
        // Later code compares them with the new state to find what this very race has achieved.
        const bool wereBasicsCleared = m_Save.stageState.IsClearAllBasicStages();
        const bool wasCleared = m_Save.stageState.IsCleared(*m_Group), wasMastered = IsMastered();

        m_Current.isLastRaceWon = m_Race.isWin;
        // A given-up race has no time worth keeping, but it still counts as a daily try and as won
        // or lost.
        if (!m_Race.isRetire) KeepTime(*stage);
        if (m_Stage->raceType() == RaceType::Daily) m_Save.dailyState.playCount(m_Save.dailyState.playCount() + 1);
        if (m_Race.isWin) {
            Earn();
            OpenNextStage();
            if (m_Save.stageState.IsClearAllBasicStages() != wereBasicsCleared) m_Current.isClearAllBasicStages = true;
            GiveStageRewards();
            ++*m_Save.playerState.totalWinCount;
        } else {
            ++*m_Save.playerState.totalLoseCount;
        }
        if (m_Group->raceType() == RaceType::PvAI) WriteBattle();
        TakeNewMark(*stage);
        if (m_Race.isWin) {
            // Only the change from not cleared to cleared pays out, so winning again in a cleared
            // group brings nothing here. The line below does the same for mastering.
            if (!wasCleared && m_Save.stageState.IsCleared(*m_Group)) Give(m_Group->firstClearedRewards(), m_Outcome.clearFirstRewards);
            if (!wasMastered && IsMastered()) Give(m_Group->allClearedRewards(), m_Outcome.clearAllDifficultyRewards);
            if (m_Group->raceType() == RaceType::Event || m_Group->raceType() == RaceType::Normal) EarnEventPoints();
        }
        return std::move(m_Outcome);
    }

private:
    /// Won at every difficulty: a first lost race has a time too, but must not use up the reward.
    bool IsMastered() const {
        return std::ranges::all_of(m_Save.stageState.GetStageStageFromStageParent(*m_Group, false),
                                   [](const auto& stage) { return stage->isMastered(); });
    }

    void KeepTime(StagesState& stage) {
        // Who has won shall have the time for it.
        const float rivalTime = m_Current.raceParameters->raceLevel().bronzeGoalTime();
        // A win in 62.30 against a rival time of 61.80 is kept as 61.80; a loss in 62.30 stays
        // 62.30. A rival time of 0 means there is none to limit it.
        const float time = m_Race.isWin && rivalTime > 0 ? std::min(m_Race.time, rivalTime) : m_Race.time;
        // With a goal of 60.00, a time of 60.00 is tested as 59.995 and reaches it, while 60.01 is
        // tested as 60.005 and does not.
        m_Outcome.trophy = m_Goals.GetTrophyFromGoalTime(time - 0.005f);         // whole hundredths: an equal time reaches the goal
        const Difficulty difficulty = m_Current.currentStageDifficulty;
        const float best = stage.GetBestTime(difficulty);
        // A best time near 0 stands for no time yet, so the first one is always kept. An equal
        // time is no new record.
        if (!Near(best, 0) && best <= time) return;
        stage.SetBestTime(difficulty, time);
        m_Outcome.isNewRecord = true;
    }

    void Earn() {
        PlayerState& player = m_Save.playerState;
        // Stamina, level and experience are noted before AddExp changes them, so the dialog can
        // start from the old values.
        m_Outcome.fromMaxStamina = player.maxStamina();
        m_Outcome.fromLevel = player.level();
        m_Outcome.fromExp = player.exp();
        player.Cash.Add(m_Current.CurrentStageCash);
        player.totalGettedCash.Add(m_Current.CurrentStageCash);
        m_Outcome.isLevelUp = player.AddExp(m_Current.CurrentStageEXP);
    }

    void OpenNextStage() {
        if (m_Stage->raceType() != RaceType::Normal && m_Stage->raceType() != RaceType::Tutorial) return;
        const Ref<StageMaster> next = MasterDataUseful::TryGetNextStage(m_Stage->id());
        if (!next) return;
        const auto state = m_Save.stageState.AddOrIgnore(std::make_shared<StagesState>(next->id()));
        // Must come before SetAllNew, which would make the stage count as new. An area is reported
        // as opened only when the next stage belongs to another group and was neither new nor won.
        if (!state->isClearOrNewStage() && next->GetStageParentId() != m_Group->id()) m_Current.openedArea = next->GetStageParentId();
        if (!state->isCleared()) state->SetAllNew(true);
    }

    /// An exterior part comes once.
    bool IsOwned(const FixedRewardData& reward) const {
        return reward.rewardType() == RewardType::Exterior && m_Save.exteriorState.ContainsId(reward.rewardId());
    }

    void Give(const std::vector<FixedRewardData>& rewards, RaceOutcome::Rewards& given) {
        // Only rewards that were really handed over are listed, so the dialog does not show one
        // that was turned down.
        for (const FixedRewardData& reward : rewards)
            if (RewardUtility::AddRewardOrPresent(reward, RewardDescriptionType::StageClearReward, {m_Group->id(), m_Stage->id()}))
                given.push_back(reward);
    }

    /// Here the draw may also equal the numerator: a course gives a little more often than a lottery.
    static bool IsDrawn(const LotteryRewardData& reward) {
        const int numerator = reward.electedNumerator;
        // The first test keeps a numerator of 0 from winning when the draw is 0 as well.
        return numerator > 0 && Dice().Range(0, LotteryRewardData::RewardElectedDenominator) <= numerator;
    }

    void GiveStageRewards() {
        // Rewards are given one by one inside the loop, so ownership is asked again after each; a
        // part listed twice is checked against what the first draw brought.
        for (const LotteryRewardData& reward : m_Goals.clearRewards())
            if (IsDrawn(reward) && !IsOwned(reward)) Give({reward}, m_Outcome.gotRewards);
        const FixedRewardData& bonus = m_Goals.bonusReward();
        if (m_Race.rank == FlickRank::S && bonus.rewardType() == RewardType::Exterior && !IsOwned(bonus))
            Give({bonus}, m_Outcome.gotRewards);
    }

    /// `add` gives one reward at a time; the points may be enough for several.
    void Reach(const std::function<std::vector<std::string>(int points)>& add, int points) {
        // The points go in with the first call only; the later calls add 0 and just fetch what is
        // still due. If 300 points reach two rewards, the first call gives one, the second the
        // other, and the third comes back empty and ends the loop.
        for (std::vector<std::string> ids = add(points); !ids.empty(); ids = add(0))
            for (const std::string& id : ids)
                if (const Ref<PointRewardMaster> row = MasterDataManager::pointReward()[id]) m_Outcome.campainRewards.push_back(row);
    }

    void WriteBattle() {
        PvAI_State& battles = m_Save.pvAIState;
        // In a battle these two fields carry battle points: the total before the race, and what
        // the win brought, or 0 after a loss. The total must be read before Reach adds to it.
        m_Outcome.fromTotalExp = battles.myPoint();
        m_Outcome.fromExp = m_Race.isWin ? m_Current.CurrentStageEXP : 0;
        if (m_Race.isWin) {
            ++*battles.winCount;
            ++*battles.winningStreak;
            Reach([&](int points) { return battles.AddPvAIPointAndGetRewards(points); }, m_Current.CurrentStageEXP);
        } else {
            ++*battles.loseCount;
            battles.winningStreak(0);
        }
        while (m_Save.pvAiHistoryState.Length() >= maxHistory) m_Save.pvAiHistoryState.RemoveAt(0);
        // At most 49 entries are left at this point, so the new one makes 50 at the most. A copy
        // is stored, so the history entry is separate from the current rival.
        const auto entry = m_Save.pvAiHistoryState.Add(Clone(*m_Current.pvAiRival));
        entry->comprehensivePower(m_Current.pvAiRival->comprehensivePower());     // which a copy lacks
        entry->isWin(m_Race.isWin);
    }

    /// A stage is listed while it is new or won. One that was only lost keeps its mark, else nobody would find it again.
    void TakeNewMark(StagesState& stage) const {
        RaceLevelState* level = stage.GetLevelFromDifficulty(m_Current.currentStageDifficulty);
        if (!level || !level->isNew()) return;
        // The mark is taken off first so that the next test shows whether the stage would still be
        // listed without it; if not, it is put back.
        level->isNew(false);
        if (!stage.isClearOrNewStage()) level->isNew(true);
    }

    void EarnEventPoints() {
        if (!EventUtility::IsInsessionEventHolding()) return;
        m_Outcome.isGetEventPoint = true;
        // Read before Reach adds the new points, so the dialog can count up from the old total.
        m_Outcome.preEventPoint = m_Save.eventState.eventPoint();
        m_Outcome.getEventPoint = GameMath::GetEventPoint(m_Goals.useGas(), m_Current.currentStageDifficulty);
        Reach([this](int points) { return m_Save.eventState.AddEventPointAndGetRewards(points); }, m_Outcome.getEventPoint);
    }

    const FinishedRace& m_Race;
    ServerSaveData& m_Save;
    CurrentDatas& m_Current;
    const Ref<StageMaster> m_Stage;
    const Ref<StageParentMaster> m_Group;
    // A reference into the stage row, set up from m_Stage; it must stay declared after it, since
    // members are initialized in the order of declaration.
    const RaceLevel& m_Goals;
    RaceOutcome m_Outcome;
};

} // namespace

RaceOutcome ApplyRace(const FinishedRace& race, ServerSaveData& save, CurrentDatas& current) {
    return Writing(race, save, current).Write();
}

} // namespace game
