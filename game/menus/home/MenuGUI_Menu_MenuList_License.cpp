#include "game/menus/home/MenuGUI_Menu_MenuList_License.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/OtherMasters.h"

namespace game {

std::string MenuGUI_Menu_MenuList_License::SetInternalText() {
    const auto config = MasterDataManager::config();
    return config ? config->license() : std::string();
}

} // namespace game
