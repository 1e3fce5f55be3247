#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/ConfigIds.h"

namespace game {

std::string BaseMaster::GetIDHeader() const { return id().substr(0, id().find(ConfigDatas::ID::reservation_IdSplitter)); }

void BaseMaster::fields(Fields& f) { f("_nameMulti", *name); }

} // namespace game
