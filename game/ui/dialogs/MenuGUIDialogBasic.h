#pragma once
#include "game/ui/dialogs/MenuGUIButtonDialogBase.h"

namespace engine {
class Label;
}

namespace game {

class ComponentSkinner;

/// A message and a row of buttons.
class MenuGUIDialogBasic : public MenuGUIButtonDialogBase {
public:
    enum class ButtonMode { Normal, Positive, Negative };

    struct ButtonSetting {
        std::string buttonTitle;
        ButtonMode buttonMode = ButtonMode::Normal;
        std::string optionalPushSound = {};                   // an effect; empty: the sound of the mode
    };

    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIDialogBasic&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::string& dialogName,
                                                           const std::function<void(MenuGUIDialogBasic&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    // For the initializer; buttons are heard from the show on.
    const std::string& text() const { return _textAreaText; }
    void text(const std::string& message);
    /// Shows as many buttons as there are settings, as far as the template has them.
    void SetButtonSetting(const std::vector<ButtonSetting>& buttonSettings);
    void SetButtonMode(const std::vector<ButtonMode>& buttonModes);

    void fields(Fields& f) override;

protected:
    std::vector<TitleInButtonField> buttons() const override;
    /// That of its mode.
    void PlayUsualSound(size_t index) const override;

private:
    void ApplyText();

    std::vector<Ref<Button>> _buttons;
    std::vector<Ref<Label>> _buttonTitles;
    std::vector<Ref<ComponentSkinner>> _skinners;             // their skins are the modes
    Ref<Label> _textArea;
    Ref<Label> _scaleTextArea;                                // unseen; its line breaks keep the sheet high enough
    int _minTextRow = 6;
    std::string _textAreaText;
};

} // namespace game
