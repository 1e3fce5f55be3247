/*
 * Lists the courses of the fixed event group and shows when the current event ends; the two are
 * looked up separately, so the rows do not depend on an event being found.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_Event.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/EventUtility.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/words/StageWords.h"

namespace game {

FrameTask MenuGUI_Menu_Stage_Event::Initialize(bool isStart, bool isTriggerBackButton) {
    const auto event = EventUtility::eventMain();
    const std::string& pattern = StageWord.MenuGUI_Menu_Stage_Event.durationEventWeekly;
    // Without an event the title is hidden and the value emptied, so no former date stays on the
    // screen.
    m_DurationCanPlayTitle->object().SetActive(bool(event));
    m_DurationCanPlayValue->text(event ? event->endEventDuration().Text(pattern) : "");
    return MenuGUI_Menu_Stage_CourseBase::Initialize(isStart, isTriggerBackButton);
}

// A missing group needs no check here, because AddFreeCourses skips it.
void MenuGUI_Menu_Stage_Event::RegisterListItems() { AddFreeCourses(MasterDataManager::stageParents()[ConfigDatas::ID::eventRace]); }

void MenuGUI_Menu_Stage_Event::fields(Fields& f) {
    MenuGUI_Menu_Stage_CourseBase::fields(f);
    f("m_DurationCanPlayTitle", m_DurationCanPlayTitle)("m_DurationCanPlayValue", m_DurationCanPlayValue);
}

} // namespace game
