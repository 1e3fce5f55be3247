#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Stays as long as something is being fetched.
class MenuGUICommunicationDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUICommunicationDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});

    FrameTask function;                                       // begins with the show

protected:
    void OnShowStarted() override;

private:
    FrameTask CloseAfterFunction();
};

} // namespace game
