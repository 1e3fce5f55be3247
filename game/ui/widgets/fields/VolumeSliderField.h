#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
class Label;
class Slider;
}

namespace game {

/// A slider from 0 to 100 with a minus and a plus button.
class VolumeSliderField : public Component {
public:
    // 0..1, wherever the volume is kept.
    std::function<float()> getValue;
    std::function<void(float)> setValue;

    void Initialize(const std::string& title, const std::string& description);
    /// Reads the value anew.
    void InitializeUpdate();
    /// Since the last call.
    bool IsChangedValue();
    const Ref<Slider>& slider() const { return m_Slider; }

    void OnCreated() override;
    void fields(Fields& f) override;

private:
    void Press(float step);

    Ref<Slider> m_Slider;
    Ref<Label> m_Title, m_Description;
    Ref<Button> m_ReduceButton, m_IncreaseButton;
    float preValue = 0;
};

} // namespace game
