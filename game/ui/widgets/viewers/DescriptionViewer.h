#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Label;
}

namespace game {

class AgentMaster;
class ComponentSkinner;
class TextAutoFormat;

/// A description that has to be earned.
class DescriptionViewer : public Component {
public:
    void SetView(const std::string& description, bool isUnlock);
    /// Tells at which level of the agent it opens.
    void SetLockText(const AgentMaster& master);
    void fields(Fields& f) override;

private:
    Ref<Label> m_Description;
    Ref<ComponentSkinner> m_LockSkinner;                      // 0 locked, 1 open
    Ref<TextAutoFormat> m_LockText;
};

} // namespace game
