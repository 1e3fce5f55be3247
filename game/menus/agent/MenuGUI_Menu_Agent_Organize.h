#pragma once
#include "game/menus/agent/MenuGUI_OrganizeBase.h"
#include "game/ui/widgets/viewers/SkillViewer.h"

namespace engine {
class LongTapGesture;
}

namespace game {

class CharacterIconViewer;
class ComponentSkinner;
class ParameterViewer;

/// The three agents of a deck with all that they can do. A tap on one leads to those who could take the place.
class MenuGUI_Menu_Agent_Organize : public MenuGUI_OrganizeBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask CallBackTutorialSettings() override;
    void RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) override;
    void fields(Fields& f) override;

protected:
    Agents CurrentDeckAgents() const override;
    void UpdateDeckView(const Agents& agents) override;

private:
    struct OrganizeField {
        Ref<Button> m_OrganizeButton;
        Ref<LongTapGesture> m_ShowAgentDetail;
        Ref<CharacterIconViewer> m_CharacterIcon;
        Ref<Label> m_Name;
        Ref<TextAutoFormat> m_Level;                          // and the highest one
        Ref<ParameterViewer> m_Parameters;
        SkillViewer::Viewers m_Skills;
        Ref<ComponentSkinner> m_Skinner;                      // 0: nobody sits there

        void SetView(const std::shared_ptr<AgentState>& agent) const;
        void fields(Fields& f);
    };
    void ChangeDeckCharacter(int order);

    std::vector<OrganizeField> m_Agents;
};

} // namespace game
