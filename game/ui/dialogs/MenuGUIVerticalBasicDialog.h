#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/fields/ValueFields.h"

namespace game {

/// A column of buttons under a heading. A press only tells which one it was; whoever opened the dialog closes it.
class MenuGUIVerticalBasicDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    static constexpr int OnClosedResultNumber = -2;           // the result of the close button

    struct ButtonSetting {
        std::string buttonTitle;
        std::string optionalPushSound = {};                   // an effect; empty: that of all buttons
    };

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIVerticalBasicDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    // For the initializer.
    std::string title;
    int maxButtonLength() const { return int(m_Buttons.size()); }
    /// Shows as many buttons as there are settings, as far as the template has them.
    void SetButtonSetting(const std::vector<ButtonSetting>& buttonSettings);
    void SetButtonTitle(const std::vector<std::string>& buttonTitles);
    void SetButtonActive(int length);
    void SetButtonPushSound(const std::vector<std::string>& optionalPushSounds);

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    void OnClickButton(int buttonIndex);
    void SetButtonPushSoundInternal(size_t index, const std::string& playClipId);

    Ref<Label> m_Title;
    std::vector<TitleInButtonField> m_Buttons;
    TitleInButtonField m_Close;
    std::vector<std::function<void()>> onClickButtonPlaySounds;     // by button; none is silent
};

} // namespace game
