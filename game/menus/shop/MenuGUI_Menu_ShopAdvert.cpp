/*
 * Lets the player watch an advert for the next reward of the day. A tap settles the day's count
 * and, if a reward is left, runs `ShowAdReward` through `Begin`. That waits for an advert, shows
 * it while the music rests, and goes on to `GiveAdReward` when the service has reported
 * `Finished`. The saved count decides which reward is next and rises after that reward has been
 * given.
 */
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/shop/MenuGUI_Menu_Shop.h"
#include "game/sound/MusicRest.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/widgets/viewers/GUIDataRelayUtility.h"
#include "game/words/ShopWords.h"

namespace game {

static constexpr const char* AdPlatformId = "";               // the game's name at an advert network, once there is one
// Counted separately for two waits: until an advert is ready, and for a result once it is no
// longer on screen.
static constexpr double patience = 15;                        // seconds, for an advert that does not come
static constexpr float fade = 1;                              // of the music, seconds

static AdvertService& Service() { return Engine::Running().Get<Adverts>().service(); }

void MenuGUI_Menu_Shop::OnClickAdReward() {
    if (m_Buying.running()) return;
    PresetAudio::PlayButtonSE();
    PlayerState& player = status()->savedata->playerState;
    // Without the time of day, so that two taps on the same day compare as equal.
    const DateTime today = DateTimeUtility::Now().date();
    if (today > player.lastGetAdRewardDate()) player.adRewardGetCount(0);           // a clock set back begins no new day
    player.lastGetAdRewardDate(today);                        // but the next one does, however far ahead it was
    if (MasterDataManager::adReward()->IsCompletedGetRewards(player.adRewardGetCount()))
        Begin(DialogPreset::ShowOKDialog(ShopWord.MenuGUI_Menu_Shop_AdReward.isGotAllRewards));
    else Begin(ShowAdReward());
}

// The result starts as failed, so an advert that did not become ready in time ends this without a
// reward.
FrameTask MenuGUI_Menu_Shop::ShowAdReward() {
    InputBlock block;
    co_await DialogPreset::ShowCommunicationDialog(WaitForAdvert());
    AdvertResult result = AdvertResult::Failed;
    {
        const MusicRest rest(fade);
        if (Service().ready()) co_await Watch(result);
    }
    // Input must be free again before the reward dialog, which the player has to close.
    block.Release();
    if (result == AdvertResult::Finished) co_await GiveAdReward();
}

FrameTask MenuGUI_Menu_Shop::WaitForAdvert() {
    if (!Service().ready()) Service().Initialise(AdPlatformId);
    // The end is worked out once, when the lambda is made; reading the clock anew in the test
    // would push it ahead for ever.
    co_await Until([end = RealNow() + patience] { return Service().ready() || RealNow() >= end; });
}

/// One that closes without a word has failed.
FrameTask MenuGUI_Menu_Shop::Watch(AdvertResult& result) {
    const auto told = std::make_shared<std::optional<AdvertResult>>();       // the service may speak later than the screen lives
    Service().Show([told](AdvertResult end) { *told = end; });
    double lastSeen = RealNow();
    // An advert on screen may run as long as it likes. If it closes at second 30 without a result,
    // the wait ends at second 45; a result at second 40 still counts.
    co_await Until([&told, &lastSeen] {
        if (Service().showing()) lastSeen = RealNow();
        return !Service().showing() && (*told || RealNow() >= lastSeen + patience);
    });
    result = told->value_or(AdvertResult::Failed);
}

FrameTask MenuGUI_Menu_Shop::GiveAdReward() {
    PlayerState& player = status()->savedata->playerState;
    const auto reward = MasterDataManager::adReward()->TryGetNextReward(player.adRewardGetCount());
    // If there is no next reward or it could not be added, the count stays, and the same reward is
    // next again.
    if (!reward || !RewardUtility::AddRewardOrPresent(*reward, RewardDescriptionType::Default)) co_return;
    player.adRewardGetCount(player.adRewardGetCount() + 1);
    PresetAudio::PlayButtonSE();
    co_await DialogPreset::ShowGetRewardDialog(ShopWord.MenuGUI_Menu_Shop_AdReward.freeReward, RewardUtility::GetRewardName(*reward, true),
                                               GUIDataRelayUtility::GetTypeIDToThumbnailAsync(reward->rewardType(), reward->rewardId()),
                                               GUIDataRelayUtility::GetTypeIDToFrameType(reward->rewardType(), reward->rewardId()));
    menuGuiCommon()->RefleshUIStatus();
}

} // namespace game
