#pragma once
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/BattleStates.h"
#include "game/gamedata/status/BgmState.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/ItemStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/gamedata/status/PlayerState.h"
#include "game/gamedata/status/RewardStates.h"
#include "game/gamedata/status/StageStates.h"

namespace game {

/// All that the game keeps of its player.
class ServerSaveData : public StatePrimitive {
public:
    PlayerState playerState;
    AgentDeckListState agentDeckState;
    AgentListState agentState;
    CarListState carState;
    PerformancePartsListState performanceState;
    ExteriorPartsListState exteriorState;
    StageListState stageState;
    PvAI_State pvAIState;
    PvAiHistoryListState pvAiHistoryState;
    DailyState dailyState;
    PictureBookListState pictureBookState;
    PerformanceHistoryListState performanceHistory;           // every part that the player ever had
    EventState eventState;
    ItemState itemState;
    PresentListState presentState;
    ExchangedItemListState exchangeItemState;
    BgmListState bgmState;
    GarageListState garageState;

    /// What a new player begins with. Needs the master data.
    void SetNewGame();
    /// Begins a new day or month when the last start was on another one.
    void UpdateLastAppRun();
    /// Gives back a point of stamina and a challenge point if they are due; true when one was.
    bool UpdateStaminaManager();

    /// Empty lists; see `SetNewGame`.
    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    template <class Visit> void ForEachPart(Visit visit);
};

} // namespace game
