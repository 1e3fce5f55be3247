#include "engine/run/Pilot.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/powerup/Classes.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/SynthesisResultDialogs.h"
#include "tests/showroom/Showroom.h"

using namespace game;

/// All agents and parts there are, at different levels.
static void OwnAll() {
    ServerSaveData& save = *StatusDataBase::current();
    const auto raise = [](const auto& state, int number) {
        state->level(1 + number % 15);
        state->exp(number);
        state->isNew(number % 9 == 0);
        state->plusValue(number % 8 == 0 ? 2 : 0);
    };
    int number = 0;
    for (const auto& agent : MasterDataManager::agents()) {
        raise(save.agentState.AddOrIgnore(std::make_shared<AgentState>(agent->id())), ++number);
        const auto page = save.pictureBookState.AddOrIgnore(std::make_shared<PictureBookState>(agent->id()));
        page->isUnlock(number % 3 > 0);
        page->isNew(number % 9 == 1);
    }
    for (const auto& part : MasterDataManager::performances())
        raise(save.performanceState.AddOrIgnore(std::make_shared<PerformancePartsState>(part->id())), ++number);
    save.itemState.powerUpItemL(999);
    save.itemState.powerUpItemM(24);
    save.itemState.powerUpItemS(0);
}

static Pilot Open(const std::string& key) {
    OpenScreen(key);
    return Pilot(Engine::Running()).Wait(1);
}

static std::string Icon(int number) { return "Icons/Rows/" + std::to_string(number / 5) + "/" + std::to_string(number % 5 + 1); }

/// With five materials, or with items.
static void PutTogether(const std::string& list, bool isItems) {
    const std::string screen = list + "_SourceView";
    Pilot player = Open(list);
    player.Tap(list + "/" + Icon(3)).Wait(1).Tap("Ok").Wait(2);
    if (isItems) {
        player.Tap(screen + "/Use/Tabs/Items").Tap("Large/Increase");
        for (int i = 0; i < 6; ++i) player.Tap("Middle/Increase");
    } else {
        player.Tap("OthersPage").Wait(2);
        for (const int icon : {0, 1, 6, 8, 12}) player.Tap(list + "_MaterialSelect/" + Icon(icon));
        player.Tap(list + "_MaterialSelect/Decide");
    }
    player.Wait(2);
}

void AddPowerUpExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddPowerUpClasses();
    const auto add = [&exhibits](const std::string& name, std::function<void()> open) {
        exhibits.push_back({"raise-" + name, [open] {
            MakeModest();
            OwnAll();
            open();
        }});
    };
    add("hub", [] { Open("Menu_PowerUp"); });
    add("book", [] { Open("Menu_Agent_PictureBook"); });
    add("sale", [] {
        Pilot player = Open("Menu_Agent_Sell");
        for (const int icon : {0, 2, 3, 5, 8, 11}) player.Tap("Menu_Agent_Sell/" + Icon(icon));
    });
    add("sale-asks", [] { Open("Menu_Agent_Sell").Tap("Menu_Agent_Sell/" + Icon(0)).Tap("Menu_Agent_Sell/Decide").Wait(1); });
    exhibits.push_back({"raise-sale-none", [] {
        StatusDataBase::current()->agentState.Clear();
        Open("Menu_Agent_Sell");
    }});
    for (const std::string kind : {"Agent", "Performance"}) {
        const std::string list = "Menu_" + kind + "_Synthetic";
        add(kind + "-list", [list] { Open(list); });
        add(kind + "-asks", [list] { Open(list).Tap(list + "/" + Icon(3)).Wait(1); });
        add(kind + "-others", [list] { PutTogether(list, false); });
        add(kind + "-items", [list] { PutTogether(list, true); });
        add(kind + "-materials", [list] {
            PutTogether(list, false);
            Pilot(Engine::Running()).Tap("OthersPage").Wait(2);
        });
        add(kind + "-result", [list] {
            PutTogether(list, false);
            Pilot(Engine::Running())
                .Tap(list + "_SourceView/Start")
                .Wait(1)
                .Tap("Dialog_Basic/Button2")
                .WaitFor<MenuGUISyntheticResultDialogBase>(60);
        });
    }
    add("skills", [] {
        PutTogether("Menu_Agent_Synthetic", false);
        Pilot(Engine::Running()).Tap("Base/Change").Wait(1);
    });
    add("english", [] {
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
        PutTogether("Menu_Agent_Synthetic", false);
    });
}
