#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/gamedata/status/StageStates.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

struct CourseListEntry {
    Ref<StageMaster> stageMaster;
    std::shared_ptr<StagesState> stageState;                  // one that is not kept for a course never run
};

/// A list of courses. A tap chooses one for the next race and leads to the helpers, if the fuel is enough for it.
class MenuGUI_Menu_Stage_CourseBase : public MenuGUI_ListBase<CourseListEntry> {
protected:
    virtual Difficulty currentDifficulty() const = 0;
    virtual bool IsNotEnoughStamina(int currentLevelUseGas) const;
    virtual void OnFinishedClickButtonFunction();

    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;

    /// All courses of the group; those never run are new. A group or course that the content lacks is left out.
    void AddFreeCourses(const Ref<StageParentMaster>& group);

private:
    FrameTask OnClickButtonInternal(CourseListEntry row);
    TaskHandle m_Choosing;
};

} // namespace game
