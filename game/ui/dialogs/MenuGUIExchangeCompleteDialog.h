#pragma once
#include "game/ui/dialogs/MenuGUIExchangeDialogBase.h"

namespace game {

/// Tells that the things wait in the present box.
class MenuGUIExchangeCompleteDialog : public MenuGUIExchangeDialogBase {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIExchangeCompleteDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    int exchangedItemCount = 0;

    void fields(Fields& f) override;

protected:
    const std::string& message() const override;
    void OnShowStarted() override;

private:
    TitleAndValueField m_ExchangedItemCount;
    TitleInButtonField m_CloseButton;
};

} // namespace game
