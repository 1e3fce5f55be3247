/*
 * Draws up to ten random helpers, lists them and hands the tapped one's agent to the coming race.
 * OnPreInitialize fills m_Helpers, RegisterListItems copies them into the list, and UpdateItem has
 * each row show itself. One page flag is shared by all rows; changing it redraws them.
 */
#include "game/menus/stage/MenuGUI_Menu_Stage_Helper.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"
#include "game/words/CommonWords.h"

namespace game {

// --- rows -----------------------------------------------------------------------------------------------------------

void MenuGUIStage_Helper_ListItem::Show(const HelperEntry& helper, bool isParameters) {
    const auto levelText = [](int level) { return Format(CommonWord.IconViewerBase.iconLv.text(), level); };
    // The face belongs to both pages, so it is set before the early return below.
    _characterIconViewer->SetView(helper.agentState, IconViewerBase::ViewState::Rarity);
    _helperPage1->SetActive(!isParameters);
    _helperPage2->SetActive(isParameters);
    // The labels keep their former text here, which is not seen because their page has just been
    // switched off.
    if (isParameters) return _parameterViewer->SetView(*helper.agentState);
    _userName->text(helper.name);
    _userLevel->text(levelText(helper.level));
    _friendIcon->SetActive(helper.friendFlg);
    _agentName->text(helper.agentState->GetMaster()->name());
    _agentLevel->text(levelText(helper.agentState->level()));
}

void MenuGUIStage_Helper_ListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_userName", _userName)("_userLevel", _userLevel)("_agentName", _agentName)("_agentLevel", _agentLevel)("_friendIcon", _friendIcon);
    f("_characterIconViewer", _characterIconViewer)("_parameterViewer", _parameterViewer);
    f("_helperPage1", _helperPage1)("_helperPage2", _helperPage2);
}

/// Their faces come while the former screen leaves.
void MenuGUI_Menu_Stage_Helper::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    MenuGUI_ListBase::OnPreInitialize(isStart, isTriggerBackButton);
    // Only a return without a start keeps the helpers. A start draws new ones even when the back
    // flag is set.
    if (isTriggerBackButton && !isStart) return;
    m_Helpers.clear();
    const int level = status()->savedata->playerState.level();
    for (int i = 0; i < showFriendLength; ++i) {
        const auto master = MasterDataManager::agents().GetRandom();
        // With no agent to draw from, the list keeps what it has so far, which may be nothing.
        if (!master) return;
        // The picture is requested without waiting for it.
        AssetListManager::agentThumbnail->GetDataAsync(master->thumbnailId());
        const auto agent = std::make_shared<AgentState>(master->id());
        agent->SetRandomParameter();
        agent->isNew(false);
        // Helpers stay near the player's level but within the valid range. For a player of level 2
        // the draw begins at -1, and both -1 and 0 become 1.
        const int userLevel = std::clamp(Dice().Range(level - 3, level + 3), 1, ConfigDatas::maxPlayerLevel);
        // The friend flag is not given and stays false, so Show hides the friend icon for these
        // rows.
        m_Helpers.push_back({agent, Format("プレイヤー No.{0:00000}", Dice().Range(1, 100000)), userLevel});
    }
}

// The assignment replaces the rows, so calling it again does not double them, and m_Helpers stays
// whole for the way back.
void MenuGUI_Menu_Stage_Helper::RegisterListItems() { listItems() = m_Helpers; }

void MenuGUI_Menu_Stage_Helper::UpdateItem(MenuGUIListItem& item) {
    dynamic_cast<MenuGUIStage_Helper_ListItem&>(item).Show(listItems().at(size_t(item.index)), helperPage);
}

// --- controls -------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Stage_Helper::Initialize(bool isStart, bool isTriggerBackButton) {
    // Added at the start only: a second listener would flip the page twice for one tap and leave
    // it as it was.
    if (isStart)
        helperStateChangeButton->onClick.Add(this, [this] {
            ChangeHelperPage(!helperPage);
            PresetAudio::PlayButtonSE();
        });
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Stage_Helper::ChangeHelperPage(bool activeHelper_2) {
    // The flag must be set before the redraw, since UpdateItem reads it. False marks page 0 and
    // true marks page 1.
    helperPage = activeHelper_2;
    for (int page = 0; page < 2; ++page) m_PageMarks[page]->SetActive(page == int(helperPage));
    Reflesh();
}

FrameTask MenuGUI_Menu_Stage_Helper::CallBackTutorialSettings() {
    if (TutorialManager::state() != TutorialState::PlayRacePhase) co_return;
    co_await TutorialManager::instance()->raceStandby(2);
    co_await TutorialManager::PointAt(&itemController()->infiniteScroll()->scrollRect()->object());
}

void MenuGUI_Menu_Stage_Helper::OnClickButton(int index) {
    PresetAudio::PlayPositiveSE();
    // Stored before the next screen is loaded, because that screen takes the last member of its
    // line-up from here.
    currentData()->helperAgent = listItems().at(size_t(index)).agentState;
    menuGuiRoot()->LoadScreenContent("Menu_Stage_Organize");
}

void MenuGUI_Menu_Stage_Helper::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("helperStateChangeButton", helperStateChangeButton)("m_PageMark1", m_PageMarks[0])("m_PageMark2", m_PageMarks[1]);
}

} // namespace game
