/*
 * Fills three lists of the rival battles: past battles and rewards by points from the saved data,
 * and rewards by rank from the master data. The history and the rank list each copy their source
 * into listItems() first; from then on a row or a tap is resolved by its index in that list, not
 * in the source. UpdateItem casts the row object to its own class and leaves the writing to its
 * Show. The list of points only answers two questions of its base: which ids belong to it and how
 * far the player is with one.
 */
#include "game/menus/stage/BattleRecords.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"
#include "game/words/StageWords.h"

namespace game {

// --- history --------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_RegularBattle_History::RegisterListItems() {
    for (const auto& battle : status()->savedata->pvAiHistoryState)
        listItems().push_back({battle->userName(), battle->userLevel(), battle->mainAgent, battle->isWin()});
    // Turns the whole list round once all battles are in, so it has to be empty on entry. Saved
    // battles A, B, C give the rows C, B, A, and index 0 is then C.
    std::ranges::reverse(listItems());
}

void MenuGUI_Menu_Stage_RegularBattle_History::UpdateItem(MenuGUIListItem& item) {
    // The cast throws if the template holds a row of another class, and at() throws if the index
    // lies outside the list.
    dynamic_cast<MenuGUIStage_RegularBattle_History_ListItem&>(item).Show(listItems().at(size_t(item.index)));
}

void MenuGUI_Menu_Stage_RegularBattle_History::OnClickButton(int index) {
    // A copy of the shared pointer, which the lambda takes along. The agent thus stays alive even
    // if the list is filled anew before the detail screen asks for it.
    const auto agent = listItems().at(size_t(index)).mainAgent;
    if (!agent->GetMaster()) return;                          // the content no longer has this one
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(agent, false, true); });
}

void MenuGUIStage_RegularBattle_History_ListItem::Show(const BattleHistoryEntry& battle) {
    _userName->text(battle.userName);
    _userLevel->text(Format(CommonWord.IconViewerBase.iconLv.text(), battle.userLevel));
    _characterIconViewer->SetView(battle.mainAgent->GetMaster(), IconViewerBase::ViewState::Rarity);
    m_WinLose->SetSkins(battle.isWin ? 0 : 1);
}

void MenuGUIStage_RegularBattle_History_ListItem::fields(Fields& f) {
    MenuGUIListItem::fields(f);
    f("_userName", _userName)("_userLevel", _userLevel)("_characterIconViewer", _characterIconViewer)("m_WinLose", m_WinLose);
}

// --- rewards for points ---------------------------------------------------------------------------------------------

bool MenuGUI_Menu_Stage_RegularBattle_PointReward::IsShowListReward(const std::string& id) const {
    // The id counts wherever the text stands in it, not only at its front.
    return id.find(ConfigDatas::ID::Header::pvAi) != std::string::npos;
}

std::shared_ptr<PointRewardState> MenuGUI_Menu_Stage_RegularBattle_PointReward::GetPointReward(const std::string& id) const {
    return status()->savedata->pvAIState.pointRewards[id];
}

// --- rewards for a rank ---------------------------------------------------------------------------------------------

void MenuGUI_Menu_Stage_RemunerationList::RegisterListItems() {
    for (const auto& row : MasterDataManager::rankingReward()) listItems().push_back(row);
}

void MenuGUI_Menu_Stage_RemunerationList::UpdateItem(MenuGUINoButtonListItem& item) {
    dynamic_cast<MenuGUIStage_RemunerationList_ListItem&>(item).Show(*listItems().at(size_t(item.index)));
}

// The join reward is asked for first because its minRank is a marker and not a rank to be written.
// After that, 1 to 1 gives the wording for a single rank with 1, and 4 to 10 the one for a range
// with 4 and 10.
static std::string RanksOf(const RankingRewardMaster& row) {
    const auto& words = StageWord.MenuGUI_Menu_Stage_RemunerationList;
    if (row.minRank() == RankingRewardMaster::JoinRewardMinRank) return words.joinReward;
    if (row.minRank() == row.maxRank()) return Format(words.singleRank.text(), row.minRank());
    return Format(words.multiRank.text(), row.minRank(), row.maxRank());
}

void MenuGUIStage_RemunerationList_ListItem::Show(const RankingRewardMaster& row) {
    WriteAmount(*_rankingNumbers, RanksOf(row));
    const auto& rewards = row.rewards();
    // Runs over the slots, not the rewards. With three slots and two rewards the third root is
    // switched off; with four rewards the last is left out. The root is set in both cases, so a
    // slot that was off comes back when the same row is filled again.
    for (size_t i = 0; i < m_Items.size(); ++i) {
        const ItemSlot& slot = m_Items[i];
        slot.m_Root->SetActive(i < rewards.size());
        // Must stand before rewards[i], which would otherwise read past the end.
        if (i >= rewards.size()) continue;
        const FixedRewardData& reward = rewards[i];
        slot.m_IconViewer->SetReward(reward);
        slot.m_Name->text(RewardUtility::GetRewardName(reward, false));
        // The unit of the reward type is itself the pattern into which the number is put.
        WriteAmount(*slot.m_Count, Format(Assortement::GetUnit(reward.rewardType()), reward.rewardNumber()));
    }
}

void MenuGUIStage_RemunerationList_ListItem::ItemSlot::fields(Fields& f) {
    f("m_Root", m_Root)("m_IconViewer", m_IconViewer)("m_Name", m_Name)("m_Count", m_Count);
}

void MenuGUIStage_RemunerationList_ListItem::fields(Fields& f) {
    MenuGUINoButtonListItem::fields(f);
    // Nothing else in this class sizes m_Items, so the number of slots is whatever comes in
    // through here.
    f("_rankingNumbers", _rankingNumbers)("m_Items", m_Items);
}

} // namespace game
