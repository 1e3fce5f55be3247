#pragma once
#include "game/ui/dialogs/MenuGUIExchangeDialogBase.h"

namespace game {

class ComponentSkinner;
class SpecifyValueField;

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

} // namespace game
