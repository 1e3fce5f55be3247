#pragma once
#include "game/menus/stage/MenuGUI_Menu_Stage_CourseBase.h"

namespace game {

class TextAutoFormat;

/// The courses of the days of the week. The first races of a day cost no fuel.
class MenuGUI_Menu_Stage_Daily : public MenuGUI_Menu_Stage_CourseBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    Difficulty currentDifficulty() const override { return Difficulty::Easy; }
    bool IsNotEnoughStamina(int currentLevelUseGas) const override;
    void RegisterListItems() override;

private:
    Ref<TextAutoFormat> m_FreeStaminaPlayValue;               // those left, and all
    Ref<Label> m_DayOfWeek;                                   // whose courses are listed
    bool isAllOpen = true;                                    // false: only those of today
};

} // namespace game
