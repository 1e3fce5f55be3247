#include "game/gamedata/master/ConfigMaster.h"

namespace game {

void ConfigMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("m_License", *license);
}

} // namespace game
