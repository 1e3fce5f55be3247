#pragma once
#include "game/ui/dialogs/MenuGUISyntheticResultDialogBase.h"
#include "game/ui/widgets/SkillViewer.h"

namespace game {

class AgentState;
class CharacterIconViewer;

class MenuGUIAgentSyntheticResultDialog : public MenuGUISyntheticResultDialogBase {
public:
    using Agent = std::shared_ptr<AgentState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIAgentSyntheticResultDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    /// Shows both as they are now, whatever becomes of them.
    static FrameTask ShowSyntheticDialog(Agent beforeAgentState, Agent afterAgentState, std::function<void()> resultFunction = {});

    Agent beforeAgentState, afterAgentState;

    void fields(Fields& f) override;

protected:
    std::string GetName() const override;
    Levels GetLevels() const override;
    void SetParameters(ParameterViewer& viewer) const override;
    void ApplyOtherGUI() const override;

private:
    Ref<CharacterIconViewer> m_IconViewer;
    SkillViewer::Viewers m_Skills;
};

} // namespace game
