#include "game/ui/lists/MenuGUI_ListScreen.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"

namespace game {

FrameTask MenuGUI_ListScreen::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) {
        m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) {
            if (item.index < CountListItems()) UpdateItemInternal(item);      // entries may still be on their way
        });
        MenuGUIUtility::onChangedLanguage().Add(this, [this](SystemLanguage) { m_IsOutdated = true; });
    }
    const bool isReturn = isTriggerBackButton && !isStart;
    if (!isReturn || m_IsOutdated || !keepsListItems()) co_await Fill();
    const auto scroll = m_ItemController->infiniteScroll();
    scroll->Reposition(isReturn ? scroll->scrolled() : 0);    // the list may be shorter now
    if (m_EmptyPlaceholder) m_EmptyPlaceholder->SetActive(CountListItems() == 0);
}

FrameTask MenuGUI_ListScreen::Fill() {
    m_IsOutdated = false;
    ClearListItems();
    RegisterListItems();
    co_await registerListItemAsync();
    m_ItemController->SetMaxItems(CountListItems());
}

void MenuGUI_ListScreen::Reflesh() { m_ItemController->infiniteScroll()->RefleshItems(); }

void MenuGUI_ListScreen::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_ItemController", m_ItemController, {"_itemController"})("m_EmptyPlaceholder", m_EmptyPlaceholder);
}

} // namespace game
