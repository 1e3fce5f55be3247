#pragma once
#include "engine/core/Clock.h"
#include "game/gamedata/GameBehaviour.h"
#include "game/race/driver/JudgementCounters.h"
#include "game/race/driver/RaceViews.h"
#include "game/race/Forward.h"

namespace game {

/// Leads one race: builds it, keeps its clock, runs the game in the curves, and knows who was first. Everybody in a race reaches it
/// through `instance()` and may read its fields in any frame. It stands outside all that a cutscene switches off.
class LevelGameManager : public SingletonGameUIBehaviour<LevelGameManager>, public JudgementCounters {
public:
    enum class RaceDivision { Start, FirstStage, MiddleStage, LaterStage };
    enum class RaceSituation { Draw, Win, Lose };
    enum class RivalMode { Cpu, Recorded, Realtime };         // whose time the rival takes; realtime has none of its own

    LevelGameManager();
    ~LevelGameManager() override;

    // --- the race ---------------------------------------------------------------------------------------------------
    float racelength = 1000;                                  // from start to goal, along the route
    Agents currentDeck;                                       // the player's agents, empty slots as none, then the helper
    Ref<StageMaster> currentStageMaster() const;
    std::vector<AttributeType> GetCourseAttributes() const;
    /// A race goes on without an interface.
    IRaceUI& ui() const;

    /// Game seconds since GO.
    float raceTime();
    /// When the rival reaches the goal.
    float raceFinishTime() const { return _raceFinishTime; }
    /// The player has reached the goal.
    bool IsFinised() const { return isRaceFinished; }
    bool isStopped = false;                                   // the clock stands
    void StopTime();

    float carSpeed() const;
    /// How far the player is ahead.
    float VehicularGap() const;
    RaceDivision GetCurrentDivision() const;
    float GetRecordedTime() const { return 48; }
    float GetDifficultySettingTime() const;
    static bool GetSkillTimingJudgement(float dist, float from, float to) { return from <= dist && dist <= to; }

    /// GO. The rate is added to the player's acceleration for some seconds.
    void RaceStart(float accelRate, float accelTime);
    /// 1: the player is at the goal; 2: the rival is.
    void Goal(int num);
    void DoRaceFinished(bool isWin);
    void RestartRace();

    // --- what skills watch and write --------------------------------------------------------------------------------
    RaceSituation currentSituation = RaceSituation::Draw;
    RaceDivision currentDivision = RaceDivision::Start;
    std::vector<bool> isWithinRange;                          // for each skill that acts near the rival
    bool isOverwork = false;
    Ref<IAgentSkills> agentSkillManager;

    // Bonuses in percent; nothing gives any so far.
    float RewardAccelUp() const { return rewardAccelRate; }
    float RewardMaxSpeedUp() const { return rewardMaxSpeedRate; }
    void AgentSkillAddBonusSpeed(float speed);
    void MaxSpeedUp(float maxSpeedIncrease, float validTime, const Ref<SceneObject>& effect);
    void SetPlayerCarAtRivalCarPosition();

    float maxEnergy = 16;
    /// 0..1
    float energy() const { return _energy / maxEnergy; }
    void ReplenishEnergy(float value);

    // --- time -------------------------------------------------------------------------------------------------------
    static float normalTimeScale();
    static void InitializeTimeScale();
    /// Slow motion keeps the number of fixed steps in a real second.
    static void SetTimeScale(float timeScale);
    /// Opens the pause menu. Once the player is at the goal there is nothing to interrupt.
    void OnPauseEvent();
    void OffPauseEvent();

    // --- the rival's pace -------------------------------------------------------------------------------------------
    float rivalCarSpeed() const { return m_RivalCarSpeed; }
    void SetRivalDriveData();
    /// Hands the rival what the content says of its pace on that stage; nothing: an even one.
    void GetRivalDriveData(const std::string& stage);
    void SetRaceTime();

    // --- curves -----------------------------------------------------------------------------------------------------
    std::vector<float> speedDownInCurve;                      // percent, for each curve
    float SpeedDownInCurve(int curve) const;
    float slowTimeScale = 0.3f;                               // of the curve game
    bool isOnStraight = false;
    /// Plays the game in a curve, from the mark before it to the last swipe.
    FrameTask SetIntoCurveSetting();
    /// Follows at the mark behind the curve.
    void SetThroughCurveSetting() { EndOfInputModeOnCurve(); }
    /// `when`: game time of the touch, which may lie before this frame.
    void CheckInputAction(RequiredActionType input, double when = Time().now());
    void EndOfInputModeOnCurve();
    FrameTask EndFlickGameInput(float waitTime);
    void SetSlowTimeScale(float gameTime);
    void StartRewardOfGame(FlickEvaluation rate);
    /// Of all swipes so far.
    FlickEvaluation TotalJudgement();
    const FlickGameManager* flickGame() const { return qteManager.get(); }

    // --- tutorial and records ---------------------------------------------------------------------------------------
    void StartCinematics();
    void EndCinematics();
    /// When the clock stood still or went back: a list of texts, as JSON.
    std::string GetParadoxLog() const;
    void RecordParadoxLog(float last, float current);
    std::string GameResult() const { return {}; }
    const SendRaceData& raceData() const { return *sendData; }
    void AutoScaleRaceLength();

    Ref<SceneObject> HitZone;                                 // of the timing marks, where a scene has them
    std::vector<Ref<SceneObject>> ActionMarkList;

    /// The cars, the course and the interface are ready for the start cutscene.
    bool isLoadCompleted() const override { return GameUIBehaviour::isLoadCompleted() && isLoadCompletedInternal; }
    void OnCreated() override;
    void OnStart() override;
    void OnPause(bool paused) override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    void BuildDeck();
    void LeavePause(bool isSurrender);

    // Building the race, in this order.
    FrameTask StartHere();
    FrameTask SetupSkills();
    FrameTask SetupCourse();
    FrameTask SetupCars();
    void SetupRace();
    void PlayMusic();

    FrameTask RaceLoop();
    void StopTimeAtGoal();
    void UpdateProgress();
    void CheckClock();
    void CheckOverwork();
    FrameTask RegenerateEnergy();
    FrameTask FollowRivalToGoal();

    // The curve game.
    float CurveSpeed(int curve) const;
    FrameTask FrickGameTimer();
    void EndOfFlickGame();
    void DropFlickGame();
    FrameTask CheckRewardTiming();
    FrameTask NonHeatedTimeBonus();

    Ref<IRaceUI> m_UI;
    std::unique_ptr<SendRaceData> sendData;
    Ref<StageMaster> courseMaster;
    bool isLoadCompletedInternal = false;
    bool onApplicationPauseAutoPause = false;
    bool m_HasLeftMenu = false;                               // for another window, before the pause menu had closed

    // Settings of the scene.
    Ref<SceneObject> driftMark;
    float straitLength = 15, curveInMarkPosition = 4, curveOutMarkPosition = 4;
    float rewardReceivingTime = 1.5f;                         // game seconds after a curve, until the boost must be wanted
    float decelerationDownRate = 0.6f;
    RivalMode rivalDataMode = RivalMode::Cpu;

    // The clock.
    double _raceStartTime = 0;
    float _raceTime = 0, lastTime = 0;
    float _raceFinishTime = 0;
    float playerTime = 0, rivalTime = 0;                      // at the goal; 0: not yet
    bool isRaceFinished = false;
    std::vector<std::string> timeParadox;
    bool isPause = false, m_WasStopped = false;
    float timeScaleB4Pause = 0;

    float inversedRaceLength = 0;
    float m_RivalCarSpeed = 0;
    float _energy = 0;
    float rewardAccelRate = 0, rewardMaxSpeedRate = 0;

    // The curve under way.
    std::unique_ptr<FlickGameManager> qteManager;
    int curveNumber = 0;                                      // entered so far
    float speedBeforeCurve = 0;
    float curveCostTime = 0;                                  // game seconds at the curve's speed
    float flickGameTime = 6;                                  // real seconds
    bool isQteEnd = false;
    FlickEvaluation currentEvaluation = FlickEvaluation::Amazing;
    float nonHeatedTime = 0;
    TaskHandle m_FlickTimer, m_NoHeat;
};

} // namespace game
