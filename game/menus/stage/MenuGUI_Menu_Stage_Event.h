#pragma once
#include "game/menus/stage/MenuGUI_Menu_Stage_CourseBase.h"

namespace game {

/// The courses of the event, and until when they are open.
class MenuGUI_Menu_Stage_Event : public MenuGUI_Menu_Stage_CourseBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    Difficulty currentDifficulty() const override { return Difficulty::Easy; }
    void RegisterListItems() override;

private:
    Ref<Label> m_DurationCanPlayTitle, m_DurationCanPlayValue;
};

} // namespace game
