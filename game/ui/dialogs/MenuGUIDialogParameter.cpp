#include "game/ui/dialogs/MenuGUIDialogParameter.h"

namespace game {

static PerRun<MenuGUIDialogParameter::Dialogs> openDialogs;
static PerRun<std::map<std::string, MenuGUIDialogParameter::Dialogs>> keptDialogs;

MenuGUIDialogParameter::Dialogs& MenuGUIDialogParameter::current() { return *openDialogs; }

std::map<std::string, MenuGUIDialogParameter::Dialogs>& MenuGUIDialogParameter::cache() { return *keptDialogs; }

FrameTask MenuGUIDialogParameter::OnCloseAllDialog() {
    while (isOpen()) {
        const Dialogs open = current();                       // closing calls back, and that may open another one
        for (const auto& dialog : open)
            if (dialog) dialog->Close();
        co_await NextFrame();
    }
}

} // namespace game
