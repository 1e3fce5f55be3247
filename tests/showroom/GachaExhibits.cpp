#include "engine/run/Pilot.h"
#include "engine/values/Random.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/gacha/Classes.h"
#include "game/menus/gacha/GachaLogic.h"
#include "game/menus/gacha/MenuGUI_GachaResultBase.h"
#include "game/menus/gacha/MenuGUI_Menu_Gacha.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void OpenLottery(GachaType type, bool hasTickets) {
    MakeModest();
    ServerSaveData& save = *StatusDataBase::current();
    save.playerState.freeBillingCurrency(3240);
    for (const GachaType kind : {GachaType::Agent, GachaType::Parts, GachaType::Exterior}) {
        auto& tickets = save.itemState.GetGachaTicketState(kind);
        for (auto* count : {&tickets.normal, &tickets.rarity4Confirm, &tickets.rarity5Confirm}) (*count)(hasTickets ? 2 : 0);
    }
    OpenScreen("Menu_Gacha");
    Pilot player(Engine::Running());
    player.Wait(0.5);
    MenuGUIRoot::current()->LoadScreenContent<MenuGUI_Menu_Gacha>(
        "Menu_Gacha", [type](MenuGUI_Menu_Gacha& gacha, bool) { gacha.currentGachaType = type; });
    player.Wait(1.2);
}

template <class Screen, class Results> static void ShowResults(const char* key, int count, int minRarity, GachaType type, Results results) {
    MakeModest();
    Dice().Seed(12);
    GachaLogic::Play(type, count, minRarity);
    OpenScreen("Menu_Gacha");
    Pilot player(Engine::Running());
    player.Wait(0.5);
    MenuGUIRoot::current()->LoadScreenContent<Screen>(
        key, [results](Screen& screen, bool) { screen.resultItems = (*MainManagements::GetCurrentDatas()).*results; });
}

void AddGachaExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddGachaClasses();
    const auto add = [&exhibits](const char* name, std::function<void()> open) { exhibits.push_back({name, std::move(open)}); };
    add("gacha-agents", [] { OpenLottery(GachaType::Agent, true); });
    add("gacha-agents-no-tickets", [] { OpenLottery(GachaType::Agent, false); });
    add("gacha-parts", [] { OpenLottery(GachaType::Parts, true); });
    add("gacha-exterior", [] { OpenLottery(GachaType::Exterior, false); });
    add("gacha-limited", [] { OpenLottery(GachaType::Limited, true); });
    const auto agents = &CurrentDatas::gachaOperatorsStatusList;
    using Agents = MenuGUI_Menu_Gacha_Result_Agent;
    add("gacha-result-agents", [=] { ShowResults<Agents>("Menu_Gacha_Result_Agent", 10, 2, GachaType::Agent, agents); });
    exhibits.push_back({"film-results", [=] { ShowResults<Agents>("Menu_Gacha_Result_Agent", 10, 2, GachaType::Agent, agents); }, 2});
    add("gacha-result-one", [=] { ShowResults<Agents>("Menu_Gacha_Result_Agent", 1, 5, GachaType::Agent, agents); });
    add("gacha-result-parts", [] {
        ShowResults<MenuGUI_Menu_Gacha_Result_Performance>("Menu_Gacha_Result_Performance", 10, 2, GachaType::Parts,
                                                           &CurrentDatas::gachaPerformancePartsStateList);
    });
    add("gacha-result-exterior", [] {
        ShowResults<MenuGUI_Menu_Gacha_Result_Exterior>("Menu_Gacha_Result_Exterior", 10, 2, GachaType::Exterior,
                                                        &CurrentDatas::gachaExteriorPartsStateList);
    });
}
