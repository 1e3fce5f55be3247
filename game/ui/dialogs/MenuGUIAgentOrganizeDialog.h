#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/viewers/SkillViewer.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class ParameterViewer;
class TextAutoFormat;

/// Asks whether one agent of the deck shall give way to another.
class MenuGUIAgentOrganizeDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Agent = std::shared_ptr<AgentState>;
    static constexpr int cancel = 0, decision = 1;            // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIAgentOrganizeDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowOrganizeDialog(Agent beforeAgent, Agent afterAgent, std::function<void(bool)> resultFunction = {});

    Agent beforeAgentState, afterAgentState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    struct AgentField {
        Ref<CharacterIconViewer> m_IconViewer;
        Ref<Label> m_Name;
        Ref<TextAutoFormat> m_CurrentLevel, m_MaxLevel;
        Ref<ParameterViewer> m_Parameters;
        SkillViewer::Viewers m_Skills;

        void Show(const Agent& agent) const;
        void fields(Fields& f);
    };

    TitleInButtonField m_OKButton, m_CancelButton;
    AgentField m_Before, m_After;
};

} // namespace game
