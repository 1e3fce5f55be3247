/*
 * Keeps a number between two ends and turns it into anchors for the handle and the filling.
 * Touches, drags and arrow keys all come down to the setter `value`, which fits the number, stores
 * it, shows it and then raises the signal. `PartAt` goes the other way, from a finger to a part of
 * the track. The scroll bar overrides the showing, so that its handle covers a stretch.
 */
#include "engine/interface/controls/Slider.h"
#include "engine/values/Numbers.h"

namespace engine {

void Slider::fields(Fields& f) {
    Selectable::fields(f);
    f("value", m_Value)("least", m_Least)("most", m_Most)("wholeNumbers", m_WholeNumbers)("direction", m_Direction);
    f("handle", handle)("filling", filling)("onChanged", onChanged);
}

float Slider::Fit(float value) const {
    // `std::clamp` needs ends in order; with 5 as the least and 3 as the most, the outcome is 5.
    value = std::clamp(value, m_Least, std::max(m_Least, m_Most));
    return m_WholeNumbers ? float(Round(value)) : value;
}

void Slider::value(float value) {
    const float fitting = Fit(value);
    if (fitting == m_Value) return;
    m_Value = fitting;
    Show();
    onChanged.Raise(m_Value);
}

float Slider::normalized() const { return InverseLerp(m_Least, m_Most, m_Value); }
void Slider::normalized(float part) { value(Lerp(m_Least, m_Most, part)); }

void Slider::Range(float least, float most) {
    m_Least = least;
    m_Most = most;
    value(m_Value);
    // Needed even if the value stayed: 5 lies at 0.5 of 0..10, but at 0.25 of 0..20.
    Show();
}

void Slider::wholeNumbers(bool on) {
    m_WholeNumbers = on;
    value(m_Value);
}

float Slider::PartAt(const TouchEvent& event) const {
    const Ref<Area> track = handle && handle->parentArea() ? handle->parentArea() : Get<Area>();
    const auto point = track->ScreenToLocal(event.position, event.camera);
    // Without a point on the track, the slider stays at its present part.
    if (!point) return normalized();
    const Rect rect = track->rect();
    const float part = isVertical() ? InverseLerp(rect.y, rect.top(), point->y) : InverseLerp(rect.x, rect.right(), point->x);
    return isReversed() ? 1 - part : part;
}

void Slider::OnPress(const TouchEvent& event) {
    Selectable::OnPress(event);
    normalized(PartAt(event));
}
void Slider::OnDrag(const TouchEvent& event) { normalized(PartAt(event)); }

bool Slider::OnArrow(Direction direction) {
    // An arrow across the track is refused, so that it can move the selection to a neighbour.
    if ((direction >= Direction::Up) != isVertical()) return false;
    const bool forward = (direction == Direction::Right || direction == Direction::Up) != isReversed();
    const float step = m_WholeNumbers ? 1 : (m_Most - m_Least) / 10;
    value(m_Value + (forward ? step : -step));
    return true;
}

void Slider::OnAnimationApplied() {
    Selectable::OnAnimationApplied();
    Show();
}

/// Lays an area over a part of its parent along the slider's way.
static void Span(const Ref<Area>& area, bool vertical, float from, float to) {
    Vector2 low = area->anchorMin(), high = area->anchorMax();
    low[vertical] = from;
    high[vertical] = to;
    area->anchorMin(low);
    area->anchorMax(high);
}

void Slider::Show() {
    const float part = isReversed() ? 1 - normalized() : normalized();
    if (handle) Span(handle, isVertical(), part, part);
    // Running right to left at 0.25, the handle stands at 0.75 and the filling covers 0.75 to 1.
    if (filling) Span(filling, isVertical(), isReversed() ? part : 0, isReversed() ? 1 : part);
}

void ScrollBar::fields(Fields& f) {
    Slider::fields(f);
    f("size", m_Size);
}
void ScrollBar::size(float size) {
    m_Size = Clamp01(size);
    Show();
}
void ScrollBar::Show() {
    // The handle travels only over what its size leaves free: size 0.2 at value 0.5 covers 0.4 to
    // 0.6.
    const float start = (isReversed() ? 1 - normalized() : normalized()) * (1 - m_Size);
    if (handle) Span(handle, isVertical(), start, start + m_Size);
}

} // namespace engine
