#pragma once
#include "game/menus/powerup/MenuGUI_SourceViewBase.h"

namespace game {

class MenuGUI_Menu_Agent_Synthetic_SourceView : public MenuGUI_SourceViewBase<AgentState> {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    std::string listKey() const override { return "Menu_Agent_Synthetic"; }
    const std::string& materialWord() const override;
    void UpdateParameterView(const Synthesis<AgentState>& synthesis) override;
    FrameTask ShowResultDialog(Item before, Item after) override;

private:
    struct SkillField {
        Ref<SceneObject> m_Root;
        Ref<Label> m_Name, m_Value;

        void fields(Fields& f);
    };
    void ShowSkills(bool isShown);

    Ref<Button> m_ChangeParameterView;                        // between the values and the skills
    std::vector<SkillField> m_Skills;
};

class MenuGUI_Menu_Performance_Syntetic_SourceView : public MenuGUI_SourceViewBase<PerformancePartsState> {
protected:
    std::string listKey() const override { return "Menu_Performance_Synthetic"; }
    const std::string& materialWord() const override;
    FrameTask ShowResultDialog(Item before, Item after) override;
};

} // namespace game
