#include "game/gamedata/master/StageParentMaster.h"

namespace game {

void StageParentMaster::fields(Fields& f) {
    BaseStageMaster::fields(f);
    f("_subName", *subName)("_stageIds", *stageIds)("_attribute", *attribute);
    f("_firstClearedRewards", *firstClearedRewards)("_allClearedRewards", *allClearedRewards);
}

} // namespace game
