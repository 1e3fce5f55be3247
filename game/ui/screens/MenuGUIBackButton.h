#pragma once
#include "game/ui/base/MenuGUIAnimatorState.h"

namespace engine {
class Button;
}

namespace game {

/// The button that leads to the screen before. Whoever shows it says what it does.
class MenuGUIBackButton : public Component {
public:
    std::vector<std::function<void()>> onClickBackButton;     // run in this order

    void OnClickBackButton();
    /// Whether clicks count; the look stays.
    bool interactable() const { return _interactable; }
    void interactable(bool on) { _interactable = on; }
    /// The button's own state, which is seen.
    bool interactableVisual() const;
    void interactableVisual(bool on);

    void SetObjectEnabledBackButton(bool isShow);
    void SetShowBackButton(bool isShow);
    /// As of the end of the last frame's updates.
    bool isAnimation() const { return m_IsAnimation; }
    bool IsAnimating() const { return state.IsPlaying(); }
    const Ref<Button>& button() const { return _backButton; }

    void OnCreated() override;
    void OnLateUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<Button> _backButton;
    Ref<Animator> _animator;
    Ref<SceneObject> _rootObject;                             // off until a screen wants the button
    bool _interactable = false;
    MenuGUIAnimatorState state;
    bool m_IsAnimation = false;
};

} // namespace game
