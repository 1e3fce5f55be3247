#include "game/ui/dialogs/MenuGUIGetRewardDialog.h"
#include "engine/interface/text/Label.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUIGetRewardDialog::LoadDialog(const std::function<void(MenuGUIGetRewardDialog&)>& initialFunction,
                                                                   const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIGetRewardDialog>("Dialog_GetReward", initialFunction, resultFunction);
}

void MenuGUIGetRewardDialog::OnShowStarted() {
    m_Title->text(dialogTitle);
    m_RewardName->text(rewardName);
    m_RewardCategory->object().SetActive(!rewardCategory.empty());
    m_RewardCategory->TrySetValue(rewardCategory);
    m_Icon->SetThumbnailAsync(rewardIcon);
    m_Icon->SetFrame(rewardIconFrameType);
    CloseWith(m_CloseButton);
}

void MenuGUIGetRewardDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Title", m_Title)("m_RewardCategory", m_RewardCategory)("m_RewardName", m_RewardName);
    f("m_Icon", m_Icon)("m_CloseButton", m_CloseButton);
}

} // namespace game
