#include "game/ui/dialogs/MenuGUICommunicationDialog.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUICommunicationDialog::LoadDialog(
    const std::function<void(MenuGUICommunicationDialog&)>& initialFunction, const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUICommunicationDialog>("Dialog_Communication", initialFunction, resultFunction);
}

void MenuGUICommunicationDialog::OnShowStarted() { Start(CloseAfterFunction()); }

FrameTask MenuGUICommunicationDialog::CloseAfterFunction() {
    if (function) co_await Start(function);                   // hosted apart, so that its failure closes the dialog too
    Close();
}

} // namespace game
