#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
}

namespace game::RayCastController {

// For every button and image that there is, whatever screen it belongs to.
void ButtonAllEnableOff();
void ButtonAllEnableOn();
/// Touches go through images to what lies behind them.
void ImageAllRayCastOff();
void ImageAllRayCastOn();

/// Whether the finger came down or went up in this frame.
enum class ButtonCondition : int { neutral, push, pull };
ButtonCondition buttonCondition();

/// The button can be pressed once more only.
void OnePushRock(const Ref<Button>& button);

} // namespace game::RayCastController
