#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class InputField;
}

namespace game {

/// Asks for the player's name, without which there is no way out.
class MenuGUIInputTypeDialog : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIInputTypeDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    /// With the present name.
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::string& vectolName);

    std::string fieldText;                                    // what the field holds at first

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    Ref<Label> m_TitleText, m_Placeholder, m_TextField, m_ButtonText;
    Ref<InputField> m_InputField;
    Ref<Button> m_InputAreaButton, m_CloseButton;
};

} // namespace game
