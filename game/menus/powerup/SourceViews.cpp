#include "game/menus/powerup/SourceViews.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/SynthesisResultDialogs.h"
#include "game/words/AgentWords.h"

namespace game {

static constexpr const auto& sourceWords = AgentWord.Synthetics_SourceViewCommon;

// --- agents ---------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Agent_Synthetic_SourceView::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart)
        m_ChangeParameterView->onClick.Add(this, [this] {
            PresetAudio::PlayMiniSelectButtonSE();
            ShowSkills(!OptionState::agentUpgradeSourceViewParameter());
            animator()->SetTrigger("OnChangeParameter");
        });
    ShowSkills(OptionState::agentUpgradeSourceViewParameter());
    return MenuGUI_SourceViewBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Agent_Synthetic_SourceView::ShowSkills(bool isShown) {
    OptionState::agentUpgradeSourceViewParameter(isShown);
    animator()->SetBool("IsShowSkill", isShown);
}

const std::string& MenuGUI_Menu_Agent_Synthetic_SourceView::materialWord() const {
    return sourceWords.syntheticSourceViewAgentMaterialWord;
}

void MenuGUI_Menu_Agent_Synthetic_SourceView::UpdateParameterView(const Synthesis<AgentState>& synthesis) {
    MenuGUI_SourceViewBase::UpdateParameterView(synthesis);
    const auto skills = MasterDataUseful::GetSkillMasterBasedSkillId(synthesis.based->GetMaster()->skillIds());
    for (size_t i = 0; i < m_Skills.size(); ++i) {
        const bool isSkill = i < skills.size() && skills[i];
        m_Skills[i].m_Root->SetActive(isSkill);
        if (!isSkill) continue;
        const int before = synthesis.based->GetSkillLevel(int(i)), after = synthesis.after->GetSkillLevel(int(i));
        m_Skills[i].m_Name->text(skills[i]->name());
        m_Skills[i].m_Value->text(Format(sourceWords.syntheticSourceViewLv.text(), MenuGUIUtility::GetFluctuationText(before, after)));
    }
}

FrameTask MenuGUI_Menu_Agent_Synthetic_SourceView::ShowResultDialog(Item before, Item after) {
    return MenuGUIAgentSyntheticResultDialog::ShowSyntheticDialog(std::move(before), std::move(after));
}

void MenuGUI_Menu_Agent_Synthetic_SourceView::SkillField::fields(Fields& f) { f("m_Root", m_Root)("m_Name", m_Name)("m_Value", m_Value); }

void MenuGUI_Menu_Agent_Synthetic_SourceView::fields(Fields& f) {
    MenuGUI_SourceViewBase::fields(f);
    f("m_ChangeParameterView", m_ChangeParameterView)("m_Skills", m_Skills);
}

// --- performance parts ----------------------------------------------------------------------------------------------

const std::string& MenuGUI_Menu_Performance_Syntetic_SourceView::materialWord() const {
    return sourceWords.syntheticSourceViewPerformanceMaterialWord;
}

FrameTask MenuGUI_Menu_Performance_Syntetic_SourceView::ShowResultDialog(Item before, Item after) {
    return MenuGUIPerformanceSyntheticResultDialog::ShowSyntheticDialog(std::move(before), std::move(after));
}

} // namespace game
