#pragma once
#include "game/words/Word.h"

namespace game {

/// On the road, and what a race brought.
struct RaceWords {
    struct {
        // How the start went.
        Word race_RocketStart_Good{"Race_Normal.race_RocketStart_Good"};
        Word race_RocketStart_Perfect{"Race_Normal.race_RocketStart_Perfect"};
        Word race_RocketStart_SuperPerfect{"Race_Normal.race_RocketStart_SuperPerfect"};
        Word race_RocketStart_Over{"Race_Normal.race_RocketStart_Over"};

        // For a player who does nothing.
        Word hintStart{"Race_Normal.hintStart"};
        Word hintThrottle{"Race_Normal.hintThrottle"};
        Word hintSwipe{"Race_Normal.hintSwipe"};

        Word raceNormal_Pouse{"Race_Normal.raceNormal_Pouse"};
        Word raceNormal_Race_Back{"Race_Normal.raceNormal_Race_Back"};
        Word raceNormal_Return_Menu{"Race_Normal.raceNormal_Return_Menu"};

        Word clearResult_Clear_Record{"Race_Normal.clearResult_Clear_Record"};
        Word clearResult_Best_Record{"Race_Normal.clearResult_Best_Record"};
        Word clearResult_Rival_Record{"Race_Normal.clearResult_Rival_Record"}; // {0} time
        Word clearResult_World_Record{"Race_Normal.clearResult_World_Record"};
        Word clearResult_Flick_Level{"Race_Normal.clearResult_Flick_Level"};
        Word clearResult_GetItem{"Race_Normal.clearResult_GetItem"};
        Word clearResult_Lv{"Race_Normal.clearResult_Lv"};              // {0} level
        Word clearResult_NeedExp{"Race_Normal.clearResult_NeedExp"};
        Word clearResult_RemainExp{"Race_Normal.clearResult_RemainExp"}; // {0} experience
        Word clearResult_GotExp{"Race_Normal.clearResult_GotExp"};
        Word clearResult_GotCash{"Race_Normal.clearResult_GotCash"};
    } Race_Normal;

    struct {
        Word resultText{"RacePvAI_Battle_Result.resultText"};
        Word getBattlePoint{"RacePvAI_Battle_Result.getBattlePoint"};
        Word totalBattlePoint{"RacePvAI_Battle_Result.totalBattlePoint"};
        Word winningStreke{"RacePvAI_Battle_Result.winningStreke"};     // {0} battles
    } RacePvAI_Battle_Result;
};
inline constexpr RaceWords RaceWord{};

} // namespace game
