#pragma once
#include "game/ui/dialogs/MenuGUISupportDialog.h"

namespace game {

/// Makes an account, or changes the password of the one there is.
class MenuGUIAccountTypeDialog : public MenuGUISupportDialog {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(DialogProgressBasic&)>& resultFunction = {});

protected:
    void OnShowStarted() override;

private:
    void AskForAccount();
    void AskForPasswords();
};

} // namespace game
