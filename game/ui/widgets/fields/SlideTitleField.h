#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
class Label;
class SwipeGesture;
}

namespace game {

/// Choices that lie in a ring: the present one between its neighbours. It follows buttons and swipes.
class SlideTitleField : public Component {
public:
    struct Choices {
        std::function<int()> GetIndex;
        std::function<void(int index)> SetIndex;
        std::function<int()> GetMax;
        std::function<std::string(int index)> GetTitle;
        std::function<void(int step)> ExternalFunction;       // after each step of the player; may be missing
    };
    void Initialize(Choices choices);

    /// Wraps it into the ring and shows the titles.
    void SetIndex(int index);
    // As if the titles were pushed that way: to the left the next one comes.
    void OnSlideL();
    void OnSlideR();

    /// False: neither buttons nor swipes turn it.
    void interactable(bool on);

    const Ref<Button>& leftButton() const { return m_LButton; }
    const Ref<Button>& rightButton() const { return m_RButton; }

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    void Step(int step);

    Ref<Button> m_LButton, m_RButton;
    Ref<Label> m_Title, m_LTitle, m_RTitle;
    Ref<SwipeGesture> m_Swipe;
    Choices m_Choices;
};

} // namespace game
