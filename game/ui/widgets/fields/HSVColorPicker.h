#pragma once
#include "engine/interface/controls/Slider.h"
#include "game/foundation/Game.h"

namespace game {

/// Chooses a colour: a field for saturation and value, beside it a slider for the hue.
class HSVColorPicker : public Selectable {
public:
    /// Which runs to the right and which upwards; inverse: both from the other end.
    enum class Direction { SaturationValue, ValueSaturation, InverseSaturationValue, InverseValueSaturation };

    Signal<float, float, float> onValueChangedHSV;
    Signal<Colour> onValueChangedRGB;                         // follows the other one

    Colour rgbColor() const;
    void rgbColor(Colour colour);
    // 0..1
    float hue() const { return m_Hue; }
    void hue(float hue) { Set(hue, m_Saturation, m_Value); }
    float saturation() const { return m_Saturation; }
    void saturation(float saturation) { Set(m_Hue, saturation, m_Value); }
    float value() const { return m_Value; }
    void value(float value) { Set(m_Hue, m_Saturation, value); }
    void Set(float hue, float saturation, float value, bool sendCallback = true);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override;
    bool takesDrags() const override { return true; }
    bool dragsAtOnce() const override { return true; }
    void OnPress(const TouchEvent& event) override;
    void OnDrag(const TouchEvent& event) override;
    /// In steps of a tenth; it never hands the selection on.
    bool OnArrow(engine::Direction direction) override;
    void fields(Fields& f) override;

private:
    bool isInverse() const { return m_SaturationValueDirection >= Direction::InverseSaturationValue; }
    bool isXSaturation() const {
        return m_SaturationValueDirection == Direction::SaturationValue || m_SaturationValueDirection == Direction::InverseSaturationValue;
    }
    void UpdateDrag(const TouchEvent& event);
    void UpdateVisuals();
    /// `x` and `y` of the field, 0..1.
    void SetPlace(Vector2 place);
    Vector2 Place() const;

    Ref<Area> m_FillSaturationValueRect, m_HandleSaturationValueRect;
    Ref<Slider> m_HueSlider;
    Ref<Graphic> m_HueGraphic;                                // lies below the shades of the field, in the pure hue
    Direction m_SaturationValueDirection = Direction::SaturationValue;
    float m_Hue = 0, m_Saturation = 0, m_Value = 1;
    ListenerToken m_HueListener;
};
constexpr std::array<std::string_view, 4> EnumWords(HSVColorPicker::Direction) {
    return {"saturation-value", "value-saturation", "inverse-saturation-value", "inverse-value-saturation"};
}

} // namespace game
