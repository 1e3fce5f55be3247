#include "game/race/ui/curve/UserActionReciever.h"
#include "engine/interface/canvas/Canvas.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/curve/ActionManager.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"

namespace game {

static constexpr float LeastWay = 16;                         // units of the page; a thumb trembles, and springs back after a swipe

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
    lastPosition = touch.position;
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
    const Vector2 way = touch.position - lastPosition, size = glm::abs(way);
    if (std::max(size.x, size.y) < LeastWay * Get<Area>()->canvas()->scale()) return;
    lastPosition = touch.position;
    dragDir = size.x > size.y ? (way.x > 0 ? 1 : -1) : 0;
    dragVir = size.y > size.x ? (way.y > 0 ? 1 : -1) : 0;
    if (dragDir != 0 || dragVir != 0) ActionManager::instance()->UIEvent_OnDrag(dragDir, dragVir, std::max(size.x, size.y), touch.gameTime);
}

} // namespace game
