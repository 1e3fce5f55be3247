#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Slider;
}

namespace game {

class SceneObjectSlider;

/// Sets the gauge of a row, whether its template has one that stretches or one made of pieces. Reads 0 without any.
class SliderRelay : public Component {
public:
    float value() const;
    void value(float value);
    float normalizedValue() const;
    void normalizedValue(float part);
    float minValue() const;
    float maxValue() const;
    void Range(float least, float most);
    bool wholeNumbers() const;
    void wholeNumbers(bool on);

    Ref<Slider> slider() const;
    Ref<SceneObjectSlider> sceneObjectSlider() const;

    void fields(Fields& f) override;

private:
    // Both none: those on the own object.
    Ref<Slider> m_Slider;
    Ref<SceneObjectSlider> m_SceneObjectSlider;
};

} // namespace game
