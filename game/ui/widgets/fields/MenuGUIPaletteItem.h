#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
class Graphic;
}

namespace game {

/// A colour to choose.
class MenuGUIPaletteItem : public Component {
public:
    Signal<> onClick;

    Colour color() const { return m_Color; }
    void color(Colour color);
    /// False: the colour is not seen either.
    bool interactable() const { return m_Interactable; }
    void interactable(bool on);
    /// False: it is seen but can't be chosen.
    bool buttonInteractable() const { return m_ButtonInteractable; }
    void buttonInteractable(bool on);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override { Show(); }
    void fields(Fields& f) override;

private:
    void Show();

    bool m_Interactable = true, m_ButtonInteractable = true;
    Colour m_Color{1, 1, 1, 1};
    // None: those on its object.
    Ref<Button> m_Button;
    Ref<Graphic> m_Graphic;
    ListenerToken m_Listener;
};

} // namespace game
