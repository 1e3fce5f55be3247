#include "game/ui/widgets/sliders/StepSlider.h"
#include "engine/values/Numbers.h"

namespace game {

void StepSlider::OnPress(const TouchEvent& event) {
    const float steps = most() - least(), part = Clamp01(float(Round(PartAt(event) * steps)) / steps);
    handle->anchorMin({part, handle->anchorMin().y});
    handle->anchorMax({part, handle->anchorMax().y});
    Selectable::OnPress(event);
}

} // namespace game
