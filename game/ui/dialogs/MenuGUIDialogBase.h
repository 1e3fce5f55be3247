#pragma once
#include "game/ui/dialogs/MenuGUIDialog.h"

namespace game {

/// A dialog that reports through a `TProgress`. Each dialog class offers a `LoadDialog` of its own that names its template.
template <std::derived_from<DialogProgress> TProgress>
class MenuGUIDialogBase : public MenuGUIDialog {
public:
    /// Opens the dialog of that name. `initialFunction` fills it before it is shown; `resultFunction` hears each result and
    /// once more when the dialog closes. Null when there is no such dialog.
    template <std::derived_from<MenuGUIDialog> T, std::derived_from<TProgress> TDialogProgress = TProgress>
    static std::shared_ptr<TDialogProgress> LoadDialog(const std::string& dialogName, const std::function<void(T&)>& initialFunction = {},
                                                       const std::function<void(TDialogProgress&)>& resultFunction = {}) {
        InputBlock block;
        const Ref<SceneObject> made = Provide(dialogName);
        if (!made) return nullptr;
        try {
            T& dialog = *made->Get<T>();
            dialog.ForceInitialize();
            const auto progress = std::make_shared<TDialogProgress>(&dialog);
            auto& opened = static_cast<MenuGUIDialogBase&>(dialog);
            opened.progress(progress);
            if (initialFunction) initialFunction(dialog);
            std::function<void()> tell;
            if (resultFunction) tell = [progress, resultFunction] { resultFunction(*progress); };
            opened.Show(std::move(tell), std::move(block));
            return progress;
        } catch (...) {
            Destroy(made);                                    // unseen, it would take all touches
            throw;
        }
    }

    TProgress& dialogProgress() const { return static_cast<TProgress&>(progress()); }

protected:
    /// A press gives the answer and closes the dialog.
    void AnswerWith(const TitleInButtonField& button, const std::string& title, int result, void (*playSound)())
        requires std::derived_from<TProgress, DialogProgressBasic>
    {
        button.SetField(title, [this, result, playSound] {
            playSound();
            dialogProgress().dialogResult = result;
            Close();
        });
    }
};

} // namespace game
