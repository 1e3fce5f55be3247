#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/RecoveryClock.h"
#include "game/gamedata/status/RewardStates.h"

namespace game {

/// Battles against generated rivals: results, points with their rewards, and the challenge points that a battle costs.
class PvAI_State : public StatePrimitive {
public:
    Property<int> winCount, loseCount;
    int battleCount() const { return winCount() + loseCount(); }
    Property<int> winningStreak;
    bool isWinningStreak() const { return winningStreak() > 0; }

    PointRewardListState pointRewards;
    int myPoint() const { return pointRewards.point(); }
    void myPoint(int points) { pointRewards.point(points); }
    // See `PointRewardListState`.
    std::vector<std::string> AddPvAIPointAndGetRewards(int points) {
        return pointRewards.AddPointAndGetRewards(ConfigDatas::ID::Header::pvAi, points);
    }
    int GetNextRewardEventPoint() const { return pointRewards.GetNextRewardEventPoint(ConfigDatas::ID::Header::pvAi); }

    RankingRewardListState rankingRewards;
    int myRank() const { return rankingRewards.rank(); }
    void myRank(int rank) { rankingRewards.rank(rank); }

    // Challenge points come back like stamina.
    int challengingPlayCount() const { return m_ChallengingPlayCount; }
    void challengingPlayCount(int count);
    int maxChallengingPlayCount() const { return ConfigDatas::challengingUpperLimitPlayCount; }
    bool isMaxChallengingPlayCount() const { return m_ChallengingPlayCount >= maxChallengingPlayCount(); }
    /// Until the next point comes back: -1 when there is nothing to recover; otherwise negative when it is due.
    float GetRemaingChallengePointRecoverySeconds() const { return isMaxChallengingPlayCount() ? -1 : m_Recovery.secondsLeft(); }
    /// Gives back one point if it is due.
    bool UpdateStaminaManager();
    DateTime lastRecoveryDate() const { return m_Recovery.last(); }
    void lastRecoveryDate(DateTime date) { m_Recovery.last(date); }

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    int m_ChallengingPlayCount = 0;
    int m_MaxChallengingPlayCount = 0;                        // stored, but means nothing
    RecoveryClock m_Recovery{ConfigDatas::challengePointRecoveryIntervalSecond};
};

/// A rival of a battle, and how it ended.
class PvAiHistoryState : public StatePrimitive {
public:
    PvAiHistoryState() { Reset(); }
    /// Without the overall power, which belongs to the battle.
    PvAiHistoryState(const PvAiHistoryState& other);
    PvAiHistoryState& operator=(const PvAiHistoryState&) = delete;

    Property<std::string> userName;
    Property<int> userLevel;
    Property<int> comprehensivePower;
    std::shared_ptr<AgentState> mainAgent;
    Property<bool> isWin;                                     // of the player

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);
};

/// The oldest first.
using PvAiHistoryListState = ArrayListStateBase<PvAiHistoryState>;

} // namespace game
