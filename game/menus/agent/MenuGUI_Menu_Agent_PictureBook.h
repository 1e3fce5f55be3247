#pragma once
#include "game/ui/lists/MenuGUI_IconListBase.h"

namespace game {

/// All agents there are. Whom the player has never met stays in the dark.
///
/// Its cells have skinners "Lock" (1: in the dark) and "New", and a button "Icon".
class MenuGUI_Menu_Agent_PictureBook : public MenuGUI_IconListBase {
protected:
    int startSortMode() const override;
    void startSortMode(int mode) override;
    bool startIsInverseOrder() const override;
    void startIsInverseOrder(bool isInverse) override;

    void RegisterSortingPatterns() override;
    void ReloadDataTable() override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;
    void OnLongClickIcon(int) override {}
};

} // namespace game
