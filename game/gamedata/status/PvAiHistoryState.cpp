#include "game/gamedata/status/PvAiHistoryState.h"

namespace game {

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
