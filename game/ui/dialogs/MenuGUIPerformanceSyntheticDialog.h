#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/dialogs/PartsSheet.h"

namespace game {

/// Shows a part and asks whether it is the one.
class MenuGUIPerformanceSyntheticDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;
    static constexpr int decision = 0, cancel = 1;            // results

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const Parts& performanceState, const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static FrameTask ShowSyntheticDialog(Parts performanceState, std::function<void(bool)> resultFunction = {});

    Parts performanceState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    PartsSheet m_Parts;
    TitleInButtonField m_OkButton, m_CancelButton;
};

} // namespace game
