#include "engine/animation/Animator.h"
#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Image.h"
#include "engine/run/Pilot.h"
#include "game/foundation/BehaviourCoroutine.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/tutorial/TutorialManager.h"
#include "game/presentation/Classes.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/Classes.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIHighlight.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/Classes.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "tests/showroom/AgentShelf.h"
#include "tests/showroom/Showroom.h"

using namespace game;

void OpenScreen(const std::string& key) {
    MainManagements::GetCurrentDatas()->isShowedInfomations = true;             // else the first screen leads to the notices
    StatusDataBase::current()->playerState.totalWinCount(3);                    // else it offers the tutorial
    Scenes().Load("Menu");
    Pilot player(Engine::Running());
    player.WaitFor([] { return MenuGUIRoot::current() && MenuGUIRoot::current()->isLoadCompleted(); });
    MenuGUIRoot::current()->LoadScreenContent(key);
    player.WaitFor([&] {
        const auto shown = MenuGUIContentBase::current();
        return shown && shown->object().name == key && shown->isScreenControlPossible();
    }, 20, key);
}

static PlayerState& Player() { return StatusDataBase::current()->playerState; }

void MakeRich() {
    PlayerState& player = Player();
    player.name("風見原ハヤテ丸九");
    player.level(ConfigDatas::maxPlayerLevel);
    player.Cash(ConfigDatas::maxHaveCacheCount);
    player.freeBillingCurrency(ConfigDatas::maxHaveBillingCurrencyCount);
    player.Stamina(999);
}

void MakeModest() {
    PlayerState& player = Player();
    player.name("ハヤテ");
    player.level(4);
    player.exp(20);
    player.Cash(1284500);
    player.freeBillingCurrency(3240);
    player.Stamina(player.maxStamina() * 3 / 4);
}

static void ShowLoading(MenuGUI_LoadingScreen::TipsType tips) {
    const auto screen = Instantiate(PackagedResources().Get<SceneObject>("LoadingScreen"))->Get<MenuGUI_LoadingScreen>();
    screen->SetTips(tips);
    screen->Play();
    const auto figure = screen->object().Child("Tips/Poster/Figure")->Get<Image>();
    figure->sprite(PackagedResources().Get<Sprite>("agents/full/rei"));       // the showroom has no downloads
    figure->overrideSprite(nullptr);
    screen->object().Child("Tips")->Get<TweenAlpha>()->PlayForward();
}

static void ShowSpotlight() {
    MakeModest();
    OpenScreen("Exhibit_Rows");
    Pilot player(Engine::Running());
    player.Wait(1);
    const auto row = player.Find("List/JukeBox")->Get<Area>();
    MenuGUIRoot::current()->Start(MenuGUIHighlight::ShowHighlight(row, TutorialManager::HighLightCloseThrow));
}

/// One after the other, so that there is always one to be seen.
static FrameTask SparkOn(Ref<SceneObject> spark) {
    spark->position(Vector3(0));
    while (true) {
        spark->Get<Animator>()->Play("Spark");
        co_await RealSeconds(0.3);
    }
}

static void ShowTap() {
    MakeModest();
    OpenScreen("Exhibit_Rows");
    const auto effect = Instantiate(PackagedResources().Get<SceneObject>("Menu_Tap_Effect"));
    BehaviourCoroutine::Invoke(SparkOn(effect->Child("Spark")));
}

void AddFrameExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddPresentationClasses();
    AddScreenClasses();
    AddWidgetClasses();
    exhibits.push_back({"frame-rows", [] {
        MakeModest();
        OpenScreen("Exhibit_Rows");
    }});
    exhibits.push_back({"frame-long", [] {
        MakeRich();
        OpenScreen("Exhibit_Long");
    }});
    exhibits.push_back({"frame-cover", [] {
        MakeModest();
        OpenScreen("Exhibit_Cover");
    }});
    NamedClasses().Add<AgentShelf>();
    exhibits.push_back({"frame-icons", [] {
        MakeModest();
        OpenScreen("Exhibit_Icons");
        MenuGUICommons::current()->CheckAndAddCallbackCommonScreen("Menu_Agent");
    }});
    exhibits.push_back({"frame-english", [] {
        MakeModest();
        OpenScreen("Exhibit_Rows");
        Pilot(Engine::Running()).Wait(1);
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
    }});
    exhibits.push_back({"frame-spotlight", ShowSpotlight});
    exhibits.push_back({"frame-tap", ShowTap});
    exhibits.push_back({"screen-saver", [] { Instantiate(PackagedResources().Get<SceneObject>("exhibits/ScreenSaver")); }});
    exhibits.push_back({"loading-plain", [] { ShowLoading(MenuGUI_LoadingScreen::TipsType::Default); }});
    exhibits.push_back({"loading-tips", [] { ShowLoading(MenuGUI_LoadingScreen::TipsType::Tips); }});
}
