#pragma once
#include "game/ui/base/SwapSourceType.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class Sprite;
}

namespace game {

class ComponentSkinner;
class GenericIconViewer;
class SpecifyValueField;

/// Base of the three steps of an exchange: how many, for how much, done. They only ask and tell; the shop exchanges.
class MenuGUIExchangeDialogBase : public MenuGUIDialogBase<DialogProgressBasic> {
public:
    static constexpr int cancel = 0, exchange = 1;            // results

    // For the initializer: what the player gets.
    Ref<Sprite> icon;
    SwapSourceType frameType = SwapSourceType::CharacterIcon_Empty;
    std::string itemName;                                     // empty: the line is hidden

    void fields(Fields& f) override;

protected:
    virtual const std::string& message() const = 0;
    void OnShowStarted() override;
    void AskWith(const TitleInButtonField& exchangeButton, const TitleInButtonField& cancelButton);

private:
    Ref<Label> m_Message, m_ItemName;
    Ref<GenericIconViewer> m_Icon;
};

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

class ExchangeSpecifyProgress : public DialogProgressBasic {
public:
    using DialogProgressBasic::DialogProgressBasic;
    int specifyCount = 1;                                     // how often the player wants to exchange
};

/// Asks how many the player wants.
class MenuGUIExchangeSpecifyDialog : public MenuGUIExchangeDialogBase {
public:
    static std::shared_ptr<ExchangeSpecifyProgress> LoadDialog(const std::function<void(MenuGUIExchangeSpecifyDialog&)>& initialFunction,
                                                               const std::function<void(ExchangeSpecifyProgress&)>& resultFunction = {});

    // For the initializer.
    int hasExchangePoint = 0;                                 // what the player owns
    int requiredExchangePoint = 0;                            // for one exchange
    int maxRewardCount = 1;
    int initialSelectCount = 1;

    void fields(Fields& f) override;

protected:
    const std::string& message() const override;
    void OnShowStarted() override;

private:
    void Specify(int count);

    Ref<SpecifyValueField> m_SelectField;
    TitleAndValueField m_HasExchangePoint, m_RequiredExchangePoint;
    TitleInButtonField m_CancelButton, m_ExchangeButton;
    Ref<ComponentSkinner> m_ExceededSelectCount;              // 1: it costs more than the player owns
};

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
