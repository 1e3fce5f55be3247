#pragma once
#include "game/ui/lists/MenuGUI_IconListBase.h"

/// All agents there are, to be sorted.
class AgentShelf : public game::MenuGUI_IconListBase {
protected:
    void RegisterSortingPatterns() override;
    void ReloadDataTable() override;
    void ApplyIcon(game::MenuGUIListItem& item) override;
    void OnClickIcon(int) override {}
    void OnLongClickIcon(int) override {}
};
