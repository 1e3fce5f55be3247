/*
 * Runs the shop's main list, where neon pays for stamina, a larger agent box and more exterior
 * patterns, and where one row leads to the exchange. Purchases go through `Begin`, which lets one
 * run at a time by means of `m_Buying`; the advert banner shares that handle. The two extensions
 * look at their limit, ask the player and then hand over to `Charge`, which checks the balance,
 * takes the price, applies the effect and reports it. Stamina is merely asked about here and then
 * left to `RecoveryStamina`.
 */
#include "game/menus/shop/MenuGUI_Menu_Shop.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/values/Format.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/words/CommonWords.h"
#include "game/words/ScreenWords.h"
#include "game/words/ShopWords.h"

namespace game {

// Adverts need both a device that supports them and a reward record; if either is missing, the
// banner is hidden and no picture is loaded.
FrameTask MenuGUI_Menu_Shop::Initialize(bool isStart, bool isTriggerBackButton) {
    const bool hasAdverts = Engine::Running().Get<Adverts>().service().supported() && MasterDataManager::adReward();
    if (isStart) {
        m_RewardBanner->object().SetActive(hasAdverts);
        // Tied to `isStart`, because adding it on every visit would make one tap call the handler
        // several times.
        m_RewardBanner->onClick.Add(this, [this] { OnClickAdReward(); });
    }
    // Waits for the picture as long as the image has none, so later visits skip the wait, and a
    // picture that failed to come is asked for again.
    if (hasAdverts && !m_RewardImage->sprite()) {
        const auto picture = AssetListManager::infomationImage->GetDataAsync(MasterDataManager::adReward()->shopImageId());
        co_await Finished(picture);
        m_RewardImage->sprite(picture->asset());
    }
    co_await MenuGUI_MenuListBase::Initialize(isStart, isTriggerBackButton);
}

// Assigns the whole list, so filling it again does not double the rows. The first three stay on
// this screen and start a purchase; the last opens another.
void MenuGUI_Menu_Shop::RegisterListItems() {
    const auto& titles = ScreenWord.ScreenTitles;
    listItems() = {
        {titles.shop_GasolineRecovery, m_RecoveryStaminaIcon, [this] { Begin(RecoverStamina()); }},
        {titles.shop_BoxExtend, m_EnhanceAgentBoxIcon, [this] { Begin(EnhanceAgentBox()); }},
        {titles.shop_ExteriorPatternExtend, m_EnhanceExteriorPatternIcon, [this] { Begin(EnhanceExteriorPattern()); }},
        {titles.shop_Exchange, m_ExchangeIcon, Opens("Menu_Shop_Exchange")},
    };
}

void MenuGUI_Menu_Shop::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Dialog_Basic", "Menu_Shop_Exchange"};
}

// --- for neon -------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Shop::Begin(FrameTask purchase) {
    // A purchase asked for while another runs is dropped, not queued.
    if (!m_Buying.running()) m_Buying = Start(std::move(purchase));
}

FrameTask MenuGUI_Menu_Shop::RecoverStamina() {
    // Serves the wording of the question; the call below is not given a price.
    constexpr int price = ConfigDatas::staminaRecoveryBillingCurrencyCount;
    bool isYes = false;
    co_await DialogPreset::ShowYesNoDialog(Format(CommonWord.StaminaCommon.shopRecoveryGasolineYes.text(), price), Into(isYes));
    if (isYes) co_await menuGuiCommon()->RecoveryStamina(false);
}

// Raises the box by a fixed step, cut short at the limit. A full box is reported before any
// question about paying.
FrameTask MenuGUI_Menu_Shop::EnhanceAgentBox() {
    constexpr int price = ConfigDatas::agentBoxEnhanceBillingCurrencyCount;
    constexpr int more = ConfigDatas::agentBoxEnhancedBoxCount, most = ConfigDatas::maxAgentBoxEnhanceCount;
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BoxExtend;
    PlayerState& player = status()->savedata->playerState;
    if (player.isMaxAgentPossibleEnhanceBox()) {
        co_await DialogPreset::ShowOKDialog(words.shopBoxExtendMax);
        co_return;
    }
    // If the step were 10 and the limit 100, a box of 95 would become 100. The texts then speak of
    // 5 more, and the price stays the same.
    const int now = player.MaxAgentBox(), then = std::min(now + more, most);
    bool isYes = false;
    co_await DialogPreset::ShowUseBillingCurrencyYesNoDialog(Format(words.shopBoxExtendYes.text(), price, then - now, now, most),
                                                             player.totalBillingCurrency(), false, Into(isYes));
    // Sets the new size outright, whereas the patterns further down are added to what is there.
    if (isYes)
        co_await Charge(price, Format(words.shopBoxExtendEnd.text(), then - now, now, then), [&player, then] { player.MaxAgentBox(then); });
}

FrameTask MenuGUI_Menu_Shop::EnhanceExteriorPattern() {
    constexpr int price = ConfigDatas::exteriorPatternEnhanceBillingCurrencyCount;
    constexpr int more = ConfigDatas::exteriorPatternEnhancedCount, most = ConfigDatas::maxExteriorPatternEnhanceCount;
    const auto& words = ShopWord.MenuGUI_Menu_Shop_BoxExtend;
    const auto save = status()->savedata;
    const int now = save->carState.GetExteriorPatternCount();
    // Sells whole steps, unlike the agent box. If the step were 10 and the limit 100, then 90
    // would pass and end at exactly 100, while 95 would be refused because 105 is too many.
    if (now + more > most) {
        co_await DialogPreset::ShowOKDialog(words.shopExteriorPatternExtendMax);
        co_return;
    }
    bool isYes = false;
    co_await DialogPreset::ShowUseBillingCurrencyYesNoDialog(Format(words.shopExteriorPatternExtendYes.text(), price, more, now, most),
                                                             save->playerState.totalBillingCurrency(), false, Into(isYes));
    // The lambda can use `more` without capturing it because it is a compile-time constant.
    if (isYes)
        co_await Charge(price, Format(words.shopExteriorPatternExtendEnd.text(), more, now, now + more),
                        [save] { save->carState.AddExteriorCustomState(more); });
}

// Takes the finished text from the caller, as that names the values from before the change. If the
// balance is too small, nothing is taken and the function is not called; a balance equal to the
// price is enough.
FrameTask MenuGUI_Menu_Shop::Charge(int price, std::string isSufficientMessage, std::function<void()> isSufficientFunction) {
    PlayerState& player = status()->savedata->playerState;
    if (player.totalBillingCurrency() < price) {
        co_await DialogPreset::ShowOKDialog(ShopWord.MenuGUI_Menu_Shop.shortageDia);
        co_return;
    }
    // Payment and effect follow each other with no wait in between, so no other task can come
    // between them. The dialog comes after both.
    player.UseForBillingCurrency(price, false);
    isSufficientFunction();
    co_await DialogPreset::ShowOKDialog(std::move(isSufficientMessage));
    menuGuiCommon()->RefleshUIStatus();
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Shop::fields(Fields& f) {
    MenuGUI_MenuListBase::fields(f);
    f("m_RecoveryStaminaIcon", m_RecoveryStaminaIcon)("m_EnhanceAgentBoxIcon", m_EnhanceAgentBoxIcon);
    f("m_EnhanceExteriorPatternIcon", m_EnhanceExteriorPatternIcon)("m_ExchangeIcon", m_ExchangeIcon);
    f("m_RewardBanner", m_RewardBanner)("m_RewardImage", m_RewardImage);
}

} // namespace game
