#pragma once
#include "game/gamedata/status/OwnedItems.h"
#include "game/ui/lists/MenuGUI_IconListBase.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include <set>

namespace game {

/// What the player owns of one kind, agents or performance parts, as icons. Each order also says what the icons show. Those whose
/// icons were seen are no longer new when the screen is left.
template <class T> class MenuGUI_OwnedListBase : public MenuGUI_IconListBase {
public:
    using State = T;
    using Item = std::shared_ptr<State>;

    void OnHideStarted() override;

protected:
    struct Order {
        Word title;
        SortingUtility::Comparison comparison;
        int value;                                            // of those below that the comparison looks at
        IconViewerBase::ViewState viewState;
    };
    enum IntValue { LevelIndex, AttributeIndex };             // parts have no attribute
    enum FloatValue { AccelerationIndex, TopSpeedIndex, GripIndex, RecoveryIndex };
    /// By the sort mode.
    static const std::vector<Order>& orders();

    /// Names those that are not listed, by their positions in the list of the owned; -1 names none.
    virtual void RegisterIgnoreItems() {}
    std::vector<int>& ignoreItems() { return m_IgnoreItems; }

    static ListStateBase<State>& owned() { return OwnedItems<State>(); }
    /// `num`: place among the icons.
    int IndexOfIcon(int num) { return dataTable().at(size_t(num))->index(); }
    Item ItemOfIcon(int num) { return owned()[IndexOfIcon(num)]; }
    /// What was seen so far is no longer new.
    void ApplyViewedDataIds();
    /// A long tap leads there.
    virtual void ShowDetail(int num, bool isLockChangeEnabled) = 0;

    void RegisterSortingPatterns() override;
    void ReloadDataTable() override;
    void JustBeforeReloadAndSort(bool isStart, bool isTriggerBackButton) override;
    void ApplyIcon(MenuGUIListItem& item) override;
    void OnClickIcon(int) override {}
    void OnLongClickIcon(int num) override { ShowDetail(num, true); }
    void LateUpdateAfter() override;

private:
    std::vector<int> m_IgnoreItems;
    std::set<std::string> m_ViewedDataIds;                    // whose icons were seen
};

} // namespace game
