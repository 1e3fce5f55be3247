#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/race/driver/RaceViews.h"

namespace game {

class UI_Agent;
struct SkillUseResult;

/// Turns the skills of the agents who ride along into effects on the cars. They are sorted by the condition under which they act: some
/// begin and end with what the race driver tells, the others with what is watched here in each frame.
class AgentSkillManager : public Component, public IAgentSkills {
public:
    AgentSkillManager();
    ~AgentSkillManager() override;

    /// A skill as it acts in this race.
    struct SkillParameter {
        /// At the level that the agent has in it.
        SkillParameter(const Ref<SkillMaster>& skill, std::shared_ptr<AgentState> agent, int skillIndex);

        Ref<SkillMaster> skillMaster;
        std::shared_ptr<AgentState> oState;                   // whose skill it is
        float conditionValue;                                 // its unit depends on the condition
        float effectiveValue;                                 // percent; of the back fire units a second
        float effectiveTime;                                  // game seconds
        float probability;                                    // percent

        const std::string& id() const;
        std::string skillName() const;
        SkillCondition skillCondition() const;
        SkillType agentSkill() const;
    };
    using Skills = std::vector<SkillParameter>;

    // --- for the race driver ----------------------------------------------------------------------------------------
    /// Before anything else of a race: sorts the skills and makes the display ready.
    FrameTask Initialize(Agents agentDecks) override;
    void StartOnStraightSkills() override;
    void StopOnStraightSkills() override;
    void StartCurveToStraightSkills() override;
    FrameTask StartSpeedUpAfterDrift() override;
    void StartOverworkSkills() override;
    void FinishOverworkSkills() override;

    // --- for scenes -------------------------------------------------------------------------------------------------
    void StartStraightToCurveSkills();
    /// By its place among the skills that act in a drift.
    void StartDriftSkill(int index);
    std::string GetDriftSkillName(int index) const;
    FrameTask PlaySkillEffect(Ref<SceneObject> effect, float playLength);

    // --- effects: true when there was one ---------------------------------------------------------------------------
    bool StartResidentSkill(SkillType skill, float efValue, float efTime, float probability);
    bool FinishResidentSkill(SkillType skill, float efValue, float efTime);
    /// For a moment or some seconds. True for any skill that got its chance.
    bool StartTemporarySkill(SkillType skill, float efValue, float efTime, float probability);

    // A hit in `rate` of 100 cases.
    static bool Lottery(float rate);                          // to a tenth
    static bool Lottery2(int rate);

    /// No slipstream is running.
    bool AbleToSlipstream() const { return !slipstreamIsDisabled; }

    void OnUpdate() override;
    void operations(Operations& o) override;
    void fields(Fields& f) override;

private:
    void Collect();
    void Sort(SkillParameter skill);
    Skills* GroupOf(SkillCondition condition);
    Ref<SceneObject> MakeEffect(const Ref<SceneObject>& source) const;

    // What is watched. `gap`: how far the player is ahead, in units along the route.
    void CheckSituation(float gap);
    void CheckSlipstream(float behind);
    void CheckWithinRange(float gap);
    void CheckDivision();
    void CheckTemperature();

    // How the skills of a group begin and end. Some last for the time that they have, the others count as timeless.
    enum class Lasting { ItsTime, Timeless };
    bool Begin(const SkillParameter& skill, Lasting lasting);
    bool End(const SkillParameter& skill, Lasting lasting);
    void BeginAll(const Skills& skills, Lasting lasting);
    void EndAll(const Skills& skills, Lasting lasting);
    void BeginDivision(const Skills& skills);
    void EndDivision(const Skills& skills);
    FrameTask SlipstreamInterval(float waitTime, int iconNum);

    int IconOf(const SkillParameter& skill) const;
    void Report(const SkillParameter& skill);
    void ShowWindows();

    Ref<SceneObject> speedUpEffect, maxSpeedUpEffect;         // templates; may be none
    Ref<SceneObject> speedUpSkillFx, maxSpeedUpSkillFx;
    Ref<UI_Agent> UIAgent;
    Agents m_Deck;                                            // an agent's place is the number of its icon

    Skills generalSkills, driftSkills, curveToStraightSkills, straightToCurveSkills, onStraightSkills, overworkSkills;
    Skills iWinSkills, iLoseSkills, firstStageSkills, middleStageSkills, laterStageSkills;
    Skills withinRangeSkills, loseWithinRangeSkills;
    struct TemperatureGroup {
        float threshold;                                      // acts up to here
        Skills skills;
        std::vector<size_t> started;                          // those that had luck; only they are ended
    };
    std::vector<TemperatureGroup> lowTemperatureSkills;

    std::vector<std::string> currentSkillId;                  // unique skills that somebody has brought already
    std::vector<SkillUseResult> skillUseResult;               // wait for a place on the display
    bool slipstreamIsDisabled = false;
    bool isLoadCompleted = false;
};

} // namespace game
