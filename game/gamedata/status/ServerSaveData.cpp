#include "game/gamedata/status/ServerSaveData.h"

namespace game {

void ServerSaveData::fields(Fields& f) {
    f("playerState", playerState);
    f("m_AgentDeckState", agentDeckState);
    f("m_AgentState", agentState);
    f("m_CarState", carState);
    f("m_PerformanceState", performanceState);
    f("m_ExteriorState", exteriorState);
    f("m_StageState", stageState);
    f("pvAIState", pvAIState);
    f("m_PvAiHistoryState", pvAiHistoryState);
    f("dailyState", dailyState);
    f("m_PictureBookState", pictureBookState);
    f("m_PerformanceHistory", performanceHistory);
    f("m_EventState", eventState);
    f("itemState", itemState);
    f("m_PresentState", presentState);
    f("m_ExchangeItemState", exchangeItemState);
    f("m_BgmState", bgmState);
    f("m_GarageState", garageState);
}

template <class Visit> void ServerSaveData::ForEachPart(Visit visit) {
    const std::initializer_list<StatePrimitive*> parts{
        &playerState,       &agentDeckState, &agentState,       &carState,   &performanceState, &exteriorState,
        &stageState,        &pvAIState,      &pvAiHistoryState, &dailyState, &pictureBookState, &performanceHistory,
        &exchangeItemState, &presentState,   &eventState,       &itemState,  &bgmState,         &garageState,
    };
    for (StatePrimitive* part : parts) visit(*part);
}

void ServerSaveData::Reset() {
    ForEachPart([](StatePrimitive& part) { part.Reset(); });
}

void ServerSaveData::DeSerializedReflesh() {
    ForEachPart([](StatePrimitive& part) { part.DeSerializedReflesh(); });
}

bool ServerSaveData::UpdateStaminaManager() {
    const bool stamina = playerState.UpdateStaminaManager();
    const bool challenge = pvAIState.UpdateStaminaManager();
    return stamina || challenge;
}

// ------------------------------------------------------------------------------------------------- a new day or month

void ServerSaveData::UpdateLastAppRun() {
    const DateTime last = playerState.lastAppRunDate(), now = DateTimeUtility::Now();
    playerState.lastAppRunDate(now);
    if (now.date() <= last.date()) return;                    // a clock set back begins no new day

    const bool isNextDay = DateTimeUtility::IsMatchDay(last + Duration::Days(1), now);
    playerState.continuousLoginDays(isNextDay ? playerState.continuousLoginDays() + 1 : 0);
    playerState.totalLoginDays(playerState.totalLoginDays() + 1);
    dailyState.playCount(0);
    if (!DateTimeUtility::IsAgainMonth(last, now)) return;
    for (const auto& exchanged : exchangeItemState) exchanged->Reset();
}

} // namespace game
