#pragma once
#include "game/ui/dialogs/MenuGUISupportDialog.h"

namespace game {

/// Asks for the account's address and password.
class MenuGUILoginTypeDialog : public MenuGUISupportDialog {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(DialogProgressBasic&)>& resultFunction = {});
    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    ButtonField m_LoginButton, m_PasswordFogotButton;
};

} // namespace game
