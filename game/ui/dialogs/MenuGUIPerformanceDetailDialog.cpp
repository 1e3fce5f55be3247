#include "game/ui/dialogs/MenuGUIPerformanceDetailDialog.h"
#include "engine/interface/Button.h"
#include "engine/interface/Label.h"
#include "game/foundation/sound/PresetAudio.h"
#include "game/gamedata/status/PerformancePartsState.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIPerformanceDetailDialog::LoadDialog(const Parts& performanceState, bool isLockEnabled,
                                                                           const std::function<void(DialogProgress&)>& resultFunction) {
    const auto fill = [&](MenuGUIPerformanceDetailDialog& dialog) {
        dialog.performanceState = performanceState;
        dialog.isLockEnabled = isLockEnabled;
    };
    return MenuGUIDialogBase::LoadDialog<MenuGUIPerformanceDetailDialog>("Dialog_PerformanceDetail", fill, resultFunction);
}

FrameTask MenuGUIPerformanceDetailDialog::ShowDetailDialog(Parts performanceState, bool isLockEnabled, std::function<void()> resultFunction) {
    co_await CallAfterClose(LoadDialog(performanceState, isLockEnabled), std::move(resultFunction));
}

void MenuGUIPerformanceDetailDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_Parts.Show(performanceState);
    m_LockButton.m_Button->object().SetActive(isLockEnabled);
    m_LockButton.m_Button->onClick.Add(this, [this] { ChangeLock(); });
    ShowLock();
}

void MenuGUIPerformanceDetailDialog::ChangeLock() {
    performanceState->isLock(!performanceState->isLock());
    PresetAudio::PlayLockSE(!performanceState->isLock());
    m_Parts.ShowIcon(performanceState);
    ShowLock();
}

/// The button says what it will do.
void MenuGUIPerformanceDetailDialog::ShowLock() const {
    const auto& words = GUIWord.MenuGUIPerformanceDetailDialog;
    m_LockButton.m_Title->text(performanceState->isLock() ? words.performanceDetailUnLock : words.performanceDetailLock);
}

void MenuGUIPerformanceDetailDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    m_Parts.fields(f);
    f("m_CloseButton", m_CloseButton)("m_LockButton", m_LockButton);
}

} // namespace game
