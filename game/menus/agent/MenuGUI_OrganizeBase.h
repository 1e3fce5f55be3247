#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"

namespace engine {
class Button;
class SwipeGesture;
class Toggle;
class ToggleGroup;
}

namespace game {

class AgentDeckState;
class AgentState;
class TextAutoFormat;

/// The player's decks, of which one is shown and selected. Buttons and swipes lead to its neighbours: it slides away, the next
/// one is put in its place unseen and comes.
class MenuGUI_OrganizeBase : public MenuGUIContentBase {
public:
    using Agents = std::vector<std::shared_ptr<AgentState>>;  // empty places are none

    void OnPreInitialize(bool isStart, bool isTriggerBackButton) override;
    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;
    void fields(Fields& f) override;

protected:
    /// Who is shown: the selected deck in its order, and whoever else goes along.
    virtual Agents CurrentDeckAgents() const = 0;
    virtual void UpdateDeckView(const Agents& agents) = 0;

    std::shared_ptr<AgentDeckState> currentDeck() const;
    bool isSlideAnimating() const { return m_IsSliding || m_SlideAnimation.IsPlaying(); }
    /// Opens all about one of those shown; nothing happens for an empty place.
    void ShowDetailDeckCharacter(int order);
    void UpdateCurrenDeckView();

private:
    int maxDeckLength() const;
    void ListenToControls();
    void MakeDeckToggles();
    void TurnDeck(int direction);
    FrameTask AnimateUpdateCurrentDeckView(int direction);

    Ref<TextAutoFormat> m_TotalParameter;
    Ref<SwipeGesture> m_SwipeHandle;
    Ref<Toggle> m_DeckToggle;                                 // of the first deck; those of the others are copies
    Ref<ToggleGroup> m_DeckToggleGroup;
    Ref<Button> m_LeftChangeButton, m_RightChangeButton;

    std::vector<Ref<Toggle>> m_DeckToggles;
    Agents m_ShownAgents;
    MenuGUIAnimatorState m_SlideAnimation;
    bool m_IsSliding = false;
};

} // namespace game
