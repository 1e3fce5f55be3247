#include "game/ui/dialogs/MenuGUIExchangeConfirmDialog.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIExchangeConfirmDialog::LoadDialog(const std::function<void(MenuGUIExchangeConfirmDialog&)>& initialFunction,
                                                                              const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeConfirmDialog>("Dialog_ExchangeConfirm", initialFunction, resultFunction);
}

const std::string& MenuGUIExchangeConfirmDialog::message() const { return GUIWord.MenuGUIExchangeConfirmDialog.confirmItemExchange; }

void MenuGUIExchangeConfirmDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    const auto& words = GUIWord.MenuGUIExchangeConfirmDialog;
    m_ExchangeCount.format = GUIWord.ExchangeCommon.exchangeItemCountFormat.text();
    m_ExchangeCount.SetValues(words.exchangeItemCount, exchangeCount);
    m_ExpenseExchangePoint.format = GUIWord.ExchangeCommon.exchangePointCountFormat.text();
    m_ExpenseExchangePoint.SetValues(words.expenseExchangePoint, expenseExchangePoint);
    AskWith(m_ExchangeButton, m_CancelButton);
}

void MenuGUIExchangeConfirmDialog::fields(Fields& f) {
    MenuGUIExchangeDialogBase::fields(f);
    f("m_ExchangeCount", m_ExchangeCount)("m_ExpenseExchangePoint", m_ExpenseExchangePoint);
    f("m_CancelButton", m_CancelButton)("m_ExchangeButton", m_ExchangeButton);
}

} // namespace game
