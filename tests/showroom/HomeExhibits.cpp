#include "engine/run/Pilot.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/OptionState.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/Classes.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/menus/home/Classes.h"
#include "game/net/Classes.h"
#include "game/net/InfomationUtility.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static ServerSaveData& Save() { return *StatusDataBase::current(); }

static void Arrive(const std::string& key, const std::string& tapped = {}) {
    OpenScreen(key);
    Pilot player(Engine::Running());
    player.Wait(1);
    if (!tapped.empty()) player.Tap(tapped).Wait(1);
}

static void FillItems() {
    ItemState& items = Save().itemState;
    items.staminaRecoveryTicket(3);
    items.powerUpItemS(999);
    items.powerUpItemL(12);
    for (const GachaType lottery : {GachaType::Agent, GachaType::Parts, GachaType::Exterior, GachaType::Limited}) {
        items.GetGachaTicketState(lottery).normal(2);
        items.GetGachaTicketState(lottery).rarity4Confirm(999);
        items.GetGachaTicketState(lottery).rarity5Confirm(1);
    }
}

static void FillPresents() {
    PresentListState& box = Save().presentState;
    box.Clear();
    RewardUtility::AddRewardToPresetBox({RewardType::BillingCurrency, 300}, RewardDescriptionType::EventAchievedReward);
    RewardUtility::AddRewardToPresetBox({RewardType::AgentGachaTicketRarity4, 999}, RewardDescriptionType::ExchangeRaremetal);
    RewardUtility::AddRewardToPresetBox({RewardType::Cache, 999'999'999}, RewardDescriptionType::PvAiReward);
    for (int i = 0; i < 22; ++i) {
        const auto agent = MasterDataManager::agents()[i];
        RewardUtility::AddRewardToPresetBox({RewardType::Agent, agent->id(), 1}, RewardDescriptionType::PvAiReward);
    }
    box[0]->deadlineDate(DateTime(2026, 12, 31, 23, 59));
    box[1]->deadlineDate(DateTime(2027, 1, 5, 4, 0));
}

static void FillNotices() {
    InfomationUtility::AddOrIgnoreInfomationCaches({
        {"1", "ようこそ、宵峠へ", DateTime(2026, 12, 1), InfomationType::News, "走りましょう。"},
        {"2", "バージョン1.1のお知らせ", DateTime(2026, 12, 10), InfomationType::Update, "新しい峠が開きました。"},
        {"3", "12月26日 午前2時から6時まで、サーバーの点検を行います", DateTime(2026, 12, 20), InfomationType::Mentenance, "点検します。"},
        {"4", "冬の燃料半額キャンペーン", DateTime(2026, 12, 22), InfomationType::Campain, "半額です。"},
        {"5", "週末イベント「霜夜の峠」開催中", DateTime(2026, 12, 24), InfomationType::Event,
         "いつもの峠に、霜が降りました。\n\n"
         "期間中にイベントコースを走ると、イベントポイントがたまります。"
         "ためたポイントに応じて、エージェントガチャ券などの報酬をプレゼントします。\n"
         "<img=\"Welcome\">\n"
         "■ 期間\n12月24日 18:00 から 12月28日 12:00 まで\n\n"
         "■ 参加するには\nホームの「コース」から「イベント」をえらんでください。"},
    });
    auto read = InfomationUtility::LoadInfomationCaches().at(2);
    read.OnReaded();
    InfomationUtility::OverrideInfomationCache(read);
}

/// With the car.
static void ArriveAtCar(const std::string& key) {
    OpenScreen(key);
    Pilot(Engine::Running()).WaitFor([] { return !MenuGUI_IncludeCar::isInstancingCarOrGarage(); }, 30, "the car").Wait(3);
}

void AddHomeExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddHomeClasses();
    AddCustomizeClasses();
    AddNetClasses();
    exhibits.push_back({"home-cover", [] {
        MakeModest();
        FillNotices();
        FillPresents();
        ArriveAtCar("Menu_Home");
    }});
    exhibits.push_back({"home-cover-coarse", [] {
        OptionState::carCameraResolution(QualityHML4x4::Low);
        OptionState::onAntiAliasing(false);
        MakeModest();
        ArriveAtCar("Menu_Home");
        OptionState::carCameraResolution.Reset();
        OptionState::onAntiAliasing.Reset();
    }});
    exhibits.push_back({"home-cover-rich", [] {
        MakeRich();
        ArriveAtCar("Menu_Home");
    }});
    exhibits.push_back({"home-car-view", [] {
        MakeModest();
        ArriveAtCar("Menu_Customize_View");
    }});
    exhibits.push_back({"home-car-photo", [] {
        MakeModest();
        ArriveAtCar("Menu_Customize_View");
        Pilot(Engine::Running()).Tap("Menu_Customize_View/Take");
    }});
    exhibits.push_back({"home-cover-english", [] {
        MakeRich();
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
        ArriveAtCar("Menu_Home");
    }});
    exhibits.push_back({"home-menu", [] {
        MakeModest();
        Arrive("Menu_MenuList");
    }});
    exhibits.push_back({"home-title", [] {
        MakeModest();
        Arrive("Menu_MenuList", "List/Rows/9");
    }});
    exhibits.push_back({"home-help", [] {
        MakeModest();
        Arrive("Menu_MenuList_Help");
    }});
    for (int theme = 0; theme < 12; ++theme)
        exhibits.push_back(
            {"home-help-" + std::to_string(theme), [theme] { Arrive("Menu_MenuList_Help", "List/Rows/" + std::to_string(theme)); }});
    exhibits.push_back({"home-credit", [] { Arrive("Menu_MenuList_Credit"); }});
    exhibits.push_back({"home-licence", [] { Arrive("Menu_MenuList_License"); }});
    exhibits.push_back({"home-items-none", [] {
        Save().itemState.Reset();
        Arrive("Menu_MenuList_Item");
    }});
    exhibits.push_back({"home-items", [] {
        FillItems();
        Arrive("Menu_MenuList_Item");
    }});
    exhibits.push_back({"home-profile", [] {
        MakeModest();
        Arrive("Menu_MenuList_Profile");
    }});
    exhibits.push_back({"home-profile-long", [] {
        MakeRich();
        PlayerState& player = Save().playerState;
        player.totalGettedCash(INT_MAX);
        player.totalGettedExp(UINT32_MAX);
        player.totalWinCount(99999);
        Arrive("Menu_MenuList_Profile");
    }});
    exhibits.push_back({"home-volume", [] {
        MakeModest();
        Arrive("Menu_MenuList_Volume");
    }});
    exhibits.push_back({"home-jukebox", [] {
        MakeModest();
        Arrive("Menu_MenuList_JukeBox");
    }});
    exhibits.push_back({"home-jukebox-plays", [] {
        MakeRich();
        Arrive("Menu_MenuList_JukeBox", "List/Rows/2");
        Pilot(Engine::Running()).Tap("Player/Play").Wait(12);
    }});
    exhibits.push_back({"home-jukebox-closed", [] {
        MakeModest();
        Arrive("Menu_MenuList_JukeBox", "Player/Handle");
    }});
    exhibits.push_back({"home-jukebox-cover", [] {
        MakeModest();
        Arrive("Menu_MenuList_JukeBox");
        Pilot(Engine::Running()).Hold("List/Rows/1", 1).Wait(1);
    }});
    exhibits.push_back({"home-playlist", [] {
        MakeModest();
        Arrive("Menu_MenuList_PlayList", "List/Rows/2/ForRace");
    }});
    exhibits.push_back({"home-graphics", [] {
        MakeModest();
        Arrive("Menu_MenuList_Enviroments");
    }});
    exhibits.push_back({"home-graphics-below", [] {
        MakeModest();
        Arrive("Menu_MenuList_Enviroments", "Smoke/Switch");
    }});
    for (const char* key : {"", "_List", "_ApprovalPending", "_RequiestPending", "_Search"})
        exhibits.push_back({std::string("home-friends") + key, [key] {
            MakeModest();
            Arrive(std::string("Menu_MenuList_Friend") + key);
        }});
    exhibits.push_back({"home-presents-none", [] {
        Save().presentState.Clear();
        Arrive("Menu_Present");
    }});
    exhibits.push_back({"home-presents", [] {
        FillPresents();
        Arrive("Menu_Present");
    }});
    exhibits.push_back({"home-present", [] {
        FillPresents();
        Arrive("Menu_Present", "List/Rows/1");
    }});
    exhibits.push_back({"home-presents-all", [] {
        FillPresents();
        Arrive("Menu_Present", "ReceiveAll");
    }});
    exhibits.push_back({"home-notices-none", [] {
        InfomationUtility::RemoveInfomationCaches({"1", "2", "3", "4", "5"});
        Arrive("Menu_Infomation");
    }});
    exhibits.push_back({"home-notices", [] {
        FillNotices();
        Arrive("Menu_Infomation");
    }});
    exhibits.push_back({"home-notice", [] {
        FillNotices();
        Arrive("Menu_Infomation", "List/Rows/0");
    }});
    // Last of all: the language stays.
    for (const char* screen :
         {"Menu_MenuList", "Menu_MenuList_Help", "Menu_MenuList_Item", "Menu_MenuList_Profile", "Menu_MenuList_PlayList",
          "Menu_MenuList_Enviroments", "Menu_MenuList_Friend_ApprovalPending", "Menu_Present"})
        exhibits.push_back({std::string("home-english-") + screen, [screen] {
            MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
            FillPresents();
            Arrive(screen);
        }});
}
