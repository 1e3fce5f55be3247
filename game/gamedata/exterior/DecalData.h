#pragma once
#include "game/gamedata/exterior/Texture2DData.h"

namespace game {

/// A sticker.
class DecalData : public Texture2DData {};

} // namespace game
