#pragma once
#include "game/ui/dialogs/MenuGUISupportDialog.h"

namespace game {

/// Asks for a mail address: the new one of an account, or where to send help with a forgotten password.
class MenuGUIYesNoInputTypeDialog : public MenuGUISupportDialog {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(DialogProgressBasic&)>& resultFunction = {});

protected:
    void OnShowStarted() override;
};

} // namespace game
