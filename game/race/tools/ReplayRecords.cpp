/*
 * Records what the player's car does as a list of entries, each stamped with the length driven so
 * far, and lets the rival's car do the same at the same lengths. The recorder's Track methods
 * append entries; the player reads such a list from JSON, drops what it could not play, then walks
 * the rest in a frame routine. Init has to come before that routine, or there is nothing to play.
 * Apart from this, a third component turns the state of the player's car into text lines at a step
 * interval.
 */
#include "game/race/tools/ReplayRecords.h"
#include "engine/core/Scenes.h"
#include "engine/data/JsonText.h"
#include "engine/values/Format.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

// The least counts match what Play reads by index for each kind, so a kind that comes to read one
// more value must ask for it here too. Surplus values are accepted.
bool ActionDataEntry::isComplete() const {
    switch (replayEventType) {
    case ReplayEventType::initialBoost: return parameters.size() >= 3;
    case ReplayEventType::skillMaxSpeedUp: return parameters.size() >= 2;
    case ReplayEventType::otogeSpeedUp:
    case ReplayEventType::skillSpeedUp: return !parameters.empty();
    case ReplayEventType::cinematicsOn:
    case ReplayEventType::cinematicsOff: return true;
    }
    return false;                                             // a number that is no kind
}

void ActionDataEntry::fields(Fields& f) { f("raceProgress", raceProgress)("replayEventType", replayEventType)("parameters", parameters); }

void BasicCarData::fields(Fields& f) { f("maxCarSpeed", maxCarSpeed)("carAcceleration", carAcceleration)("recordTime", recordTime); }

// --------------------------------------------------------------------------------------------------------- recording

static float Passed() { return PlayerCarManager::instance()->lengthPassed; }
static float RaceTime() { return LevelGameManager::instance()->raceTime(); }

void CarReplayRecorder::TrackInitialBoost(float speed, float accelRate, float accelTime) {
    // Progress 0 is reached as soon as a replay begins, so the boost plays without waiting. The
    // values keep the order in which Play hands them to DoBoostStart.
    m_ActionSequence.push_back({0, ReplayEventType::initialBoost, {speed, accelRate, accelTime}});
}

void CarReplayRecorder::TrackPlayerAction(ActionPerformance actionPerf) {
    // Parameters are floats, so the grade is stored as its number and Play casts it back to the
    // enum.
    const float grade = float(actionPerf);
    const auto car = PlayerCarManager::instance();
    m_ActionSequence.push_back({Passed(), ReplayEventType::otogeSpeedUp, {grade}});
    recordLog += Format(" - REC otogeSpeedUp: Action Value : {0}  Point : {1}   Time : {2}  Speed : {3}/{4}\n", grade, Passed(), RaceTime(),
                        car->carSpeed(), car->MaxCarSpeed());
}

void CarReplayRecorder::TrackAgentSkillSpeedUp(float newspeed) {
    m_ActionSequence.push_back({Passed(), ReplayEventType::skillSpeedUp, {newspeed}});
    recordLog += Format(" - REC SkillSpeedUp: skillSpeedUp   Speed(US/s) -> {0}  Point : {1}   Time : {2}  Speed : {3}\n", newspeed,
                        Passed(), RaceTime(), PlayerCarManager::instance()->carSpeed());
}

void CarReplayRecorder::TrackAgentSkillMaxSpeedUp(float newAccel, float duration) {
    m_ActionSequence.push_back({Passed(), ReplayEventType::skillMaxSpeedUp, {newAccel, duration}});
}

void CarReplayRecorder::TrackCInematic(bool isOn) {
    // No values are needed: a replay waits for this place too, but then does nothing.
    m_ActionSequence.push_back({Passed(), isOn ? ReplayEventType::cinematicsOn : ReplayEventType::cinematicsOff, {}});
}

void CarReplayRecorder::SetBasicData() {
    const auto car = PlayerCarManager::instance();
    m_BasicData.maxCarSpeed = car->MaxCarSpeed();
    m_BasicData.carAcceleration = car->carAcceleration;
}

// ----------------------------------------------------------------------------------------------------------- playing

void CarReplayPlayer::OnStart() {
    KeepAcrossScenes(&object());
    replayLog.clear();
}

void CarReplayPlayer::Init(const std::string& json) {
    // A second call replaces the list; if parsing throws, the earlier entries are already gone.
    m_ActionSequence.clear();
    FromJson(json, m_ActionSequence);
    // Play indexes the values without looking at their count, which holds only because of this
    // filter.
    std::erase_if(m_ActionSequence, [](const ActionDataEntry& entry) { return !entry.isComplete(); });
}

FrameTask CarReplayPlayer::PlayReplayRoutine() {
    const auto rival = RivalCarManager::instance();
    // Zero or less leaves the rival's own value as it is.
    if (basicData.maxCarSpeed > 0) rival->ChangeMaxCarSpeed(basicData.maxCarSpeed);
    if (basicData.carAcceleration > 0) rival->carAcceleration = basicData.carAcceleration;
    for (size_t i = 0; i < m_ActionSequence.size(); ++i) {
        // Entries run in list order and are not sorted by place. With places 0, 120 and 80 the
        // third waits behind the second and plays right after it, at 120 or beyond.
        co_await Until([&] { return rival->lengthPassed >= m_ActionSequence[i].raceProgress; });
        Play(m_ActionSequence[i]);
    }
}

void CarReplayPlayer::Play(const ActionDataEntry& entry) {
    const auto rival = RivalCarManager::instance();
    const auto& values = entry.parameters;
    // Reads values[0], so it suits only kinds with at least one value. It is called after the
    // action, so the speed it logs is the one the action left.
    const auto note = [&](const char* what) {
        replayLog += Format(" Play {0}   Param : {1}   CurrentPoint : {2}   PointData : {3}  Time : {4}  Speed : {5} / {6}\n", what,
                            values[0], rival->lengthPassed, entry.raceProgress, RaceTime(), rival->carSpeed(), rival->MaxCarSpeed());
    };
    switch (entry.replayEventType) {
    case ReplayEventType::initialBoost: DoBoostStart(values[0], values[1], values[2]); break;
    case ReplayEventType::otogeSpeedUp:
        DoAction(ActionPerformance(int(values[0])));
        note("SpeedUp Otoge");
        break;
    case ReplayEventType::skillSpeedUp:
        rival->SetCarSpeed(values[0]);
        note("Skill SpeedUp");
        break;
    // Started as a routine of its own, so the entries that follow need not wait for it to finish.
    case ReplayEventType::skillMaxSpeedUp: Start(rival->MaxSpeedUp(values[0], values[1])); break;
    case ReplayEventType::cinematicsOn:
    case ReplayEventType::cinematicsOff: break;
    }
}

void CarReplayPlayer::DoBoostStart(float initSpeed, float accelRate, float accelTime) {
    RivalCarManager::instance()->SetCarSpeed(initSpeed);
    RivalCarManager::instance()->SetSpecialAcceleration(accelRate, accelTime);
}

void CarReplayPlayer::DoAction(ActionPerformance perf) { RivalCarManager::instance()->SetAccelerationDuePerformance(perf); }

void CarReplayPlayer::fields(Fields& f) {
    Component::fields(f);
    f("basicData", basicData);
}

// -------------------------------------------------------------------------------------------------------- behaviour

void CarBehaviourRecorder::OnFixedStep() {
    const auto race = LevelGameManager::instance();
    // The count goes on while the race is stopped, so lines fall on multiples of the interval:
    // with 100, on steps 0, 100 and 200; if the race is stopped at 200, the next comes at 300. The
    // lower bound of 1 keeps the modulo from dividing by zero.
    if (race && !race->isStopped && !race->IsFinised() && flameCount % std::max(recordInterval, 1) == 0) Record("regular");
    ++flameCount;
}

void CarBehaviourRecorder::Record(const std::string& runMode) {
    const auto car = PlayerCarManager::instance();
    records.push_back(Format("{0},{1},{2:F2},{3:F2},{4:F2}", runMode, RaceTime(), car->lengthPassed, car->carSpeed(), car->MaxCarSpeed()));
}

std::string CarBehaviourRecorder::GetCarBehaviourData() const {
    std::string text = "[";
    for (const std::string& record : records) text += "{" + record + "}";
    return text + "]";
}

void CarBehaviourRecorder::fields(Fields& f) {
    Component::fields(f);
    f("recordInterval", recordInterval);
}

} // namespace game
