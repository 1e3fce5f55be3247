#include "game/menus/agent/MenuGUI_Menu_Agent_Organize_List.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/dialogs/MenuGUIAgentOrganizeDialog.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace game {

std::shared_ptr<AgentDeckState> MenuGUI_Menu_Agent_Organize_List::currentDeck() const {
    return status()->savedata->agentDeckState.currentSelectDeck();
}

void MenuGUI_Menu_Agent_Organize_List::RegisterIgnoreItems() {
    ignoreItems().push_back(currentDeck()->GetIdToIndexArray().at(size_t(currentData()->currentInDeckSelectingNumber)));
}

void MenuGUI_Menu_Agent_Organize_List::ApplyIcon(MenuGUIListItem& item) {
    MenuGUI_AgentListBase::ApplyIcon(item);
    const auto& deck = currentDeck()->currentAgentId;
    const bool isInDeck = std::ranges::find(deck, ItemOfIcon(item.index)->id()) != deck.end();
    item.componentPackage().GetComponentSkinner("Organizing")->SetSkins(isInDeck ? 1 : 0);
}

void MenuGUI_Menu_Agent_Organize_List::OnClickIcon(int num) {
    if (m_Asking.running()) return;
    PresetAudio::PlaySelectButtonSE();
    currentData()->currentOverrideOperatorNumber = IndexOfIcon(num);
    m_Asking = Start(ShowOrganizeDialogRoutine(ItemOfIcon(num)));
}

FrameTask MenuGUI_Menu_Agent_Organize_List::ShowOrganizeDialogRoutine(std::shared_ptr<AgentState> after) {
    const int slot = currentData()->currentInDeckSelectingNumber;
    const auto before = currentDeck()->GetAgentFromDeckIndex(slot);
    bool isDecided = !before;                                 // an empty place is simply taken
    if (before) co_await MenuGUIAgentOrganizeDialog::ShowOrganizeDialog(before, after, Into(isDecided));
    if (!isDecided) co_return;
    auto& places = currentDeck()->currentAgentId;
    std::string& place = places.at(size_t(slot));
    std::ranges::replace(places, after->id(), place);
    place = after->id();
    if (TutorialManager::isTutorial()) TutorialManager::state(TutorialState::AgentOrganizationEnd);
    OnClickBackButton();
}

FrameTask MenuGUI_Menu_Agent_Organize_List::CallBackTutorialSettings() {
    return TutorialManager::PointAt(&itemController()->infiniteScroll()->scrollRect()->object());
}

} // namespace game
