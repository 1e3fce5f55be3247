#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

class ExteriorIconViewer;
class ExteriorPartsState;

/// Shows an exterior part. These cannot be locked, whatever the flag says that the other detail dialogs have.
class MenuGUIExteriorDetailDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Parts = std::shared_ptr<ExteriorPartsState>;

    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& exteriorState, const std::function<void(DialogProgress&)>& resultFunction = {});
    static std::shared_ptr<DialogProgress> LoadDialog(const Parts& exteriorState, bool isLockEnabled, const std::function<void()>& resultFunction);
    static FrameTask ShowDetailDialog(Parts exteriorState, bool isLockEnabled, std::function<void()> resultFunction = {});

    Parts exteriorState;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    TitleInButtonField m_CloseButton;
    Ref<Label> m_PartsCategory, m_PartsName;
    Ref<ExteriorIconViewer> m_PartsIcon;
};

} // namespace game
