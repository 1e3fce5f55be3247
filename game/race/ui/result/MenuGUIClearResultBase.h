#pragma once
#include "engine/animation/Animator.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Shows the outcome of a race in phases: the states of the second layer of its animator, one after the other. A tap ends the present
/// one; the button that closes comes with the last.
class MenuGUIClearResultBase : public MenuGUIDialogBase<DialogProgress>, public AnimatorStateListener {
public:
    void OnStateLeft(int layer) override;
    void fields(Fields& f) override;

protected:
    virtual int maxResultProgress() const = 0;                // phases
    virtual int logicAnimationLayerIndex() const { return 1; }
    /// The callers only want to hear of the end.
    static std::function<void(DialogProgress&)> WithoutProgress(std::function<void()> resultFunction);
    /// What counts up in that phase shall be at its end.
    virtual void OnClickSkipButton(int /*resultProgress*/) {}
    void OnShowStarted() override;

private:
    void Skip();

    Ref<Button> m_SkipButton;
    TitleInButtonField m_CloseButton;
    int resultProgress = -1;                                  // the present phase; -1: before the first
};

/// Ends a counter at once.
template <class Counter> void FinishCounter(const Ref<Counter>& counter) {
    counter->enabled(false);
    counter->SetCurrentValueToEnd();
}

} // namespace game
