/*
 * Switches all buttons or images that are found at the moment of the call, and helps with single
 * presses. Nothing is remembered: switching on also reaches those that were off before, and
 * objects made later are not touched.
 */
#include "game/ui/widgets/fields/RayCastController.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"

namespace game::RayCastController {

static void EnableButtons(bool on) {
    for (const auto& button : FindAll<Button>()) button->enabled(on);
}
void ButtonAllEnableOff() { EnableButtons(false); }
void ButtonAllEnableOn() { EnableButtons(true); }

static void LetImagesTakeTouches(bool on) {
    for (const auto& image : FindAll<Image>()) image->raycastTarget = on;
}
void ImageAllRayCastOff() { LetImagesTakeTouches(false); }
void ImageAllRayCastOn() { LetImagesTakeTouches(true); }

ButtonCondition buttonCondition() {
    // If the pointer went down and up within one frame, push wins.
    if (Input().pointerDown()) return ButtonCondition::push;
    return Input().pointerUp() ? ButtonCondition::pull : ButtonCondition::neutral;
}

void OnePushRock(const Ref<Button>& button) {
    // The listener stays, so a button that is enabled again takes one more press. It captures a
    // plain pointer, so the button's own signal holds no Ref to it.
    button->onClick.Add(button, [pressed = button.get()] { pressed->enabled(false); });
}

} // namespace game::RayCastController
