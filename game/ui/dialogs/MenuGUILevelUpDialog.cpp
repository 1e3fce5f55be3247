#include "game/ui/dialogs/MenuGUILevelUpDialog.h"
#include "engine/interface/text/Label.h"
#include "game/words/RewardWords.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUILevelUpDialog::LoadDialog(const std::function<void(MenuGUILevelUpDialog&)>& initialFunction,
                                                                 const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUILevelUpDialog>("Dialog_LevelUp", initialFunction, resultFunction);
}

FrameTask MenuGUILevelUpDialog::ShowLevelUpDialog(int fromPlayerLevel, int toPlayerLevel, int fromMaxStamina, int toMaxStamina,
                                                  std::function<void()> resultFunction) {
    const auto fill = [&](MenuGUILevelUpDialog& dialog) {
        dialog.fromPlayerLevel = fromPlayerLevel;
        dialog.toPlayerLevel = toPlayerLevel;
        dialog.fromStamina = fromMaxStamina;
        dialog.toStamina = toMaxStamina;
    };
    co_await CallAfterClose(LoadDialog(fill), std::move(resultFunction));
}

void MenuGUILevelUpDialog::OnShowStarted() {
    CloseWith(m_CloseButton);
    m_PlayerLevel.SetValues(RewardWord.MenuGUILevelUpDialog.playerLevel, fromPlayerLevel, toPlayerLevel);
    m_MaxStamina.SetValues(RewardWord.MenuGUILevelUpDialog.maxStamina, fromStamina, toStamina);
    m_MaxStamina.m_Title->object().parent()->SetActive(fromStamina != toStamina);       // later on it does not grow each time
}

void MenuGUILevelUpDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_PlayerLevel", m_PlayerLevel)("m_MaxStamina", m_MaxStamina)("m_CloseButton", m_CloseButton);
}

} // namespace game
