#include "game/gamedata/exterior/MaterialData.h"

namespace game {

void MaterialData::fields(Fields& f) { f("m_Material", *material); }

} // namespace game
