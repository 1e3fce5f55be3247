#include "game/ui/dialogs/MenuGUIExchangeCompleteDialog.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIExchangeCompleteDialog::LoadDialog(const std::function<void(MenuGUIExchangeCompleteDialog&)>& initialFunction,
                                                                               const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeCompleteDialog>("Dialog_ExchangeComplete", initialFunction, resultFunction);
}

const std::string& MenuGUIExchangeCompleteDialog::message() const { return GUIWord.MenuGUIExchangeCompleteDialog.onSendItemsForPresentBox; }

void MenuGUIExchangeCompleteDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    m_ExchangedItemCount.format = GUIWord.ExchangeCommon.exchangeItemCountFormat.text();
    m_ExchangedItemCount.SetValues(GUIWord.MenuGUIExchangeCompleteDialog.exchangedItemCount, exchangedItemCount);
    CloseWith(m_CloseButton);
}

void MenuGUIExchangeCompleteDialog::fields(Fields& f) {
    MenuGUIExchangeDialogBase::fields(f);
    f("m_ExchangedItemCount", m_ExchangedItemCount)("m_CloseButton", m_CloseButton);
}

} // namespace game
