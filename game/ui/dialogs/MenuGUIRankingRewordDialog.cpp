#include "game/ui/dialogs/MenuGUIRankingRewordDialog.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/RewardUtility.h"
#include "game/ui/widgets/scrolling/InfiniteScroll.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/RewardWords.h"

namespace game {

std::shared_ptr<DialogProgressBasic> MenuGUIRankingRewordDialog::LoadDialog(
    const std::function<void(MenuGUIRankingRewordDialog&)>& initialFunction,
    const std::function<void(DialogProgressBasic&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUIRankingRewordDialog>("Dialog_RankingReword", initialFunction, resultFunction);
}

void MenuGUIRankingRewordDialog::OnShowStarted() {
    CloseWith(m_closeButton);
    dialogTitle->text(RewardWord.PvAIRewordDialog.congratulation);
    achieveText->text(Format(RewardWord.PvAIRewordDialog.achievement.text(), battleName, rank));
    m_ItemController->onUpdateItem.Add(this, [this](InfiniteScrollItem& item) { ShowRow(item); });
    m_ItemController->SetMaxItems(int(rewards.size()));
}

void MenuGUIRankingRewordDialog::ShowRow(const InfiniteScrollItem& item) const {
    const FixedRewardData& reward = rewards.at(size_t(item.index));
    const auto row = item.Get<ComponentsPackage>();
    row->GetText("Name")->text(RewardUtility::GetRewardName(reward, true));
    row->GetViewerRelay<GenericIconViewer>("Icon")->SetReward(reward);
}

void MenuGUIRankingRewordDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("dialogTitle", dialogTitle)("achieveText", achieveText)("m_closeButton", m_closeButton)("m_ItemController", m_ItemController);
}

} // namespace game
