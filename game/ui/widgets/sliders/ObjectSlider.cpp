/*
 * Holds a number within limits and shows it as a row of pieces, filled or not. Set fits the input,
 * stores it, redraws the pieces and then tells listeners. The kinds below differ in how they show
 * one piece: by switching objects, by switching canvases or by colour.
 */
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Graphic.h"
#include "engine/values/Numbers.h"

namespace game {

float ObjectSlider::value() const { return m_WholeNumbers ? float(Round(m_Value)) : m_Value; }

// Equal limits leave no range to divide by, so the part is 0.
float ObjectSlider::normalizedValue() const { return Near(m_MinValue, m_MaxValue) ? 0 : InverseLerp(m_MinValue, m_MaxValue, value()); }

void ObjectSlider::normalizedValue(float part) { value(Lerp(m_MinValue, m_MaxValue, part)); }

float ObjectSlider::Fitted(float value) const {
    // Should the limits be crossed, the lower one wins.
    const float clamped = std::max(m_MinValue, std::min(value, m_MaxValue));
    return m_WholeNumbers ? float(Round(clamped)) : clamped;
}

void ObjectSlider::Set(float input, bool sendCallback) {
    const float fitted = Fitted(input);
    // Compared after fitting, so pushing on beyond a limit neither redraws nor raises the signal.
    if (fitted == m_Value) return;
    m_Value = fitted;
    UpdateVisuals();
    if (sendCallback) onValueChanged.Raise(fitted);
}

void ObjectSlider::UpdateVisuals() {
    const size_t count = PieceCount();
    // A whole number is itself the count of filled pieces, whatever the limits; otherwise the part
    // of the range decides, 0.25 of 8 pieces filling 2.
    const int filled = m_WholeNumbers ? Round(m_Value) : Round(normalizedValue() * float(count));
    for (size_t i = 0; i < count; ++i) {
        // In the other direction filling begins at the last piece: of 5, i = 0 is piece 4.
        const size_t piece = m_Direction == Direction::ForwardToBack ? i : count - 1 - i;
        // The comparison flips the result when m_InverseEnabledVisible is set.
        ShowPiece(piece, (int(i) < filled) != m_InverseEnabledVisible);
    }
}

void ObjectSlider::OnAnimationApplied() {
    const float before = m_Value;
    // The value may have been written past Set, so it is fitted and drawn here.
    m_Value = Fitted(m_Value);
    UpdateVisuals();
    if (m_Value != before) onValueChanged.Raise(m_Value);
}

void ObjectSlider::fields(Fields& f) {
    Component::fields(f);
    f("m_MaxValue", m_MaxValue)("m_OnValueChanged", onValueChanged)("m_Direction", m_Direction);
    f("m_InverseEnabledVisible", m_InverseEnabledVisible)("m_MinValue", m_MinValue)("m_WholeNumbers", m_WholeNumbers)("m_Value", m_Value);
}

// --- kinds ------------------------------------------------------------------------------------------------------------

void SceneObjectSlider::ShowPiece(size_t piece, bool filled) {
    // Either list may be shorter or have gaps; a piece can have just one of the two objects.
    if (piece < m_EnabledObjects.size() && m_EnabledObjects[piece]) m_EnabledObjects[piece]->SetActive(filled);
    if (piece < m_DisabledObjects.size() && m_DisabledObjects[piece]) m_DisabledObjects[piece]->SetActive(!filled);
}

void SceneObjectSlider::fields(Fields& f) {
    ObjectSlider::fields(f);
    f("m_EnabledObjects", m_EnabledObjects)("m_DisabledObjects", m_DisabledObjects);
}

void CanvasSlider::ShowPiece(size_t piece, bool filled) {
    // Switches enabled and not the activity of the object.
    if (piece < m_EnabledObjects.size() && m_EnabledObjects[piece]) m_EnabledObjects[piece]->enabled(filled);
    if (piece < m_DisabledObjects.size() && m_DisabledObjects[piece]) m_DisabledObjects[piece]->enabled(!filled);
}

void CanvasSlider::fields(Fields& f) {
    ObjectSlider::fields(f);
    f("m_EnabledObjects", m_EnabledObjects)("m_DisabledObjects", m_DisabledObjects);
}

void GraphicSlider::ShowPiece(size_t piece, bool filled) {
    // One graphic serves both states, and piece must be a valid index of m_Objects.
    if (m_Objects[piece]) m_Objects[piece]->colour(filled ? m_EnabledColor : m_DisabledColor);
}

void GraphicSlider::fields(Fields& f) {
    ObjectSlider::fields(f);
    f("m_Objects", m_Objects)("m_EnabledColor", m_EnabledColor)("m_DisabledColor", m_DisabledColor);
}

} // namespace game
