#include "game/race/ui/curve/UserActionReciever.h"
#include "engine/interface/canvas/Canvas.h"
#include "game/race/ui/curve/ActionManager.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"

namespace game {

// A thumb trembles, swings in a bow and springs back before it lifts: a swipe begins after some way, and another one without lifting
// needs more, clearly along an axis. In units of the page.
static constexpr float LeastWay = 24, LeastTurn = 56, Clearly = 1.7f;
static constexpr double LongestStep = 0.2;                    // seconds for the least way; what is slower only rests on the glass

void UserActionReciever::OnCreated() {
    if (instance().get() != this) Destroy(this);
}

/// The first finger or the mouse.
bool UserActionReciever::IsValidTouch(const TouchEvent& touch) { return touch.finger == 0 || touch.finger == -1; }

void UserActionReciever::OnPress(const TouchEvent& touch) {
    if (!IsValidTouch(touch)) return;
    pressTime = touch.gameTime;
    isPointerDown = true;
    dragDir = dragVir = 0;
    BeginStep(touch);
    ActionManager::instance()->UIEvent_UserActionTouch(touch.position);
}

void UserActionReciever::OnRelease(const TouchEvent& touch) {
    if (!IsValidTouch(touch)) return;
    releaseTime = touch.gameTime;
    isPointerDown = false;
    ActionManager::instance()->UIEvent_OnUntouch();
}

void UserActionReciever::OnDrag(const TouchEvent& touch) {
    if (!IsValidTouch(touch)) return;
    if (const auto ui = LevelUIManager::instance()) ui->HUD->MoveInformationView(touch.position);
    const Vector2 way = (touch.position - lastPosition) / Get<Area>()->canvas()->scale(), size = glm::abs(way);
    const float far = std::max(size.x, size.y), aside = std::min(size.x, size.y);
    if (touch.time - stepTime > LongestStep) {
        dragDir = dragVir = 0;
        if (far < LeastWay) BeginStep(touch);
    }
    if (far < LeastWay || far == aside) return;

    const int right = size.x > size.y ? (way.x > 0 ? 1 : -1) : 0, up = size.y > size.x ? (way.y > 0 ? 1 : -1) : 0;
    const bool isFirst = dragDir == 0 && dragVir == 0, goesOn = right == dragDir && up == dragVir;
    if (!isFirst && !goesOn && (far < LeastTurn || far < Clearly * aside)) return;
    BeginStep(touch);
    dragDir = right;
    dragVir = up;
    ActionManager::instance()->UIEvent_OnDrag(right, up, far, touch.gameTime);
}

void UserActionReciever::BeginStep(const TouchEvent& touch) {
    lastPosition = touch.position;
    stepTime = touch.time;
}

} // namespace game
