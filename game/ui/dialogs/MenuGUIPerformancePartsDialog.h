#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

class ParameterViewer;
class PartsIconViewer;
class PerformancePartsState;

/// A short look at a part, without anything to do.
class MenuGUIPerformancePartsDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<PerformancePartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUIPerformancePartsDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowPartsDialog(Parts partsState, std::function<void()> resultFunction = {});

    Parts partsState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<ParameterViewer> m_Parameter;
    Ref<PartsIconViewer> m_Icon;
    Ref<Label> m_PartsName;
    TitleInButtonField m_CloseButton;
};

} // namespace game
