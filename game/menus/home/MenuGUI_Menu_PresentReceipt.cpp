#include "engine/values/Format.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/home/MenuGUI_Menu_Present.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/dialogs/MenuGUIPresentDialog.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/words/CommonWords.h"

namespace game {

FrameTask MenuGUI_Menu_Present::GetOnePresentLogic(std::shared_ptr<PresentState> present) {
    if (IsAgentAndNewGet({present}) && menuGuiCommon()->ShowFullestAgentBoxDialog()) co_return;
    bool isYes = false;
    const std::string question = Format("{0}\n\n{1}", CommonWord.PresentViewer.presentOneGetConfirm.text(), present->title());
    co_await DialogPreset::ShowYesNoDialog(question, Into(isYes));
    if (isYes) co_await Receive({present});
}

FrameTask MenuGUI_Menu_Present::GetAllPresentLogic() {
    const Presents presents = m_CurrentViewListItems;
    if (IsAgentAndNewGet(presents) && menuGuiCommon()->ShowFullestAgentBoxDialog()) co_return;
    bool isYes = false;
    co_await MenuGUIPresentDialog::ShowReceiptAllPresentDialog(presents, Into(isYes));
    if (isYes) co_await Receive(presents);
}

bool MenuGUI_Menu_Present::IsAgentAndNewGet(const Presents& presents) const {
    return std::any_of(presents.begin(), presents.end(), [this](const auto& present) {
        const FixedRewardData& reward = present->reward();
        return reward.rewardType() == RewardType::Agent && !status()->savedata->agentState.ContainsId(reward.rewardId());
    });
}

/// What is no longer in the box, or no longer exists, is not given; what the player can't hold waits on.
FrameTask MenuGUI_Menu_Present::Receive(Presents presents) {
    PresentListState& box = status()->savedata->presentState;
    bool isFull = false;
    for (const auto& present : presents) {
        if (box.IndexOf(present) < 0) continue;
        if (!RewardUtility::HasRoomFor(present->reward())) isFull = true;
        else if (RewardUtility::AddRewardDirect(*present)) box.Remove(present);
    }
    menuGuiCommon()->RefleshUIStatus();
    ReadListItems();
    m_ItemController->Reposition(0);
    if (isFull) co_await DialogPreset::ShowOKDialog(CommonWord.PresentViewer.isFull);
}

} // namespace game
