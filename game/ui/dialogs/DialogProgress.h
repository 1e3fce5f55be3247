#pragma once
#include "game/foundation/Game.h"
#include "game/ui/dialogs/IDialogClose.h"

namespace game {

/// How far one opening of a dialog has come. A task waits for its end and then reads the result:
///
///     const auto progress = MenuGUILongMessageDialog::LoadDialog(text, title);
///     co_await Finished(progress);
class DialogProgress {
public:
    explicit DialogProgress(const Ref<IDialogClose>& dialog) : dialog(dialog) {}
    virtual ~DialogProgress() = default;

    /// Until the dialog is gone, also when its scene took it along.
    bool keepWaiting() const { return !isCloseCompleted; }
    void CloseDialog() const;

    Ref<IDialogClose> dialog;
    bool isShowStart = false;
    bool isShowCompletd = false;
    bool isCloseStart = false;
    bool isCloseCompleted = false;
};

/// Of dialogs with buttons.
class DialogProgressBasic : public DialogProgress {
public:
    static constexpr int dialogResultDefault = -1;

    using DialogProgress::DialogProgress;
    bool isChangedResult() const { return dialogResult != dialogResultDefault; }

    int dialogResult = dialogResultDefault;                   // index of the pressed button
};

} // namespace game
