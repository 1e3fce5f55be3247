#pragma once
#include "game/ui/dialogs/AgentSheet.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Shows an agent.
class MenuGUIAgentDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Agent = std::shared_ptr<AgentState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::string& dialogName, const Agent& agentState,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowDetailDialog(Agent agentState, std::function<void()> resultFunction = {});

    Agent agentState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    AgentSheet m_Agent;
    TitleInButtonField m_CloseButton;
};

} // namespace game
