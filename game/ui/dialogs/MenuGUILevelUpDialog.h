#pragma once
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace game {

/// Tells that the player has reached a new level, and what that is good for.
class MenuGUILevelUpDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUILevelUpDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});
    static FrameTask ShowLevelUpDialog(int fromPlayerLevel, int toPlayerLevel, int fromMaxStamina, int toMaxStamina,
                                       std::function<void()> resultFunction = {});

    // For the initializer.
    int fromPlayerLevel = 0, toPlayerLevel = 0;
    int fromStamina = 0, toStamina = 0;

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;

private:
    FromToValueField m_PlayerLevel, m_MaxStamina;
    TitleInButtonField m_CloseButton;
};

} // namespace game
