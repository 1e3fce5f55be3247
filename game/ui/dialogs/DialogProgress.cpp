#include "game/ui/dialogs/DialogProgress.h"

namespace game {

void DialogProgress::CloseDialog() const {
    if (dialog) dialog->Close();
}

} // namespace game
