#include "game/ui/lists/MenuGUI_MenuListBase.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUIMenuListItem.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"

namespace game {

FrameTask MenuGUI_MenuListBase::CallBackTutorialSettings() {
    if (status()->savedata->playerState.tutorialState() != TutorialState::AgentOrganizationStart) co_return;
    co_await MenuGUIHighlight::ShowHighlight(&AreaOf(itemController()->object()), [] { return false; });
}

std::function<void()> MenuGUI_MenuListBase::Opens(std::string screenName) {
    return [screenName = std::move(screenName)] { menuGuiRoot()->LoadScreenContent(screenName); };
}

void MenuGUI_MenuListBase::UpdateItemInternal(InfiniteScrollItem& scrollItem) {
    auto& item = dynamic_cast<MenuGUIMenuListItem&>(scrollItem);
    const GUIListItem& entry = _listItems.at(size_t(item.index));
    item.title(entry.title);
    item.icon(entry.icon);
    item.onClick = [this](int index) { OnClickButton(index); };
}

void MenuGUI_MenuListBase::OnClickButton(int index) {
    PresetAudio::PlayButtonSE();
    // A copy: the action may lead to another screen, or fill this one anew.
    if (const auto function = _listItems.at(size_t(index)).function) function();
}

} // namespace game
