/*
 * Fills the result dialog of a battle from the values its initializer has set. Both sides go
 * through the same PlayerInfo code, each with its own widgets. The two point counters get the
 * figures from before and after the battle, while the animator receives the winner and the streak
 * as numbers that choose what it plays.
 */
#include "game/race/ui/result/MenuGUI_ClearResult_RegularBattle.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/RaceWords.h"
#include "game/words/StageWords.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUI_ClearResult_RegularBattle::LoadDialog(
    const std::function<void(MenuGUI_ClearResult_RegularBattle&)>& initialFunction, const std::function<void()>& resultFunction) {
    // The caller's function takes no progress, so it is wrapped to fit what the dialog base
    // expects.
    return MenuGUIDialogBase::LoadDialog<MenuGUI_ClearResult_RegularBattle>("ClearResult_RegularBattle", initialFunction,
                                                                            WithoutProgress(resultFunction));
}

void MenuGUI_ClearResult_RegularBattle::PlayerInfo::Initialize(const std::string& userName, int userLv, int comprehensivePower,
                                                               const std::shared_ptr<AgentState>& mainAgent) const {
    m_UserName->text(userName);
    // Level and power are put into formats from the word tables, so the wording around the numbers
    // can change without code.
    m_UserLevel->text(Format(RaceWord.Race_Normal.clearResult_Lv.text(), userLv));
    m_ComprehensivePower->text(Format(StageWord.MenuGUI_Menu_Stage_RivalSelect.comprehensionPower.text(), comprehensivePower));
    m_Icon->SetView(mainAgent, IconViewerBase::ViewState::Rarity);
}

void MenuGUI_ClearResult_RegularBattle::PlayerInfo::fields(Fields& f) {
    f("m_Icon", m_Icon)("m_UserName", m_UserName)("m_UserLevel", m_UserLevel)("m_ComprehensivePower", m_ComprehensivePower);
}

// Both ends are given, so the counter runs from the old total instead of from nothing: 1200 to
// 1250 shows a climb of 50. The start is applied last, once both ends are known.
static void SetPoints(const Ref<TweenValueIncrement>& counter, int before, int after) {
    counter->from = before;
    counter->to = after;
    counter->SetCurrentValueToStart();
}

void MenuGUI_ClearResult_RegularBattle::OnShowStarted() {
    MenuGUIClearResultBase::OnShowStarted();
    const auto& words = RaceWord.RacePvAI_Battle_Result;
    courceText->text(courseName);
    resultText->text(words.resultText);
    getBattlePointText->text(words.getBattlePoint);
    totalBattlePointText->text(words.totalBattlePoint);
    winningStreke->text(Format(words.winningStreke.text(), winningStrikeCount));
    playerInfo.Initialize(playerName, playerLevel, playerComprehensivePower, playerMainAgent);
    enemyInfo.Initialize(enemyName, enemyLevel, enemyComprehensivePower, enemyMainAgent);
    SetPoints(m_GettedBattlePoint, beforeBattlePoint, afterBattlePoint);
    SetPoints(m_GettedTotalBattlePoint, beforeTotalBattlePoint, afterTotalBattlePoint);
    animator()->SetFloat("WinTop", isPlayerWin);
    // The text above is written for any streak, also 0; this value tells the animator whether
    // there is one, and a single win already counts.
    animator()->SetFloat("WinningStreak", winningStrikeCount >= 1);
}

void MenuGUI_ClearResult_RegularBattle::OnClickSkipButton(int resultProgress) {
    if (resultProgress != 4) return;
    FinishCounter(m_GettedBattlePoint);
    FinishCounter(m_GettedTotalBattlePoint);
}

void MenuGUI_ClearResult_RegularBattle::fields(Fields& f) {
    MenuGUIClearResultBase::fields(f);
    f("playerInfo", playerInfo)("enemyInfo", enemyInfo)("resultText", resultText)("getBattlePointText", getBattlePointText);
    f("totalBattlePointText", totalBattlePointText)("winningStreke", winningStreke)("courceText", courceText);
    f("m_GettedBattlePoint", m_GettedBattlePoint)("m_GettedTotalBattlePoint", m_GettedTotalBattlePoint);
}

} // namespace game
