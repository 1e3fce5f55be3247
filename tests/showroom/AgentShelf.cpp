#include "tests/showroom/AgentShelf.h"
#include "engine/assets/Resources.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/ui/lists/MenuGUIIconListItem.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"

using namespace game;

namespace {

struct ShelvedAgent : ISorting {
    ShelvedAgent(int place, const Ref<AgentMaster>& agent) : place(place), agent(agent), title(agent->name()) {}
    int index() const override { return place; }
    const std::string& id() const override { return agent->id(); }
    const std::string& name() const override { return title; }
    int rarity() const override { return agent->rarity(); }
    const std::vector<int>& intValue() const override { return none; }
    const std::vector<float>& floatValue() const override { return noFloats; }

    int place;
    Ref<AgentMaster> agent;
    std::string title;
    std::vector<int> none;
    std::vector<float> noFloats;
};

} // namespace

void AgentShelf::RegisterSortingPatterns() {
    sortingPatterns() = {{CommonWord.SortingMenu.realitySort, [this] { SortingUtility::Sort(dataTable(), SortingUtility::CompareRarity); }},
                         {CommonWord.SortingMenu.nameSort, [this] { SortingUtility::Sort(dataTable(), SortingUtility::CompareName); }}};
}

void AgentShelf::ReloadDataTable() {
    for (const Ref<AgentMaster>& agent : MasterDataManager::agents())
        dataTable().push_back(std::make_shared<ShelvedAgent>(int(dataTable().size()), agent));
}

void AgentShelf::ApplyIcon(MenuGUIListItem& item) {
    const auto& agent = dynamic_cast<ShelvedAgent&>(*dataTable()[size_t(item.index)]).agent;
    CharacterIconViewer& icon = dynamic_cast<MenuGUIAgentListItem&>(item).iconField();
    icon.SetView(agent, IconViewerBase::ViewState::Rarity);
    icon.SetThumbnailAsync(GUIDataRelayUtility::ToAssetRequiest(PackagedResources().Get<Sprite>("agents/thumb/" + agent->thumbnailId())));
}
