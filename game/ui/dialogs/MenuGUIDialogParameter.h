#pragma once
#include "game/ui/dialogs/IMenuGUIDialogBaseCurrent.h"
#include <map>

namespace game {

/// All dialogs there are, shared by all their classes.
class MenuGUIDialogParameter {
public:
    using Dialogs = std::vector<Ref<IMenuGUIDialogBaseCurrent>>;

    /// Open ones, the top one last. Those that are closing are still among them.
    static Dialogs& current();
    static bool isOpen() { return !current().empty(); }
    /// Closed ones that their class keeps for the next time, by the name of their template. Scene changes leave dead ones.
    static std::map<std::string, Dialogs>& cache();

    /// Ends when no dialog is open any more. Those that open meanwhile are closed too.
    static FrameTask OnCloseAllDialog();
};

} // namespace game
