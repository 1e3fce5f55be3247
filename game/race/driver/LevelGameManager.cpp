/*
 * Runs the race from GO to the goal and keeps its clock. RaceStart sets the zero of the clock and
 * moves both cars; RaceLoop then updates progress, checks the clock and reports arrivals to Goal,
 * until DoRaceFinished ends it. The time is read through raceTime, which also stores it, so that
 * StopTime can freeze it and StopTimeAtGoal can set it back. A pause saves the time scale and
 * whether the clock stood, and SetTimeScale writes to the saved scale meanwhile; both go by
 * isPause.
 */
#include "game/race/driver/LevelGameManager.h"
#include "engine/data/JsonNode.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/course/PlayerRoute.h"
#include "game/race/driver/FlickGameManager.h"
#include "game/race/driver/RaceTutorial.h"
#include "game/race/tools/SendRaceData.h"
#include "game/ui/screens/Menu_Tap_Effect.h"

namespace game {

LevelGameManager::LevelGameManager() = default;
LevelGameManager::~LevelGameManager() = default;

// ---------------------------------------------------------------------------------------------------------- the race

IRaceUI& LevelGameManager::ui() const {
    static IRaceUI none;
    return m_UI ? *m_UI : none;
}

Ref<StageMaster> LevelGameManager::currentStageMaster() const {
    return currentData() ? MasterDataManager::stages()[currentData()->currentStageData] : nullptr;
}

std::vector<AttributeType> LevelGameManager::GetCourseAttributes() const {
    return courseMaster ? courseMaster->attributes() : std::vector<AttributeType>();
}

float LevelGameManager::GetDifficultySettingTime() const { return currentData()->raceParameters->raceLevel().bronzeGoalTime(); }

float LevelGameManager::carSpeed() const {
    const auto player = PlayerCarManager::instance();
    return player ? player->carSpeed() : 0;
}

float LevelGameManager::VehicularGap() const {
    const auto player = PlayerCarManager::instance();
    const auto rival = RivalCarManager::instance();
    return player && rival ? player->lengthPassed - rival->lengthPassed : 0;
}

LevelGameManager::RaceDivision LevelGameManager::GetCurrentDivision() const {
    const auto player = PlayerCarManager::instance();
    if (!player) return RaceDivision::Start;
    // The later division is asked first, since who has passed two thirds has passed one third as
    // well. With a racelength of 900 the steps lie near 599 and 300.
    if (player->lengthPassed > racelength * 0.666f) return RaceDivision::LaterStage;
    if (player->lengthPassed > racelength * 0.333f) return RaceDivision::MiddleStage;
    return player->accelManager()->IsCarStarted() ? RaceDivision::FirstStage : RaceDivision::Start;
}

// A negative value drains. Both ends hold: with a maxEnergy of 16, 15 plus 3 stays at 16.
void LevelGameManager::ReplenishEnergy(float value) { _energy = std::clamp(_energy + value, 0.f, maxEnergy); }

void LevelGameManager::AgentSkillAddBonusSpeed(float speed) { PlayerCarManager::instance()->SetCarSpeed(carSpeed() + speed); }

void LevelGameManager::MaxSpeedUp(float maxSpeedIncrease, float validTime, const Ref<SceneObject>& effect) {
    Start(PlayerCarManager::instance()->MaxSpeedUp(maxSpeedIncrease, validTime, effect));
}

void LevelGameManager::SetPlayerCarAtRivalCarPosition() {
    PlayerCarManager::instance()->lengthPassed = RivalCarManager::instance()->lengthPassed;
}

// Down to whole tens, so that the goal does not lie behind the route's end: 1234.5 becomes 1230.
void LevelGameManager::AutoScaleRaceLength() { racelength = std::floor(PlayerRoute::instance()->GetFullLength() * 0.1f) * 10; }

/// Through the loader: what is left of the course is closed by then.
void LevelGameManager::RestartRace() { ScreenTransition::LoadScene("Race_StageLoader"); }

// ------------------------------------------------------------------------------------------------------- from GO to goal

void LevelGameManager::RaceStart(float accelRate, float accelTime) {
    _raceStartTime = Time().sinceScene();
    isStopped = false;
    const auto player = PlayerCarManager::instance();
    player->MoveCar();
    Start(player->CarBoxMovingRoutine());
    if (const auto rival = RivalCarManager::instance()) {
        rival->MoveCar();
        Start(rival->CarBoxMovingRoutine());
    }
    isOnStraight = true;
    if (agentSkillManager) agentSkillManager->StartOnStraightSkills();
    if (accelRate != 0 && accelTime > 0) Start(player->AccelUpBonusTime(accelRate, accelTime));
    player->StartDash();
}

FrameTask LevelGameManager::RaceLoop() {
    const auto player = PlayerCarManager::instance();
    while (!isRaceFinished) {
        co_await Until([this] { return !isPause; });          // nobody arrives behind the pause menu
        UpdateProgress();
        // Comes before StopTimeAtGoal, which sets the time back; the other way round that step
        // would be recorded as a paradox.
        CheckClock();
        if (player->isCarReachedFinish()) {
            StopTimeAtGoal();
            // The clock stands by now, so the tutorial's wait costs the player no time; without
            // this line, leaving the window meanwhile could still open the pause menu.
            onApplicationPauseAutoPause = false;
            if (StatusDataBase::isTutorial()) co_await ui().CallBackTutorialSettings(10);
            Goal(1);
        }
        if (raceTime() >= _raceFinishTime) Goal(2);
        if (!isStopped) CheckOverwork();
        co_await NextFrame();
    }
}

void LevelGameManager::UpdateProgress() {
    const auto update = [this](AbstractCarManager* car) { return car ? car->raceProgress = car->lengthPassed * inversedRaceLength : 0; };
    const float player = update(PlayerCarManager::instance().get()), rival = update(RivalCarManager::instance().get());
    ui().hudView().SetRaceProgress(player, rival);
}

void LevelGameManager::CheckOverwork() {
    const auto player = PlayerCarManager::instance();
    const bool isTooHot = player->temperature >= player->overworkTemperature;
    // Skills hear of changes alone, not of the state in each frame. In a curve a change is held
    // back and noticed after it, if it still applies.
    if (player->intoCurve || isTooHot == isOverwork) return;
    isOverwork = isTooHot;
    if (!agentSkillManager) return;
    if (isOverwork) agentSkillManager->StartOverworkSkills();
    else agentSkillManager->FinishOverworkSkills();
}

/// The clock stops at the moment in which the car crossed the line, which was in the last frame: in this one it has not moved yet. What
/// the clock does not show, less than a hundredth, counts for nobody: equal times are equal.
void LevelGameManager::StopTimeAtGoal() {
    StopTime();
    const auto player = PlayerCarManager::instance();
    const float beyond = player->lengthPassed - racelength;
    // With a clock of 50.025, a frame of 0.02 and 0.5 units beyond the line at speed 50, 0.03 is
    // taken off, and 49.995 becomes 49.99. A standing car has no speed to divide by, so the frame
    // alone is taken off.
    const float since = Time().frame() + (player->carSpeed() > 0 ? beyond / player->carSpeed() : 0);
    _raceTime = std::floor(std::max(0.f, _raceTime - since) * 100) / 100;
}

/// Also within one frame the times decide, not who is noticed first. Who has the rival's own time has won.
void LevelGameManager::Goal(int num) {
    const auto rival = RivalCarManager::instance();
    // RaceLoop reports the rival again in each frame after its time is up; the tests for 0 let
    // only the first arrival of each car through.
    if (num == 1 && playerTime == 0) {
        playerTime = raceTime();
        DoRaceFinished(rivalTime == 0 || playerTime <= _raceFinishTime);
        if (PlayerCarManager::instance()->isOverheat) ui().hudView().DisplayOverheatMark(false);
        if (rival) Start(FollowRivalToGoal());
    } else if (num == 2 && rivalTime == 0) {
        rivalTime = raceTime();
        if (rival) rival->CrossLine();
    }
}

void LevelGameManager::DoRaceFinished(bool isWin) {
    const auto player = PlayerCarManager::instance();
    // Keeps the time that StopTimeAtGoal has set, as a stopped clock is not read anew.
    StopTime();
    DropFlickGame();
    player->accelManager()->SetEnable(false);                 // the thumb is still on the pedal
    player->StopCar();
    ui().UIEvent_RaceFinished(isWin);
    ui().hudView().HideInformationView();
    Menu_Tap_Effect::isEnabled(true);
    isRaceFinished = true;
}

// Takes over the rival's progress, as RaceLoop ends with the player's arrival. The rival is looked
// up anew in each frame, so the task also ends when it is gone.
FrameTask LevelGameManager::FollowRivalToGoal() {
    while (const auto rival = RivalCarManager::instance()) {
        rival->raceProgress = rival->lengthPassed * inversedRaceLength;
        if (rival->isCarReachedFinish()) {
            rival->StopCar();
            break;
        }
        co_await NextFrame();
    }
}

// --------------------------------------------------------------------------------------------------------- the clock

float LevelGameManager::raceTime() {
    if (!isStopped) _raceTime = float(Time().sinceScene() - _raceStartTime);
    return _raceTime;
}

void LevelGameManager::StopTime() {
    // Read while the clock still runs; otherwise the time of the last reading would be kept, not
    // that of the stop.
    raceTime();
    isStopped = true;
}

void LevelGameManager::CheckClock() {
    const float now = raceTime();
    // A stopped clock may repeat a time, a running one may not; a step back is recorded in both
    // cases.
    if (now < lastTime || (!isStopped && now == lastTime)) RecordParadoxLog(lastTime, now);
    lastTime = now;
}

void LevelGameManager::RecordParadoxLog(float last, float current) {
    JsonNode record = JsonNode::EmptyObject();
    record.Set("last", ToText(last));
    record.Set("current", ToText(current));
    record.Set("isStopped", isStopped ? "true" : "false");
    timeParadox.push_back(record.Text());
}

std::string LevelGameManager::GetParadoxLog() const {
    JsonNode log = JsonNode::EmptyList();
    // Each record is JSON text already and goes in as a text, so a reader has to parse twice.
    for (const std::string& record : timeParadox) log.Add(record);
    return log.Text();
}

static PerRun<float> usualTimeScale = 1.f, usualFixedStep = 0.02f;

float LevelGameManager::normalTimeScale() { return *usualTimeScale; }

void LevelGameManager::InitializeTimeScale() {
    *usualTimeScale = Time().scale();
    *usualFixedStep = Time().fixedStep();
}

void LevelGameManager::SetTimeScale(float timeScale) {
    // Zero, negative and non-finite values give the usual scale, so they cannot halt time;
    // OnPauseEvent does that on the clock itself.
    const float scale = std::isfinite(timeScale) && timeScale > 0 ? std::clamp(timeScale, 0.01f, 100.f) : *usualTimeScale;
    const auto race = instance();
    if (race && race->isPause) race->timeScaleB4Pause = scale;            // a bend may end in the very frame of the pause
    else Time().scale(scale);
    // At scale 0.3 a usual step of 0.02 becomes 0.006, which is 50 steps in a real second, as
    // before.
    Time().fixedStep(*usualFixedStep * scale);
}

void LevelGameManager::OnPauseEvent() {
    // A second pause would save the scale 0 and the stopped clock as the state to return to.
    if (isPause || isRaceFinished) return;
    isPause = true;
    m_WasStopped = isStopped;                                 // before GO it stands
    StopTime();
    timeScaleB4Pause = Time().scale();
    Time().scale(0);
    Menu_Tap_Effect::isEnabled(true);
    ui().ShowPauseMenu([race = Ref<LevelGameManager>(this)](bool isSurrender) {
        if (race) race->LeavePause(isSurrender);
    });
}

void LevelGameManager::LeavePause(bool isSurrender) {
    // Giving up leaves isPause set and time standing; OnDestroyed puts both right.
    if (isSurrender) {
        ui().SetRaceResult(false, true);
        return ui().UIEvent_ExitRace();
    }
    OffPauseEvent();
    // Only after OffPauseEvent, since OnPauseEvent returns at once while isPause is set. The flag
    // is cleared first, so the menu comes back once.
    if (std::exchange(m_HasLeftMenu, false)) OnPauseEvent();
}

void LevelGameManager::OffPauseEvent() {
    Menu_Tap_Effect::isEnabled(false);
    isStopped = m_WasStopped;
    // SetTimeScale may have changed the saved scale during the pause. A saved 0 gives way to 1, or
    // time would stay still.
    Time().scale(timeScaleB4Pause > 0 ? timeScaleB4Pause : 1);
    isPause = false;
}

/// While the navigator speaks, time stands still already; coming back from the menu, it would run on below the words.
void LevelGameManager::OnPause(bool paused) {
    // Set by leaving with the menu open and cleared by coming back, so it counts just when the
    // menu is closed in between.
    m_HasLeftMenu = paused && isPause;
    if (paused && onApplicationPauseAutoPause && Time().scale() > 0) OnPauseEvent();
}

void LevelGameManager::OnDestroyed() {
    isPause = false;                                          // who gives up leaves with the menu open
    // With isPause still set, this could end up in timeScaleB4Pause alone, and the clock would
    // stay at 0 after the race. The fixed step goes back to its usual length too.
    SetTimeScale(1);
    Menu_Tap_Effect::isEnabled(true);                         // also when a fault has led out of the race
}

// ------------------------------------------------------------------------------------------------ shots on the course

void LevelGameManager::StartCinematics() {
    if (StatusDataBase::isTutorial()) Start(ui().CallBackTutorialSettings(100));
}

void LevelGameManager::EndCinematics() {
    if (status() && status()->savedata->playerState.tutorialState() == TutorialState::PlayRacePhase)
        Start(RaceTutorial::Tell(&RaceTutorial::agentSkillActive));
}

void LevelGameManager::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    f("agentSkillManager", agentSkillManager)("driftMark", driftMark)("rivalDataMode", rivalDataMode);
    f("straitLength", straitLength)("curveInMarkPosition", curveInMarkPosition)("curveOutMarkPosition", curveOutMarkPosition);
    f("rewardReceivingTime", rewardReceivingTime)("decelerationDownRate", decelerationDownRate)("maxEnergy", maxEnergy);
}

} // namespace game
