#pragma once
#include "game/foundation/Game.h"
#include "game/ui/widgets/fields/SliderHum.h"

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

/// How loud music and effects are. Every change is heard at once.
class VolumeSliders {
public:
    void Show();
    void Update();                                            // in every frame
    /// When no more frames follow, though a finger may still move them.
    void Hide() { m_Hum.Set(false); }
    void fields(Fields& f);

private:
    Ref<VolumeSliderField> m_Bgm, m_Se;
    SliderHum m_Hum;
};

} // namespace game
