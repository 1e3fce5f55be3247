#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"
#include <optional>

namespace game {

class AgentState;
class ExteriorPartsState;
class PerformancePartsState;
class PvAiHistoryState;
class RaceParameters;
class StageMaster;

/// What is chosen and under way in this run of the game. Screens leave it here for the next scene; nothing of it is saved.
class CurrentDatas : public Component {
public:
    CurrentDatas();

    // Of the game server.
    std::string unique_id, session_id, token;

    // The next race, or the one under way.
    std::string currentStageData;                             // stage
    std::string CurrentStageList;                             // its group
    Difficulty currentStageDifficulty = Difficulty::Easy;
    int CurrentStageEXP = 0;                                  // for winning; battle points in a battle
    int CurrentStageCash = 0;
    int CurrentStageUseGas = 0;                               // stamina that it costs
    int paidStamina = 0;                                      // for the race that was started last
    std::shared_ptr<AgentState> helperAgent;                  // none until one is chosen
    const std::shared_ptr<PvAiHistoryState> pvAiRival;        // always there, to be filled
    const std::shared_ptr<RaceParameters> raceParameters;
    /// The next race is run there, against the stage's own rival. Nothing is paid yet.
    void ChooseStage(const StageMaster& stage, Difficulty difficulty);
    /// False when no stage is chosen.
    bool isDailyRace() const;
    std::optional<bool> isLastRaceWon;                        // until the garage shows it

    /// Just now the player cleared the last stage of the road; the stage list says so once.
    bool isClearAllBasicStages = false;
    std::string openedArea;                                   // its first course has just become free; the stage list says so once

    // Synthesis. Agents and parts are named by their identifiers: positions change when others are used up or sold.
    std::string currentSelectingSynthesizeTarget;
    std::vector<std::string> currentSelectingMaterials;       // in the order of choice
    bool isSelectingCannibals = true;                         // agents or parts as material, not items
    int currentSelectingItemS = 0, currentSelectingItemM = 0, currentSelectingItemL = 0;
    void ResetSelectingItems();

    // Changing a deck.
    int currentInDeckSelectingNumber = 0;                     // slot
    int currentOverrideOperatorNumber = 0;                    // position of the agent who shall have it

    /// What a lottery gave, and whether the player had it before.
    template <class State> using Drawn = std::vector<std::pair<std::shared_ptr<State>, bool>>;
    GachaType gachaType = GachaType::Agent;
    Drawn<AgentState> gachaOperatorsStatusList;
    Drawn<PerformancePartsState> gachaPerformancePartsStateList;
    Drawn<ExteriorPartsState> gachaExteriorPartsStateList;

    bool isShowedInfomations = false;                         // the news, once in each run
};

} // namespace game
