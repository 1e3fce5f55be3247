#include "game/gamedata/exterior/Texture2DData.h"

namespace game {

void Texture2DData::fields(Fields& f) { f("m_texture2D", *texture2D)("m_OnColor", *onColor); }

} // namespace game
