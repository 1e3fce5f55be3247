#pragma once
#include "game/ui/widgets/motion/AnimationGUI.h"

namespace engine {
class Area;
class Label;
}

namespace game {

/// Lets a text that is too wide for its window run through it without an end. The label begins at the window's left edge; others
/// write to it as to any label.
class TextScrollAnimation : public AnimationGUIReceiver {
public:
    static constexpr float BasedSpeed = 500;                  // units for each unit of the driver's value

    void UpdateAnimation(float value) override;
    void OnDisabled() override;
    void OnAreaChanged() override { Restore(); }
    void fields(Fields& f) override;

private:
    void LayOut();
    void Restore();

    Ref<Label> m_Text;
    Ref<Area> m_Viewport;                                     // none: the own rectangle
    float m_OverrideSpeed = 1;

    std::string m_Plain, m_Shown;                             // once, and as the label shows it
    float contentWidth = 0;                                   // of the text with its separator; 0: it fits and stands still
    int loopCount = 0;                                        // of the driver's value
    float prePos = 0;
};

} // namespace game
