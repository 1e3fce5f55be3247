/*
 * Fills a course list for today's weekday or for all seven, and shows how many free races are left
 * of the daily allowance. The base class keeps the rows, the tap and the way onward. Its fuel
 * check is loosened here while a free race is possible.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_Daily.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/StageWords.h"

namespace game {

FrameTask MenuGUI_Menu_Stage_Daily::Initialize(bool isStart, bool isTriggerBackButton) {
    m_FreeStaminaPlayValue->format(StageWord.MenuGUI_Menu_Stage_Daily.freeStaminaPlayCountFormat);
    // A remainder below zero is shown as none: -1 becomes 0.
    m_FreeStaminaPlayValue->TrySetValue(0, std::max(0, status()->savedata->dailyState.remainFreePlayCount()));
    m_FreeStaminaPlayValue->TrySetValue(1, ConfigDatas::dailyRaceFreeStaminaPlayCount);
    return MenuGUI_Menu_Stage_CourseBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Stage_Daily::RegisterListItems() {
    // The lookup may find nothing. AddFreeCourses copes with that, so the loop passes the result
    // on unchecked; the single day is tested because its name is read.
    const auto groupOf = [](int day) { return MasterDataManager::stageParents()[ConfigDatas::GetDailyRaceId(day)]; };
    if (isAllOpen) {
        m_DayOfWeek->text(StageWord.MenuGUI_Menu_Stage_Daily.allDayOfWeekUnlock);
        for (int day = 0; day < 7; ++day) AddFreeCourses(groupOf(day));
    } else if (const auto today = groupOf(DateTimeUtility::NowDayOfWeek())) {
        m_DayOfWeek->text(today->name());
        AddFreeCourses(today);
    }
}

bool MenuGUI_Menu_Stage_Daily::IsNotEnoughStamina(int currentLevelUseGas) const {
    // The free race is asked about first, so even an empty tank does not stop a choice while one
    // is left.
    return !status()->savedata->dailyState.isPossibleFreePlay() && MenuGUI_Menu_Stage_CourseBase::IsNotEnoughStamina(currentLevelUseGas);
}

void MenuGUI_Menu_Stage_Daily::fields(Fields& f) {
    MenuGUI_Menu_Stage_CourseBase::fields(f);
    f("m_FreeStaminaPlayValue", m_FreeStaminaPlayValue)("m_DayOfWeek", m_DayOfWeek)("isAllOpen", isAllOpen);
}

} // namespace game
