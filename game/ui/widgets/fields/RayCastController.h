#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
}

namespace game::RayCastController {

// All that the scene has, also in other windows.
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
