#pragma once
#include "game/words/Word.h"

namespace game {

/// Courses, events and the shop.
struct StageWords {
    struct {
        Word achievementFee{"MenuGUI_Menu_Event_Reward.achievementFee"};
        Word isAchieved{"MenuGUI_Menu_Event_Reward.isAchieved"};
        Word isDeachieved{"MenuGUI_Menu_Event_Reward.isDeachieved"};
    } MenuGUI_Menu_Event_Reward;

    struct {
        Word shortageDia{"MenuGUI_Menu_Shop.shortageDia"};
    } MenuGUI_Menu_Shop;

    struct {
        Word comprehensionPower{"MenuGUI_Menu_Stage_RivalSelect.comprehensionPower"};  // {0} a number
    } MenuGUI_Menu_Stage_RivalSelect;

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
