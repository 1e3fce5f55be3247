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

/// As a callback: keeps the answer. `co_await DialogPreset::ShowYesNoDialog(question, Into(isYes));`
template <class T> auto Into(T& answer) {
    return [&answer](T given) { answer = given; };
}

// How operations that show a dialog end: they wait until it has closed and call back, if somebody wants to hear. A dialog that
// could not be opened counts as closed without a decision.
FrameTask CallAfterClose(std::shared_ptr<DialogProgress> progress, std::function<void()> resultFunction);
/// True when the dialog was closed by the button of that index.
FrameTask CallAfterClose(std::shared_ptr<DialogProgressBasic> progress, int decision, std::function<void(bool)> resultFunction);

} // namespace game
