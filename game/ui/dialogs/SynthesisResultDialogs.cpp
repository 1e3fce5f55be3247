#include "game/ui/dialogs/SynthesisResultDialogs.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

void MenuGUISyntheticResultDialogBase::OnShowStarted() {
    const auto& words = AgentWord.MenuGUISyntheticResultDialogBase;
    CloseWith(m_CloseButton);
    SetParameters(*m_Parameters);
    m_ObjectName->text(GetName());
    const Levels levels = GetLevels();
    m_CurrentLevel->format(words.syntheticResultDialogLv);
    m_CurrentLevel->SetValue(0, levels.after);
    m_MaxLevel->format(words.syntheticResultDialogMaxLv);
    m_MaxLevel->SetValue(0, levels.max);
    m_CurrentAndMaxLevelHighlightSkinner->SetSkins(levels.before != levels.after);
    ApplyOtherGUI();
}

void MenuGUISyntheticResultDialogBase::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_CloseButton", m_CloseButton)("m_ObjectName", m_ObjectName)("m_CurrentLevel", m_CurrentLevel)("m_MaxLevel", m_MaxLevel);
    f("m_CurrentAndMaxLevelHighlightSkinner", m_CurrentAndMaxLevelHighlightSkinner)("m_Parameters", m_Parameters);
}

std::shared_ptr<DialogProgress> MenuGUIAgentSyntheticResultDialog::LoadDialog(
    const std::function<void(MenuGUIAgentSyntheticResultDialog&)>& initialFunction,
    const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentSyntheticResultDialog>("Dialog_AgentSyntheticResult", initialFunction, resultFunction);
}

FrameTask MenuGUIAgentSyntheticResultDialog::ShowSyntheticDialog(Agent beforeAgentState, Agent afterAgentState,
                                                                 std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIAgentSyntheticResultDialog& dialog) {
        dialog.beforeAgentState = std::make_shared<AgentState>(*beforeAgentState);
        dialog.afterAgentState = std::make_shared<AgentState>(*afterAgentState);
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

std::string MenuGUIAgentSyntheticResultDialog::GetName() const { return afterAgentState->GetMaster()->name(); }

MenuGUISyntheticResultDialogBase::Levels MenuGUIAgentSyntheticResultDialog::GetLevels() const {
    return {beforeAgentState->level(), afterAgentState->level(), afterAgentState->GetMaster()->maxLevel()};
}

void MenuGUIAgentSyntheticResultDialog::SetParameters(ParameterViewer& viewer) const {
    viewer.SetView(*beforeAgentState, *afterAgentState);
}

void MenuGUIAgentSyntheticResultDialog::ApplyOtherGUI() const {
    m_IconViewer->SetView(afterAgentState, IconViewerBase::ViewState::Rarity);
    SkillViewer::SetViewer(*beforeAgentState, *afterAgentState, m_Skills);
}

void MenuGUIAgentSyntheticResultDialog::fields(Fields& f) {
    MenuGUISyntheticResultDialogBase::fields(f);
    f("m_IconViewer", m_IconViewer)("m_Skills", m_Skills);
}

std::shared_ptr<DialogProgress> MenuGUIPerformanceSyntheticResultDialog::LoadDialog(
    const std::function<void(MenuGUIPerformanceSyntheticResultDialog&)>& initialFunction,
    const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceSyntheticResultDialog>("Dialog_PerformanceSyntheticResult", initialFunction,
                                                                                  resultFunction);
}

FrameTask MenuGUIPerformanceSyntheticResultDialog::ShowSyntheticDialog(Parts before, Parts after, std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIPerformanceSyntheticResultDialog& dialog) {
        dialog.beforePartsState = std::make_shared<PerformancePartsState>(*before);
        dialog.afterPartsState = std::make_shared<PerformancePartsState>(*after);
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

std::string MenuGUIPerformanceSyntheticResultDialog::GetName() const { return afterPartsState->GetMaster()->name(); }

MenuGUISyntheticResultDialogBase::Levels MenuGUIPerformanceSyntheticResultDialog::GetLevels() const {
    return {beforePartsState->level(), afterPartsState->level(), afterPartsState->GetMaster()->maxLevel()};
}

void MenuGUIPerformanceSyntheticResultDialog::SetParameters(ParameterViewer& viewer) const {
    viewer.SetView(*beforePartsState, *afterPartsState);
}

void MenuGUIPerformanceSyntheticResultDialog::ApplyOtherGUI() const {
    m_IconViewer->SetView(afterPartsState, IconViewerBase::ViewState::Rarity);
}

void MenuGUIPerformanceSyntheticResultDialog::fields(Fields& f) {
    MenuGUISyntheticResultDialogBase::fields(f);
    f("m_IconViewer", m_IconViewer);
}

} // namespace game
