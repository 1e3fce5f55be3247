#pragma once
#include "game/words/Word.h"

namespace game {

/// Courses, events and battles.
struct StageWords {
    struct {
        Word goStageList{"MenuGUI_Menu_Event.goStageList"};
        Word goRewardList{"MenuGUI_Menu_Event.goRewardList"};
        Word holdingDuration{"MenuGUI_Menu_Event.holdingDuration"};   // {0} start, {1} end
        Word holdingDurationFormat{"MenuGUI_Menu_Event.holdingDurationFormat"};        // a pattern
        Word cumulativeAcquisitionEventPoint{"MenuGUI_Menu_Event.cumulativeAcquisitionEventPoint"};
        Word cumulativeAcquisitionEventPointValue{"MenuGUI_Menu_Event.cumulativeAcquisitionEventPointValue"};
        Word nextReward{"MenuGUI_Menu_Event.nextReward"};
        Word nextRewardRemaingEventPoint{"MenuGUI_Menu_Event.nextRewardRemaingEventPoint"};
        Word achievementFee{"MenuGUI_Menu_Event.achievementFee"};
        Word allAchieved{"MenuGUI_Menu_Event.allAchieved"};
        Word finishedEvent{"MenuGUI_Menu_Event.finishedEvent"};
    } MenuGUI_Menu_Event;

    struct {
        Word achievementFee{"MenuGUI_Menu_Event_Reward.achievementFee"};
        Word isAchieved{"MenuGUI_Menu_Event_Reward.isAchieved"};
        Word isDeachieved{"MenuGUI_Menu_Event_Reward.isDeachieved"};
    } MenuGUI_Menu_Event_Reward;

    struct {
        Word comprehensionPower{"MenuGUI_Menu_Stage_RivalSelect.comprehensionPower"};  // {0} a number
        Word power{"MenuGUI_Menu_Stage_RivalSelect.power"};
        Word reallyBattle{"MenuGUI_Menu_Stage_RivalSelect.reallyBattle"};
        Word giveUp{"MenuGUI_Menu_Stage_RivalSelect.giveUp"};
        Word warningGiveUpMessage{"MenuGUI_Menu_Stage_RivalSelect.warningGiveUpMessage"};
    } MenuGUI_Menu_Stage_RivalSelect;

    struct {
        Word rewardList{"MenuGUI_Menu_Stage_RegularBattle.rewardList"};
        Word battleHistory{"MenuGUI_Menu_Stage_RegularBattle.battleHistory"};
        Word rankUnit{"MenuGUI_Menu_Stage_RegularBattle.rankUnit"};
        Word pointUnit{"MenuGUI_Menu_Stage_RegularBattle.pointUnit"};
        Word winUnit{"MenuGUI_Menu_Stage_RegularBattle.winUnit"};
        Word loseUnit{"MenuGUI_Menu_Stage_RegularBattle.loseUnit"};
        Word winStreak{"MenuGUI_Menu_Stage_RegularBattle.winStreak"};
        Word duration{"MenuGUI_Menu_Stage_RegularBattle.duration"};                    // {0} start, {1} end
        Word durationFormat{"MenuGUI_Menu_Stage_RegularBattle.durationFormat"};        // a pattern
        Word haveChallengePoint{"MenuGUI_Menu_Stage_RegularBattle.haveChallengePoint"};
        Word recoveryTimeFormat{"MenuGUI_Menu_Stage_RegularBattle.recoveryTimeFormat"};        // a pattern
        Word useChallengePoint{"MenuGUI_Menu_Stage_RegularBattle.useChallengePoint"};
        Word warningUseChallengePoint{"MenuGUI_Menu_Stage_RegularBattle.warningUseChallengePoint"};    // {0} challenge points and fuel
        Word warningShotagePoint{"MenuGUI_Menu_Stage_RegularBattle.warningShotagePoint"};      // {0} neon, {1} challenge points
        Word noBattles{"MenuGUI_Menu_Stage_RegularBattle.noBattles"};
    } MenuGUI_Menu_Stage_RegularBattle;

    struct {
        Word noBattleResult{"MenuGUI_Menu_Stage_RegularBattle_History.noBattleResult"};
        Word win{"MenuGUI_Menu_Stage_RegularBattle_History.win"};
        Word lose{"MenuGUI_Menu_Stage_RegularBattle_History.lose"};
    } MenuGUI_Menu_Stage_RegularBattle_History;

    struct {
        Word joinReward{"MenuGUI_Menu_Stage_RemunerationList.joinReward"};
        Word singleRank{"MenuGUI_Menu_Stage_RemunerationList.singleRank"};
        Word multiRank{"MenuGUI_Menu_Stage_RemunerationList.multiRank"};               // {0} best, {1} last
    } MenuGUI_Menu_Stage_RemunerationList;

    struct {
        Word limitedTime{"MenuGUI_Menu_Stage.limitedTime"};
        Word basicDetail{"MenuGUI_Menu_Stage.basicDetail"};
        Word dailyDetail{"MenuGUI_Menu_Stage.dailyDetail"};
        Word eventDetail{"MenuGUI_Menu_Stage.eventDetail"};
        Word pvaiDetail{"MenuGUI_Menu_Stage.pvaiDetail"};
    } MenuGUI_Menu_Stage;

    struct {
        Word stageLMUseGas{"MenuGUI_Menu_Stage_L.stageLMUseGas"};
        Word stageLMBestTime{"MenuGUI_Menu_Stage_L.stageLMBestTime"};
        Word stageLMBestTimeNoPlay{"MenuGUI_Menu_Stage_L.stageLMBestTimeNoPlay"};
        Word best{"MenuGUI_Menu_Stage_L.best"};
        Word overStaminaWarning{"MenuGUI_Menu_Stage_L.overStaminaWarning"};
        Word allBasicQuestCompleted{"MenuGUI_Menu_Stage_L.allBasicQuestCompleted"};
        Word areaOpened{"MenuGUI_Menu_Stage_L.areaOpened"};
        Word noCourses{"MenuGUI_Menu_Stage_L.noCourses"};
    } MenuGUI_Menu_Stage_L;

    struct {
        Word stageDifficulty_Easy{"MenuGUI_Menu_Stage_SelectDiffculty.stageDifficulty_Easy"};
        Word stageDifficulty_Normal{"MenuGUI_Menu_Stage_SelectDiffculty.stageDifficulty_Normal"};
        Word stageDifficulty_Hard{"MenuGUI_Menu_Stage_SelectDiffculty.stageDifficulty_Hard"};
        Word stageDifficulty_Extra{"MenuGUI_Menu_Stage_SelectDiffculty.stageDifficulty_Extra"};
    } MenuGUI_Menu_Stage_SelectDiffculty;

    struct {
        Word freeStaminaPlayCount{"MenuGUI_Menu_Stage_Daily.freeStaminaPlayCount"};
        Word freeStaminaPlayCountFormat{"MenuGUI_Menu_Stage_Daily.freeStaminaPlayCountFormat"};
        Word allDayOfWeekUnlock{"MenuGUI_Menu_Stage_Daily.allDayOfWeekUnlock"};
    } MenuGUI_Menu_Stage_Daily;

    struct {
        Word durationEventDisplay{"MenuGUI_Menu_Stage_Event.durationEventDisplay"};
        Word durationEventWeekly{"MenuGUI_Menu_Stage_Event.durationEventWeekly"};      // a pattern
    } MenuGUI_Menu_Stage_Event;

    struct {
        Word isFriend{"MenuGUI_Menu_Stage_Helper.isFriend"};
        Word pageNames{"MenuGUI_Menu_Stage_Helper.pageNames"};
        Word pageParameters{"MenuGUI_Menu_Stage_Helper.pageParameters"};
    } MenuGUI_Menu_Stage_Helper;

    struct {
        Word stageOrganizeGoRace{"MenuGUI_Menu_Stage_Organize.stageOrganizeGoRace"};
        Word stageOrganizeOrganize{"MenuGUI_Menu_Stage_Organize.stageOrganizeOrganize"};
    } MenuGUI_Menu_Stage_Organize;
};
inline constexpr StageWords StageWord{};

} // namespace game
