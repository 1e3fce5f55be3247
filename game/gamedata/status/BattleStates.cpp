#include "game/gamedata/status/BattleStates.h"

namespace game {

void PvAI_State::challengingPlayCount(int count) {
    const bool wasMax = isMaxChallengingPlayCount();
    m_ChallengingPlayCount = count;
    if (wasMax && !isMaxChallengingPlayCount()) lastRecoveryDate(DateTimeUtility::Now());
}

bool PvAI_State::UpdateStaminaManager() {
    if (isMaxChallengingPlayCount() || !m_Recovery.Step()) return false;
    ++m_ChallengingPlayCount;
    return true;
}

void PvAI_State::Reset() {
    winCount(0);
    loseCount(0);
    winningStreak(0);
    myPoint(0);
    myRank(0);
    m_ChallengingPlayCount = 0;
    lastRecoveryDate(DateTimeUtility::Now());
    rankingRewards.Reset();
    pointRewards.Reset();
}

void PvAI_State::DeSerializedReflesh() {
    m_Recovery.last.Mend();
    rankingRewards.DeSerializedReflesh();
    pointRewards.DeSerializedReflesh();
}

void PvAI_State::fields(Fields& f) {
    f("m_WinCount", *winCount)("m_LoseCount", *loseCount)("m_WinningStreak", *winningStreak);
    f("m_ChallengingPlayCount", m_ChallengingPlayCount)("m_MaxChallengingPlayCount", m_MaxChallengingPlayCount);
    f("m_LastRecoveryDate", *m_Recovery.last);
    f("m_RankingRewards", rankingRewards)("m_PointRewards", pointRewards);
}

PvAiHistoryState::PvAiHistoryState(const PvAiHistoryState& other)
    : StatePrimitive(other), userName(other.userName), userLevel(other.userLevel), mainAgent(Clone(*other.mainAgent)), isWin(other.isWin) {}

void PvAiHistoryState::Reset() {
    userName("");
    userLevel(1);
    comprehensivePower(0);
    mainAgent = std::make_shared<AgentState>("AGE_00000001");
    isWin(false);
}

void PvAiHistoryState::DeSerializedReflesh() { mainAgent->DeSerializedReflesh(); }

void PvAiHistoryState::fields(Fields& f) {
    f("m_UserName", *userName)("m_UserLevel", *userLevel)("m_ComprehensivePower", *comprehensivePower);
    f("m_MainAgent", mainAgent)("m_IsWin", *isWin);
}

} // namespace game
