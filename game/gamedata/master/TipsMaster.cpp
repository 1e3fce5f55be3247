#include "game/gamedata/master/TipsMaster.h"

namespace game {

void TipsMaster::fields(Fields& f) {
    BaseMaster::fields(f);
    f("_description", _description, {"text"})("_descriptionMulti", *_descriptionMulti);
}

} // namespace game
