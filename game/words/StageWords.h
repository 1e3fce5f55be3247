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
};
inline constexpr StageWords StageWord{};

} // namespace game
