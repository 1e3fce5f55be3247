#pragma once
#include "game/menus/agent/MenuGUI_OrganizeBase.h"

namespace engine {
class Label;
class LongTapGesture;
}

namespace game {

class CharacterIconViewer;

/// The last look before a race: the course, the deck with the helper, and the button that starts the engine.
class MenuGUI_Menu_Stage_Organize : public MenuGUI_OrganizeBase {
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
        Ref<CharacterIconViewer> m_Icon;
        Ref<LongTapGesture> m_ShowAgentDetail;
        void fields(Fields& f);
    };
    void ShowCourse();
    void GoRace();
    void PayStamina();

    Ref<Button> m_GoRace, m_Organize;
    Ref<Label> m_StageName, m_CourseName;
    std::vector<OrganizeField> m_Agents;                      // the helper comes last
    bool m_IsGoing = false;
};

} // namespace game
