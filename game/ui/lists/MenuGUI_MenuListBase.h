#pragma once
#include "engine/picture/things/Sprite.h"
#include "game/ui/lists/MenuGUI_ListScreen.h"

namespace game {

/// A menu: entries that are the same each time, with an action each.
class MenuGUI_MenuListBase : public MenuGUI_ListScreen {
public:
    struct GUIListItem {
        GUIListItem(std::string title, std::function<void()> function) : title(std::move(title)), function(std::move(function)) {}
        GUIListItem(std::string title, Ref<Sprite> icon, std::function<void()> function)
            : title(std::move(title)), icon(std::move(icon)), function(std::move(function)) {}

        std::string title;
        Ref<Sprite> icon;
        std::function<void()> function;
    };

    /// Points at the list while the player is to put a team together.
    FrameTask CallBackTutorialSettings() override;

protected:
    std::vector<GUIListItem>& listItems() { return _listItems; }
    /// The action of an entry that leads to that screen.
    static std::function<void()> Opens(std::string screenName);

    void ClearListItems() override { _listItems.clear(); }
    int CountListItems() const override { return int(_listItems.size()); }
    void UpdateItemInternal(InfiniteScrollItem& item) override;

private:
    void OnClickButton(int index);
    std::vector<GUIListItem> _listItems;
};

} // namespace game
