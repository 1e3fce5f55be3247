/*
 * Steps an alpha between two values, in the object's canvas group if it has one, else in the
 * colour that ShownColour finds.
 */
#include "game/ui/widgets/TweenAlpha.h"
#include "engine/interface/CanvasGroup.h"
#include "engine/values/Numbers.h"
#include "game/ui/widgets/ShownColour.h"

namespace game {

float TweenAlpha::value() const {
    if (const auto group = Get<CanvasGroup>()) return group->alpha;
    const auto colour = ShownColour::Of(object());
    return colour ? colour->a : 1;
}

void TweenAlpha::value(const float& alpha) {
    // Without a group the present colour is read first, so that red, green and blue survive the
    // write.
    if (const auto group = Get<CanvasGroup>()) group->alpha = alpha;
    else if (const auto colour = ShownColour::Of(object())) ShownColour::Set(object(), colour->WithAlpha(alpha));
}

void TweenAlpha::OnTween(float factor, bool) { value(Lerp(from, to, factor)); }

} // namespace game
