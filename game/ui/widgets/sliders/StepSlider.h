#pragma once
#include "engine/interface/controls/Slider.h"
#include "game/foundation/Game.h"

namespace game {

/// Whole steps on a page that scrolls: a tap chooses one, a drag moves the page. Its handle lies on the step under the finger.
class StepSlider : public Slider {
public:
    bool takesDrags() const override { return false; }
    void OnPress(const TouchEvent& event) override;
    void OnClick(const TouchEvent& event) override { normalized(PartAt(event)); }
};

} // namespace game
