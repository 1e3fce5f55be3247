#include "game/ui/screens/Menu_Tap_Effect.h"
#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Area.h"

namespace game {

bool Menu_Tap_Effect::isEnabled() { return instance() && instance()->m_IsEnabled; }

void Menu_Tap_Effect::isEnabled(bool enabled) {
    if (instance()) instance()->m_IsEnabled = enabled;
    if (!enabled) Clear();
}

void Menu_Tap_Effect::Clear() {
    if (instance()) instance()->tapEffect->Play("Gone");
}

void Menu_Tap_Effect::OnStart() { KeepAcrossScenes(&object()); }

void Menu_Tap_Effect::OnUpdate() {
    if (!m_IsEnabled || !Input().pointerDown() || Input().touches().size() > 1) return;
    if (const auto place = AreaOf(object()).ScreenToLocal(Input().pointer(), nullptr)) tapEffect->object().position(Vector3(*place, 0));
    tapEffect->Play("Spark");
}

void Menu_Tap_Effect::fields(Fields& f) {
    Component::fields(f);
    f("tapEffect", tapEffect)("m_IsEnabled", m_IsEnabled);
}

} // namespace game
