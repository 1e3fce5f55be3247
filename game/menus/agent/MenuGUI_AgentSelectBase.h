#pragma once
#include "game/menus/agent/MenuGUI_AgentListBase.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

/// A list from which the player chooses several agents; the icons show in which order. Nobody of any deck is offered, nor anybody
/// locked. Agents are named by their positions in the list of the player's agents.
///
/// Its cells have a skinner "Blackout" (1: chosen, or no more can be), a label "SelectNumber" and a button "Icon".
class MenuGUI_AgentSelectBase : public MenuGUI_AgentListBase {
public:
    void fields(Fields& f) override;

protected:
    virtual int maxSelectingCount() const { return 8; }
    /// Those chosen already when the screen opens; the way back from somebody's details keeps the present ones.
    virtual std::vector<int> initialSelectingItems() const { return {}; }
    /// After each change.
    virtual void RefleshInterface() {}
    virtual bool isActiveDecideButton() const { return !m_SelectingItems.empty(); }
    virtual void OnClickDecideButton(const std::vector<int>& selectingItems) = 0;

    const std::vector<int>& selectingItems() const { return m_SelectingItems; }
    bool isSelectingMax() const { return int(m_SelectingItems.size()) >= maxSelectingCount(); }
    /// Before agents leave: positions are only good for the list from which they were taken.
    void ClearSelectingItems();

    void RegisterIgnoreItems() override;
    void JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int num) override;
    void OnLongClickIcon(int num) override { ShowDetail(num, false); }

private:
    void OnChanged();

    TitleInButtonField m_DecideButton;
    std::vector<int> m_SelectingItems;                        // in the order of choice
};

} // namespace game
