#pragma once
#include "game/ui/dialogs/MenuGUIButtonDialogBase.h"

namespace game {

/// A column of buttons under a heading.
class MenuGUIVerticalBasicDialog : public MenuGUIButtonDialogBase {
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
    /// Shows as many buttons as there are settings, as far as the template has them.
    void SetButtonSetting(const std::vector<ButtonSetting>& buttonSettings);

    void fields(Fields& f) override;

protected:
    std::vector<TitleInButtonField> buttons() const override { return m_Buttons; }
    void OnShowStarted() override;

private:
    Ref<Label> m_Title;
    std::vector<TitleInButtonField> m_Buttons;
    TitleInButtonField m_Close;
};

} // namespace game
