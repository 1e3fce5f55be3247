#pragma once
#include "engine/values/NameId.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/dialogs/DialogProgress.h"
#include "game/ui/dialogs/IMenuGUIDialogBaseCurrent.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace engine {
class CanvasGroup;
}

namespace game {

/// The life of a dialog: it is made from its template, filled, stacked above all that are open, shown, and gone once closed.
/// Nothing can be touched while one comes or goes.
class MenuGUIDialog : public MenuGUIBehaviour, public IMenuGUIDialogBaseCurrent, public IDialogClose {
public:
    static constexpr int dialogSortingOrderBase = 10;         // of the lowest dialog's canvas

    void SetActiveBackground(bool isActive) override;
    Ref<SceneObject> sceneObject() const override { return &object(); }
    /// Counts once; while the dialog still comes, it goes as soon as it has come.
    void Close() override;
    /// Tells the present result to whoever opened the dialog, which stays open.
    void InvokeResult();

    /// Whether its sheet takes touches.
    bool dialogRootBlockRaycast() const;
    void dialogRootBlockRaycast(bool blocks);

    void OnDestroyed() override;
    void fields(Fields& f) override;

protected:
    /// A kept dialog of that name, else a new one from `content/templates/dialogs/`. None without such a template.
    static Ref<SceneObject> Provide(const std::string& dialogName);
    void Show(std::function<void()> resultFunction, InputBlock block);
    DialogProgress& progress() const { return *m_Progress; }
    /// Before anybody fills the dialog.
    void progress(std::shared_ptr<DialogProgress> ofThisOpening) { m_Progress = std::move(ofThisOpening); }
    /// A press sounds and closes the dialog. Without a title the button says that it closes.
    void CloseWith(const TitleInButtonField& button);
    void CloseWith(const TitleInButtonField& button, const std::string& title);

    bool isScreenActiveCompleted() const override { return true; }
    void AwakeAfter() override;

    /// The animator's bool that shows and hides it.
    virtual NameId showScreenAnimatorBoolName() const { return "Show"; }
    /// Closed, it is kept for the next opening instead of being destroyed.
    virtual bool isCachingPossible() const { return false; }
    /// Here a dialog fills its labels and listens to its buttons. Whoever opened it has set its properties by now.
    virtual void OnShowStarted() {}
    virtual void OnShowCompleted() {}
    virtual void OnCloseStarted() {}
    virtual void OnCloseCompleted() {}

private:
    void Stack();
    void Unstack();
    void SetShown(bool isShown);
    FrameTask ShowLogic(InputBlock block);
    FrameTask CloseLogic(InputBlock block);

    Ref<SceneObject> _background;
    std::vector<Ref<CanvasGroup>> _dialogRootCanvasGroup;
    std::shared_ptr<DialogProgress> m_Progress;               // of the present opening
    std::function<void()> m_ResultFunction;
    TaskHandle m_Showing;
    bool m_IsClosed = false;
};

} // namespace game
