#pragma once
#include "engine/interface/controls/Selectable.h"

namespace engine {

enum class SliderDirection : uint8_t { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
constexpr std::array<std::string_view, 4> EnumWords(SliderDirection) {
    return {"left-to-right", "right-to-left", "bottom-to-top", "top-to-bottom"};
}

/// A number between two ends, set by touching the track. `onChanged` is raised only on a change, also by code.
class Slider : public Selectable {
public:
    Signal<float> onChanged;
    Ref<Area> handle;                                         // its anchors follow the value
    Ref<Area> filling;                                        // reaches from the beginning to the value

    float value() const { return m_Value; }
    void value(float value);
    float normalized() const;                                 // 0..1
    void normalized(float part);
    float least() const { return m_Least; }
    float most() const { return m_Most; }
    void Range(float least, float most);                      // the value is clamped
    bool wholeNumbers() const { return m_WholeNumbers; }      // halves to even
    void wholeNumbers(bool on);

    bool takesDrags() const override { return true; }
    bool dragsAtOnce() const override { return true; }
    void OnPress(const TouchEvent& event) override;
    void OnDrag(const TouchEvent& event) override;
    bool OnArrow(Direction direction) override;
    void OnCreated() override { Show(); }
    void OnAnimationApplied() override;
    void fields(Fields& f) override;

protected:
    bool isVertical() const { return m_Direction >= SliderDirection::BottomToTop; }
    bool isReversed() const { return m_Direction == SliderDirection::RightToLeft || m_Direction == SliderDirection::TopToBottom; }
    /// Where a finger is along the track, 0..1.
    float PartAt(const TouchEvent& event) const;
    virtual void Show();

private:
    float Fit(float value) const;
    float m_Value = 0, m_Least = 0, m_Most = 1;
    bool m_WholeNumbers = false;
    SliderDirection m_Direction = SliderDirection::LeftToRight;
};

/// A slider whose handle shows how much of something is in view.
class ScrollBar : public Slider {
public:
    float size() const { return m_Size; }                     // 0..1 of the track
    void size(float size);
    void fields(Fields& f) override;

protected:
    void Show() override;

private:
    float m_Size = 0.2f;
};

} // namespace engine
