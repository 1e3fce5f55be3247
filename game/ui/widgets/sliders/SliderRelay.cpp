#include "game/ui/widgets/sliders/SliderRelay.h"
#include "engine/interface/controls/Slider.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"

namespace game {

Ref<Slider> SliderRelay::slider() const { return m_Slider || m_SceneObjectSlider ? m_Slider : Get<Slider>(); }

Ref<SceneObjectSlider> SliderRelay::sceneObjectSlider() const {
    return m_Slider || m_SceneObjectSlider ? m_SceneObjectSlider : Get<SceneObjectSlider>();
}

float SliderRelay::value() const {
    if (const auto bar = slider()) return bar->value();
    return sceneObjectSlider() ? sceneObjectSlider()->value() : 0;
}

void SliderRelay::value(float value) {
    if (const auto bar = slider()) bar->value(value);
    if (const auto pieces = sceneObjectSlider()) pieces->value(value);
}

float SliderRelay::normalizedValue() const {
    if (const auto bar = slider()) return bar->normalized();
    return sceneObjectSlider() ? sceneObjectSlider()->normalizedValue() : 0;
}

void SliderRelay::normalizedValue(float part) {
    if (const auto bar = slider()) bar->normalized(part);
    if (const auto pieces = sceneObjectSlider()) pieces->normalizedValue(part);
}

float SliderRelay::minValue() const {
    if (const auto bar = slider()) return bar->least();
    return sceneObjectSlider() ? sceneObjectSlider()->minValue() : 0;
}

float SliderRelay::maxValue() const {
    if (const auto bar = slider()) return bar->most();
    return sceneObjectSlider() ? sceneObjectSlider()->maxValue() : 0;
}

void SliderRelay::Range(float least, float most) {
    if (const auto bar = slider()) bar->Range(least, most);
    if (const auto pieces = sceneObjectSlider()) {
        pieces->minValue(least);
        pieces->maxValue(most);
    }
}

bool SliderRelay::wholeNumbers() const {
    if (const auto bar = slider()) return bar->wholeNumbers();
    return sceneObjectSlider() && sceneObjectSlider()->wholeNumbers();
}

void SliderRelay::wholeNumbers(bool on) {
    if (const auto bar = slider()) bar->wholeNumbers(on);
    if (const auto pieces = sceneObjectSlider()) pieces->wholeNumbers(on);
}

void SliderRelay::fields(Fields& f) {
    Component::fields(f);
    f("m_Slider", m_Slider)("m_SceneObjectSlider", m_SceneObjectSlider);
}

} // namespace game
