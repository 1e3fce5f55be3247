#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/master/Forward.h"
#include "game/race/driver/Actions.h"

namespace game {

/// The game in the curves: a queue of swipes, each worth the more the sooner it is answered. Times are game time, so slow motion
/// gives the player longer.
class FlickGameManager {
public:
    FlickGameManager(const FlickGameMaster& master, Difficulty difficulty);

    static constexpr float OccupancyRatio = 0.6f;             // share of the way through the curve that the game stretches over
    static constexpr float EventInterval = 0.1f;              // real seconds between two swipes
    static constexpr int previewCount = 5;                    // swipes that are shown

    /// Begins a curve; `point` makes it amazing.
    void StartFrickGame(int point);
    void EndFrickGame() { isGameEnd = true; }

    /// Waits for the answer to the first swipe in the queue, or for the end of the game.
    FrameTask StartQuickTimeEvent();
    /// `None` while nothing is asked for.
    ActionPerformance QteJudgement(RequiredActionType input, double when);

    /// One more swipe at the end of the queue.
    RequiredActionType SetAction();
    /// The same, in place of the first.
    RequiredActionType ReloadAction();
    const std::vector<RequiredActionType>& RequiredActions() const { return requiredActions; }

    int points() const { return gamePoint; }
    /// Share of the points that make the curve amazing.
    float AchievementRatio() const { return float(gamePoint) / float(clearPoint); }
    FlickEvaluation GamePerformanceIndex() const;

private:
    int PointsOf(ActionPerformance performance) const;

    // Seconds from the sign to the swipe.
    float perfectReactionTime, greatReactionTime, goodReactionTime;
    int perfectPoint, greatPoint, goodPoint;
    float missPercentage;                                     // of the points that make the curve amazing
    float borderRateNormal, borderRatePlus, borderRateDouble, borderRateTriple;

    int gamePoint = 0;
    int missPoint = 0;
    int clearPoint = 1;                                       // make the curve amazing
    double receptionStartTime = 0;
    bool isGameEnd = false;
    bool isEventEnd = false;                                  // the swipe was answered
    bool isAccept = false;                                    // a swipe waits for its answer
    std::vector<RequiredActionType> requiredActions;
};

} // namespace game
