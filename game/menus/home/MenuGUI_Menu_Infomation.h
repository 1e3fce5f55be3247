#pragma once
#include "game/net/InfomationItem.h"
#include "game/ui/lists/MenuGUI_ListBase.h"

namespace game {

/// All notices that have reached the device, newest first.
class MenuGUI_Menu_Infomation : public MenuGUI_ListBase<InfomationItem> {
protected:
    void RegisterListItems() override;
    void UpdateItem(MenuGUIListItem& item) override;
    void OnClickButton(int index) override;
};

} // namespace game
