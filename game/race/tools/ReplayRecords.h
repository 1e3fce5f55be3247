#pragma once
#include "game/foundation/Game.h"
#include "game/race/driver/Actions.h"

namespace game {

/// What happened on a way through a course. Stored as numbers: each keeps its own for ever.
enum class ReplayEventType : int {
    initialBoost,                                             // start speed, acceleration rate, its seconds
    cinematicsOn,
    cinematicsOff,
    otogeSpeedUp,                                             // grade of a swipe
    skillSpeedUp,                                             // new speed
    skillMaxSpeedUp,                                          // share of the top speed, its seconds
};

struct ActionDataEntry {
    float raceProgress = 0;                                   // units from the start
    ReplayEventType replayEventType = ReplayEventType::initialBoost;
    std::vector<float> parameters;

    /// Whether it is of a known kind and has all that this kind needs.
    bool isComplete() const;
    void fields(Fields& f);
};

struct BasicCarData {
    float maxCarSpeed = 0;                                    // 0: of the car that replays
    float carAcceleration = 0;
    float recordTime = 0;
    void fields(Fields& f);
};

/// Notes what drives the player's car forward.
class CarReplayRecorder : public Component {
public:
    void TrackInitialBoost(float speed, float accelRate, float accelTime);
    void TrackPlayerAction(ActionPerformance actionPerf);
    void TrackAgentSkillSpeedUp(float newspeed);
    void TrackAgentSkillMaxSpeedUp(float newAccel, float duration);
    void TrackCInematic(bool isOn);
    void SetBasicData();

    const std::vector<ActionDataEntry>& actionSequence() const { return m_ActionSequence; }
    const BasicCarData& basicData() const { return m_BasicData; }
    std::string recordLog;                                    // for people

private:
    std::vector<ActionDataEntry> m_ActionSequence;
    BasicCarData m_BasicData;
};

/// Lets the rival's car do what was noted, each at the place where it happened.
class CarReplayPlayer : public Component {
public:
    /// A list of entries as JSON; incomplete ones are left out. Throws `TextError` for what is none.
    void Init(const std::string& json);
    void StartPlayReplay() { Start(PlayReplayRoutine()); }
    const std::vector<ActionDataEntry>& actionSequence() const { return m_ActionSequence; }

    BasicCarData basicData;
    std::string replayLog;                                    // for people

    void OnStart() override;
    void fields(Fields& f) override;

private:
    FrameTask PlayReplayRoutine();
    void Play(const ActionDataEntry& entry);
    void DoBoostStart(float initSpeed, float accelRate, float accelTime);
    void DoAction(ActionPerformance perf);

    std::vector<ActionDataEntry> m_ActionSequence;
};

/// Writes a line about the player's car every so many fixed steps of a running race.
class CarBehaviourRecorder : public Component {
public:
    int recordInterval = 100;

    void Record(const std::string& runMode);
    void RecordCurveEvent() { Record("curve"); }
    void RecordTimeUpEvent() { Record("time_up"); }
    void RecordOverheatEvent() { Record("overheat"); }
    void RecordGoalEvent(bool win) { Record(win ? "goal_win" : "goal_lose"); }
    std::string GetCarBehaviourData() const;

    void OnFixedStep() override;
    void fields(Fields& f) override;

private:
    std::vector<std::string> records;
    int flameCount = 0;
};

} // namespace game
