/*
 * Fills the friend lists, shows their rows and runs the dialogs that follow a tap. A tap on a row
 * offers the common buttons and passes the result to FriendDetailLogicInternal, while a row's own
 * buttons reach OnClickOptionButton; derived screens override either one. Both ways are meant to
 * begin through StartAlone, whose single task handle keeps two dialogs from overlapping. Entries
 * travel through the dialogs as copies, so they don't depend on the list staying as it was.
 */
#include "game/menus/home/MenuGUI_FriendListBase.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/customize/MenuGUI_Menu_Customize_View.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/MenuListWords.h"

namespace game {

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUIFriendListItem::Show(const FriendEntry& entry) {
    const auto& words = MenuListWord.FriendListItem;
    m_UserName->text(entry.name);
    m_LastLoginDate->text(entry.lastLoginDate.Text(words.friendLastLoginDateFormat.text()));
    m_Level->text(Format(words.friendLv.text(), entry.level));
    m_MainAgentIcon->SetView(entry.mainAgent, IconViewerBase::ViewState::Rarity);
}

void MenuGUIFriendListItem::OnCreated() {
    MenuGUIListItem::OnCreated();
    // i is copied and stays with its button, but index is read at the moment of the tap, so the
    // answer concerns the entry the row shows then.
    for (int i = 0; i < int(m_OptionButtons.size()); ++i)
        m_OptionButtons[size_t(i)]->onClick.Add(this, [this, i] {
            // A row that UpdateItem hasn't reached yet has no handler, and calling an empty
            // std::function would throw.
            if (onClickOptionButton) onClickOptionButton(i, index);
        });
}

void MenuGUIFriendListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("m_MainAgentIcon", m_MainAgentIcon)("m_UserName", m_UserName)("m_LastLoginDate", m_LastLoginDate)("m_Level", m_Level);
    f("m_OptionButtons", m_OptionButtons);
}

// --- the list -------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_FriendListBase::Initialize(bool isStart, bool isTriggerBackButton) {
    // The order matters, as the position of a button is the result it reports: 0 shows the agent,
    // 1 the car. Derived screens append theirs after this call and count on from 2.
    if (isStart) {
        const auto& words = MenuListWord.FriendCommon;
        friendDetailDialogButtons = {{words.friendWatchAgent}, {words.friendGoGarage}};
    }
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_FriendListBase::RegisterListItems() {
    const auto& agents = MasterDataManager::agents().GetArray();
    // Each entry gets a different agent, so their number is the limit: with 6 agents there are 6
    // entries, with 30 there are 10. Cars are drawn at random and may repeat.
    for (int i = 0; i < std::min(madeUpFriends, int(agents.size())); ++i) {
        const auto car = MasterDataManager::cars().GetRandom();
        const auto exterior = std::make_shared<ExteriorCustomState>();
        // The exterior is made for the same car whose id the entry stores; the garage view later
        // receives both together.
        exterior->SetRandomExterior(car->id());
        const auto agent = std::make_shared<AgentState>(agents[size_t(i)]->id());
        agent->isNew(false);
        listItems().push_back({.name = "フレンドマン" + std::to_string(i),
                               .level = i,
                               .mainAgent = agent,
                               .mainCarId = car->id(),
                               .mainExteriorState = exterior});
    }
}

void MenuGUI_FriendListBase::UpdateItem(MenuGUIListItem& listItem) {
    // Throws if the row is of another class, so the template of each friend list must use
    // MenuGUIFriendListItem.
    auto& item = dynamic_cast<MenuGUIFriendListItem&>(listItem);
    item.Show(listItems().at(size_t(item.index)));
    // Assigned, not added: a row that is updated again replaces its handler and still answers a
    // tap once.
    item.onClickOptionButton = [this](int buttonIndex, int itemIndex) {
        PresetAudio::PlayButtonSE();
        OnClickOptionButton(buttonIndex, itemIndex);
    };
}

// --- answers --------------------------------------------------------------------------------------------------------

void MenuGUI_FriendListBase::StartAlone(const std::function<FrameTask()>& begin) {
    // begin is called only when nothing runs, so a refused tap doesn't even create its task.
    if (!m_Running.running()) m_Running = Start(begin());
}

void MenuGUI_FriendListBase::OnClickButton(int index) {
    StartAlone([&] { return FriendDetailsLogic(listItems().at(size_t(index))); });
}

// entry is taken by value because the coroutine outlives the tap, and a reference into the list
// could dangle once the list is refilled.
FrameTask MenuGUI_FriendListBase::FriendDetailsLogic(FriendEntry entry) {
    // Starts as the number for a closed dialog, so that leaving without pressing a button isn't
    // taken for button 0.
    int result = MenuGUIVerticalBasicDialog::OnClosedResultNumber;
    co_await DialogPreset::ShowVerticalLayoutButtonDialog(MenuListWord.FriendCommon.friendDialogTitle, friendDetailDialogButtons,
                                                          Into(result));
    co_await FriendDetailLogicInternal(result, std::move(entry));
}

// Numbers other than 0 and 1 do nothing. The callbacks copy entry, as they may run after this task
// has ended.
FrameTask MenuGUI_FriendListBase::FriendDetailLogicInternal(int result, FriendEntry entry) {
    if (result == 0)
        menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
            "Menu_Agent_Detail", [entry](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(entry.mainAgent, false, true); });
    if (result == 1)
        menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Customize_View>("Menu_Customize_View",
                                                                      [entry](MenuGUI_Menu_Customize_View& view, bool) {
            view.optionalUserName = entry.name;
            view.SetOptionalCar(entry.mainCarId, entry.mainExteriorState);
        });
    // Nothing is awaited here, but this keyword makes the function a coroutine and so provides the
    // FrameTask it returns.
    co_return;
}

// The texts are taken by value, so they live in the coroutine while the dialogs wait. After a no,
// neither the message nor the refill follows.
FrameTask MenuGUI_FriendListBase::Confirm(std::string question, std::string done) {
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(std::move(question), Into(isYes));
    if (!isYes) co_return;
    co_await DialogPreset::ShowOKDialog(std::move(done));
    co_await ReloadListItems();
}

} // namespace game
