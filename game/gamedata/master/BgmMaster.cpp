#include "game/gamedata/master/BgmMaster.h"

namespace game {

void BgmMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_artistName", *artistName)("_audioClipId", *audioClipId)("_artworkImageId", *artworkImageId);
}

} // namespace game
