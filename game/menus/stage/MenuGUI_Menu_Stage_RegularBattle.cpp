/*
 * Shows the player's battle record, the period and the challenge points, and lets a course be
 * chosen in exchange for points. Initialize fills the displays before the base class builds the
 * list, and UpdateAfter renews the points alone. A tap starts GoRivalSelect, which asks, offers
 * more points if needed, charges the price and opens the choice of a rival. Points and record both
 * live in the saved battle state.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_RegularBattle.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "game/words/ShopWords.h"
#include "game/words/StageWords.h"

namespace game {

// The price on the row, the price charged and the stage chosen all use this one value, so they
// agree.
static constexpr Difficulty battleDifficulty = Difficulty::Easy;

// --- the record -----------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Stage_RegularBattle::Initialize(bool isStart, bool isTriggerBackButton) {
    // Once only, as a second set of listeners would load a screen twice for one tap.
    if (isStart) ListenToButtons();
    ShowRecord();
    ShowDuration();
    ShowChallengePoints();
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Stage_RegularBattle::ListenToButtons() {
    const auto open = [this](const Ref<Button>& button, const char* screen) {
        // Only the pointer is captured. That is enough for the literals below, which last as long
        // as the program; the text of a temporary string would be gone by the time of the tap.
        button->onClick.Add(this, [screen] {
            PresetAudio::PlayPositiveSE();
            menuGuiRoot()->LoadScreenContent(screen);
        });
    };
    open(m_RemunerationListButton, "Menu_Stage_RegularBattle_PointReward");
    open(m_BattleHistory_Button, "Menu_Stage_RegularBattle_History");
    open(m_MyRankButton, "Menu_Stage_RemunerationList");
}

void MenuGUI_Menu_Stage_RegularBattle::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Stage_RivalSelect", "Menu_Stage_Helper"};
}

void MenuGUI_Menu_Stage_RegularBattle::ShowRecord() {
    const PvAI_State& battles = status()->savedata->pvAIState;
    const auto& words = StageWord.MenuGUI_Menu_Stage_RegularBattle;
    // The number is set into the text of its unit first, and the label receives the finished
    // amount.
    const auto write = [](const Ref<Label>& label, const Word& unit, int value) { WriteAmount(*label, Format(unit.text(), value)); };
    write(m_GotScoreValue, words.pointUnit, battles.myPoint());
    write(m_WinCountUnit, words.winUnit, battles.winCount());
    write(m_LoseCountUnit, words.loseUnit, battles.loseCount());
    write(m_WinStreakCount, words.winStreak, battles.winningStreak());
    write(m_MyRankValue, words.rankUnit, battles.myRank());
    m_WinStreak->SetActive(battles.isWinningStreak());
    // A rank of 0 or less counts as no rank and hides the button, although its value is written
    // all the same.
    m_MyRankButton->object().SetActive(battles.myRank() > 0);
}

void MenuGUI_Menu_Stage_RegularBattle::ShowDuration() {
    const auto period = MasterDataManager::pvaiMain();
    const auto& words = StageWord.MenuGUI_Menu_Stage_RegularBattle;
    // Both ends of the period use the same date format. Without a period the label is emptied.
    m_Duration->text(period ? Format(words.duration.text(), period->startEventDuration().Text(words.durationFormat.text()),
                                     period->endEventDuration().Text(words.durationFormat.text()))
                            : "");
}

// --- challenge points -----------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_RegularBattle::UpdateAfter() { ShowChallengePoints(); }

void MenuGUI_Menu_Stage_RegularBattle::ShowChallengePoints() {
    // UpdateAfter comes here too, so a missing status or label just ends the call. The gauge and
    // the recovery time are not tested and must be present when the label is.
    if (!status() || !m_HaveChallengePointValue) return;
    const PvAI_State& battles = status()->savedata->pvAIState;
    m_HaveChallengePointValue->text(
        Format("{0}<size=44><color=#AEB3C1>/{1}</color></size>", battles.challengingPlayCount(), battles.maxChallengingPlayCount()));
    m_ChallengePointGauge->value(float(battles.challengingPlayCount()));
    // A recovery that is already due gives a time below zero, which would be shown as negative:
    // -0.5 becomes 0.
    const double left = std::max(0.f, battles.GetRemaingChallengePointRecoverySeconds());
    // With all points present nothing is recovering, so no time is shown.
    m_RecoveryTime->text(battles.isMaxChallengingPlayCount()
                             ? ""
                             : MenuGUIUtility::GetFormattedTime(left, StageWord.MenuGUI_Menu_Stage_RegularBattle.recoveryTimeFormat));
}

// --- courses --------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_RegularBattle::RegisterListItems() {
    const auto group = MasterDataManager::stageParents()[ConfigDatas::ID::pvAiRace];
    // A missing group leaves the list empty, and a course that the content lacks is skipped below.
    if (!group) return;
    for (const std::string& id : group->stageIds())
        if (const auto stage = MasterDataManager::stages()[id]) listItems().push_back(stage);
}

void MenuGUI_Menu_Stage_RegularBattle::UpdateItem(MenuGUIListItem& item) {
    auto& row = dynamic_cast<MenuGUIStage_RegularBattle_ListItem&>(item);
    const auto& stage = listItems().at(size_t(item.index));
    row.stageTitle(stage->name());
    // Battles use the level's fuel figure as their price in challenge points, not in fuel.
    row.useChalangePoint(Format(StageWord.MenuGUI_Menu_Stage_RegularBattle.useChallengePoint.text(),
                                stage->GetLevelFromDifficulty(battleDifficulty).useGas()));
}

void MenuGUI_Menu_Stage_RegularBattle::OnClickButton(int index) {
    // A tap while an earlier choice is still open is ignored. Otherwise two dialogs could run side
    // by side and each charge its price.
    if (m_Choosing.running()) return;
    PresetAudio::PlayPositiveSE();
    // The course is handed over by value, so the coroutine does not depend on the list staying as
    // it is. The handle is what the check above asks.
    m_Choosing = Start(GoRivalSelect(listItems().at(size_t(index))));
}

FrameTask MenuGUI_Menu_Stage_RegularBattle::GoRivalSelect(Ref<StageMaster> stage) {
    const int price = stage->GetLevelFromDifficulty(battleDifficulty).useGas();
    // Starts as no. The variable lives in the coroutine, so it is still there when the dialog
    // writes the answer.
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(Format(StageWord.MenuGUI_Menu_Stage_RegularBattle.warningUseChallengePoint.text(), price),
                                           Into(isYes));
    if (!isYes) co_return;
    // Returns at once when there are enough points. It does not report whether anything was
    // bought, so the count is checked again afterwards.
    co_await BuyChallengePoints(price);
    PvAI_State& battles = status()->savedata->pvAIState;
    // Ends the choice after a refusal, a lack of currency or a price beyond reach. Passing it also
    // keeps the subtraction below from going under zero.
    if (battles.challengingPlayCount() < price) co_return;

    // The choice is stored only once the price can be paid, so a cancelled one leaves the former
    // stage in place.
    currentData()->ChooseStage(*stage, battleDifficulty);
    battles.challengingPlayCount(battles.challengingPlayCount() - price);       // before the next screen saves
    menuGuiRoot()->LoadScreenContent("Menu_Stage_RivalSelect");
}

/// Offers a full set when there are too few, but only if the price can be paid then.
FrameTask MenuGUI_Menu_Stage_RegularBattle::BuyChallengePoints(int price) {
    constexpr int neon = ConfigDatas::staminaRecoveryBillingCurrencyCount;
    const auto save = status()->savedata;
    // This refers into the save and is used again after the dialogs. The pointer held above keeps
    // it and the currency on the same data throughout.
    PvAI_State& battles = save->pvAIState;
    const int more = battles.maxChallengingPlayCount();
    // With a full set of 5 and 1 point left, a price of 3 brings the offer, since 1 is too few and
    // 6 is enough. A price of 8 brings none, because 6 would still not do, and neither does a
    // price of 1, which can be paid already.
    if (battles.challengingPlayCount() >= price || battles.challengingPlayCount() + more < price) co_return;
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(Format(StageWord.MenuGUI_Menu_Stage_RegularBattle.warningShotagePoint.text(), neon, more),
                                           Into(isYes));
    if (!isYes) co_return;
    // The balance is checked after the yes and before anything changes, so a shortage costs
    // nothing and adds no points.
    if (save->playerState.totalBillingCurrency() < neon) {
        co_await DialogPreset::ShowOKDialog(ShopWord.MenuGUI_Menu_Shop.shortageDia);
        co_return;
    }
    save->playerState.UseForBillingCurrency(neon, false);
    // The set is added to what is left and not just filled up to the maximum: 1 left and a set of
    // 5 make 6.
    battles.challengingPlayCount(battles.challengingPlayCount() + more);
    // The recovery is dated from the purchase, not from the last point regained before it.
    battles.lastRecoveryDate(DateTimeUtility::Now());
    // The currency has changed, so the status display shared by the screens is renewed as well.
    menuGuiCommon()->RefleshUIStatus();
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUIStage_RegularBattle_ListItem::stageTitle(const std::string& title) { _stageTitle->text(title); }
void MenuGUIStage_RegularBattle_ListItem::useChalangePoint(const std::string& price) { _useChalangePoint->text(price); }

void MenuGUIStage_RegularBattle_ListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_stageTitle", _stageTitle)("_useChalangePoint", _useChalangePoint);
}

void MenuGUI_Menu_Stage_RegularBattle::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("m_GotScoreValue", m_GotScoreValue)("m_WinCountUnit", m_WinCountUnit)("m_LoseCountUnit", m_LoseCountUnit);
    f("m_WinStreakCount", m_WinStreakCount)("m_WinStreak", m_WinStreak)("m_Duration", m_Duration);
    f("m_HaveChallengePointValue", m_HaveChallengePointValue)("m_RecoveryTime", m_RecoveryTime);
    f("m_ChallengePointGauge", m_ChallengePointGauge)("m_MyRankValue", m_MyRankValue)("m_MyRankButton", m_MyRankButton);
    f("m_RemunerationListButton", m_RemunerationListButton)("m_BattleHistory_Button", m_BattleHistory_Button);
}

} // namespace game
