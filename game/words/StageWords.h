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
        Word basicDetail{"MenuGUI_Menu_Stage.basicDetail"};
        Word dailyDetail{"MenuGUI_Menu_Stage.dailyDetail"};
        Word eventDetail{"MenuGUI_Menu_Stage.eventDetail"};
        Word pvaiDetail{"MenuGUI_Menu_Stage.pvaiDetail"};
    } MenuGUI_Menu_Stage;

    struct {
        Word stageLMUseGas{"MenuGUI_Menu_Stage_L.stageLMUseGas"};
        Word stageLMBestTime{"MenuGUI_Menu_Stage_L.stageLMBestTime"};
        Word stageLMBestTimeNoPlay{"MenuGUI_Menu_Stage_L.stageLMBestTimeNoPlay"};
        Word overStaminaWarning{"MenuGUI_Menu_Stage_L.overStaminaWarning"};
        Word allBasicQuestCompleted{"MenuGUI_Menu_Stage_L.allBasicQuestCompleted"};
    } MenuGUI_Menu_Stage_L;

    struct {
        Word freeStaminaPlayCountFormat{"MenuGUI_Menu_Stage_Daily.freeStaminaPlayCountFormat"};
    } MenuGUI_Menu_Stage_Daily;

    struct {
        Word durationEventWeekly{"MenuGUI_Menu_Stage_Event.durationEventWeekly"};      // a pattern
    } MenuGUI_Menu_Stage_Event;
};
inline constexpr StageWords StageWord{};

} // namespace game
