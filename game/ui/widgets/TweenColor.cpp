/*
 * Tweens the colour that ShownColour finds on the object; the whole colour is written, alpha
 * included.
 */
#include "game/ui/widgets/TweenColor.h"
#include "game/ui/widgets/ShownColour.h"

namespace game {

Colour TweenColor::value() const { return ShownColour::Of(object()).value_or(Colour::Black); }

void TweenColor::value(const Colour& colour) { ShownColour::Set(object(), colour); }

void TweenColor::OnTween(float factor, bool) { value(Lerp(from, to, factor)); }

} // namespace game
