#pragma once
#include "game/ui/dialogs/MenuGUISyntheticResultDialogBase.h"

namespace game {

class PartsIconViewer;
class PerformancePartsState;

class MenuGUIPerformanceSyntheticResultDialog : public MenuGUISyntheticResultDialogBase {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIPerformanceSyntheticResultDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    /// Shows both as they are now, whatever becomes of them.
    static FrameTask ShowSyntheticDialog(Parts before, Parts after, std::function<void()> resultFunction = {});

    Parts beforePartsState, afterPartsState;

    void fields(Fields& f) override;

protected:
    std::string GetName() const override;
    Levels GetLevels() const override;
    void SetParameters(ParameterViewer& viewer) const override;
    void ApplyOtherGUI() const override;

private:
    Ref<PartsIconViewer> m_IconViewer;
};

} // namespace game
