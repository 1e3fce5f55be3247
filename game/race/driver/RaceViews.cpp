/*
 * Lends shared views that do nothing, so callers need no null check.
 */
#include "game/race/driver/RaceViews.h"

namespace game {

IRaceHUD& IRaceUI::hudView() {
    static IRaceHUD none;
    return none;
}

ICurveView& IRaceUI::curveView() {
    static ICurveView none;
    return none;
}

} // namespace game
