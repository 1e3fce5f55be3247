#pragma once
#include "game/ui/widgets/SkillViewer.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class ParameterViewer;

/// All about one agent, as dialogs show it.
struct AgentSheet {
    Ref<Label> m_CharacterName, m_CurrentAndMaxLevel;
    Ref<CharacterIconViewer> m_CharacterIcon;
    Ref<ParameterViewer> m_Parameters;
    SkillViewer::Viewers m_Skills;

    void Show(const std::shared_ptr<AgentState>& agentState) const;
    void fields(Fields& f);
};

} // namespace game
