#include "game/menus/agent/MenuGUI_Menu_Agent_PictureBook.h"
#include "engine/interface/controls/Button.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"

namespace game {

namespace {

constexpr int byName = 1;                                    // place among the orders
enum IntValue { AttributeIndex, OpenIndex };

/// An agent and its page in the player's book.
class AgentPictureBookSorting : public ISorting {
public:
    AgentPictureBookSorting(int index, const Ref<AgentMaster>& master)
        : master(master),
          page(StatusDataBase::current()->pictureBookState[master->id()]),
          m_Index(index),
          m_Name(master->name()),
          m_IntValue{int(master->attribute()), isShow()} {}

    const Ref<AgentMaster> master;
    const std::shared_ptr<PictureBookState> page;             // none: never met
    bool isShow() const { return page && page->isUnlock(); }
    bool isNew() const { return isShow() && page->isNew(); }

    int index() const override { return m_Index; }
    const std::string& id() const override { return master->id(); }
    const std::string& name() const override { return m_Name; }
    int rarity() const override { return master->rarity(); }
    const std::vector<int>& intValue() const override { return m_IntValue; }
    const std::vector<float>& floatValue() const override { return m_FloatValue; }

private:
    int m_Index;
    std::string m_Name;
    std::vector<int> m_IntValue;
    std::vector<float> m_FloatValue;
};

} // namespace

int MenuGUI_Menu_Agent_PictureBook::startSortMode() const { return OptionState::agentPictureBookSortMode(); }
void MenuGUI_Menu_Agent_PictureBook::startSortMode(int mode) { OptionState::agentPictureBookSortMode(mode); }
bool MenuGUI_Menu_Agent_PictureBook::startIsInverseOrder() const { return OptionState::agentPictureBookInverseOrder(); }
void MenuGUI_Menu_Agent_PictureBook::startIsInverseOrder(bool isInverse) { OptionState::agentPictureBookInverseOrder(isInverse); }

void MenuGUI_Menu_Agent_PictureBook::RegisterSortingPatterns() {
    const auto& titles = CommonWord.SortingMenu;
    const auto by = [this](SortingUtility::Comparison comparison, int value = 0) {
        return [this, comparison, value] { SortingUtility::Sort(dataTable(), comparison, value); };
    };
    sortingPatterns() = {
        {titles.idSort, by(SortingUtility::CompareID)},
        {titles.nameSort, by(SortingUtility::CompareName)},
        {titles.attributeSort, by(SortingUtility::CompareIntValue, AttributeIndex)},
        {titles.realitySort, by(SortingUtility::CompareRarity)},
        {titles.openSort, by(SortingUtility::CompareIntValue, OpenIndex)},
    };
}

void MenuGUI_Menu_Agent_PictureBook::ReloadDataTable() {
    const auto& agents = MasterDataManager::agents();
    for (int i = 0; agents.Exist(i); ++i) dataTable().push_back(std::make_shared<AgentPictureBookSorting>(i, agents[i]));
}

void MenuGUI_Menu_Agent_PictureBook::ApplyIcon(MenuGUIListItem& item) {
    const auto& entry = dynamic_cast<const AgentPictureBookSorting&>(*dataTable().at(size_t(item.index)));
    const ComponentsPackage& parts = item.componentPackage();
    parts.GetComponentSkinner("Lock")->SetSkins(entry.isShow() ? 0 : 1);
    parts.GetComponentSkinner("New")->SetSkins(entry.isNew() ? 1 : 0);
    parts.GetButton("Icon")->interactable(entry.isShow());
    using enum IconViewerBase::ViewState;
    CharacterIconViewer& icon = dynamic_cast<MenuGUIAgentListItem&>(item).iconField();
    if (entry.isShow()) icon.SetView(entry.master, currentSortMode() == byName ? Name : Rarity);
    else icon.SetEmpty();
}

void MenuGUI_Menu_Agent_PictureBook::OnClickIcon(int num) {
    const auto entry = std::dynamic_pointer_cast<AgentPictureBookSorting>(dataTable().at(size_t(num)));
    if (!entry->isShow()) return;
    PresetAudio::PlayButtonSE();
    entry->page->isNew(false);
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>("Menu_Agent_Detail", [entry](MenuGUI_Menu_Agent_Detail& detail, bool) {
        detail.SetAgent(entry->master, entry->page->isUnlockDescription());
    });
}

} // namespace game
