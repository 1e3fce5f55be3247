#include "game/ui/dialogs/MenuGUIPresentDialog.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/ItemStates.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/words/CommonWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIPresentDialog::LoadDialog(const Presents& presentItems,
                                                                      const std::function<void(DialogProgressBasic&)>& resultFunction) {
    const auto fill = [&](MenuGUIPresentDialog& dialog) {
        for (const auto& present : presentItems) dialog.listItems.push_back(present->reward());
    };
    return MenuGUIDialogBase::LoadDialog<MenuGUIPresentDialog>("Dialog_ReceiptAllPresent", fill, resultFunction);
}

FrameTask MenuGUIPresentDialog::ShowReceiptAllPresentDialog(Presents presentItems, std::function<void(bool)> resultFunction) {
    co_await CallAfterClose(LoadDialog(presentItems), yes, std::move(resultFunction));
}

void MenuGUIPresentDialog::OnShowStarted() {
    int rows = 0;
    for (const FixedRewardData& reward : SumOfRewards(listItems)) AddRow(reward, rows++);
    m_Items->object().SetActive(rows > 0);
    AnswerWith(m_YesButton, CommonWord.Buttons.buttonYes, yes, &PresetAudio::PlayPositiveSE);
    AnswerWith(m_NoButton, CommonWord.Buttons.buttonNo, no, &PresetAudio::PlayNegativeSE);
}

void MenuGUIPresentDialog::AddRow(const FixedRewardData& reward, int rows) const {
    const auto row = rows == 0 ? m_Items : Instantiate(m_Items, m_Items->object().parent());
    row->GetText("Name")->text(RewardUtility::GetRewardName(reward, false));
    WriteAmount(*row->GetText("Count"), Format(Assortement::GetUnit(reward.rewardType()), reward.rewardNumber()));
}

static std::string KeyOf(const FixedRewardData& reward) {
    switch (reward.rewardType()) {
    case RewardType::Car:
    case RewardType::Agent:
    case RewardType::Performance:
    case RewardType::Exterior:
    case RewardType::BGM:
    case RewardType::Garage: return reward.rewardId();
    default: return {};
    }
}

std::vector<FixedRewardData> SumOfRewards(std::vector<FixedRewardData> rewards) {
    std::map<std::pair<RewardType, std::string>, FixedRewardData> sums;
    for (const FixedRewardData& reward : rewards) {
        FixedRewardData& sum =
            sums.try_emplace({reward.rewardType(), KeyOf(reward)}, reward.rewardType(), reward.rewardId(), 0).first->second;
        sum.rewardNumber(sum.rewardNumber() + reward.rewardNumber());
    }
    std::vector<FixedRewardData> listed;
    for (const auto& [key, sum] : sums) listed.push_back(sum);
    return listed;
}

void MenuGUIPresentDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_YesButton", m_YesButton)("m_NoButton", m_NoButton)("m_Items", m_Items);
}

} // namespace game
