#include "game/ui/dialogs/MenuGUIExchangeSpecifyDialog.h"
#include "engine/interface/Button.h"
#include "game/ui/widgets/ComponentSkinner.h"
#include "game/ui/widgets/SpecifyValueField.h"
#include "game/ui/words/GUIWord.h"

namespace game {

std::shared_ptr<ExchangeSpecifyProgress> MenuGUIExchangeSpecifyDialog::LoadDialog(const std::function<void(MenuGUIExchangeSpecifyDialog&)>& initialFunction,
                                                                                  const std::function<void(ExchangeSpecifyProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeSpecifyDialog, ExchangeSpecifyProgress>("Dialog_ExchangeSpecify", initialFunction, resultFunction);
}

const std::string& MenuGUIExchangeSpecifyDialog::message() const { return GUIWord.MenuGUIExchangeSpecifyDialog.exchangeSpecifiedOfItems; }

void MenuGUIExchangeSpecifyDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    const auto& words = GUIWord.MenuGUIExchangeSpecifyDialog;
    m_HasExchangePoint.format = m_RequiredExchangePoint.format = GUIWord.ExchangeCommon.exchangePointCountFormat.text();
    m_HasExchangePoint.SetValues(words.hasExchangePoint, hasExchangePoint);
    m_RequiredExchangePoint.SetValues(words.requiredExchangePoint, requiredExchangePoint);
    AskWith(m_ExchangeButton, m_CancelButton);

    Specify(initialSelectCount);
    auto& chosen = static_cast<ExchangeSpecifyProgress&>(dialogProgress());
    m_SelectField->SetReduceAndIncreaseButton([&chosen] { return chosen.specifyCount; }, [this](int count) { Specify(count); },
                                              [this] { return maxRewardCount; });
    m_SelectField->InitializeReduceAndIncreaseButton();
}

void MenuGUIExchangeSpecifyDialog::Specify(int count) {
    static_cast<ExchangeSpecifyProgress&>(dialogProgress()).specifyCount = count;
    const int price = count * requiredExchangePoint;
    m_RequiredExchangePoint.SetValues(price);
    m_ExchangeButton.m_Button->interactable(price <= hasExchangePoint);
    m_ExceededSelectCount->SetSkins(price > hasExchangePoint);
}

void MenuGUIExchangeSpecifyDialog::fields(Fields& f) {
    MenuGUIExchangeDialogBase::fields(f);
    f("m_SelectField", m_SelectField)("m_HasExchangePoint", m_HasExchangePoint)("m_RequiredExchangePoint", m_RequiredExchangePoint);
    f("m_CancelButton", m_CancelButton)("m_ExchangeButton", m_ExchangeButton)("m_ExceededSelectCount", m_ExceededSelectCount);
}

} // namespace game
