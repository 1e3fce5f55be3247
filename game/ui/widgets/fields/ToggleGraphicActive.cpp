/*
 * Fades one list of graphics in and the other out, following the toggle on the same object. The
 * state is applied on enabling, at the start and on each change; without a toggle nothing happens.
 * The listener is added in OnStart alone, so enabling again doesn't double it.
 */
#include "game/ui/widgets/fields/ToggleGraphicActive.h"
#include "engine/interface/controls/Toggle.h"

namespace game {

void ToggleGraphicActive::OnStart() {
    const auto toggle = Get<Toggle>();
    if (!toggle) return;
    toggle->onChanged.Add(this, [this](bool isOn) { PlayEffect(isOn); });
    PlayEffect(toggle->isOn());                               // it may have been switched since it was enabled
}

void ToggleGraphicActive::OnEnabled() {
    if (const auto toggle = Get<Toggle>()) PlayEffect(toggle->isOn());
}

void ToggleGraphicActive::PlayEffect(bool isOn) const {
    // Needs a toggle; each caller has found one before.
    const float seconds = Get<Toggle>()->look == StateLook::None ? 0 : 0.1f;
    for (const auto& graphic : m_enabledGraphics)
        if (graphic) graphic->FadeTo(isOn ? 1 : 0, seconds);
    for (const auto& graphic : m_disabledGraphics)
        if (graphic) graphic->FadeTo(isOn ? 0 : 1, seconds);
}

void ToggleGraphicActive::fields(Fields& f) {
    Component::fields(f);
    f("m_enabledGraphics", m_enabledGraphics)("m_disabledGraphics", m_disabledGraphics);
}

} // namespace game
