#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"
#include "game/ui/widgets/SwapSourceType.h"

namespace engine {
class Sprite;
}

namespace game {

class GenericIconViewer;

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

} // namespace game
