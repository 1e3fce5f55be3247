#pragma once
#include "game/gamedata/status/AgentDeckState.h"
#include "game/gamedata/status/AgentState.h"
#include "game/gamedata/status/BgmState.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/DailyState.h"
#include "game/gamedata/status/EventState.h"
#include "game/gamedata/status/ExchangedItemState.h"
#include "game/gamedata/status/ExteriorPartsState.h"
#include "game/gamedata/status/GarageState.h"
#include "game/gamedata/status/ItemState.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/gamedata/status/PictureBookState.h"
#include "game/gamedata/status/PlayerState.h"
#include "game/gamedata/status/PresentState.h"
#include "game/gamedata/status/PvAI_State.h"
#include "game/gamedata/status/PvAiHistoryState.h"
#include "game/gamedata/status/StagesState.h"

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
