#include "game/menus/home/TutorialManager.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

bool TutorialManager::isTutorial() {
    const Ref<StatusDataBase> status = MainManagements::GetStatusDataBase();
    return status && status->savedata && status->savedata->playerState.isTutorial();
}

} // namespace game
