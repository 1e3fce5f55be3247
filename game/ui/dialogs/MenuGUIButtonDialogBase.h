#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Base of the dialogs in which the player chooses among buttons. A press only tells which one it was; whoever opened the dialog closes
/// it.
class MenuGUIButtonDialogBase : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    // For the initializer; buttons are heard from the show on.

    int maxButtonLength() const { return int(buttons().size()); }
    void SetButtonTitle(const std::vector<std::string>& buttonTitles);
    void SetButtonActive(int length);
    /// Effects by button; an empty or missing one stands for the button's usual sound.
    void SetButtonPushSound(const std::vector<std::string>& optionalPushSounds);

protected:
    /// Those of the template.
    virtual std::vector<TitleInButtonField> buttons() const = 0;
    virtual void PlayUsualSound(size_t index) const;

    void SetButtonPushSoundInternal(size_t index, const std::string& playClipId);
    void OnShowStarted() override;
    void OnClickButton(int buttonIndex);

private:
    std::vector<std::function<void()>> onClickButtonPlaySounds;     // by button; none is silent
};

} // namespace game
