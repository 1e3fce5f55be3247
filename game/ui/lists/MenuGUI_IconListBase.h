#pragma once
#include "game/foundation/SortingUtility.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/words/Word.h"

namespace engine {
class Button;
class Label;
class Toggle;
}

namespace game {

class ItemControllerLimitedTable;
class MenuGUIListItem;

/// A grid of icons that the player can sort. One button steps through the orders, another turns them round; meanwhile the icons
/// go and come back (triggers "ChangingSort" and "ChangedSort" on layer 1 of the screen's machine).
class MenuGUI_IconListBase : public MenuGUIContentBase {
public:
    static constexpr int DefaultStartSortMode = 0;
    static constexpr bool DefaultStartIsInverseOrder = true;

    bool showCommonUI() const override { return true; }
    bool showScreenTitleBar() const override { return true; }
    bool hideCommonBackground() const override { return false; }

    FrameTask Initialize(bool isStart, bool isTriggerBackButton) override;

    /// After entries came or went.
    void Reload();
    /// Sorts and shows all icons anew.
    void Sort();
    /// Shows changed entries, without sorting.
    void Reflesh();

    void fields(Fields& f) override;

protected:
    struct SortingPattern {
        Word sortModeTitle;
        std::function<void()> sortLogic;                      // puts `dataTable` into its order, lowest first
    };
    std::vector<SortingPattern>& sortingPatterns() { return m_SortingPatterns; }
    std::vector<std::shared_ptr<ISorting>>& dataTable() { return m_DataTable; }
    const Ref<ItemControllerLimitedTable>& itemController() const { return _itemController; }
    int currentSortMode() const { return m_CurrentSortMode; }

    // Where the screen keeps the player's choice.
    virtual int startSortMode() const { return DefaultStartSortMode; }
    virtual void startSortMode(int) {}
    virtual bool startIsInverseOrder() const { return DefaultStartIsInverseOrder; }
    virtual void startIsInverseOrder(bool) {}

    /// Once; at least one.
    virtual void RegisterSortingPatterns() = 0;
    /// Fills `dataTable`, which is empty.
    virtual void ReloadDataTable() = 0;
    /// Shows entry `dataTable[item.index]`. The icon has shown another one before: everything on it has to be set.
    virtual void ApplyIcon(MenuGUIListItem& item) = 0;
    virtual void OnClickIcon(int num) = 0;
    virtual void OnLongClickIcon(int num) = 0;
    virtual void OnClickSortButton();

    virtual void JustBeforeReloadAndSort(bool /*isStart*/, bool /*isTriggerBackButton*/) {}
    /// Only when the number of entries has changed.
    virtual void JustAfterReloadAndSort() {}
    virtual const char* changingSortAnimationTriggerName() const { return "ChangingSort"; }
    virtual const char* changedSortAnimationTriggerName() const { return "ChangedSort"; }

    /// Sorts and shows the animation for it.
    void OnStartSortingReload(int nextSortMode, bool onReloadDataTable);

private:
    void ConnectControls();
    void ApplyIconInternal(MenuGUIListItem& item);
    void FillDataTable();
    void SortDataTable();
    FrameTask SortingReload(bool onReloadDataTable);

    Ref<ItemControllerLimitedTable> _itemController;
    Ref<Button> _sortButton;
    Ref<Toggle> _orderToggle;                                 // on: the highest first
    Ref<Label> _sortButtonTitle;
    Ref<SceneObject> m_EmptyPlaceholder;                      // seen while there is no entry

    std::vector<SortingPattern> m_SortingPatterns;
    std::vector<std::shared_ptr<ISorting>> m_DataTable;       // in the order shown
    int m_CurrentSortMode = 0;
    MenuGUIAnimatorState m_OrderAnimation;
    TaskHandle m_SortingTask;
    bool m_IsSorting = false;                                 // also when its task was stopped on the way
    int internalCount = -1;                                   // entries for which the grid was last made
    bool isActiveInput = false;                               // the order toggle counts
};

} // namespace game
