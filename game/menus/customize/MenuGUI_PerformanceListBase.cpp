/*
 * Adds sorting and hiding by kind to a list of owned performance parts, and keeps both choices in
 * OptionState instead of in the list. The sort button opens a dialog filled from orders() and the
 * stored switches; when it has finished, a coroutine writes back the switches that differ and
 * starts a reload if anything changed. RegisterIgnoreItems turns the stored switches into
 * positions to leave out. The detail and sorting dialogs share one task handle, so neither opens
 * while the other runs.
 */
#include "game/menus/customize/MenuGUI_PerformanceListBase.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/status/OptionState.h"
#include "game/ui/dialogs/DetailDialogs.h"
#include "game/ui/dialogs/MenuGUISwitchSelectDialog.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"

namespace game {

// --- orders ---------------------------------------------------------------------------------------------------------

int MenuGUI_PerformanceListBase::startSortMode() const { return OptionState::performanceListBaseSortMode(); }
void MenuGUI_PerformanceListBase::startSortMode(int mode) { OptionState::performanceListBaseSortMode(mode); }
bool MenuGUI_PerformanceListBase::startIsInverseOrder() const { return OptionState::performanceListBaseInverseOrder(); }
void MenuGUI_PerformanceListBase::startIsInverseOrder(bool isInverse) { OptionState::performanceListBaseInverseOrder(isInverse); }

// --- kinds ----------------------------------------------------------------------------------------------------------

static constexpr std::array listedKinds{PartsType::Engine,       PartsType::AirFilter,  PartsType::Turbo,
                                        PartsType::Transmission, PartsType::Suspention, PartsType::CustomTire};

void MenuGUI_PerformanceListBase::RegisterIgnoreItems() {
    // With the filter disabled nothing is hidden here, whatever the stored switches say; the
    // sorting dialog offers no switches then either.
    if (!isExtractEnabled()) return;
    std::set<PartsType> hidden;
    for (const PartsType kind : listedKinds)
        if (!OptionState::GetPerformanceListBaseExtract(kind)) hidden.insert(kind);
    // Pushes positions in owned(), not identifiers. With engines and turbos switched off and the
    // owned kinds Engine, AirFilter, Turbo, positions 0 and 2 are added. An empty set ends the
    // loop at once, as nothing could match.
    for (int i = 0; i < owned().Length() && !hidden.empty(); ++i)
        if (hidden.contains(ConfigDatas::PartsIdToPartsType(owned()[i]->id()))) ignoreItems().push_back(i);
}

// --- dialogs --------------------------------------------------------------------------------------------------------

void MenuGUI_PerformanceListBase::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    MenuGUI_OwnedListBase::RegisterPreloadScreenContents(preloadScreenContents);
    preloadScreenContents.push_back("Dialog_SwitchSelect");
}

void MenuGUI_PerformanceListBase::OpenDialog(FrameTask dialog) {
    // Checked before the sound, so a tap while a dialog runs does nothing and stays silent.
    if (m_Dialog.running()) return;
    PresetAudio::PlayPositiveSE();
    m_Dialog = Start(std::move(dialog));
}

void MenuGUI_PerformanceListBase::ShowDetail(int num, bool isLockChangeEnabled) {
    OpenDialog(MenuGUIPerformanceDetailDialog::ShowDetailDialog(ItemOfIcon(num), isLockChangeEnabled, [this] { Reflesh(); }));
}

void MenuGUI_PerformanceListBase::OnClickSortButton() { OpenDialog(SortingSelectLogic()); }

/// Whatever the player changes counts when the dialog is closed.
FrameTask MenuGUI_PerformanceListBase::SortingSelectLogic() {
    // The dialog keys its switches by text; the same conversion must be used to fill them in and
    // to look them up afterwards.
    const auto keyOf = [](PartsType kind) { return ToText(int(kind)); };
    const auto chosen = MenuGUISwitchSelectDialog::LoadDialog([&](MenuGUISwitchSelectDialog& dialog) {
        dialog.selectorTitle = CommonWord.SortingMenu.sorting;
        std::vector<MenuGUISwitchSelectDialog::ToggleSetting<int>> modes;
        for (const Order& order : orders()) {
            // A mode is the position of its order in orders(): the third one gets mode 2.
            // Rearranging orders() therefore changes what a stored mode means.
            const int mode = int(modes.size());
            modes.push_back({mode, order.title, mode == currentSortMode()});
        }
        dialog.SetSelectorToggleSettings(std::move(modes));
        if (!isExtractEnabled()) return;
        dialog.switchTitle = CommonWord.SortingMenu.activeOnOff;
        std::vector<MenuGUISwitchSelectDialog::ToggleSetting<std::string>> switches;
        for (const PartsType kind : listedKinds)
            switches.push_back({keyOf(kind), "", OptionState::GetPerformanceListBaseExtract(kind),
                                MenuGUIConstDatas::GetPerformancePartsExtractIcon(kind)});
        dialog.SetSwitchToggleSettings(std::move(switches));
    });
    if (!chosen) co_return;
    co_await Finished(chosen);

    bool isFilterChanged = false;
    for (const PartsType kind : listedKinds) {
        const auto found = chosen->switchStatus.find(keyOf(kind));
        // Skips kinds that the dialog gave no state for and those that stand as stored, so a
        // switch flipped there and back doesn't count as a change.
        if (found == chosen->switchStatus.end() || found->second == OptionState::GetPerformanceListBaseExtract(kind)) continue;
        OptionState::SetPerformanceListBaseExtract(kind, found->second);
        isFilterChanged = true;
    }
    // One reload serves both a new order and a new filter; closing the dialog with everything as
    // it was causes none.
    if (isFilterChanged || chosen->selectorStatus != currentSortMode()) OnStartSortingReload(chosen->selectorStatus, isFilterChanged);
}

} // namespace game
