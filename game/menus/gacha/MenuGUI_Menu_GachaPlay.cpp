/*
 * Takes one draw from the question to the result screen. Purchase asks the player, checks what is
 * held, lets the offer pay and draw, and then hands over to one of three Play methods according to
 * the lottery. These read the list of winnings from the current save data, so they must run after
 * PayAndPlay has succeeded. Each requests the thumbnails, waits for its cutscene and then loads
 * the result screen with the same list.
 */
#include "engine/values/Format.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/MenuCutscene.h"
#include "game/menus/gacha/MenuGUI_GachaResultBase.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/presentation/cutscenes/AgentGachaCutscene.h"
#include "game/presentation/cutscenes/PartsGachaCutscenes.h"
#include "game/sound/MusicRest.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/words/GachaWords.h"

namespace game {

// Parts leaves the switch and shares the last return, which also gives a value outside the
// enumeration a name. Limited has its own name here, although Purchase plays it like Parts.
static const Word& NameOf(GachaType type) {
    const auto& words = GachaWord.MenuGUI_Menu_Gacha;
    switch (type) {
    case GachaType::Agent: return words.gachaAgent;
    case GachaType::Exterior: return words.gachaExterior;
    case GachaType::Limited: return words.gachaLimited;
    case GachaType::Parts: break;
    }
    return words.gachaPerformance;
}

/// What is paid and what is won are in the save before anything of it is seen: the rest only tells it.
FrameTask MenuGUI_Menu_Gacha::Purchase(size_t index) {
    const auto& words = GachaWord.MenuGUI_Menu_Gacha;
    // The order must match m_Offers, because one index picks both the offer and its question:
    // index 1 asks the question for ten draws. An offer added without a question here would leave
    // a null pointer at its place.
    const std::array<const Word*, GachaOffer::Count> questions{
        &words.gachaBillingCurrencyGachaConfirm, &words.gachaBillingCurrencyGacha10Confirm, &words.gachaTicketGachaConfirm,
        &words.gachaTicketGachaRarity4Confirm, &words.gachaTicketGachaRarity5Confirm};
    // A copy, so that the offer the player agreed to is the one that is paid, even if m_Offers is
    // filled for another tab while the dialog is open.
    const GachaOffer offer = m_Offers[index];
    bool isYes = false;
    co_await DialogPreset::ShowOKCancelDialog(Format(questions[index]->text(), offer.price, NameOf(offer.type).text(), offer.held()),
                                              Into(isYes));
    if (!isYes) {
        // Outside the tutorial a refusal simply ends the purchase. The guide can't go on without a
        // draw, so there the refusal leads back to its starting tab.
        if (!TutorialManager::isTutorial()) co_return;
        SelectTab(GachaType::Agent);                          // the guide begins again
        SetGachaField(GachaType::Agent);
        RestartTutorialStep();
        co_return;
    }
    // Holding exactly the price is enough: with a price of 5, 5 held goes on, while 4 ends here
    // with a message naming the ticket or the currency.
    if (offer.held() < offer.price) {
        const Word& missing = offer.ticket ? words.gachaTicket : words.gachaBillingCurrency;
        co_await DialogPreset::ShowOKDialog(Format(words.gachaShortnessAmount.text(), missing.text()));
        co_return;
    }
    // If this fails, nothing is played or refreshed, and the result lists are not read.
    if (!offer.PayAndPlay()) co_return;
    menuGuiCommon()->RefleshUIStatus();
    const MusicRest silence(0.5f);                            // until the result only the road is heard
    // Each road is awaited inside this coroutine rather than merely started, because silence lives
    // until Purchase ends. Limited and Parts both take the default road.
    switch (offer.type) {
    case GachaType::Agent: co_return co_await PlayAgentGacha();
    case GachaType::Exterior: co_return co_await PlayExteriorGacha();
    default: co_return co_await PlayPerformanceGacha();
    }
}

/// The result's pictures arrive during the film.
template <class Results> static void ExpectResult(const Results& results, AssetList<Sprite>& thumbnails) {
    // The requests are not awaited, so the film need not wait for them.
    for (const auto& [item, wasKnown] : results) thumbnails.GetDataAsync(item->GetMaster()->thumbnailId());
}

// The list is captured by copy because the callback may run after the coroutine that called this
// has ended. Screen must have a resultItems member that accepts the list.
template <class Screen, class Results> static void ShowResult(const std::string& key, const Results& results) {
    MenuGUIRoot::current()->LoadScreenContent<Screen>(key, [results](Screen& screen, bool) { screen.resultItems = results; });
}

// Unlike the other two roads, this one loads its large pictures before the film, because the
// callback takes them from the cache and cannot wait there.
FrameTask MenuGUI_Menu_Gacha::PlayAgentGacha() {
    const auto results = currentData()->gachaOperatorsStatusList;
    ExpectResult(results, *AssetListManager::agentThumbnail);
    std::vector<std::string> pictures;
    for (const auto& [agent, wasKnown] : results) pictures.push_back(agent->GetMaster()->overrallImageId());
    {
        // The inner braces end the block together with the load. Without them it would last
        // through the cutscene as well.
        const InputBlock block;
        co_await AssetListManager::agentOverrallImage->LoadMultiDataAsync(pictures, {});
    }
    co_await PlayMenuCutscene<AgentGachaCutscene>("AgentCutscene", [results](const Ref<AgentGachaCutscene>& cutscene) {
        for (const auto& [agent, wasKnown] : results) {
            const auto row = agent->GetMaster();
            cutscene->itemStateList.push_back({.agentImage = AssetListManager::agentOverrallImage->GetDataFromCache(row->overrallImageId()),
                                               .agentName = row->name(),
                                               .agentRarity = row->rarity()});
        }
    });
    // This must come after the cutscene, whose callback reads from this cache. The result screen's
    // thumbnails are in a different list and stay.
    AssetListManager::agentOverrallImage->ClearCache();
    ShowResult<MenuGUI_Menu_Gacha_Result_Agent>("Menu_Gacha_Result_Agent", results);
}

FrameTask MenuGUI_Menu_Gacha::PlayExteriorGacha() {
    const auto results = currentData()->gachaExteriorPartsStateList;
    ExpectResult(results, *AssetListManager::exteriorThumbnail);
    co_await PlayMenuCutscene<ExteriorGachaCutscene>("ExteriorGachaCutscene", [results](const Ref<ExteriorGachaCutscene>& cutscene) {
        for (const auto& [parts, wasKnown] : results) cutscene->itemStateList.push_back({parts->GetMaster()});
    });
    ShowResult<MenuGUI_Menu_Gacha_Result_Exterior>("Menu_Gacha_Result_Exterior", results);
}

// Also serves the Limited lottery, so its winnings are expected in the same list as those of
// Parts.
FrameTask MenuGUI_Menu_Gacha::PlayPerformanceGacha() {
    const auto results = currentData()->gachaPerformancePartsStateList;
    ExpectResult(results, *AssetListManager::performanceThumbnail);
    co_await PlayMenuCutscene<PerformanceGachaCutscene>("PartsCutscene", [results](const Ref<PerformanceGachaCutscene>& cutscene) {
        for (const auto& [parts, wasKnown] : results) cutscene->itemStateList.push_back({parts->GetMaster()});
    });
    ShowResult<MenuGUI_Menu_Gacha_Result_Performance>("Menu_Gacha_Result_Performance", results);
}

} // namespace game
