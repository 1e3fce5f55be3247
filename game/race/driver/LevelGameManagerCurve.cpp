#include "game/gamedata/master/StageMasters.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/LevelGameManager.h"

// The game in the curves: slow motion, swipes, and the boost that they earn.

namespace game {

/// Curves beyond the end of a list have its last entry.
template <class T> static T EntryOf(const std::vector<T>& entries, int curve) {
    return entries.empty() ? T() : entries[std::min(size_t(curve), entries.size() - 1)];
}

float LevelGameManager::SpeedDownInCurve(int curve) const { return EntryOf(speedDownInCurve, curve); }

/// A fast car does not fall below its base speed.
float LevelGameManager::CurveSpeed(int curve) const {
    const float base = PlayerCarManager::instance()->BaseCarSpeed();
    const float speed = speedBeforeCurve * (1 - SpeedDownInCurve(curve) * 0.01f);
    return speedBeforeCurve >= base ? std::max(speed, base) : speed;
}

FrameTask LevelGameManager::SetIntoCurveSetting() {
    const auto player = PlayerCarManager::instance();
    if (player->isOverheat || isRaceFinished) co_return;      // it rolls through, and the next curve takes this one's entries
    player->intoCurve = true;
    isOnStraight = false;
    if (agentSkillManager) agentSkillManager->StopOnStraightSkills();
    speedBeforeCurve = player->carSpeed();
    const float speed = CurveSpeed(curveNumber);
    const auto route = PlayerRoute::instance();
    curveCostTime = route ? EntryOf(route->CurveLength(), curveNumber) / speed : 0;
    ++curveNumber;                                            // the game's own lists begin one entry further on
    player->SpeedInCurve(speed);
    player->accelManager()->gradualDownRate += decelerationDownRate;

    ICurveView& view = ui().curveView();
    view.SetActiveInputPanel(true);
    flickGameTime = EntryOf(courseMaster->flickGameTime(), curveNumber);
    isQteEnd = false;
    SetSlowTimeScale(flickGameTime);
    view.ShowPointMeter();
    qteManager->StartFrickGame(EntryOf(courseMaster->clearPoint(), curveNumber));
    view.SetActionNotes(qteManager->RequiredActions());
    m_FlickTimer = Start(FrickGameTimer());

    while (!isQteEnd) {
        co_await qteManager->StartQuickTimeEvent();
        if (isQteEnd) break;
        ui().curveView().ReloadActionNote(qteManager->ReloadAction());
        co_await Seconds(FlickGameManager::EventInterval * Time().scale());
    }
}

/// Stretches a part of the way through the curve over so many real seconds. A car that crawls in after an overheat would be sped up by
/// that, and nobody could swipe in time.
void LevelGameManager::SetSlowTimeScale(float gameTime) {
    if (curveCostTime == 0) return;
    slowTimeScale = gameTime == 0 ? 1 : std::min(1.f, curveCostTime * FlickGameManager::OccupancyRatio / gameTime);
    SetTimeScale(slowTimeScale);
}

FrameTask LevelGameManager::FrickGameTimer() {
    co_await Seconds(flickGameTime * slowTimeScale);
    qteManager->EndFrickGame();
    EndOfFlickGame();
}

void LevelGameManager::CheckInputAction(RequiredActionType input, double when) {
    const ActionPerformance performance = qteManager->QteJudgement(input, when);
    switch (performance) {
    case ActionPerformance::Perfect: AddPerfect(); break;
    case ActionPerformance::Great: AddGreat(); break;
    case ActionPerformance::Good: AddGood(); break;
    default: AddMiss();                                       // also when nothing was asked for
    }
    ui().curveView().OnFlickResult(performance, input);
    ui().curveView().SetPointMeterValue(qteManager->AchievementRatio());
}

void LevelGameManager::EndOfFlickGame() {
    currentEvaluation = qteManager->GamePerformanceIndex();
    ICurveView& view = ui().curveView();
    view.EndOfFlickGameView(currentEvaluation);
    isQteEnd = true;
    SetTimeScale(normalTimeScale());
    const auto player = PlayerCarManager::instance();
    player->intoCurve = false;
    player->SetCarSpeed(speedBeforeCurve);
    view.ClosePointMeter();
    view.SetActiveInputPanel(false);
}

/// At the goal a game that still runs ends without a grade.
void LevelGameManager::DropFlickGame() {
    if (!m_FlickTimer.running()) return;
    m_FlickTimer.Stop();
    qteManager->EndFrickGame();
    isQteEnd = true;
    SetTimeScale(normalTimeScale());
    PlayerCarManager::instance()->intoCurve = false;
    ui().curveView().ClosePointMeter();
    ui().curveView().SetActiveInputPanel(false);
}

FrameTask LevelGameManager::EndFlickGameInput(float waitTime) {
    co_await Seconds(waitTime);
    SetTimeScale(normalTimeScale());
    ui().curveView().SetActiveInputPanel(false);
}

// ------------------------------------------------------------------------------------------------- behind the curve

void LevelGameManager::EndOfInputModeOnCurve() {
    if (isOnStraight || isRaceFinished) return;
    PlayerCarManager::instance()->accelManager()->gradualDownRate -= decelerationDownRate;
    isOnStraight = true;
    if (agentSkillManager) {
        agentSkillManager->StartCurveToStraightSkills();
        agentSkillManager->StartOnStraightSkills();
        Start(agentSkillManager->StartSpeedUpAfterDrift());
    }
    StartRewardOfGame(currentEvaluation);
}

void LevelGameManager::StartRewardOfGame(FlickEvaluation rate) {
    const StageMaster& stage = *courseMaster;
    float coefficient = 0;
    nonHeatedTime = 0;
    const auto earn = [&](float boost, float seconds) {
        coefficient = boost;
        nonHeatedTime = seconds;
    };
    switch (rate) {
    case FlickEvaluation::Amazing: earn(stage.boostCoefficientTriple(), stage.nonHeatedBoostTimeTriple()); break;
    case FlickEvaluation::Awesome: earn(stage.boostCoefficientDouble(), stage.nonHeatedBoostTimeDouble()); break;
    case FlickEvaluation::Cool: earn(stage.boostCoefficientPlus(), stage.nonHeatedBoostTimePlus()); break;
    case FlickEvaluation::Good: earn(stage.boostCoefficient(), stage.nonHeatedBoostTime()); break;
    default: return;
    }
    if (coefficient <= 0 && nonHeatedTime <= 0) return;
    PlayerCarManager::instance()->StartRewardBoost(coefficient);
    Start(CheckRewardTiming());
    m_NoHeat.Stop();                                          // the end of the former one would end this one too
    m_NoHeat = Start(NonHeatedTimeBonus());
}

/// Who has not pressed the pedal by then loses the boost.
FrameTask LevelGameManager::CheckRewardTiming() {
    co_await Seconds(rewardReceivingTime);
    const auto player = PlayerCarManager::instance();
    if (!player->accelManager()->isOnPress()) player->StopRewardBoost();
}

/// Begins as soon as the pedal is down, as long as there is a boost.
FrameTask LevelGameManager::NonHeatedTimeBonus() {
    const auto player = PlayerCarManager::instance();
    while (!player->accelManager()->isOnPress()) {
        if (!player->isRewardBoost()) co_return;
        co_await NextFrame();
    }
    player->isNonHeated = true;
    co_await Seconds(nonHeatedTime + player->nonHeatedBonus);
    player->isNonHeated = false;
}

FlickEvaluation LevelGameManager::TotalJudgement() {
    if (PerfectCount() + GreatCount() + GoodCount() + MissCount() == 0) return FlickEvaluation::Poor;
    const auto [perfect, great, hit] = shares();
    if (hit >= 70 && great >= 40 && PerfectCount() > 0) currentEvaluation = FlickEvaluation::Amazing;
    else if (hit >= 70 && great >= 30) currentEvaluation = FlickEvaluation::Awesome;
    else if (hit >= 70) currentEvaluation = FlickEvaluation::Cool;
    else if (hit >= 40) currentEvaluation = FlickEvaluation::Good;
    else currentEvaluation = FlickEvaluation::Poor;
    return currentEvaluation;
}

} // namespace game
