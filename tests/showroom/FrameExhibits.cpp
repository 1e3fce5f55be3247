#include "engine/run/Pilot.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/screens/Classes.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/Classes.h"
#include "tests/showroom/Showroom.h"

using namespace game;

static void OpenScreen(const std::string& key) {
    Scenes().Load("Menu");
    Pilot(Engine::Running()).WaitFor([] { return MenuGUIRoot::current() && MenuGUIRoot::current()->isLoadCompleted(); });
    MenuGUIRoot::current()->LoadScreenContent(key);
}

static PlayerState& Player() { return StatusDataBase::current()->playerState; }

static void MakeRich() {
    PlayerState& player = Player();
    player.name("風見原ハヤテ丸九");
    player.level(ConfigDatas::maxPlayerLevel);
    player.Cash(ConfigDatas::maxHaveCacheCount);
    player.freeBillingCurrency(ConfigDatas::maxHaveBillingCurrencyCount);
    player.Stamina(999);
}

static void MakeModest() {
    PlayerState& player = Player();
    player.name("ハヤテ");
    player.level(4);
    player.exp(20);
    player.Cash(1284500);
    player.freeBillingCurrency(3240);
    player.Stamina(player.maxStamina() * 3 / 4);
}

void AddFrameExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    AddScreenClasses();
    AddWidgetClasses();
    exhibits.push_back({"frame-rows", [] { MakeModest(); OpenScreen("Exhibit_Rows"); }});
    exhibits.push_back({"frame-long", [] { MakeRich(); OpenScreen("Exhibit_Long"); }});
    exhibits.push_back({"frame-cover", [] { MakeModest(); OpenScreen("Exhibit_Cover"); }});
}
