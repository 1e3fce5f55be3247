#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Label;
}

namespace game {

class AgentState;
class ComponentSkinner;
class MenuGUIAnnounceControl;
class SkillMaster;
class TextAutoFormat;

/// One skill of an agent.
class SkillViewer : public Component {
public:
    /// A skill at its highest level stands out.
    void SetViewer(const AgentState& state, int skillIndex);
    /// Shows `after`; a level that changed stands out.
    void SetViewer(const AgentState& before, const AgentState& after, int skillIndex);

    // One viewer for each skill; those left over are switched off.
    using Viewers = std::vector<Ref<SkillViewer>>;
    static void SetViewer(const AgentState& state, const Viewers& viewers);
    static void SetViewer(const AgentState& before, const AgentState& after, const Viewers& viewers);
    static void SetViewerActive(int max, const Viewers& viewers);

    void fields(Fields& f) override;

private:
    using IsHighlight = std::function<bool(const SkillMaster& skill, int beforeLevel, int afterLevel)>;
    void Show(const AgentState& before, const AgentState& after, int skillIndex, const IsHighlight& isHighlight);

    // Whatever the template has.
    Ref<Label> m_HeaderTitle, m_Name, m_Description;
    Ref<TextAutoFormat> m_Level;                              // with two values: the highest level too
    Ref<TextAutoFormat> m_NameAndLevel;
    Ref<MenuGUIAnnounceControl> m_DescriptionAnnounce;        // lets a long description run through
    Ref<ComponentSkinner> m_MaxHighlightSkinner;
};

} // namespace game
