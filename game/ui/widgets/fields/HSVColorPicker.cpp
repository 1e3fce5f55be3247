/*
 * Keeps hue, saturation and value as three numbers and lets the player change them by touch, arrow
 * or slider. The setters, the slider's listener and SetPlace all end in Set, which clamps, drops
 * what changes nothing, redraws and then raises both signals. Place and SetPlace are opposites:
 * one turns saturation and value into a point of the field, the other turns a point back.
 * UpdateVisuals only reads the stored numbers, so it can be run whenever the display may be behind
 * them.
 */
#include "game/ui/widgets/fields/HSVColorPicker.h"
#include "engine/values/Numbers.h"

namespace game {

Colour HSVColorPicker::rgbColor() const { return Colour::FromHsv(m_Hue, m_Saturation, m_Value); }

void HSVColorPicker::rgbColor(Colour colour) {
    const Vector3 hsv = colour.hsv();
    Set(hsv.x, hsv.y, hsv.z);
}

void HSVColorPicker::Set(float hue, float saturation, float value, bool sendCallback) {
    const Vector3 before(m_Hue, m_Saturation, m_Value), now(Clamp01(hue), Clamp01(saturation), Clamp01(value));
    // Compared after clamping, so pushing a saturation of 1 on to 1.3 raises nothing.
    if (now == before) return;
    m_Hue = now.x;
    m_Saturation = now.y;
    m_Value = now.z;
    // The numbers are stored before this: should moving the slider call its listener, that comes
    // back to Set, finds no difference and ends there.
    UpdateVisuals();
    if (!sendCallback) return;
    onValueChangedHSV.Raise(m_Hue, m_Saturation, m_Value);
    onValueChangedRGB.Raise(rgbColor());
}

void HSVColorPicker::OnEnabled() {
    Selectable::OnEnabled();
    if (m_HueSlider) {
        m_HueSlider->wholeNumbers(false);
        m_HueSlider->Range(0, 1);
        m_HueSlider->value(m_Hue);
        // Added last, so that what the slider does to its own value while its range is set can't
        // overwrite m_Hue.
        m_HueListener = m_HueSlider->onChanged.Add(this, [this](float value) { hue(value); });
    }
    UpdateVisuals();
}

void HSVColorPicker::OnDisabled() {
    // Each enabling adds a listener; without this the slider would have one more after every
    // round.
    if (m_HueSlider) m_HueSlider->onChanged.Remove(m_HueListener);
    Selectable::OnDisabled();
}

void HSVColorPicker::OnAnimationApplied() {
    Selectable::OnAnimationApplied();
    UpdateVisuals();
}

// --- the field --------------------------------------------------------------------------------------------------------

Vector2 HSVColorPicker::Place() const {
    // Saturation 0.2 and value 0.9 give (0.2, 0.9), with the axes exchanged (0.9, 0.2), and
    // inverse with saturation along x (0.8, 0.1).
    const Vector2 place = isXSaturation() ? Vector2(m_Saturation, m_Value) : Vector2(m_Value, m_Saturation);
    return isInverse() ? Vector2(1) - place : place;
}

void HSVColorPicker::SetPlace(Vector2 place) {
    place = glm::clamp(place, Vector2(0), Vector2(1));
    // Flips first and sorts the axes afterwards, undoing Place backwards. For
    // InverseValueSaturation (0.1, 0.8) becomes (0.9, 0.2), which is value 0.9 and saturation 0.2.
    if (isInverse()) place = Vector2(1) - place;
    if (isXSaturation()) Set(m_Hue, place.x, place.y);
    else Set(m_Hue, place.y, place.x);
}

void HSVColorPicker::UpdateVisuals() {
    if (m_HueSlider && !Near(m_HueSlider->value(), m_Hue)) m_HueSlider->value(m_Hue);
    if (m_HueGraphic) m_HueGraphic->colour(Colour::FromHsv(m_Hue, 1, 1));
    if (!m_HandleSaturationValueRect) return;
    m_HandleSaturationValueRect->anchorMin(Place());
    m_HandleSaturationValueRect->anchorMax(Place());
}

void HSVColorPicker::UpdateDrag(const TouchEvent& event) {
    if (!m_FillSaturationValueRect || !reacts()) return;
    const Rect field = m_FillSaturationValueRect->rect();
    const auto point = m_FillSaturationValueRect->ScreenToLocal(event.position, event.camera);
    // Without a point or with an empty field nothing changes, which also avoids a division by
    // zero. A field at (-100, -50) of size (200, 100) turns the local point (50, 0) into (0.75,
    // 0.5). Points outside are left to SetPlace, so a drag past the edge slides along it.
    if (point && field.width > 0 && field.height > 0) SetPlace((*point - field.position()) / field.size());
}

void HSVColorPicker::OnPress(const TouchEvent& event) {
    Selectable::OnPress(event);
    UpdateDrag(event);
}

void HSVColorPicker::OnDrag(const TouchEvent& event) { UpdateDrag(event); }

// Moves the handle as it is seen, not the numbers: with inverse saturation along x, Right takes
// the place from 0.5 to 0.6 and so the saturation down to 0.4.
bool HSVColorPicker::OnArrow(engine::Direction direction) {
    static constexpr float step = 0.1f;
    switch (direction) {
    case engine::Direction::Left: SetPlace(Place() - Vector2(step, 0)); break;
    case engine::Direction::Right: SetPlace(Place() + Vector2(step, 0)); break;
    case engine::Direction::Up: SetPlace(Place() + Vector2(0, step)); break;
    case engine::Direction::Down: SetPlace(Place() - Vector2(0, step)); break;
    }
    return true;
}

void HSVColorPicker::fields(Fields& f) {
    Selectable::fields(f);
    f("m_FillSaturationValueRect", m_FillSaturationValueRect)("m_HandleSaturationValueRect", m_HandleSaturationValueRect);
    f("m_HueSlider", m_HueSlider)("m_HueGraphic", m_HueGraphic)("m_SaturationValueDirection", m_SaturationValueDirection);
    f("m_Hue", m_Hue)("m_Saturation", m_Saturation)("m_Value", m_Value);
    f("m_OnValueChangedHSV", onValueChangedHSV)("m_OnValueChangedRGB", onValueChangedRGB);
}

} // namespace game
