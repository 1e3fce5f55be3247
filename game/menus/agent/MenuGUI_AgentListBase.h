#pragma once
#include "game/ui/lists/MenuGUI_IconListBase.h"

namespace game {

class AgentState;

/// The player's agents as icons, sorted as in every other list of them. A long tap shows more of one. Those whose icons were
/// seen are no longer new when the screen is left.
class MenuGUI_AgentListBase : public MenuGUI_IconListBase {
public:
    void OnHideStarted() override;

protected:
    int startSortMode() const override;
    void startSortMode(int mode) override;
    bool startIsInverseOrder() const override;
    void startIsInverseOrder(bool isInverse) override;

    /// Names those who are not listed, by their positions in the list of the player's agents; -1 names nobody.
    virtual void RegisterIgnoreItems() {}
    std::vector<int>& ignoreItems() { return m_IgnoreItems; }

    /// `num`: place among the icons.
    int IndexOfIcon(int num) { return dataTable().at(size_t(num))->index(); }
    std::shared_ptr<AgentState> AgentOfIcon(int num);
    void ShowDetail(int num, bool isLockChangeEnabled);

    void RegisterSortingPatterns() override;
    void ReloadDataTable() override;
    void JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;
    void OnLongClickIcon(int num) override;

private:
    std::vector<int> m_IgnoreItems;
    std::vector<std::string> m_ViewedDataIds;                 // whose icons were seen
};

/// All agents. A tap shows more of one.
class MenuGUI_Agent_List : public MenuGUI_AgentListBase {
protected:
    void OnClickIcon(int num) override { ShowDetail(num, true); }
    void OnLongClickIcon(int) override {}
};

} // namespace game
