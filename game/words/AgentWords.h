#pragma once
#include "game/words/Word.h"

namespace game {

/// The crew and its training.
struct AgentWords {
    struct {
        Word agentLv{"MenuGUIAgentOrganizeDialog.agentLv"};
        Word agentMaxLv{"MenuGUIAgentOrganizeDialog.agentMaxLv"};
    } MenuGUIAgentOrganizeDialog;

    struct {
        Word syntheticBasedSelectDialogLv{"MenuGUIAgentSyntheticDialog.syntheticBasedSelectDialogLv"};
    } MenuGUIAgentSyntheticDialog;

    struct {
        Word syntheticResultDialogLv{"MenuGUISyntheticResultDialogBase.syntheticResultDialogLv"};
        Word syntheticResultDialogMaxLv{"MenuGUISyntheticResultDialogBase.syntheticResultDialogMaxLv"};
    } MenuGUISyntheticResultDialogBase;

    struct {
        Word performanceDetailLock{"MenuGUIPerformanceDetailDialog.performanceDetailLock"};
        Word performanceDetailUnLock{"MenuGUIPerformanceDetailDialog.performanceDetailUnLock"};
    } MenuGUIPerformanceDetailDialog;

    struct {
        Word agentDetailViewerTitle[3]{
            Word("MenuGUI_Menu_Agent_Detail.agentDetailViewerTitle[0]"),
            Word("MenuGUI_Menu_Agent_Detail.agentDetailViewerTitle[1]"),
            Word("MenuGUI_Menu_Agent_Detail.agentDetailViewerTitle[2]"),
        };
        Word angentDetailLv{"MenuGUI_Menu_Agent_Detail.angentDetailLv"};
        Word angentDetailMaxLv{"MenuGUI_Menu_Agent_Detail.angentDetailMaxLv"};
        Word agentDetailNextLevelRemaingExp{"MenuGUI_Menu_Agent_Detail.agentDetailNextLevelRemaingExp"};
        Word nextLevel{"MenuGUI_Menu_Agent_Detail.nextLevel"};
        Word showFigure{"MenuGUI_Menu_Agent_Detail.showFigure"};
    } MenuGUI_Menu_Agent_Detail;

    struct {
        Word emptyPossibleSellAgents{"MenuGUI_Menu_Agent_Sell.emptyPossibleSellAgents"};
        Word sellToDoConfirmDialogMessage{"MenuGUI_Menu_Agent_Sell.sellToDoConfirmDialogMessage"};
        Word sellTotalCache{"MenuGUI_Menu_Agent_Sell.sellTotalCache"};
        Word sellTotalTitle{"MenuGUI_Menu_Agent_Sell.sellTotalTitle"};
    } MenuGUI_Menu_Agent_Sell;

    struct {
        Word agentOrganizeOrderTitles[3]{
            Word("MenuGUI_Menu_Agent_Organize.agentOrganizeOrderTitles[0]"),
            Word("MenuGUI_Menu_Agent_Organize.agentOrganizeOrderTitles[1]"),
            Word("MenuGUI_Menu_Agent_Organize.agentOrganizeOrderTitles[2]"),
        };
        Word agentOrganizeHelperTitle{"MenuGUI_Menu_Agent_Organize.agentOrganizeHelperTitle"};
        Word agentOrganizeLv{"MenuGUI_Menu_Agent_Organize.agentOrganizeLv"};
        Word agentOrganizeTotalParameter{"MenuGUI_Menu_Agent_Organize.agentOrganizeTotalParameter"};
        Word totalTitle{"MenuGUI_Menu_Agent_Organize.totalTitle"};
        Word emptySlot{"MenuGUI_Menu_Agent_Organize.emptySlot"};
    } MenuGUI_Menu_Agent_Organize;

    struct {
        Word agentOrganizing{"OrganizeCommon.agentOrganizing"};
        Word performanceInstalling{"OrganizeCommon.performanceInstalling"};
    } OrganizeCommon;

    struct {
        Word emptyPossibleSyntheticAgents{"SyntheticsCommon.emptyPossibleSyntheticAgents"};
        Word emptyPossibleSyntheticPerformances{"SyntheticsCommon.emptyPossibleSyntheticPerformances"};
    } SyntheticsCommon;

    struct {
        Word gettedExp{"Synthetics_SourceViewCommon.gettedExp"};
        Word requireCache{"Synthetics_SourceViewCommon.requireCache"};
        Word syntheticSourceViewSelectBase{"Synthetics_SourceViewCommon.syntheticSourceViewSelectBase"};
        Word syntheticSourceViewStartSynthetic{"Synthetics_SourceViewCommon.syntheticSourceViewStartSynthetic"};
        Word syntheticSourceViewItem{"Synthetics_SourceViewCommon.syntheticSourceViewItem"};
        Word syntheticSourceViewAgentMaterialWord{"Synthetics_SourceViewCommon.syntheticSourceViewAgentMaterialWord"};
        Word syntheticSourceViewPerformanceMaterialWord{"Synthetics_SourceViewCommon.syntheticSourceViewPerformanceMaterialWord"};
        Word syntheticSourceViewRemainExp{"Synthetics_SourceViewCommon.syntheticSourceViewRemainExp"};
        Word syntheticSourceViewLv{"Synthetics_SourceViewCommon.syntheticSourceViewLv"};
        Word syntheticSourceViewShortCache{"Synthetics_SourceViewCommon.syntheticSourceViewShortCache"};
        Word syntheticSourceViewSynthAgentConfirm{"Synthetics_SourceViewCommon.syntheticSourceViewSynthAgentConfirm"};
        Word syntheticSourceViewSynthItemConfirm{"Synthetics_SourceViewCommon.syntheticSourceViewSynthItemConfirm"};
        Word syntheticSourceViewMaterialItemCount{"Synthetics_SourceViewCommon.syntheticSourceViewMaterialItemCount"};
        Word syntheticSourceViewMaterialItemFormat{"Synthetics_SourceViewCommon.syntheticSourceViewMaterialItemFormat"};
        Word skill[3]{
            Word("Synthetics_SourceViewCommon.skill[0]"),
            Word("Synthetics_SourceViewCommon.skill[1]"),
            Word("Synthetics_SourceViewCommon.skill[2]"),
        };
    } Synthetics_SourceViewCommon;

    struct {
        Word emptyMaterialAgents{"Synthetic_MaterialSelectCommon.emptyMaterialAgents"};
        Word emptyMaterialPerformances{"Synthetic_MaterialSelectCommon.emptyMaterialPerformances"};
        Word syntheticGetExp{"Synthetic_MaterialSelectCommon.syntheticGetExp"};
        Word syntheticRequiedCache{
            "Synthetic_MaterialSelectCommon.syntheticRequiedCache"}; // {0} and {1} begin and end the warning colour, {2} the cost
    } Synthetic_MaterialSelectCommon;
};
inline constexpr AgentWords AgentWord{};

} // namespace game
