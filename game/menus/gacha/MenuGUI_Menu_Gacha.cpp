/*
 * Lets the player choose a lottery by tab and shows its offers, odds and banners. SetGachaField is
 * the centre: on opening and after each tab change it stores the type in the shared current data,
 * rebuilds the offers and restarts the banners. Tabs, buttons and offers are joined by index
 * alone, so their orders must agree. A banner turns in two steps: PageBanner notes the pages and
 * fires the animator's trigger, and OnChangeBanner, reached by its name, swaps the picture.
 */
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/Gesture.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Format.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/menus/gacha/GachaLogic.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/base/InputBlock.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/words/GachaWords.h"

namespace game {

// The limited lottery has no banners of its own and shares those of the agents.
static auto& BannersOf(GachaType type) {
    return type == GachaType::Parts      ? AssetListManager::performanceGachaBannerImage
           : type == GachaType::Exterior ? AssetListManager::exteriorGachaBannerImage
                                         : AssetListManager::agentGachaBannerImage;
}

/// The banners come while the former screen leaves.
void MenuGUI_Menu_Gacha::OnPreInitialize(bool, bool isTriggerBackButton) {
    // Reset on every visit, so that TypeToOpen falls back to the agents unless the player comes
    // back or from a result.
    currentGachaType = GachaType::Agent;
    const GachaType type = isTriggerBackButton ? currentData()->gachaType : currentGachaType;
    m_LoadBanners = menuGuiRoot()->Start(BannersOf(type)->LoadAllDataAsync({}));
}

FrameTask MenuGUI_Menu_Gacha::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) ListenToControls();
    const GachaType type = TypeToOpen(isTriggerBackButton);
    // Only sets the toggle, without a sound or the tab animation; the content follows from
    // SetGachaField. Both need the same type, or the lit tab and the offers would differ.
    SelectTab(type);
    SetGachaField(type);
    co_return;
}

FrameTask MenuGUI_Menu_Gacha::CallBackTutorialSettings() {
    const auto guide = TutorialManager::instance();
    const Ref<Button> drawOne = m_Buttons[0].m_Button;
    // The two start phases are reached by way of the result screen, which moves the state on
    // before the player returns here.
    switch (TutorialManager::state()) {
    case TutorialState::AgentGachaPhase: co_await guide->agentGachaPhase(); co_return co_await TutorialManager::PointAt(drawOne);
    case TutorialState::AgentOrganizationStart:
        co_await guide->agentOrganization(0);
        co_return co_await TutorialManager::PointAt(menuGuiCommon()->CommonsDisable(1));
    case TutorialState::PerformanceGachaPhase:
        co_await guide->performanceGachaPhase();
        // The button for one draw serves whichever tab is open, so the player is led to the tuning
        // parts first. Otherwise the tap could draw an agent.
        co_await TutorialManager::PointAt(m_Tabs[size_t(GachaType::Parts)]);
        co_return co_await TutorialManager::PointAt(drawOne);
    case TutorialState::EquipPartsStart:
        co_await guide->equipParts(0);
        co_return co_await TutorialManager::PointAt(menuGuiCommon()->CommonsDisable(2));
    default: break;
    }
}

FrameTask MenuGUI_Menu_Gacha::OnHide(bool isDestroy) {
    // Stopped before the caches are emptied, or a running load could fill them again. All three
    // are emptied, because LoadBanners also fetches those of the other tabs.
    m_LoadBanners.Stop();
    AssetListManager::agentGachaBannerImage->ClearCache();
    AssetListManager::exteriorGachaBannerImage->ClearCache();
    AssetListManager::performanceGachaBannerImage->ClearCache();
    return MenuGUIContentBase::OnHide(isDestroy);
}

// --- tabs -----------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Gacha::ListenToControls() {
    // Both must exist before the first banner load or tab change asks whether they are playing.
    waitBannerStartAnimation = MenuGUIAnimatorState(animator(), 1);
    gachaTabChangeAnimationState = MenuGUIAnimatorState(animator(), 3);
    for (size_t type = 0; type < tabCount; ++type)
        m_Tabs[type]->onChanged.Add(this, [this, type](bool isOn) {
            // A tab that goes off reports a change as well, and so may one set by SelectTab. Only
            // a tab switched on by the player goes further.
            if (!isOn || !isActiveInput) return;
            PresetAudio::PlayChangeTabButtonSE();
            Start(ChangeTabLogic(GachaType(type)));
        });
    for (size_t offer = 0; offer < m_Buttons.size(); ++offer)
        m_Buttons[offer].m_Button->onClick.Add(this, [this, offer] {
            // A second tap during a running purchase is dropped, so it cannot pay twice.
            if (m_Purchase.running()) return;
            PresetAudio::PlayPositiveSE();
            m_Purchase = Start(Purchase(offer));
        });
    m_AdSlideLButton->onClick.Add(this, [this] { PageBanner(1); });
    m_AdSlideRButton->onClick.Add(this, [this] { PageBanner(-1); });
    // A swipe to the right turns back; any other direction reported here turns on.
    m_AdChangeSwipe->onSwiped.Add(this, [this](Direction direction) { PageBanner(direction == Direction::Right ? -1 : 1); });
}

/// Whoever comes from a result finds the lottery that gave it.
GachaType MenuGUI_Menu_Gacha::TypeToOpen(bool isTriggerBackButton) const {
    const auto way = menuGuiRoot()->screenHistory();
    // The last entry is this screen, the one before it where the player came from: of three
    // entries, index 1 is looked at. The size is tested first, because with fewer than two the
    // unsigned subtraction would wrap around.
    const bool wasAtResult = way.size() > 1 && way[way.size() - 2].starts_with("Menu_Gacha_Result");
    return isTriggerBackButton || wasAtResult ? currentData()->gachaType : currentGachaType;
}

void MenuGUI_Menu_Gacha::SelectTab(GachaType type) {
    // In the order of GachaType, like m_Tabs, since both are indexed by its value.
    constexpr bool isEnabled[] = {ConfigDatas::agentGachaEnabled, ConfigDatas::performanceGachaEnabled, ConfigDatas::exteriorGachaEnabled,
                                  ConfigDatas::limitedGachaEnabled};
    // Keeps the tab handler quiet while the toggle is set from code; otherwise ChangeTabLogic
    // would start and fill the screen a second time.
    isActiveInput = false;
    for (size_t i = 0; i < tabCount; ++i) m_Tabs[i]->object().SetActive(isEnabled[i]);
    m_Tabs[size_t(type)]->isOn(true);
    isActiveInput = true;
}

FrameTask MenuGUI_Menu_Gacha::ChangeTabLogic(GachaType type) {
    // Lives as long as this task, so input stays blocked through both halves of the animation.
    const InputBlock block;
    const auto hasMoved = [this] { return !gachaTabChangeAnimationState.IsPlaying(); };
    animator()->SetBool("TabChanged", true);
    // The animator needs a frame to take up the new value; asked at once, it could still report
    // that nothing is playing. The content is then exchanged between the two halves of the
    // movement.
    co_await EndOfFrame();
    co_await Until(hasMoved);
    SetGachaField(type);
    animator()->SetBool("TabChanged", false);
    co_await EndOfFrame();
    co_await Until(hasMoved);
}

void MenuGUI_Menu_Gacha::SetGachaField(GachaType type) {
    // Stored first, because LoadBanners reads the type from here, as does TypeToOpen on a later
    // visit.
    currentData()->gachaType = type;
    m_Offers = GachaOffer::Of(type);
    std::array<bool, GachaOffer::Count> isOffered;
    for (size_t i = 0; i < m_Buttons.size(); ++i) {
        isOffered[i] = m_Offers[i].isOffered();
        m_Buttons[i].m_CostValue->text(Format("{0:N0}", m_Offers[i].price));
        m_Buttons[i].m_Button->object().SetActive(isOffered[i]);
    }
    // The first two offers cost premium currency and show whenever something can come, whatever
    // the balance. If nothing can come, all five are false, both groups vanish and the placeholder
    // appears.
    const bool isAnyForNeon = isOffered[0] || isOffered[1], isAnyForTicket = isOffered[2] || isOffered[3] || isOffered[4];
    oneOrTenGachaRoot->SetActive(isAnyForNeon);
    ticketGachaRoot->SetActive(isAnyForTicket);
    m_EmptyButtonPlaceholder->object().SetActive(!isAnyForNeon && !isAnyForTicket);
    m_CharacterMessage->text(Message(type));
    RestartBanner();
}

std::string MenuGUI_Menu_Gacha::Message(GachaType type) const {
    const auto& words = GachaWord.MenuGUI_Menu_Gacha;
    const std::string& greeting = words.gachaCharacterMessage;
    // Without any rows each share would be 0, so the odds are left out and only the greeting
    // remains.
    if (!GachaLogic::IsPossible(type, GachaLogic::minRarity)) return greeting;
    const auto percent = [type](int rarity) { return 100 * GachaLogic::ShareOf(type, rarity); };
    // The text takes the values from five stars down to two. A share of 0.05 is passed as 5. These
    // are the odds without a ticket.
    return greeting + "\n" + Format(words.gachaOdds.text(), percent(5), percent(4), percent(3), percent(2));
}

// --- banners --------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Gacha::RestartBanner() {
    // Pages still waiting are dropped too, or a tap made on the former tab would turn the new
    // banners away from the first.
    currentGachaBanner = m_PagesToTurn = 0;
    animator()->SetBool("IsLoadingImage", true);
    animator()->SetTrigger("ChangeBanner");
    // An older load must end here, or it could later put the sprites of the former tab in place of
    // the new ones.
    m_LoadBanners.Stop();
    m_LoadBanners = Start(LoadBanners());
}

FrameTask MenuGUI_Menu_Gacha::LoadBanners() {
    co_await EndOfFrame();
    // Holds the new sprites back until the banner's start animation is over, so the picture does
    // not change in the middle of it.
    co_await Until([this] { return !waitBannerStartAnimation.IsPlaying(); });
    co_await BannersOf(currentData()->gachaType)->LoadAllDataAsync([this](const auto& sprites) { gachaBannerSprites = sprites; });
    // Lowered only after the load has ended; the other lotteries follow later, so they do not
    // delay the banner on show.
    animator()->SetBool("IsLoadingImage", false);
    // Those of the other tabs are there before anybody asks for them.
    for (const GachaType type : {GachaType::Agent, GachaType::Parts, GachaType::Exterior}) co_await BannersOf(type)->LoadAllDataAsync({});
}

/// The left button turns on and the right one back, as if it were pulled.
void MenuGUI_Menu_Gacha::PageBanner(int pages) {
    pages > 0 ? PresetAudio::PlaySlideLButtonSE() : PresetAudio::PlaySlideRButtonSE();
    // Added up, not set: two quick taps before the animation calls OnChangeBanner turn two pages
    // at once.
    m_PagesToTurn += pages;
    animator()->SetTrigger("ChangeBanner");
}

void MenuGUI_Menu_Gacha::OnChangeBanner() {
    const int count = int(gachaBannerSprites.size());
    // Wraps at both ends: with three banners, one page on from index 2 gives 0, and one back from
    // 0 gives 2. The waiting pages are taken and set to 0 together, so the next call does not turn
    // them again.
    currentGachaBanner = MathEx::Loop(currentGachaBanner + std::exchange(m_PagesToTurn, 0), 0, count);
    const Ref<Sprite> banner = count > 0 ? gachaBannerSprites[size_t(currentGachaBanner)] : nullptr;
    // Without sprites the picture is cleared and switched off, so no banner of another lottery
    // stays visible.
    m_AdBannerImage->overrideSprite(banner);
    m_AdBannerImage->enabled(bool(banner));
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Gacha::GachaButtonField::fields(Fields& f) { f("m_Button", m_Button)("m_CostValue", m_CostValue); }

void MenuGUI_Menu_Gacha::operations(Operations& o) {
    MenuGUIContentBase::operations(o);
    // The swap is offered under this name, and PageBanner never calls it directly. With another
    // name here, triggers would no longer change the picture.
    o("OnChangeBanner", [this] { OnChangeBanner(); });
}

void MenuGUI_Menu_Gacha::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    // The tab indices follow GachaType and the button indices the order of GachaOffer::Of. With
    // two swapped, a tab would open another lottery, or a button would show and buy another offer.
    f("m_AgentTab", m_Tabs[0])("m_PerformanceTab", m_Tabs[1])("m_ExteriorTab", m_Tabs[2])("m_LimitedTab", m_Tabs[3]);
    f("m_BillingCurrencyGacha", m_Buttons[0])("m_BillingCurrencyGacha10", m_Buttons[1]);
    f("m_TicketGacha", m_Buttons[2])("m_TicketGachaRarity4", m_Buttons[3])("m_TicketGachaRarity5", m_Buttons[4]);
    f("oneOrTenGachaRoot", oneOrTenGachaRoot)("ticketGachaRoot", ticketGachaRoot)("m_EmptyButtonPlaceholder", m_EmptyButtonPlaceholder);
    f("m_CharacterMessage", m_CharacterMessage)("m_AdSlideLButton", m_AdSlideLButton)("m_AdSlideRButton", m_AdSlideRButton);
    f("m_AdChangeSwipe", m_AdChangeSwipe)("m_AdBannerImage", m_AdBannerImage);
}

} // namespace game
