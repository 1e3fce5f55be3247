/*
 * Turns the interactable switch and the presses into one state, and shows it by colour, sprite or
 * animation, with a face that sinks or changes colour. Changes go through ShowState, which draws
 * only when the state differs from the last one shown. OnDisabled merely lifts the press and the
 * face, and OnEnabled makes the next drawing happen in any case.
 */
#include "engine/interface/controls/Selectable.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

void Selectable::fields(Fields& f) {
    Component::fields(f);
    f("interactable", m_Interactable)("look", look)("target", target);
    f("normalColour", normalColour)("pressedColour", pressedColour)("disabledColour", disabledColour);
    f("pressedSprite", pressedSprite)("disabledSprite", disabledSprite)("face", face)("sink", sink)("disabledFace", disabledFace);
    f("neighbours", neighbours);
}

bool Selectable::reacts() const { return isActive() && m_Interactable && CanvasGroup::AllowsInteraction(object()); }

void Selectable::interactable(bool on) {
    if (m_Interactable == on) return;
    m_Interactable = on;
    ShowState();
}

void Selectable::OnEnabled() {
    m_Shown = false;
    ShowState();
}

void Selectable::OnDisabled() {
    if (auto* touches = Engine::Try<TouchService>()) touches->End(*this);
    m_Pressed = false;
    Sink(false);
}

void Selectable::OnPress(const TouchEvent&) {
    m_Pressed = true;
    ShowState();
}
void Selectable::OnRelease(const TouchEvent&) {
    m_Pressed = false;
    ShowState();
}

void Selectable::Sink(bool down) {
    // The face is moved relative to its place, so sinking twice would let it drift; m_Sunk makes
    // each way down match one way up.
    if (!face || m_Sunk == down) return;
    m_Sunk = down;
    face->anchoredPosition(face->anchoredPosition() + Vector2(0, down ? -sink : sink));
}

void Selectable::ColourFace(bool disabled) {
    const auto graphic = face && disabledFace.a > 0 ? face->Get<Graphic>() : nullptr;
    // m_OwnFace holds a colour exactly while the face wears the disabled one. Saving again in that
    // state would overwrite the face's own colour.
    if (!graphic || disabled == m_OwnFace.has_value()) return;
    if (disabled) m_OwnFace = graphic->colour();
    graphic->colour(disabled ? disabledFace : *m_OwnFace);
    if (!disabled) m_OwnFace.reset();
}

void Selectable::ShowState() {
    // Disabled goes before pressed. Only the own switch counts: a CanvasGroup that forbids
    // interaction stops reacts() but leaves the look alone.
    const ControlState state = !m_Interactable ? ControlState::Disabled : m_Pressed ? ControlState::Pressed : ControlState::Normal;
    if (std::exchange(m_Shown, true) && state == m_State) return;
    m_State = state;
    Sink(state == ControlState::Pressed);
    ColourFace(state == ControlState::Disabled);
    const Ref<Graphic> graphic = target ? target : Get<Graphic>();
    if (look == StateLook::Colour && graphic)
        graphic->colour(state == ControlState::Normal ? normalColour : state == ControlState::Pressed ? pressedColour : disabledColour);
    if (auto* image = dynamic_cast<Image*>(graphic.get()); image && look == StateLook::Sprite)
        image->overrideSprite(state == ControlState::Normal ? nullptr : state == ControlState::Pressed ? pressedSprite : disabledSprite);
    if (const auto animator = look == StateLook::Animation ? Get<Animator>() : nullptr) {
        static constexpr NameId triggers[] = {"Normal", "Pressed", "Disabled"};
        // A trigger that no transition has used yet stays set, so older ones are cleared, or an
        // outdated state could still play. The names must stand in the order of ControlState,
        // which is the index below.
        for (const NameId trigger : triggers) animator->ResetTrigger(trigger);
        animator->SetTrigger(triggers[int(state)]);
    }
}

} // namespace engine
