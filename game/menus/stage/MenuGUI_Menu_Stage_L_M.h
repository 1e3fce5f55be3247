#pragma once
#include "game/menus/stage/MenuGUI_Menu_Stage_CourseBase.h"

namespace game {

/// The courses of an area that the player has reached, the last one first, in one of four difficulties.
class MenuGUI_Menu_Stage_L_M : public MenuGUI_Menu_Stage_CourseBase {
public:
    std::string screenTitle() const override;

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void OnShowCompleted() override;
    FrameTask CallBackTutorialSettings() override;
    void SetDifficulty(Difficulty index);

    void fields(Fields& f) override;

protected:
    Difficulty currentDifficulty() const override { return currentDifficultyInternal; }
    void RegisterListItems() override;

private:
    using Buttons = std::array<Ref<Button>, StagesState::DifficultyCount>;
    void ListenToButtons();
    FrameTask LeadTo(Ref<StageParentMaster> area);

    Buttons m_DifficultyButtons;                              // only the present one is seen; it leads to the next
    Buttons m_OtherDifficulties;                              // below them: each leads to its own
    Difficulty currentDifficultyInternal = Difficulty::Easy;
};

} // namespace game
