#pragma once
#include "game/ui/widgets/ParameterIconViewerBase.h"

namespace game {

class AgentMaster;
class AgentState;

/// The icon of an agent, in a frame of its attribute's colour.
class CharacterIconViewer : public ParameterIconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<AgentState>& state, ViewState viewState);
    void SetView(const Ref<AgentMaster>& master, ViewState viewState);

private:
    static Face FaceOf(const AgentMaster& master);
};

} // namespace game
