#include "game/ui/dialogs/DetailDialogs.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/status/AgentStates.h"
#include "game/gamedata/status/PartsStates.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/words/AgentWords.h"
#include "game/words/CommonWords.h"

namespace game {

void AgentSheet::Show(const std::shared_ptr<AgentState>& agentState) const {
    const Ref<AgentMaster> master = agentState->GetMaster();
    m_CharacterName->text(master->name());
    m_CurrentAndMaxLevel->text(
        Format(AgentWord.MenuGUIAgentSyntheticDialog.syntheticBasedSelectDialogLv.text(), agentState->level(), master->maxLevel()));
    m_CharacterIcon->SetView(agentState, IconViewerBase::ViewState::Rarity);
    m_Parameters->SetView(*agentState);
    SkillViewer::SetViewer(*agentState, m_Skills);
}

void AgentSheet::fields(Fields& f) {
    f("m_CharacterName", m_CharacterName)("m_CurrentAndMaxLevel", m_CurrentAndMaxLevel)("m_CharacterIcon", m_CharacterIcon);
    f("m_Parameters", m_Parameters)("m_Skills", m_Skills);
}

void PartsSheet::Show(const std::shared_ptr<PerformancePartsState>& partsState) const {
    const Ref<PerformancePartsMaster> master = partsState->GetMaster();
    m_CharacterName->text(master->name());
    m_CurrentAndMaxLevel->text(
        Format(AgentWord.MenuGUIAgentSyntheticDialog.syntheticBasedSelectDialogLv.text(), partsState->level(), master->maxLevel()));
    m_Parameters->SetView(*partsState);
    ShowIcon(partsState);
}

void PartsSheet::ShowIcon(const std::shared_ptr<PerformancePartsState>& partsState) const {
    m_PartsIcon->SetView(partsState, IconViewerBase::ViewState::Rarity);
}

void PartsSheet::fields(Fields& f) {
    f("m_CharacterName", m_CharacterName)("m_CurrentAndMaxLevel", m_CurrentAndMaxLevel)("m_PartsIcon", m_PartsIcon);
    f("m_Parameters", m_Parameters);
}

std::shared_ptr<DialogProgress> MenuGUIAgentDetailDialog::LoadDialog(const std::string& dialogName, const Agent& agentState,
                                                                     const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIAgentDetailDialog& dialog) { dialog.agentState = agentState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentDetailDialog>(dialogName, fill, resultFunction);
}

FrameTask MenuGUIAgentDetailDialog::ShowDetailDialog(Agent agentState, std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog("Dialog_AgentDetail", agentState), std::move(resultFunction));
}

void MenuGUIAgentDetailDialog::OnShowStarted() {
    m_Agent.Show(agentState);
    CloseWith(m_CloseButton);
}

void MenuGUIAgentDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Agent.fields(f);
    f("m_CloseButton", m_CloseButton);
}

std::shared_ptr<DialogProgressBasic> MenuGUIAgentSelectDialog::LoadDialog(const Agent& agentState,
                                                                          const std::function<void(DialogProgressBasic&)>& resultFunction) {
    const auto fill = [&](MenuGUIAgentSelectDialog& dialog) { dialog.agentState = agentState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIAgentSelectDialog>("Dialog_AgentSelect", fill, resultFunction);
}

FrameTask MenuGUIAgentSelectDialog::ShowSyntheticDialog(Agent agentState, std::function<void(bool)> resultFunction) {
    co_await CallAfterClose(LoadDialog(agentState), decision, std::move(resultFunction));
}

void MenuGUIAgentSelectDialog::OnShowStarted() {
    m_Agent.Show(agentState);
    AnswerWith(m_OkButton, CommonWord.Buttons.buttonDecision, decision, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_CancelButton, CommonWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIAgentSelectDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Agent.fields(f);
    f("m_OkButton", m_OkButton)("m_CancelButton", m_CancelButton);
}

std::shared_ptr<DialogProgress> MenuGUIPerformanceDetailDialog::LoadDialog(const Parts& performanceState, bool isLockEnabled,
                                                                           const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIPerformanceDetailDialog& dialog) {
        dialog.performanceState = performanceState;
        dialog.isLockEnabled = isLockEnabled;
    };
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceDetailDialog>("Dialog_PerformanceDetail", fill, resultFunction);
}

FrameTask MenuGUIPerformanceDetailDialog::ShowDetailDialog(Parts performanceState, bool isLockEnabled,
                                                           std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog(performanceState, isLockEnabled), std::move(resultFunction));
}

/// A lottery shows a new copy of a part that the player may have had before; the lock is always that of the player's own.
static std::shared_ptr<PerformancePartsState> OwnedParts(const PerformancePartsState& parts) {
    const auto save = StatusDataBase::current();
    return save ? save->performanceState[parts.id()] : nullptr;
}

void MenuGUIPerformanceDetailDialog::OnShowStarted() {
    if (const auto owned = OwnedParts(*performanceState); owned && isLockEnabled) performanceState->isLock(owned->isLock());
    CloseWith(m_CloseButton);
    m_Parts.Show(performanceState);
    m_LockButton.m_Button->object().SetActive(isLockEnabled);
    m_LockButton.m_Button->onClick.Add(this, [this] { ChangeLock(); });
    ShowLock();
}

void MenuGUIPerformanceDetailDialog::ChangeLock() {
    performanceState->isLock(!performanceState->isLock());
    if (const auto owned = OwnedParts(*performanceState)) owned->isLock(performanceState->isLock());
    PresetAudio::PlayLockSE(!performanceState->isLock());
    m_Parts.ShowIcon(performanceState);
    ShowLock();
}

/// The button says what it will do.
void MenuGUIPerformanceDetailDialog::ShowLock() const {
    const auto& words = AgentWord.MenuGUIPerformanceDetailDialog;
    m_LockButton.m_Title->text(performanceState->isLock() ? words.performanceDetailUnLock : words.performanceDetailLock);
}

void MenuGUIPerformanceDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Parts.fields(f);
    f("m_CloseButton", m_CloseButton)("m_LockButton", m_LockButton);
}

std::shared_ptr<DialogProgressBasic> MenuGUIPerformanceSyntheticDialog::LoadDialog(
    const Parts& performanceState, const std::function<void(DialogProgressBasic&)>& resultFunction) {
    const auto fill = [&](MenuGUIPerformanceSyntheticDialog& dialog) { dialog.performanceState = performanceState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceSyntheticDialog>("Dialog_PerformanceSynthetic", fill, resultFunction);
}

FrameTask MenuGUIPerformanceSyntheticDialog::ShowSyntheticDialog(Parts performanceState, std::function<void(bool)> resultFunction) {
    co_await CallAfterClose(LoadDialog(performanceState), decision, std::move(resultFunction));
}

void MenuGUIPerformanceSyntheticDialog::OnShowStarted() {
    m_Parts.Show(performanceState);
    AnswerWith(m_OkButton, CommonWord.Buttons.buttonDecision, decision, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_CancelButton, CommonWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIPerformanceSyntheticDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Parts.fields(f);
    f("m_OkButton", m_OkButton)("m_CancelButton", m_CancelButton);
}

std::shared_ptr<DialogProgress> MenuGUIExteriorDetailDialog::LoadDialog(const Parts& exteriorState,
                                                                        const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIExteriorDetailDialog& dialog) { dialog.exteriorState = exteriorState; };
    return MenuGUIDialogBase::LoadDialog<MenuGUIExteriorDetailDialog>("Dialog_ExteriorDetail", fill, resultFunction);
}

std::shared_ptr<DialogProgress> MenuGUIExteriorDetailDialog::LoadDialog(const Parts& exteriorState, bool,
                                                                        const std::function<void()>& resultFunction) {
    return LoadDialog(exteriorState, [resultFunction](DialogProgress&) {
        if (resultFunction) resultFunction();
    });
}

FrameTask MenuGUIExteriorDetailDialog::ShowDetailDialog(Parts exteriorState, bool, std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog(exteriorState), std::move(resultFunction));
}

void MenuGUIExteriorDetailDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_PartsIcon->SetView(exteriorState, IconViewerBase::ViewState::Rarity);
    m_PartsCategory->text(Assortement::ToGUIWord(ConfigDatas::PartsIdToPartsType(exteriorState->id())));
    m_PartsName->text(exteriorState->GetMaster()->name());
}

void MenuGUIExteriorDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_CloseButton", m_CloseButton)("m_PartsCategory", m_PartsCategory)("m_PartsName", m_PartsName)("m_PartsIcon", m_PartsIcon);
}

std::shared_ptr<DialogProgress> MenuGUIPerformancePartsDialog::LoadDialog(
    const std::function<void(MenuGUIPerformancePartsDialog&)>& initialFunction,
    const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformancePartsDialog>("Dialog_CustomizePerformance", initialFunction, resultFunction);
}

FrameTask MenuGUIPerformancePartsDialog::ShowPartsDialog(Parts partsState, std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUIPerformancePartsDialog& dialog) { dialog.partsState = partsState; };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

void MenuGUIPerformancePartsDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_Parameter->SetView(*partsState);
    m_Icon->SetView(partsState, IconViewerBase::ViewState::Level);
    m_PartsName->text(partsState->GetMaster()->name());
}

void MenuGUIPerformancePartsDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Parameter", m_Parameter)("m_Icon", m_Icon)("m_PartsName", m_PartsName)("m_CloseButton", m_CloseButton);
}

} // namespace game
