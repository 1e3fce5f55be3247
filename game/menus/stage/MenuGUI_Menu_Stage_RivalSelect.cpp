/*
 * Fills a list with generated rivals for the current stage and hands the accepted one over to the
 * race. A press on an item or on the give-up button starts a coroutine that asks yes or no; both
 * share m_Asking, so a press is ignored while such a question is open. On yes, the chosen rival is
 * written into the shared current data before the next screen loads. Leaving by another way puts
 * the give-up question too, but yields the answer to the caller instead of going back itself.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_RivalSelect.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "engine/values/Random.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RaceParameters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"
#include "game/words/StageWords.h"

namespace game {

// --- rivals ---------------------------------------------------------------------------------------------------------

static RivalEntry MakeRival(const RaceLevel& level) {
    const auto car = std::make_shared<CarState>(MasterDataManager::cars().GetRandom()->id());
    // The exterior is drawn for this car's id, so the car has to exist first.
    car->currentSelectExteriorCustomState()->SetRandomExterior(car->id());
    const auto agent = std::make_shared<AgentState>(MasterDataManager::agents().GetRandom()->id());
    agent->SetRandomParameter();
    agent->isNew(false);
    // The goal time lies between the level's gold and bronze times, so the rival's pace depends on
    // the stage; user level and power are drawn independently of it and of each other.
    return {
        .userName = Format("プレイヤー No.{0:00000}", Dice().Range(1, 100000)),
        .userLevel = Dice().Range(1, 301),
        .comprehensivePower = Dice().Range(1, 3000),
        .mainAgent = agent,
        .goalTime = Dice().Range(level.goldGoalTime(), level.bronzeGoalTime()),
        .carState = car,
    };
}

void MenuGUI_Menu_Stage_RivalSelect::RegisterListItems() {
    const auto stage = MasterDataManager::stages()[currentData()->currentStageData];
    // Without a current stage the list stays empty, since there are no goal times to draw from.
    if (!stage) return;
    for (int i = 0; i < rivalCount; ++i) listItems().push_back(MakeRival(stage->GetLevelFromDifficulty(Difficulty::Easy)));
}

void MenuGUIStage_RivalSelect_ListItem::Show(const RivalEntry& rival) {
    _userName->text(rival.userName);
    _userLevel->text(Format(CommonWord.IconViewerBase.iconLv.text(), rival.userLevel));
    _comprehensiveStrength->text(Format("{0:N0}", rival.comprehensivePower));
    _characterIconViewer->SetView(rival.mainAgent, IconViewerBase::ViewState::Rarity);
}

// Throws if the item is of another type or its index lies outside the list; a negative index turns
// into a huge size_t and fails in at() as well.
void MenuGUI_Menu_Stage_RivalSelect::UpdateItem(MenuGUIListItem& item) {
    dynamic_cast<MenuGUIStage_RivalSelect_ListItem&>(item).Show(listItems().at(size_t(item.index)));
}

// --- choosing -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_RivalSelect::OnClickButton(int index) {
    if (m_Asking.running()) return;
    PresetAudio::PlayPositiveSE();
    // The handle has to be kept, because the check above relies on it.
    m_Asking = Start(Accept(listItems().at(size_t(index))));
}

// Takes the rival by value: the coroutine then owns its copy across the wait, whatever happens to
// the list meanwhile.
FrameTask MenuGUI_Menu_Stage_RivalSelect::Accept(RivalEntry rival) {
    constexpr float zeroTo100 = 3;                            // seconds
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(StageWord.MenuGUI_Menu_Stage_RivalSelect.reallyBattle, Into(isYes));
    if (!isYes) co_return;
    CurrentDatas& current = *currentData();
    // Everything about the rival is stored before the screen is loaded below, so that screen can
    // already read it.
    current.raceParameters->SetParams(rival.goalTime, *rival.carState, zeroTo100);
    current.pvAiRival->userName(rival.userName);
    current.pvAiRival->userLevel(rival.userLevel);
    current.pvAiRival->comprehensivePower(rival.comprehensivePower);
    current.pvAiRival->mainAgent = rival.mainAgent;
    menuGuiRoot()->LoadScreenContent("Menu_Stage_Helper");
}

// --- leaving --------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Stage_RivalSelect::Initialize(bool isStart, bool isTriggerBackButton) {
    // The listener is added on the start call only; adding it at later calls too would make one
    // press run it several times.
    if (isStart)
        m_GiveUpButton->onClick.Add(this, [this] {
            if (m_Asking.running()) return;
            PresetAudio::PlayPositiveSE();
            m_Asking = Start(GiveUp());
        });
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

// Writes the answer through the reference, so the caller must keep its variable alive until the
// task has ended. Both callers do so by awaiting it in their own frame.
static FrameTask AskToGiveUp(bool& isYes) {
    return DialogPreset::ShowYesNoDialog(StageWord.MenuGUI_Menu_Stage_RivalSelect.warningGiveUpMessage, Into(isYes));
}

FrameTask MenuGUI_Menu_Stage_RivalSelect::GiveUp() {
    bool isYes = false;
    co_await AskToGiveUp(isYes);
    if (isYes) OnClickBackButton();
}

FrameTask MenuGUI_Menu_Stage_RivalSelect::OnMoveScreenTriggeredCommon(std::string) {
    bool isYes = false;
    co_await AskToGiveUp(isYes);
    // Passes the answer to whoever awaits this task, who decides about the move.
    co_yield isYes;
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUIStage_RivalSelect_ListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_userName", _userName)("_userLevel", _userLevel)("_comprehensiveStrength", _comprehensiveStrength);
    f("_characterIconViewer", _characterIconViewer);
}

void MenuGUI_Menu_Stage_RivalSelect::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("m_GiveUpButton", m_GiveUpButton);
}

} // namespace game
