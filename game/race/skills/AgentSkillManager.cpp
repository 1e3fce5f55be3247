/*
 * Agents' skills are read once before the race, sorted into groups by condition, and then watched
 * in each frame. Initialize keeps the deck, prepares the display, lets Collect and Sort fill the
 * groups, and sets isLoadCompleted last; OnUpdate does nothing before that. The checks compare the
 * present state with a remembered one and act on the change, not on the state. What they remember
 * is partly kept in LevelGameManager: situation, division and the range flags. Names of begun
 * skills gather in skillUseResult until ShowWindows finds room for them.
 */
#include "game/race/skills/AgentSkillManager.h"
#include "game/gamedata/GameMath.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/skills/UI_Agent.h"

namespace game {

using RaceDivision = LevelGameManager::RaceDivision;
using RaceSituation = LevelGameManager::RaceSituation;

// Both are defined here because the header only declares SkillUseResult, and a vector of it needs
// the full type to be built and destroyed.
AgentSkillManager::AgentSkillManager() = default;
AgentSkillManager::~AgentSkillManager() = default;

// --- one skill ------------------------------------------------------------------------------------------------------

AgentSkillManager::SkillParameter::SkillParameter(const Ref<SkillMaster>& skill, std::shared_ptr<AgentState> agent, int skillIndex)
    : skillMaster(skill), oState(std::move(agent)) {
    // The agent has been moved into oState, so the level must be asked from there. The four values
    // are fixed now; a level that changes later does not reach this race.
    const int level = oState->GetSkillLevel(skillIndex);
    conditionValue = skill->GetCurrentConditionValue(level);
    effectiveValue = skill->GetCurrentEffectiveValue(level);
    effectiveTime = skill->GetCurrentEffectiveTime(level);
    probability = skill->GetCurrentProbability(level);
}

const std::string& AgentSkillManager::SkillParameter::id() const { return skillMaster->id(); }
std::string AgentSkillManager::SkillParameter::skillName() const { return skillMaster->name(); }
SkillCondition AgentSkillManager::SkillParameter::skillCondition() const { return skillMaster->condition(); }
SkillType AgentSkillManager::SkillParameter::agentSkill() const { return skillMaster->type(); }

// --- before the race ------------------------------------------------------------------------------------------------

FrameTask AgentSkillManager::Initialize(Agents agentDecks) {
    // The deck is kept first, since IconOf looks up places in it.
    m_Deck = agentDecks;
    // Without a display the wait is left out, and the skills are still sorted and work without
    // icons or strips.
    if (UIAgent) co_await UIAgent->Initialize(agentDecks);
    if (MainManagements::isFindMainManagements()) Collect();
    speedUpSkillFx = MakeEffect(speedUpEffect);
    maxSpeedUpSkillFx = MakeEffect(maxSpeedUpEffect);
    // Set last, because OnUpdate takes it as leave to use the groups, which must not change under
    // it.
    isLoadCompleted = true;
}

void AgentSkillManager::Collect() {
    // Sort adds one flag for each skill it puts into withinRangeSkills, so the old flags have to
    // go first or the two lists would no longer match by index.
    LevelGameManager::instance()->isWithinRange.clear();
    PlayerCarManager::instance()->startDashRate = 0;
    for (const auto& agent : m_Deck) {
        const auto row = agent ? agent->GetMaster() : nullptr;
        // An empty place or an agent without a row brings no skills, but keeps its place in m_Deck
        // and so the icon numbers of the others.
        if (!row) continue;
        const auto skills = MasterDataUseful::GetSkillMasterBasedSkillId(row->skillIds());
        for (size_t i = 0; i < skills.size(); ++i) {
            // Skipped entries still count in i, because GetSkillLevel is asked by the place in the
            // agent's own list.
            if (!skills[i]) continue;
            if (skills[i]->isUnique()) {
                // The first agent in deck order brings a unique skill; the same id from a later
                // one is dropped, whatever its level.
                if (std::ranges::find(currentSkillId, skills[i]->id()) != currentSkillId.end()) continue;
                currentSkillId.push_back(skills[i]->id());
            }
            Sort(SkillParameter(skills[i], agent, int(i)));
        }
    }
}

void AgentSkillManager::Sort(SkillParameter skill) {
    switch (skill.skillCondition()) {
    case SkillCondition::AtStart:
        // The draw for a start dash happens now, once for the race. Other kinds of skill with this
        // condition are dropped.
        if (skill.agentSkill() == SkillType::StartDash && Lottery(skill.probability))
            PlayerCarManager::instance()->startDashSkills.emplace_back(skill.effectiveValue, skill.effectiveTime);
        return;
    case SkillCondition::EngineTempLower: {
        // Skills with exactly the same threshold share a group. Thresholds 60, 80 and 60 make two
        // groups, the first with two skills.
        auto group = std::ranges::find(lowTemperatureSkills, skill.conditionValue, &TemperatureGroup::threshold);
        // Inserting may move the whole vector, so the iterator is taken anew from insert.
        if (group == lowTemperatureSkills.end()) group = lowTemperatureSkills.insert(group, {skill.conditionValue, {}, {}});
        group->skills.push_back(std::move(skill));
        return;
    }
    // The flag goes in together with the skill, so isWithinRange[i] belongs to
    // withinRangeSkills[i]. It starts as false, and a car that is near from the beginning
    // therefore still sets the skill off.
    case SkillCondition::WithinRange: LevelGameManager::instance()->isWithinRange.push_back(false); [[fallthrough]];
    default: GroupOf(skill.skillCondition())->push_back(std::move(skill));
    }
}

// Gives a group for every condition, never null, so Sort can use the result unchecked. Start and
// temperature skills are dealt with in Sort and do not get here.
auto AgentSkillManager::GroupOf(SkillCondition condition) -> Skills* {
    switch (condition) {
    case SkillCondition::Overwork: return &overworkSkills;
    case SkillCondition::IWin: return &iWinSkills;
    case SkillCondition::ILose: return &iLoseSkills;
    case SkillCondition::FirstStage: return &firstStageSkills;
    case SkillCondition::MiddleStage: return &middleStageSkills;
    case SkillCondition::LaterStage: return &laterStageSkills;
    case SkillCondition::WithinRange: return &withinRangeSkills;
    case SkillCondition::OnStraight: return &onStraightSkills;
    case SkillCondition::GoIntoCurve: return &straightToCurveSkills;
    case SkillCondition::PassCurve: return &curveToStraightSkills;
    case SkillCondition::UnderDrift: return &driftSkills;
    case SkillCondition::LoseWithinRange: return &loseWithinRangeSkills;
    default: return &generalSkills;                           // nothing begins them
    }
}

Ref<SceneObject> AgentSkillManager::MakeEffect(const Ref<SceneObject>& source) const {
    const auto player = PlayerCarManager::instance();
    // No template or no player car gives no effect object; whoever uses the result has to allow
    // for null.
    if (!source || !player) return nullptr;
    const auto effect = Instantiate(source, player->object().worldPosition(), NoRotation);
    effect->SetParent(&player->object());
    // The copy hangs on the car and moves with it, hidden until something switches it on.
    effect->SetActive(false);
    return effect;
}

// --- in each frame --------------------------------------------------------------------------------------------------

void AgentSkillManager::OnUpdate() {
    const auto race = LevelGameManager::instance();
    if (!isLoadCompleted || !race || race->IsFinised()) return;
    const float gap = race->VehicularGap();
    CheckSituation(gap);
    // Only a player who is behind can be in a slipstream; the sign is turned so that the callee
    // gets a positive distance.
    if (gap < 0 && !slipstreamIsDisabled) CheckSlipstream(-gap);
    CheckWithinRange(gap);
    CheckDivision();
    CheckTemperature();
    ShowWindows();                                            // also of what found no place before
}

void AgentSkillManager::CheckSituation(float gap) {
    RaceSituation& situation = LevelGameManager::instance()->currentSituation;
    const RaceSituation now = gap > 0 ? RaceSituation::Win : gap < 0 ? RaceSituation::Lose : RaceSituation::Draw;
    if (now == situation) return;
    // The old side ends before the new one begins, so the two groups do not overlap. From a gap of
    // -2 to 3, iLoseSkills end and iWinSkills begin; an exact 0 is a draw, for which no group
    // exists.
    if (situation == RaceSituation::Win) EndAll(iWinSkills, Lasting::ItsTime);
    if (situation == RaceSituation::Lose) EndAll(iLoseSkills, Lasting::ItsTime);
    if (now == RaceSituation::Win) BeginAll(iWinSkills, Lasting::ItsTime);
    if (now == RaceSituation::Lose) BeginAll(iLoseSkills, Lasting::ItsTime);
    situation = now;
}

void AgentSkillManager::CheckSlipstream(float behind) {
    for (const SkillParameter& skill : loseWithinRangeSkills) {
        // The distance is turned into metres before it is compared, so conditionValue is in metres
        // here. Exactly at the limit does not count.
        if (skill.agentSkill() != SkillType::SlipStream || GameMath::ConvertWorldScaleToMeter(behind) >= skill.conditionValue) continue;
        Start(SlipstreamInterval(skill.effectiveTime, IconOf(skill)));
        Report(skill);
    }
}

/// It changes nothing for the cars; it only keeps the next one away.
FrameTask AgentSkillManager::SlipstreamInterval(float waitTime, int iconNum) {
    if (UIAgent) UIAgent->StartFlushIcon(iconNum);
    slipstreamIsDisabled = true;
    co_await Seconds(waitTime);
    slipstreamIsDisabled = false;
    if (UIAgent) UIAgent->StopFlushIcon(iconNum);
}

void AgentSkillManager::CheckWithinRange(float gap) {
    std::vector<bool>& isWithinRange = LevelGameManager::instance()->isWithinRange;
    for (size_t i = 0; i < withinRangeSkills.size(); ++i) {
        const SkillParameter& skill = withinRangeSkills[i];
        // Near means ahead or behind, limit included, in the units of the gap. With a limit of 10,
        // going from 12 to 9 begins the skill, -10 changes nothing, and -11 ends it.
        const bool isNear = std::abs(gap) <= skill.conditionValue;
        if (isNear == isWithinRange[i]) continue;
        isWithinRange[i] = isNear;
        if (isNear) Begin(skill, Lasting::Timeless);
        else End(skill, Lasting::Timeless);
    }
}

void AgentSkillManager::CheckDivision() {
    LevelGameManager& race = *LevelGameManager::instance();
    const RaceDivision now = race.GetCurrentDivision();
    const auto player = PlayerCarManager::instance();
    // Nothing is stored during the countdown, so the first stage still counts as new once it is
    // over, and its skills begin then.
    if ((player && player->accelManager()->isCountDown()) || now == race.currentDivision || now == RaceDivision::Start) return;
    const auto skillsOf = [this](RaceDivision division) -> const Skills* {
        switch (division) {
        case RaceDivision::FirstStage: return &firstStageSkills;
        case RaceDivision::MiddleStage: return &middleStageSkills;
        case RaceDivision::LaterStage: return &laterStageSkills;
        default: return nullptr;
        }
    };
    // Start has no group, so leaving it ends nothing. From the first to the middle stage, the
    // first group ends before the middle one begins.
    if (const Skills* left = skillsOf(race.currentDivision)) EndDivision(*left);
    BeginDivision(*skillsOf(now));
    race.currentDivision = now;
}

/// Silent: neither icons nor strips tell of these. A group that had no luck at all tries again in each frame.
void AgentSkillManager::CheckTemperature() {
    const auto player = PlayerCarManager::instance();
    for (TemperatureGroup& group : lowTemperatureSkills) {
        // The threshold itself still counts as cool; only above it do the skills end.
        if (player->temperature > group.threshold) {
            // Only the drawn ones are finished, with the same value and time they were started
            // with.
            for (const size_t i : group.started)
                FinishResidentSkill(group.skills[i].agentSkill(), group.skills[i].effectiveValue, group.skills[i].effectiveTime);
            group.started.clear();
        } else if (group.started.empty()) {
            // Once one skill of the group has started, the others get no further draw until the
            // temperature has been above the threshold. With chances of 100 and 30, the second has
            // a single try each time the engine cools down.
            for (size_t i = 0; i < group.skills.size(); ++i) {
                const SkillParameter& skill = group.skills[i];
                // At 100 or more no draw is needed, and at 0 or less the skill never starts.
                if (skill.probability <= 0 || (skill.probability < 100 && !Lottery(skill.probability))) continue;
                StartResidentSkill(skill.agentSkill(), skill.effectiveValue, skill.effectiveTime, 100);
                group.started.push_back(i);
            }
        }
    }
}

void AgentSkillManager::operations(Operations& o) {
    Component::operations(o);
    // These two can be called by name, so the strings must stay as the callers know them.
    o("StartStraightToCurveSkills", [this] { StartStraightToCurveSkills(); });
    o("StartDriftSkill", [this](int index) { StartDriftSkill(index); });
}

void AgentSkillManager::fields(Fields& f) {
    Component::fields(f);
    // Only the templates and the display are bound by name; the copies of the effects are made in
    // Initialize.
    f("speedUpEffect", speedUpEffect)("maxSpeedUpEffect", maxSpeedUpEffect)("UIAgent", UIAgent);
}

} // namespace game
