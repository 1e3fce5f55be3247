/*
 * Shows the skills of an agent, one viewer for each. The overloads for a list switch viewers on or
 * off by the number of skills and then fill them by index; those for one skill differ only in the
 * rule for the highlight, which they hand to Show as a function. Show looks up the skill's master
 * by the agent's skill id and fills whichever references the template has.
 */
#include "game/ui/widgets/viewers/SkillViewer.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/ui/widgets/scrolling/MenuGUIAnnounceControl.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

// Levels and skill ids are read with the same index, so the shorter list sets the limit: three
// levels and two ids give 2. Without a master it is 0, which Show relies on before it uses the
// master.
static int SkillsOf(const AgentState& state) {
    const auto master = state.GetMaster();
    return master ? int(std::min(state.skillLevel.size(), master->skillIds().size())) : 0;
}

// The state stands on both sides, so the rule ignores the earlier level and compares the current
// one with the maximum.
void SkillViewer::SetViewer(const AgentState& state, int skillIndex) {
    Show(state, state, skillIndex, [](const SkillMaster& skill, int, int level) { return level >= skill.maxLevel(); });
}

void SkillViewer::SetViewer(const AgentState& before, const AgentState& after, int skillIndex) {
    Show(before, after, skillIndex, [](const SkillMaster&, int from, int to) { return from != to; });
}

// With max 2 and four viewers, 0 and 1 are switched on, 2 and 3 off. An empty entry is skipped but
// still uses up its index.
void SkillViewer::SetViewerActive(int max, const Viewers& viewers) {
    for (size_t i = 0; i < viewers.size(); ++i)
        if (viewers[i]) viewers[i]->object().SetActive(int(i) < max);
}

void SkillViewer::SetViewer(const AgentState& state, const Viewers& viewers) {
    SetViewerActive(SkillsOf(state), viewers);
    for (size_t i = 0; i < viewers.size(); ++i)
        if (viewers[i]) viewers[i]->SetViewer(state, int(i));
}

// The count comes from the later state, since that is the one shown. Viewers beyond it are called
// as well, but Show returns at once for them.
void SkillViewer::SetViewer(const AgentState& before, const AgentState& after, const Viewers& viewers) {
    SetViewerActive(SkillsOf(after), viewers);
    for (size_t i = 0; i < viewers.size(); ++i)
        if (viewers[i]) viewers[i]->SetViewer(before, after, int(i));
}

void SkillViewer::Show(const AgentState& before, const AgentState& after, int skillIndex, const IsHighlight& isHighlight) {
    // Leaving here keeps the texts of an earlier call in place; nothing is cleared.
    if (skillIndex < 0 || skillIndex >= SkillsOf(after)) return;
    const Ref<SkillMaster> skill = MasterDataManager::skills()[after.GetMaster()->skillIds()[size_t(skillIndex)]];
    if (!skill) return;
    const int level = after.GetSkillLevel(skillIndex);
    const auto& words = CommonWord.SkillViewer;

    if (m_HeaderTitle) m_HeaderTitle->text(Format(words.skillTitle.text(), skillIndex + 1));
    if (m_Name) m_Name->text(skill->name());
    if (m_Level) {
        // The pattern has to be set before the values, because format only stores it and
        // TrySetValue writes the label. With a single place, the call for the highest level
        // returns false and changes nothing.
        m_Level->format(m_Level->ValueLength() > 1 ? words.skillCurrentAndMaxLv : words.skillLv);
        m_Level->TrySetValue(0, level);
        m_Level->TrySetValue(1, skill->maxLevel());
    }
    if (m_NameAndLevel) {
        m_NameAndLevel->format(words.nameAndSkillLv);
        m_NameAndLevel->TrySetValue(0, std::string(skill->name()));
        m_NameAndLevel->TrySetValue(1, level);
    }
    if (m_Description) m_Description->text(skill->description());
    if (m_DescriptionAnnounce) m_DescriptionAnnounce->ShowAnnounce(skill->description());
    if (m_MaxHighlightSkinner) m_MaxHighlightSkinner->SetSkins(isHighlight(*skill, before.GetSkillLevel(skillIndex), level) ? 1 : 0);
}

void SkillViewer::fields(Fields& f) {
    Component::fields(f);
    f("m_HeaderTitle", m_HeaderTitle)("m_Name", m_Name)("m_Level", m_Level)("m_NameAndLevel", m_NameAndLevel);
    f("m_Description", m_Description)("m_DescriptionAnnounce", m_DescriptionAnnounce)("m_MaxHighlightSkinner", m_MaxHighlightSkinner);
}

} // namespace game
