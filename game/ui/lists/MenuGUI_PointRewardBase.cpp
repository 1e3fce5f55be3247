#include "game/ui/lists/MenuGUI_PointRewardBase.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/RewardStates.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/StageWords.h"

namespace game {

void MenuGUI_PointRewardBase::RegisterListItems() {
    for (const Ref<PointRewardMaster>& row : MasterDataManager::pointReward()) {
        if (row->ignoreShowRewardList() || !IsShowListReward(row->id())) continue;
        const auto state = GetPointReward(row->id());
        const FixedRewardData& reward = row->reward();
        const bool isAchieved = state && state->isGot();
        listItems().push_back({row->name(), row->achievedPoint(), row->description(),
                               GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward.rewardType(), reward.rewardId()),
                               GUIDataRelayUtility::GetTypeIDToFrameType(reward.rewardType(), reward.rewardId()), isAchieved,
                               isAchieved && row->isInitialAchievement()});
    }
    std::stable_partition(listItems().begin(), listItems().end(), [](const PointRewardListItem& item) { return !item.blackOut; });
}

void MenuGUI_PointRewardBase::UpdateItem(MenuGUINoButtonListItem& item) {
    const PointRewardListItem& reward = listItems().at(size_t(item.index));
    const ComponentsPackage& row = item.componentPackage();
    const auto& words = StageWord.MenuGUI_Menu_Event_Reward;
    row.GetText("Name")->text(reward.title);
    row.GetTextAutoFormat("AchievedRewardPoint")->format(words.achievementFee);
    row.GetTextAutoFormat("AchievedRewardPoint")->TrySetValue(reward.point);
    row.GetText("InitialAchievement")->text(reward.description);
    row.GetText("IsAchieved")->text(reward.isAchieved ? words.isAchieved : words.isDeachieved);
    row.GetComponentSkinner("IsAchieved")->SetSkins(reward.blackOut ? 1 : 0);
    const auto icon = row.GetViewerRelay<GenericIconViewer>("Icon");
    icon->SetThumbnailAsync(reward.icon);
    icon->SetFrame(reward.frameType);
}

} // namespace game
