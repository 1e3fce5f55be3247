#include "game/ui/screens/MenuGUIBackButton.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"

namespace game {

void MenuGUIBackButton::OnCreated() {
    state = MenuGUIAnimatorState(_animator);
    if (_backButton) _backButton->onClick.Add(this, [this] { OnClickBackButton(); });
    SetObjectEnabledBackButton(false);
}

void MenuGUIBackButton::OnLateUpdate() { m_IsAnimation = IsAnimating(); }

void MenuGUIBackButton::OnClickBackButton() {
    if (!_interactable) return;
    const auto actions = onClickBackButton;                   // one of them may lead away and empty the list
    for (const auto& action : actions) action();
}

bool MenuGUIBackButton::interactableVisual() const { return _backButton && _backButton->interactable(); }

void MenuGUIBackButton::interactableVisual(bool on) {
    if (_backButton) _backButton->interactable(on);
}

void MenuGUIBackButton::SetObjectEnabledBackButton(bool isShow) {
    if (_rootObject) _rootObject->SetActive(isShow);
}

void MenuGUIBackButton::SetShowBackButton(bool isShow) {
    if (_animator) _animator->SetBool("Show", isShow);
}

void MenuGUIBackButton::fields(Fields& f) {
    Component::fields(f);
    f("_backButton", _backButton)("_animator", _animator)("_rootObject", _rootObject)("_interactable", _interactable);
}

} // namespace game
