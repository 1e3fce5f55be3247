/*
 * Judges the swipes of a curve and adds up their points. StartFrickGame clears the score and fills
 * the queue; then, for each swipe, StartQuickTimeEvent opens the reception, QteJudgement closes it
 * with a rating, and ReloadAction moves the queue on. The flags isAccept and isEventEnd tie the
 * waiting task to the input.
 */
#include "game/race/driver/FlickGameManager.h"
#include "engine/core/Clock.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/StageMasters.h"
#include <cmath>

namespace game {

/// Without an entry for the difficulty no answer is quick enough.
static float TimeFor(const std::vector<float>& times, Difficulty difficulty) {
    return size_t(difficulty) < times.size() ? times[size_t(difficulty)] : 0;
}

FlickGameManager::FlickGameManager(const FlickGameMaster& master, Difficulty difficulty)
    : perfectReactionTime(TimeFor(master.perfectTime(), difficulty)),
      greatReactionTime(TimeFor(master.greatTime(), difficulty)),
      goodReactionTime(TimeFor(master.goodTime(), difficulty)),
      perfectPoint(master.perfectPoint()),
      greatPoint(master.greatPoint()),
      goodPoint(master.goodPoint()),
      missPercentage(master.missPercentage()),
      borderRateNormal(master.boostBorder()),
      borderRatePlus(master.boostPlusBorder()),
      borderRateDouble(master.boostDoubleBorder()),
      borderRateTriple(master.boostTripleBorder()) {}

void FlickGameManager::StartFrickGame(int point) {
    gamePoint = 0;
    isGameEnd = false;
    requiredActions.clear();
    clearPoint = point;
    // A miss scales with the curve: 0.1 of 250 points gives 25, and the sign comes from
    // missPercentage.
    missPoint = int(std::nearbyint(missPercentage * float(point)));
    for (int i = 0; i < previewCount; ++i) SetAction();
}

RequiredActionType FlickGameManager::SetAction() {
    // Leans on the enum's order, where the four swipes stand together just before Empty; a value
    // put between them could be drawn too.
    return requiredActions.emplace_back(
        RequiredActionType(Dice().Range(int(RequiredActionType::SwipeLeft), int(RequiredActionType::Empty))));
}

RequiredActionType FlickGameManager::ReloadAction() {
    // Needs a filled queue; taking one and adding one keeps its length.
    requiredActions.erase(requiredActions.begin());
    return SetAction();
}

FrameTask FlickGameManager::StartQuickTimeEvent() {
    receptionStartTime = Time().now();
    isEventEnd = false;
    isAccept = true;
    co_await Until([this] { return isGameEnd || isEventEnd; });
}

ActionPerformance FlickGameManager::QteJudgement(RequiredActionType input, double when) {
    if (!isAccept) return ActionPerformance::None;
    // Closed before judging, so a second swipe at the same sign gives None and no points, and the
    // waiting task ends after a miss too.
    isEventEnd = true;
    isAccept = false;
    const float passed = float(when - receptionStartTime);
    ActionPerformance performance = ActionPerformance::Miss;
    if (input == requiredActions.front()) {
        if (passed <= perfectReactionTime) performance = ActionPerformance::Perfect;
        else if (passed <= greatReactionTime) performance = ActionPerformance::Great;
        else if (passed <= goodReactionTime) performance = ActionPerformance::Good;
    }
    // From 20 points, a missPoint of -50 leads to 0, not -30.
    gamePoint = std::max(0, gamePoint + PointsOf(performance));
    return performance;
}

int FlickGameManager::PointsOf(ActionPerformance performance) const {
    switch (performance) {
    case ActionPerformance::Perfect: return perfectPoint;
    case ActionPerformance::Great: return greatPoint;
    case ActionPerformance::Good: return goodPoint;
    default: return missPoint;
    }
}

FlickEvaluation FlickGameManager::GamePerformanceIndex() const {
    const float ratio = AchievementRatio();
    // Highest first, as a ratio above one border is above the lower ones too: with borders 0.25,
    // 0.5, 0.75 and 1, a ratio of 0.6 is Cool.
    if (ratio >= borderRateTriple) return FlickEvaluation::Amazing;
    if (ratio >= borderRateDouble) return FlickEvaluation::Awesome;
    if (ratio >= borderRatePlus) return FlickEvaluation::Cool;
    if (ratio >= borderRateNormal) return FlickEvaluation::Good;
    return FlickEvaluation::Poor;
}

} // namespace game
