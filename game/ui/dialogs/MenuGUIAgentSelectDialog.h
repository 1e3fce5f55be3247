#pragma once
#include "game/ui/dialogs/AgentSheet.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Shows an agent and asks whether it is the one.
class MenuGUIAgentSelectDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Agent = std::shared_ptr<AgentState>;
    static constexpr int decision = 0, cancel = 1;            // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const Agent& agentState, const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowSyntheticDialog(Agent agentState, std::function<void(bool)> resultFunction = {});

    Agent agentState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    AgentSheet m_Agent;
    TitleInButtonField m_OkButton, m_CancelButton;
};

} // namespace game
