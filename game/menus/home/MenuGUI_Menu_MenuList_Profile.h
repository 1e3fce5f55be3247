#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Button;
class InputField;
class Label;
}

namespace game {

class AgentState;
class CharacterIconViewer;

/// The player's name, which can be changed here, and all that was counted since the first race.
class MenuGUI_Menu_MenuList_Profile : public MenuGUIContentBase {
public:
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

private:
    /// The first of the main deck; none when that place is empty.
    std::shared_ptr<AgentState> helperAgent() const;
    void Rename(const std::string& name);
    void ShowAgentDetail();

    Ref<CharacterIconViewer> m_CharacterIcon;
    Ref<Button> m_ShowCharacterDetailButton;
    Ref<InputField> m_UserNameInputField;
    Ref<Label> m_UserId, m_Level, m_FreeBillingCurrencies, m_GettedExps, m_TotalLoginDays, m_ConsectiveLoginDays;
    Ref<Label> m_TotalWins, m_TotalLoses, m_TotalCaches;
};

} // namespace game
