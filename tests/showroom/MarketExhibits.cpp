#include "engine/device/Adverts.h"
#include "engine/run/Pilot.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/RewardMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/event/Classes.h"
#include "game/menus/shop/Classes.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void ShowScreen(const std::string& key, const std::function<void(ServerSaveData&)>& prepare = {}) {
    MakeModest();
    if (prepare) prepare(*StatusDataBase::current());
    OpenScreen(key);
    Pilot(Engine::Running()).Wait(1.5);
}

static void Fight(ServerSaveData& save) {
    PvAI_State& battles = save.pvAIState;
    battles.winCount(38);
    battles.loseCount(12);
    battles.winningStreak(4);
    battles.challengingPlayCount(3);
    battles.myPoint(0);
    for (const int points : {40, 100, 8280}) battles.AddPvAIPointAndGetRewards(points);
    for (int i = 0; i < 9; ++i) {
        const auto battle = save.pvAiHistoryState.Add(std::make_shared<PvAiHistoryState>());
        battle->userName("プレイヤー No.0482" + std::to_string(i));
        battle->userLevel(7 + i * 36);
        battle->mainAgent = std::make_shared<AgentState>("AGE_0000000" + std::to_string(1 + i));
        battle->isWin(i % 3 != 1);
    }
}

void AddMarketExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddEventClasses();
    AddShopClasses();
    const auto add = [&exhibits](const char* name, std::function<void()> open) { exhibits.push_back({name, std::move(open)}); };
    add("battle", [] { ShowScreen("Menu_Stage_RegularBattle", Fight); });
    add("battle-ranked", [] {
        ShowScreen("Menu_Stage_RegularBattle", [](ServerSaveData& save) {
            Fight(save);
            save.pvAIState.myRank(1284);
            save.pvAIState.myPoint(1'284'500);
            save.pvAIState.winCount(1038);
            save.pvAIState.winningStreak(0);
        });
    });
    add("battle-rivals", [] {
        MainManagements::GetCurrentDatas()->currentStageData = "STG_A_00000001_01";
        ShowScreen("Menu_Stage_RivalSelect");
    });
    add("battle-history", [] { ShowScreen("Menu_Stage_RegularBattle_History", Fight); });
    add("battle-history-none",
        [] { ShowScreen("Menu_Stage_RegularBattle_History", [](ServerSaveData& save) { save.pvAiHistoryState.Clear(); }); });
    add("battle-rewards", [] { ShowScreen("Menu_Stage_RegularBattle_PointReward", Fight); });
    add("battle-ranking", [] { ShowScreen("Menu_Stage_RemunerationList"); });
    add("event", [] {
        ShowScreen("Menu_Event", [](ServerSaveData& save) {
            for (const int points : {200, 200, 200, 200, 200, 240}) save.eventState.AddEventPointAndGetRewards(points);
        });
    });
    add("event-rewards",
        [] { ShowScreen("Menu_Event_Reward", [](ServerSaveData& save) { save.eventState.AddEventPointAndGetRewards(60); }); });
    add("event-over", [] {
        ShowScreen("Menu_Event", [](ServerSaveData& save) {
            save.eventState.eventPoint(12'480);
            while (!save.eventState.AddEventPointAndGetRewards(0).empty()) {}
            MasterDataManager::eventMain()->endEventDuration(DateTime::Now());
        });
    });
    add("shop", [] { ShowScreen("Menu_Shop"); });
    add("shop-adverts", [] {
        Engine::Running().Get<Adverts>().Use(std::make_unique<LocalAdverts>());
        ShowScreen("Menu_Shop");
    });
    add("shop-neon", [] { ShowScreen("Menu_Shop_BillingCurrency"); });
    add("shop-exchange", [] { ShowScreen("Menu_Shop_Exchange", [](ServerSaveData& save) { save.itemState.exchangePoints(1200); }); });
}
