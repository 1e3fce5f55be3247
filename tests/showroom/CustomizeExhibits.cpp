#include "engine/run/Pilot.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void GiveAll() {
    ServerSaveData& save = *StatusDataBase::current();
    for (const auto& car : MasterDataManager::cars()) save.carState.AddOrIgnore(std::make_shared<CarState>(car->id()));
    for (const auto& part : MasterDataManager::performances()) {
        const auto owned = save.performanceState.AddOrIgnore(std::make_shared<PerformancePartsState>(part->id()));
        owned->isNew(save.performanceState.Length() % 7 == 0);
        owned->level(1 + save.performanceState.Length() % 20);
    }
}

static Pilot OpenGarage() {
    OpenScreen("Menu_Customize");
    Pilot player(Engine::Running());
    player.WaitFor([] { return !MenuGUI_IncludeCar::isInstancingCarOrGarage(); }, 30, "the car").Wait(2);
    return player;
}

static void OpenTuning() { OpenGarage().Tap("Menu_Customize/Tuning").Wait(2); }

void AddCustomizeExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    exhibits.push_back({"customize-first", [] {
        MakeModest();
        OpenGarage();
    }});
    exhibits.push_back({"customize-hub", [] {
        MakeModest();
        GiveAll();
        OpenGarage().Tap("Menu_Customize/Car/Right").Wait(4);
    }});
    exhibits.push_back({"customize-tuning", [] {
        MakeModest();
        GiveAll();
        OpenTuning();
        Pilot(Engine::Running()).Tap("Icons/Rows/0/2").Wait(1);
    }});
    exhibits.push_back({"customize-orders", [] {
        MakeModest();
        GiveAll();
        OpenTuning();
        Pilot(Engine::Running()).Tap("Bench/Chosen/Sort").Wait(1);
    }});
    exhibits.push_back({"customize-english", [] {
        MakeRich();
        GiveAll();
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
        OpenGarage();
    }});
    exhibits.push_back({"customize-english-tuning", [] {
        MakeRich();
        GiveAll();
        MenuGUIUtility::SetGUILanguage(SystemLanguage::English);
        OpenTuning();
    }});
}
