#include "game/Classes.h"
#include "game/car/Classes.h"
#include "game/flow/Classes.h"
#include "game/foundation/Classes.h"
#include "game/gamedata/Classes.h"
#include "game/menus/agent/Classes.h"
#include "game/menus/customize/Classes.h"
#include "game/menus/event/Classes.h"
#include "game/menus/gacha/Classes.h"
#include "game/menus/home/Classes.h"
#include "game/menus/powerup/Classes.h"
#include "game/menus/shop/Classes.h"
#include "game/menus/stage/Classes.h"
#include "game/menus/tutorial/Classes.h"
#include "game/net/Classes.h"
#include "game/presentation/Classes.h"
#include "game/race/Classes.h"
#include "game/sound/Classes.h"
#include "game/ui/dialogs/Classes.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/screens/Classes.h"
#include "game/ui/widgets/Classes.h"

namespace game {

void AddAllClasses() {
    AddFoundationClasses();
    AddGameDataClasses();
    AddSoundClasses();
    AddFlowClasses();
    AddPresentationClasses();
    AddRaceClasses();
    AddScreenClasses();
    AddDialogClasses();
    AddListClasses();
    AddWidgetClasses();
    AddHomeClasses();
    AddStageClasses();
    AddEventClasses();
    AddShopClasses();
    AddAgentClasses();
    AddPowerUpClasses();
    AddGachaClasses();
    AddCustomizeClasses();
    AddTutorialClasses();
    AddCarClasses();
    AddNetClasses();
}

} // namespace game
