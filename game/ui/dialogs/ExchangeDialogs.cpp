#include "game/ui/dialogs/ExchangeDialogs.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/fields/SpecifyValueField.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/CommonWords.h"
#include "game/words/RewardWords.h"

namespace game {

void MenuGUIExchangeDialogBase::OnShowStarted() {
    m_Message->text(message());
    m_Icon->SetThumbnailAsync(GUIDataRelayUtility::ToAssetRequiest(icon));
    m_Icon->SetFrame(frameType);
    m_ItemName->text(itemName);
    m_ItemName->object().SetActive(!itemName.empty());
}

void MenuGUIExchangeDialogBase::AskWith(const TitleInButtonField& exchangeButton, const TitleInButtonField& cancelButton) {
    AnswerWith(exchangeButton, RewardWord.ExchangeCommon.onExchange, exchange, &PresetAudio::PlayPositiveSE);
    AnswerWith(cancelButton, CommonWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIExchangeDialogBase::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Message", m_Message)("m_Icon", m_Icon)("m_ItemName", m_ItemName);
}

std::shared_ptr<DialogProgressBasic> MenuGUIExchangeConfirmDialog::LoadDialog(
    const std::function<void(MenuGUIExchangeConfirmDialog&)>& initialFunction,
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeConfirmDialog>("Dialog_ExchangeConfirm", initialFunction, resultFunction);
}

const std::string& MenuGUIExchangeConfirmDialog::message() const { return RewardWord.MenuGUIExchangeConfirmDialog.confirmItemExchange; }

void MenuGUIExchangeConfirmDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    const auto& words = RewardWord.MenuGUIExchangeConfirmDialog;
    m_ExchangeCount.format = RewardWord.ExchangeCommon.exchangeItemCountFormat.text();
    m_ExchangeCount.SetValues(words.exchangeItemCount, exchangeCount);
    m_ExpenseExchangePoint.format = RewardWord.ExchangeCommon.exchangePointCountFormat.text();
    m_ExpenseExchangePoint.SetValues(words.expenseExchangePoint, expenseExchangePoint);
    AskWith(m_ExchangeButton, m_CancelButton);
}

void MenuGUIExchangeConfirmDialog::fields(Fields& f) {
    MenuGUIExchangeDialogBase::fields(f);
    f("m_ExchangeCount", m_ExchangeCount)("m_ExpenseExchangePoint", m_ExpenseExchangePoint);
    f("m_CancelButton", m_CancelButton)("m_ExchangeButton", m_ExchangeButton);
}

std::shared_ptr<ExchangeSpecifyProgress> MenuGUIExchangeSpecifyDialog::LoadDialog(
    const std::function<void(MenuGUIExchangeSpecifyDialog&)>& initialFunction,
    const std::function<void(ExchangeSpecifyProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeSpecifyDialog, ExchangeSpecifyProgress>("Dialog_ExchangeSpecify", initialFunction,
                                                                                                resultFunction);
}

const std::string& MenuGUIExchangeSpecifyDialog::message() const {
    return RewardWord.MenuGUIExchangeSpecifyDialog.exchangeSpecifiedOfItems;
}

void MenuGUIExchangeSpecifyDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    const auto& words = RewardWord.MenuGUIExchangeSpecifyDialog;
    m_HasExchangePoint.format = m_RequiredExchangePoint.format = RewardWord.ExchangeCommon.exchangePointCountFormat.text();
    m_HasExchangePoint.SetValues(words.hasExchangePoint, hasExchangePoint);
    m_RequiredExchangePoint.SetValues(words.requiredExchangePoint, requiredExchangePoint);
    AskWith(m_ExchangeButton, m_CancelButton);

    Specify(initialSelectCount);
    auto& chosen = static_cast<ExchangeSpecifyProgress&>(dialogProgress());
    m_SelectField->SetReduceAndIncreaseButton([&chosen] { return chosen.specifyCount; }, [this](int count) { Specify(count); },
                                              [this] { return maxRewardCount; });
    m_SelectField->isEnough([this, &chosen] { return (chosen.specifyCount + 1) * requiredExchangePoint > hasExchangePoint; });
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

std::shared_ptr<DialogProgressBasic> MenuGUIExchangeCompleteDialog::LoadDialog(
    const std::function<void(MenuGUIExchangeCompleteDialog&)>& initialFunction,
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIExchangeCompleteDialog>("Dialog_ExchangeComplete", initialFunction, resultFunction);
}

const std::string& MenuGUIExchangeCompleteDialog::message() const {
    return RewardWord.MenuGUIExchangeCompleteDialog.onSendItemsForPresentBox;
}

void MenuGUIExchangeCompleteDialog::OnShowStarted() {
    MenuGUIExchangeDialogBase::OnShowStarted();
    m_ExchangedItemCount.format = RewardWord.ExchangeCommon.exchangeItemCountFormat.text();
    m_ExchangedItemCount.SetValues(RewardWord.MenuGUIExchangeCompleteDialog.exchangedItemCount, exchangedItemCount);
    CloseWith(m_CloseButton);
}

void MenuGUIExchangeCompleteDialog::fields(Fields& f) {
    MenuGUIExchangeDialogBase::fields(f);
    f("m_ExchangedItemCount", m_ExchangedItemCount)("m_CloseButton", m_CloseButton);
}

} // namespace game
