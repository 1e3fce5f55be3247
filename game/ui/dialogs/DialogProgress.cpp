#include "game/ui/dialogs/DialogProgress.h"

namespace game {

void DialogProgress::CloseDialog() const {
    if (dialog) dialog->Close();
}

FrameTask CallAfterClose(std::shared_ptr<DialogProgress> progress, std::function<void()> resultFunction) {
    co_await Finished(progress);
    if (resultFunction) resultFunction();
}

FrameTask CallAfterClose(std::shared_ptr<DialogProgressBasic> progress, int decision, std::function<void(bool)> resultFunction) {
    co_await Finished(progress);
    if (resultFunction) resultFunction(progress && progress->dialogResult == decision);
}

} // namespace game
