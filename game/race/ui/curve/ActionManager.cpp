/*
 * Turns finger input into accelerator presses and curve answers, and keeps track of the action
 * mark being passed. Touch and release go to the car's accelerator; a drag becomes at most one
 * answer per gesture, which the race manager judges. Marks enter as current and move to previous
 * when left, and the effects of a judgement play on the previous one. So NullTheMark has to run
 * before PlayPerfomanceFXes for the effects to reach the mark just answered.
 */
#include "game/race/ui/curve/ActionManager.h"
#include "engine/core/Clock.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/curve/UserActionReciever.h"
#include "game/race/ui/hud/UI_HUD.h"
#include "game/race/ui/LevelUIManager.h"
#include "game/race/ui/marks/ActionBox.h"
#include "game/race/ui/marks/UIElement_HitZone.h"

namespace game {

static constexpr double gestureBreak = 0.2;                   // real seconds without a movement

static Ref<UI_HUD> Hud() {
    const auto ui = LevelUIManager::instance();
    return ui ? ui->HUD : nullptr;
}

// --- the finger -----------------------------------------------------------------------------------------------------

void ActionManager::UIEvent_UserActionTouch(Vector2 position) {
    const auto player = PlayerCarManager::instance();
    if (!player) return;
    // The press is passed on even when the car is overheated; only the information view then stays
    // where it is.
    player->accelManager()->OnPressAccelerator();
    if (const auto hud = Hud(); hud && !player->isOverheat) hud->MoveInformationView(position);
}

void ActionManager::UIEvent_OnUntouch() {
    if (const auto hud = Hud()) hud->WithholdInformationView();
    if (const auto player = PlayerCarManager::instance()) player->accelManager()->OnReleaseAccelerator();
    // Lets the next touch give an answer again, even in the same direction.
    isDetermined = false;
}

void ActionManager::UIEvent_OnDrag(int horizontalDir, int virticalDir, float, double when) {
    // Real time, so slow motion does not stretch the break between two gestures.
    const double now = Time().realNow();
    // A change of direction or a long enough pause starts a new gesture. Two drags to the right
    // 0.05 seconds apart give one answer; right and then left give two.
    if (horizontalDir != horizontalPre || virticalDir != virticalPre || now - lastActionTime > gestureBreak) isDetermined = false;
    lastActionTime = now;
    horizontalPre = horizontalDir;
    virticalPre = virticalDir;

    const auto player = PlayerCarManager::instance();
    // Returns before the gesture is marked as answered, so a swipe begun ahead of the curve can
    // still count once the car is in it.
    if (isDetermined || !player || !player->intoCurve) return;
    isDetermined = true;
    // Horizontal wins over vertical: (1, 1) is a swipe to the right, (0, 1) one upwards, and (0,
    // 0) a tap.
    const RequiredActionType answer = horizontalDir > 0   ? RequiredActionType::SwipeRight
                                      : horizontalDir < 0 ? RequiredActionType::SwipeLeft
                                      : virticalDir > 0   ? RequiredActionType::SwipeUp
                                      : virticalDir < 0   ? RequiredActionType::SwipeDown
                                                          : RequiredActionType::Tap;
    LevelGameManager::instance()->CheckInputAction(answer, when);
}

// --- action marks ---------------------------------------------------------------------------------------------------

void ActionManager::UIEvent_UserTriggerEntered(const Ref<ActionBox>& actionMark) {
    // The mark left last is ignored, so it cannot become current again when its trigger is entered
    // once more.
    if (actionMark != previousMark) currentMark = actionMark;
}

void ActionManager::UIEvent_UserTriggerExit() {
    // Read before the mark is cleared below, since its type is gone afterwards.
    if (currentMark && currentMark->requiredActionType == RequiredActionType::LongTouchEnd) isInLongTouch = false;
    NullTheMark();
}

void ActionManager::NullTheMark() {
    // Without a current mark the previous one is kept, so a second call does not lose it.
    if (!currentMark) return;
    previousMark = currentMark;
    currentMark = nullptr;
}

void ActionManager::PlayPerfomanceFXes(ActionPerformance perf) {
    if (previousMark) previousMark->UIEvent_Consume(perf);
}

void ActionManager::ResetCombo() {
    if (const auto zone = UIElement_HitZone::instance()) zone->ResetCombo();
}

ActionPerformance ActionManager::DriftTimingJudgement(float dist) {
    // Limits belong to the better grade: 15 is Perfect, 30 Great, 55 Good, and anything above 55 a
    // Miss.
    if (dist <= 15) return ActionPerformance::Perfect;
    if (dist <= 30) return ActionPerformance::Great;
    return dist <= 55 ? ActionPerformance::Good : ActionPerformance::Miss;
}

FrameTask ActionManager::ActionUIRoutine() {
    const auto ui = LevelUIManager::instance();
    if (ui) ui->isInAction = true;
    co_await ActionRoutine();
    // Keeps isInAction set for one more frame after the action has ended.
    co_await NextFrame();
    if (ui) ui->isInAction = false;
}

/// Waits a moment whether the touch becomes a swipe.
FrameTask ActionManager::ActionRoutine() {
    co_await NextFrame();
    if (!currentMark || currentMark->requiredActionType == RequiredActionType::LongTouchEnd) co_return;
    // Copied now, because the mark may be left and cleared during the wait below.
    const RequiredActionType wanted = currentMark->requiredActionType;
    const auto finger = UserActionReciever::instance();
    const auto mayBeSwipe = [&] {
        const double held = GameNow() - finger->userActionTime();
        // A still finger is waited for up to 0.05 seconds, one that already drags up to 0.1. At
        // 0.07 seconds only a dragging finger goes on waiting, and lifting it ends the wait at
        // once.
        return (held < 0.05 || (finger->dragDirection() != 0 && held < 0.1)) && finger->isTouching();
    };
    while (wanted != RequiredActionType::LongTouchStart && finger && mayBeSwipe()) co_await NextFrame();
    if (wanted == RequiredActionType::LongTouchStart) isInLongTouch = true;
}

} // namespace game
