#pragma once
#include "game/sound/PresetAudio.h"
#include "game/ui/lists/MenuGUI_ListScreen.h"
#include "game/ui/lists/MenuGUIListItem.h"

namespace game {

/// A list of entries of type T, each a row of the template.
template <class T, class Row = MenuGUINoButtonListItem> class MenuGUI_NoButtonListBase : public MenuGUI_ListScreen {
protected:
    std::vector<T>& listItems() { return m_ListItems; }
    /// Shows entry `item.index`. The row has shown another one before: everything on it has to be set.
    virtual void UpdateItem(Row& item) = 0;

    void ClearListItems() override { m_ListItems.clear(); }
    int CountListItems() const override { return int(m_ListItems.size()); }
    void UpdateItemInternal(InfiniteScrollItem& item) override { UpdateItem(dynamic_cast<Row&>(item)); }

private:
    std::vector<T> m_ListItems;
};

/// The same with rows that the player taps.
template <class T> class MenuGUI_ListBase : public MenuGUI_NoButtonListBase<T, MenuGUIListItem> {
protected:
    /// The player tapped that entry.
    virtual void OnClickButton(int index) = 0;

    void UpdateItemInternal(InfiniteScrollItem& item) override {
        MenuGUI_NoButtonListBase<T, MenuGUIListItem>::UpdateItemInternal(item);
        dynamic_cast<MenuGUIListItem&>(item).onClick = [this](int index) {
            PresetAudio::PlayButtonSE();
            OnClickButton(index);
        };
    }
};

} // namespace game
