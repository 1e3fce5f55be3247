#pragma once
#include "game/ui/dialogs/MenuGUIExchangeDialogBase.h"

namespace game {

/// Asks whether the player wants to pay that much.
class MenuGUIExchangeConfirmDialog : public MenuGUIExchangeDialogBase {
public:
    static std::shared_ptr<DialogProgressBasic> LoadDialog(const std::function<void(MenuGUIExchangeConfirmDialog&)>& initialFunction,
                                                           const std::function<void(DialogProgressBasic&)>& resultFunction = {});

    // For the initializer.
    int exchangeCount = 0;
    int expenseExchangePoint = 0;                             // for all of them

    void fields(Fields& f) override;

protected:
    const std::string& message() const override;
    void OnShowStarted() override;

private:
    TitleAndValueField m_ExchangeCount, m_ExpenseExchangePoint;
    TitleInButtonField m_CancelButton, m_ExchangeButton;
};

} // namespace game
