/*
 * Runs the exchange, where points are traded for rewards. `RegisterListItems` makes a row for each
 * offer, with the remaining and owned counts as they are at that moment, and `UpdateItem` draws
 * it. A tap runs `ExchangeLogic`: one dialog for the number, one to confirm, then `Exchange`
 * changes the save, and a last dialog reports it. As the rows are snapshots, the screen is
 * initialized again afterwards. A negative remaining count means there is no limit.
 */
#include "game/menus/shop/MenuGUI_Menu_Shop_Exchange.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/dialogs/ExchangeDialogs.h"
#include "game/ui/widgets/fields/ValueFields.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/words/RewardWords.h"
#include "game/words/ShopWords.h"

namespace game {

// --- what the player has --------------------------------------------------------------------------------------------

static bool IsWaiting(const ServerSaveData& save, const FixedRewardData& reward) {
    // Type and id must both match, since an id alone does not say what kind of reward it belongs
    // to.
    return std::ranges::any_of(save.presentState, [&reward](const auto& present) {
        return present->reward().rewardType() == reward.rewardType() && present->reward().rewardId() == reward.rewardId();
    });
}

/// Another one makes the first stronger, so a row may offer several.
static bool IsGoodTwice(RewardType type) { return type == RewardType::Agent || type == RewardType::Performance; }

/// What comes only once is also over when the player has it from elsewhere, or has not opened the present yet.
static int RemainingCount(const ServerSaveData& save, const ExchangeRewardMaster& master) {
    // Comes first, so an unlimited offer stays open however many the player owns.
    if (master.isUnlimitedExchangeCount()) return ExchangeRewardMaster::UnlimitedExchangeCount;
    const FixedRewardData& reward = master.reward();
    // Three things make an offer single: it has an id, it does not return monthly, and either its
    // limit is 1 or a second one is of no use. An agent with limit 3 can be taken three times;
    // with limit 1 it is closed as soon as the player owns that agent. Types outside `IsGoodTwice`
    // are closed by owning one, even with limit 3.
    const bool isForOnce =
        reward.isUsingId() && !master.isResetByMonth() && (master.exchangeCountLimit() == 1 || !IsGoodTwice(reward.rewardType()));
    if (isForOnce && (RewardUtility::GetOwnedCount(reward) > 0 || IsWaiting(save, reward))) return 0;
    // There may be no state for an offer yet, which counts as none exchanged.
    const auto state = save.exchangeItemState[master.id()];
    // With limit 5 and 2 exchanged, 3 remain. The floor at 0 matters if more were exchanged than
    // the limit now allows: 1 - 2 would be negative, and a negative count reads as unlimited.
    return std::max(0, master.exchangeCountLimit() - (state ? state->exchangedCount() : 0));
}

// --- rows -----------------------------------------------------------------------------------------------------------

FrameTask MenuGUI_Menu_Shop_Exchange::Initialize(bool isStart, bool isTriggerBackButton) {
    UpdateExchangePoint();
    return MenuGUI_ListBase::Initialize(isStart, isTriggerBackButton);
}

void MenuGUI_Menu_Shop_Exchange::UpdateExchangePoint() {
    WriteAmount(*m_HasExchangePointValue,
                Format(RewardWord.ExchangeCommon.exchangePointCountFormat.text(), status()->savedata->itemState.exchangePoints()));
}

void MenuGUI_Menu_Shop_Exchange::RegisterListItems() {
    for (const auto& master : MasterDataManager::exchangeReward())
        listItems().push_back({master, RemainingCount(*status()->savedata, *master), RewardUtility::GetOwnedCount(master->reward())});
    // Puts what can be exchanged in front and keeps the order of the master data within both
    // groups. If B is not possible, A, B, C becomes A, C, B.
    std::ranges::stable_partition(listItems(), &ExchangeEntry::isPossibleExchange);
}

// Negative is unlimited, 0 is none left, and a positive count is written out.
static std::string LimitOf(const ExchangeEntry& entry) {
    const auto& words = ShopWord.MenuGUI_Menu_Shop_Exchange;
    if (entry.remaining < 0) return words.unlimitedCountLimit;
    return entry.remaining ? Format(words.possibleExchangeCount.text(), entry.remaining) : words.noneLeft.text();
}

void MenuGUI_Menu_Shop_Exchange::UpdateItem(MenuGUIListItem& item) {
    const ExchangeEntry& entry = listItems().at(size_t(item.index));
    const FixedRewardData& reward = entry.master->reward();
    const ComponentsPackage& row = item.componentPackage();
    const auto& words = ShopWord.MenuGUI_Menu_Shop_Exchange;
    row.GetText("Name")->text(entry.master->name());
    row.GetText("Duration")->text(entry.master->isResetByMonth() ? words.oneMonthExchangeCountReset : words.exchangeCountUnlimited);
    row.GetText("CountLimit")->text(LimitOf(entry));
    // The inner format joins the number with the unit for this type of reward, the outer one sets
    // that into the sentence.
    row.GetText("HasCount")->text(Format(words.hasItemCount.text(), Format(Assortement::GetUnit(reward.rewardType()), entry.owned)));
    WriteAmount(*row.GetText("NeedPoint"),
                Format(RewardWord.ExchangeCommon.exchangePointCountFormat.text(), entry.master->requiedExchangePoint()));
    // Skin and button follow the same condition, so a row that looks closed cannot be tapped
    // either.
    row.GetComponentSkinner("IsPossibleExchange")->SetSkins(entry.isPossibleExchange() ? 0 : 1);
    row.GetButton("Button")->interactable(entry.isPossibleExchange());
    row.GetViewerRelay<GenericIconViewer>("Icon")->SetReward(reward);
}

// --- the exchange ---------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Shop_Exchange::OnClickButton(int index) {
    // Holds for the whole course, from loading the thumbnail until the rows are rebuilt.
    if (m_Exchanging.running()) return;
    PresetAudio::PlayPositiveSE();
    m_Exchanging = Start(ExchangeLogic(listItems().at(size_t(index))));
}

// Takes the entry by value, because the last step fills the list anew while this still runs.
// `master` refers to what that copy points to.
FrameTask MenuGUI_Menu_Shop_Exchange::ExchangeLogic(ExchangeEntry entry) {
    const ExchangeRewardMaster& master = *entry.master;
    const FixedRewardData reward = master.reward();
    const auto thumbnail = GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward.rewardType(), reward.rewardId());
    {
        // The block ends with these braces; the dialogs that follow need input.
        InputBlock block;
        co_await Finished(thumbnail);
    }
    // Sets what the three dialogs have in common. Capturing by reference works because they are
    // awaited while this coroutine's variables live.
    const auto dress = [&](MenuGUIExchangeDialogBase& dialog) {
        dialog.icon = thumbnail ? thumbnail->asset() : nullptr;
        dialog.frameType = GUIDataRelayUtility::GetTypeIDToFrameType(reward.rewardType(), reward.rewardId());
        dialog.itemName = master.name();
    };

    const auto specified = MenuGUIExchangeSpecifyDialog::LoadDialog([&](MenuGUIExchangeSpecifyDialog& dialog) {
        dress(dialog);
        dialog.hasExchangePoint = status()->savedata->itemState.exchangePoints();
        // With 3 remaining the player can ask for up to 3; without a limit the general maximum
        // applies.
        dialog.maxRewardCount = entry.remaining < 0 ? ConfigDatas::maxExchangeCount : entry.remaining;
        dialog.requiredExchangePoint = master.requiedExchangePoint();
    });
    co_await Finished(specified);
    // Anything but a clear yes ends it here, before the save has been touched. The same goes for
    // the second dialog.
    if (specified->dialogResult != MenuGUIExchangeDialogBase::exchange) co_return;
    const int count = specified->specifyCount;

    const auto confirmed = MenuGUIExchangeConfirmDialog::LoadDialog([&](MenuGUIExchangeConfirmDialog& dialog) {
        dress(dialog);
        dialog.exchangeCount = count;
        // The price for all pieces together: 4 at 30 points make 120.
        dialog.expenseExchangePoint = master.requiedExchangePoint() * count;
    });
    co_await Finished(confirmed);
    if (confirmed->dialogResult != MenuGUIExchangeDialogBase::exchange) co_return;

    if (!Exchange(master, count)) co_return;
    PresetAudio::PlayCashSE();
    co_await Finished(MenuGUIExchangeCompleteDialog::LoadDialog([&](MenuGUIExchangeCompleteDialog& dialog) {
        dress(dialog);
        dialog.exchangedItemCount = count;
    }));
    co_await Initialize(false, true);                         // new rows, scrolled as they were
}

// Checks the points itself, whatever the dialogs allowed, and returns false before changing
// anything if they fall short. From there on it runs through without waiting, so no other task
// sees points taken and goods still missing.
bool MenuGUI_Menu_Shop_Exchange::Exchange(const ExchangeRewardMaster& master, int count) {
    ServerSaveData& save = *status()->savedata;
    const int price = master.requiedExchangePoint() * count;
    if (save.itemState.exchangePoints() < price) return false;
    save.itemState.exchangePoints(save.itemState.exchangePoints() - price);
    const auto state = save.exchangeItemState.AddOrIgnore(std::make_shared<ExchangedItemState>(master.id()));
    // Adds to what the state already counts; `RemainingCount` reads this when the rows are built
    // again.
    state->exchangedCount(state->exchangedCount() + count);
    // One call per piece. The goods go to a box instead of straight to the player, which is why
    // `RemainingCount` also looks through the waiting presents.
    for (int i = 0; i < count; ++i) RewardUtility::AddRewardToPresetBox(master.reward(), RewardDescriptionType::ExchangeRaremetal);
    return true;
}

void MenuGUI_Menu_Shop_Exchange::fields(Fields& f) {
    MenuGUI_ListBase::fields(f);
    f("m_HasExchangePointValue", m_HasExchangePointValue);
}

} // namespace game
