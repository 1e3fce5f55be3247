#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/dialogs/PartsSheet.h"

namespace game {

/// Shows a part, and lets the player lock it against being used up.
class MenuGUIPerformanceDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& performanceState, bool isLockEnabled,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowDetailDialog(Parts performanceState, bool isLockEnabled, std::function<void()> resultFunction = {});

    Parts performanceState;
    bool isLockEnabled = true;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    void ChangeLock();
    void ShowLock() const;

    PartsSheet m_Parts;
    TitleInButtonField m_CloseButton, m_LockButton;
};

} // namespace game
