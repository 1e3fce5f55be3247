#include "game/ui/lists/MenuGUI_IconListBase.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "game/foundation/ScreenSettings.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/lists/MenuGUIListItem.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"

namespace game {

FrameTask MenuGUI_IconListBase::Initialize(bool isStart, bool isTriggerBackButton) {
    isActiveInput = false;
    if (isStart) {
        m_OrderAnimation = MenuGUIAnimatorState(animator(), 1);
        RegisterSortingPatterns();
        ConnectControls();
    }
    if (_orderToggle) _orderToggle->isOn(startIsInverseOrder());      // other screens may share it
    // A stored order may have been taken out since.
    m_CurrentSortMode = startSortMode() >= 0 && startSortMode() < int(m_SortingPatterns.size()) ? startSortMode() : DefaultStartSortMode;
    if (std::exchange(m_IsSorting, false)) {
        m_SortingTask.Stop();
        animator()->SetTrigger(changedSortAnimationTriggerName());
    }
    JustBeforeReloadAndSort(isStart, isTriggerBackButton);
    FillDataTable();
    Sort();
    isActiveInput = true;
    co_await ScreenSettings::WaitForStabilizationFrameRate(30, 1);
}

void MenuGUI_IconListBase::ConnectControls() {
    if (_orderToggle) {
        _orderToggle->onChanged.Add(this, [this](bool isOn) {
            if (!isActiveInput) return;
            PresetAudio::PlayButtonSE();
            startIsInverseOrder(isOn);
            m_SortingTask = Start(SortingReload(false));
        });
    }
    if (_sortButton) _sortButton->onClick.Add(this, [this] { OnClickSortButton(); });
    _itemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { ApplyIconInternal(dynamic_cast<MenuGUIListItem&>(item)); });
}

void MenuGUI_IconListBase::ApplyIconInternal(MenuGUIListItem& item) {
    item.onClick = [this](int num) { OnClickIcon(num); };
    item.onLongClick = [this](int num) { OnLongClickIcon(num); };
    ApplyIcon(item);
}

// --- entries ----------------------------------------------------------------------------------------------------------

void MenuGUI_IconListBase::Reload() {
    JustBeforeReloadAndSort(false, false);
    FillDataTable();
}

void MenuGUI_IconListBase::FillDataTable() {
    m_DataTable.clear();
    ReloadDataTable();
    SortDataTable();                                          // before icons are filled, or they would load pictures for nothing
    const int count = int(m_DataTable.size());
    if (m_EmptyPlaceholder) m_EmptyPlaceholder->SetActive(count == 0);
    if (count == internalCount) return;
    internalCount = count;
    _itemController->SetMaxItems(count);
    _itemController->Reposition(0);
    JustAfterReloadAndSort();
}

void MenuGUI_IconListBase::SortDataTable() {
    const SortingPattern& pattern = m_SortingPatterns.at(size_t(m_CurrentSortMode));
    if (pattern.sortLogic) pattern.sortLogic();
    if (_orderToggle && _orderToggle->isOn()) std::reverse(m_DataTable.begin(), m_DataTable.end());
}

void MenuGUI_IconListBase::Sort() {
    SortDataTable();
    if (_sortButtonTitle) _sortButtonTitle->text(m_SortingPatterns.at(size_t(m_CurrentSortMode)).sortModeTitle);
    Reflesh();
}

void MenuGUI_IconListBase::Reflesh() { _itemController->infiniteScroll()->RefleshItems(); }

// --- another order ----------------------------------------------------------------------------------------------------

void MenuGUI_IconListBase::OnClickSortButton() {
    PresetAudio::PlayButtonSE();
    OnStartSortingReload((m_CurrentSortMode + 1) % int(m_SortingPatterns.size()), false);
}

void MenuGUI_IconListBase::OnStartSortingReload(int nextSortMode, bool onReloadDataTable) {
    m_CurrentSortMode = nextSortMode;
    startSortMode(nextSortMode);
    m_SortingTask = Start(SortingReload(onReloadDataTable));
}

FrameTask MenuGUI_IconListBase::SortingReload(bool onReloadDataTable) {
    m_IsSorting = true;
    const TouchesOff off{this};
    animator()->SetTrigger(changingSortAnimationTriggerName());
    co_await EndOfFrame();
    co_await Until([this] { return !m_OrderAnimation.IsPlaying(); });
    if (onReloadDataTable) Reload();
    Sort();
    co_await ScreenSettings::WaitForStabilizationFrameRate(30, 1);
    animator()->SetTrigger(changedSortAnimationTriggerName());
    co_await EndOfFrame();
    m_IsSorting = false;
}

void MenuGUI_IconListBase::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("_itemController", _itemController)("_sortButton", _sortButton)("_orderToggle", _orderToggle)("_sortButtonTitle", _sortButtonTitle);
    f("m_EmptyPlaceholder", m_EmptyPlaceholder);
}

} // namespace game
