/*
 * Skills are begun and ended here so that effect, icon and strip go together. A lasting skill
 * passes through Begin and End, which call StartResidentSkill and FinishResidentSkill and touch
 * the icon themselves only when these return true; a short one goes to StartTemporarySkill. Report
 * merely queues a name in skillUseResult, and ShowWindows hands that queue to the display later.
 * The tasks at the end wait in the middle and then take back what they did before.
 */
#include "game/gamedata/master/Rows.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/skills/AgentSkillManager.h"
#include "game/race/skills/UI_Agent.h"

// What begins and ends together, and how the player hears of it.

namespace game {

// Gives the first place in m_Deck that holds this agent. An agent who is not there gives
// m_Deck.size(), one past the last place.
int AgentSkillManager::IconOf(const SkillParameter& skill) const { return int(std::ranges::find(m_Deck, skill.oState) - m_Deck.begin()); }

void AgentSkillManager::Report(const SkillParameter& skill) { skillUseResult.push_back({skill.oState, skill.skillName()}); }

void AgentSkillManager::ShowWindows() {
    // Without a display nobody would take names from the queue, so it is emptied here and cannot
    // grow through the race.
    if (UIAgent) UIAgent->ShowSkillWindow(skillUseResult);
    else skillUseResult.clear();
}

bool AgentSkillManager::Begin(const SkillParameter& skill, Lasting lasting) {
    const float seconds = lasting == Lasting::ItsTime ? skill.effectiveTime : 0;
    // The chance handed over is a fixed 100, not skill.probability. End has to get the same
    // lasting as Begin, so that it names the same value and time.
    if (!StartResidentSkill(skill.agentSkill(), skill.effectiveValue, seconds, 100)) return false;
    Report(skill);
    if (UIAgent) UIAgent->StartFlushIcon(IconOf(skill));
    return true;
}

bool AgentSkillManager::End(const SkillParameter& skill, Lasting lasting) {
    const float seconds = lasting == Lasting::ItsTime ? skill.effectiveTime : 0;
    if (!FinishResidentSkill(skill.agentSkill(), skill.effectiveValue, seconds)) return false;
    if (UIAgent) UIAgent->StopFlushIcon(IconOf(skill));
    return true;
}

void AgentSkillManager::BeginAll(const Skills& skills, Lasting lasting) {
    for (const SkillParameter& skill : skills) Begin(skill, lasting);
    // The strips are asked for once, after the whole group has been queued.
    ShowWindows();
}

void AgentSkillManager::EndAll(const Skills& skills, Lasting lasting) {
    for (const SkillParameter& skill : skills) End(skill, lasting);
}

// --- parts of the course: icons also flash for what has no effect here, and the strips name what ends too ------------

void AgentSkillManager::BeginDivision(const Skills& skills) {
    for (const SkillParameter& skill : skills)
        if (!Begin(skill, Lasting::Timeless) && UIAgent) UIAgent->StartFlushIcon(IconOf(skill));
}

void AgentSkillManager::EndDivision(const Skills& skills) {
    for (const SkillParameter& skill : skills) {
        if (End(skill, Lasting::Timeless)) Report(skill);
        else if (UIAgent) UIAgent->StopFlushIcon(IconOf(skill));
    }
}

// --- the road -------------------------------------------------------------------------------------------------------

void AgentSkillManager::StartOnStraightSkills() { BeginAll(onStraightSkills, Lasting::ItsTime); }

void AgentSkillManager::StopOnStraightSkills() {
    for (const SkillParameter& skill : onStraightSkills)
        if (!End(skill, Lasting::ItsTime) && UIAgent) UIAgent->StopFlushIcon(IconOf(skill));
}

void AgentSkillManager::StartOverworkSkills() { BeginAll(overworkSkills, Lasting::Timeless); }
void AgentSkillManager::FinishOverworkSkills() { EndAll(overworkSkills, Lasting::Timeless); }

void AgentSkillManager::StartCurveToStraightSkills() {
    for (const SkillParameter& skill : curveToStraightSkills) {
        // Here the skill's own probability is passed on, and a skill that misses its chance leaves
        // neither name nor icon. With a time of 3 the icon flashes for 3 game seconds and stops by
        // itself.
        if (!StartTemporarySkill(skill.agentSkill(), skill.effectiveValue, skill.effectiveTime, skill.probability)) continue;
        Report(skill);
        if (UIAgent) Start(UIAgent->AutoStopFlushIcon(IconOf(skill), skill.effectiveTime));
    }
    ShowWindows();
}

void AgentSkillManager::StartStraightToCurveSkills() {
    for (const SkillParameter& skill : straightToCurveSkills)
        if (StartTemporarySkill(skill.agentSkill(), skill.effectiveValue, skill.effectiveTime, 100)) Report(skill);
    ShowWindows();
}

void AgentSkillManager::StartDriftSkill(int index) {
    // The sign is tested before the cast, since a negative index would turn into a huge size_t.
    if (index >= 0 && size_t(index) < driftSkills.size()) {
        const SkillParameter& skill = driftSkills[size_t(index)];
        if (StartTemporarySkill(skill.agentSkill(), skill.effectiveValue, skill.effectiveTime, 100)) Report(skill);
    }
    ShowWindows();
}

std::string AgentSkillManager::GetDriftSkillName(int index) const {
    return index >= 0 && size_t(index) < driftSkills.size() ? driftSkills[size_t(index)].skillName() : std::string();
}

FrameTask AgentSkillManager::StartSpeedUpAfterDrift() {
    const auto player = PlayerCarManager::instance();
    const float seconds = player->TimeOfAfterDriftSpeedUp(), bonus = player->BasicAcceleration() * player->ValueOfAfterDriftSpeedUp();
    if (seconds <= 0 || bonus <= 0) co_return;
    // The bonus is added rather than set, so overlapping runs add up and each takes back its own
    // share. It is worked out once before the wait: acceleration 20 and value 0.5 give 10 now and
    // take 10 away later, even if the player's values have changed by then.
    player->bonusSpeedValueRegardlessMaxSpeed += bonus;
    co_await Seconds(seconds);
    player->bonusSpeedValueRegardlessMaxSpeed -= bonus;
}

FrameTask AgentSkillManager::PlaySkillEffect(Ref<SceneObject> effect, float playLength) {
    if (!effect) co_return;
    effect->SetActive(true);
    co_await Seconds(playLength);
    effect->SetActive(false);
}

} // namespace game
