#include "game/menus/home/MenuGUI_Menu_Home.h"
#include "engine/animation/Animator.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/flow/ScreenTransition.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/EventUtility.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/menus/home/MenuGUI_Menu_MenuList.h"
#include "game/menus/home/MenuGUISlideBanner.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/net/Api_GetInfomation.h"
#include "game/net/InfomationUtility.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/ParameterViewer.h"

namespace game {

static constexpr int daysUntilNoticesAreOld = 3;
static constexpr double longestWaitForNotices = 0.5;          // seconds, when they are about to open

/// All that is seen comes while the former screen leaves, what takes longest first.
void MenuGUI_Menu_Home::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    MenuGUI_IncludeCar::OnPreInitialize(isStart, isTriggerBackButton);
    if (showsCar()) ExpectCar();
    for (const auto& banner : MasterDataManager::banner().GetArray()) AssetListManager::homeBannerImage->GetDataAsync(banner->imageId());
}

FrameTask MenuGUI_Menu_Home::Initialize(bool isStart, bool isTriggerBackButton) {
    if (isStart) ListenToButtons();
    if (!m_FetchingInfomations.running()) m_FetchingInfomations = Start(FetchInfomations());     // a silent server keeps it for minutes
    AssetListManager::performanceThumbnail->ClearCache();
    AssetListManager::bgmArtworkData->ClearCache();
    const auto stage = Start(MenuGUI_IncludeCar::Initialize(isStart, isTriggerBackButton));
    const auto banners = Start(m_SlideBanner->SetBanners(MasterDataManager::banner().GetArray()));
    ShowDeckAndCar();
    ShowParameters();
    animator()->SetTrigger("ShowParameterInitialize");
    co_await stage;

    co_await banners;
    m_SlideBanner->SetRandomBanner();
    const double end = RealNow() + (isNotShowInitialInfomation() ? longestWaitForNotices : 0);
    co_await Until([&] { return !m_FetchingInfomations.running() || RealNow() >= end; });
    RefleshBalloons();
}

FrameTask MenuGUI_Menu_Home::OnHide(bool isDestroy) {
    AssetListManager::homeBannerImage->ClearCache();
    return MenuGUI_IncludeCar::OnHide(isDestroy);
}

void MenuGUI_Menu_Home::RegisterPreloadScreenContents(std::vector<std::string>& preloadScreenContents) {
    preloadScreenContents = {"Menu_Infomation", "Menu_Stage", "Menu_Present", "Menu_MenuList"};
}

bool MenuGUI_Menu_Home::showsCar() const { return !isNotShowInitialInfomation() || isTutorialOffered(); }

/// The car comes when the player is back from the notices.
bool MenuGUI_Menu_Home::RegisterInitializeLoadCar(bool, bool) {
    if (!showsCar()) return false;
    ImportCurrentDrivingCarFromSavedata();
    LoadCar(false);
    return false;
}

// --- what is shown --------------------------------------------------------------------------------------------------

std::shared_ptr<AgentState> MenuGUI_Menu_Home::GetDeckAgent(int index) {
    const auto deck = StatusDataBase::current()->agentDeckState.currentSelectDeck();
    return deck ? deck->GetAgentFromDeckIndex(index) : nullptr;
}

void MenuGUI_Menu_Home::ShowDeckAndCar() {
    const ServerSaveData& save = *status()->savedata;
    for (size_t i = 0; i < m_Characters.size(); ++i)
        m_Characters[i].m_Icon->SetView(GetDeckAgent(int(i)), IconViewerBase::ViewState::Rarity);

    const auto car = save.carState.currentSelectRideCar();
    const auto row = car ? car->GetMaster() : nullptr;
    playerCarName->text(row ? row->name() : "");
    const auto deck = save.agentDeckState.currentSelectDeck();
    m_Parameter->object().SetActive(car && deck);
    if (car && deck) m_Parameter->SetView(*car, *deck);
}

void MenuGUI_Menu_Home::RefleshBalloons() {
    newBalloon.at(0)->SetActive(InfomationUtility::GetFindNewInfomation());
    newBalloon.at(1)->SetActive(status()->savedata->presentState.Length() > 0);
}

void MenuGUI_Menu_Home::ShowParameters() { animator()->SetBool("ShowParameter", OptionState::homeParameterShow()); }

void MenuGUI_Menu_Home::ToggleParameters() {
    if (parameterShowAnimationState.IsPlaying()) return;
    const bool isShown = !OptionState::homeParameterShow();
    OptionState::homeParameterShow(isShown);
    ShowParameters();
    isShown ? PresetAudio::PlaySlideLButtonSE() : PresetAudio::PlaySlideRButtonSE();
}

// --- notices --------------------------------------------------------------------------------------------------------

bool MenuGUI_Menu_Home::isNotShowInitialInfomation() const { return !currentData()->isShowedInfomations && !TutorialManager::isTutorial(); }

void MenuGUI_Menu_Home::OnShowCompleted() {
    if (isTutorialOffered()) Start(OfferTutorial());
    else if (isNotShowInitialInfomation()) OpenInfomations();
}

void MenuGUI_Menu_Home::OpenInfomations() {
    ExpectCar();                                              // while the player reads
    menuGuiRoot()->LoadScreenContent("Menu_Infomation");
    currentData()->isShowedInfomations = true;
}

FrameTask MenuGUI_Menu_Home::FetchInfomations() {
    const auto date = InfomationUtility::TryGetLastUpdateDate();
    if (date && *date + DateTimeUtility::GetTimeSpanFromDays(daysUntilNoticesAreOld) >= DateTimeUtility::Now()) co_return;
    Api_GetInfomation request;
    co_await request.communicate();
    RefleshBalloons();
}

// --- the tutorial ---------------------------------------------------------------------------------------------------

static PerRun<bool> wasTutorialOffered;

bool MenuGUI_Menu_Home::isTutorialOffered() const {
    return !*wasTutorialOffered && !TutorialManager::isTutorial() && !status()->savedata->playerState.hasRaced();
}

FrameTask MenuGUI_Menu_Home::OfferTutorial() {
    *wasTutorialOffered = true;
    co_await MenuGUI_Menu_MenuList::StartTutorialLogic();
    if (!ScreenTransition::isChanging() && isNotShowInitialInfomation()) OpenInfomations();
}

FrameTask MenuGUI_Menu_Home::CallBackTutorialSettings() {
    const auto guide = TutorialManager::instance();
    switch (TutorialManager::state()) {
    case TutorialState::FirstPhase:
        co_await guide->firstPhase();
        co_await TutorialManager::PointAt(menuGuiCommon()->CommonsDisable(2));
        break;
    case TutorialState::PlayRacePhase:
        co_await guide->raceStandby(0);
        co_await TutorialManager::PointAt(stageButton);
        break;
    case TutorialState::CanStartPhase: co_await guide->canStartPhase(false); break;
    default: break;
    }
}

// --- where the player goes ------------------------------------------------------------------------------------------

void MenuGUI_Menu_Home::ListenToButtons() {
    parameterShowAnimationState = MenuGUIAnimatorState(animator(), 1);
    const auto open = [this](const Ref<Button>& button, const char* screen) {
        button->onClick.Add(this, [screen] {
            PresetAudio::PlayButtonSE();
            menuGuiRoot()->LoadScreenContent(screen);
        });
    };
    open(presentButton, "Menu_Present");
    open(menuButton, "Menu_MenuList");
    stageButton->onClick.Add(this, [] {
        if (menuGuiCommon()->ShowFullestAgentBoxDialog()) return;
        PresetAudio::PlayButtonSE();
        menuGuiRoot()->LoadScreenContent("Menu_Stage");
    });
    infomationButton->onClick.Add(this, [this] {
        PresetAudio::PlayButtonSE();
        OpenInfomations();
    });
    m_ParametersShowButton->onClick.Add(this, [this] { ToggleParameters(); });
    for (size_t i = 0; i < m_Characters.size(); ++i) m_Characters[i].m_Button->onClick.Add(this, [this, i] { OpenAgent(int(i)); });
    m_SlideBanner->SetTransitionLogics([this](const Ref<BannerMaster>& banner) { OnClickHomeBanner(banner); });
}

void MenuGUI_Menu_Home::OpenAgent(int index) {
    if (!GetDeckAgent(index)) return;
    PresetAudio::PlayPositiveSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [index](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(GetDeckAgent(index), true, true); });
}

void MenuGUI_Menu_Home::OnClickHomeBanner(const Ref<BannerMaster>& banner) {
    const auto open = [](const char* screen) {
        PresetAudio::PlayButtonSE();
        menuGuiRoot()->LoadScreenContent(screen);
    };
    switch (banner->transitionType()) {
    case BannerTransitionType::None: return;
    case BannerTransitionType::Event: return EventUtility::IsStartedEventHolding() ? open("Menu_Event") : void();
    case BannerTransitionType::AgentGacha: return OpenGacha(GachaType::Agent);
    case BannerTransitionType::PerformanceGacha: return OpenGacha(GachaType::Parts);
    case BannerTransitionType::ExteriorGacha: return OpenGacha(GachaType::Exterior);
    case BannerTransitionType::LimitedGacha: return OpenGacha(GachaType::Limited);
    case BannerTransitionType::Shop: return open("Menu_Shop");
    case BannerTransitionType::Stages: return open("Menu_Stage");
    }
}

void MenuGUI_Menu_Home::OpenGacha(GachaType type) {
    PresetAudio::PlayButtonSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Gacha>("Menu_Gacha",
                                                         [type](MenuGUI_Menu_Gacha& gacha, bool) { gacha.currentGachaType = type; });
}

void MenuGUI_Menu_Home::OnPushAndroidBackButton() {
    if (m_GoingBackTitle.running()) return;
    PresetAudio::PlayNegativeSE();
    m_GoingBackTitle = Start(MenuGUI_Menu_MenuList::GoBackTitleLogic());
}

// --- fields ---------------------------------------------------------------------------------------------------------

void MenuGUI_Menu_Home::CharacterIconButton::fields(Fields& f) { f("m_Icon", m_Icon)("m_Button", m_Button); }

void MenuGUI_Menu_Home::fields(Fields& f) {
    MenuGUI_IncludeCar::fields(f);
    f("m_Characters", m_Characters)("playerCarName", playerCarName)("m_Parameter", m_Parameter)("newBalloon", newBalloon);
    f("stageButton", stageButton)("presentButton", presentButton)("infomationButton", infomationButton)("menuButton", menuButton);
    f("m_ParametersShowButton", m_ParametersShowButton)("m_SlideBanner", m_SlideBanner);
}

} // namespace game
