#pragma once
#include "engine/values/Colour.h"
#include "engine/values/DateTime.h"

/// The forms in which the game server speaks of dates and colours.
namespace game::ApiUtility {

std::string DateTimeToString(engine::DateTime value, bool includeTime);

/// 0xrrggbb; -1 for a colour that is not opaque, which stands for none.
int Color32ToHexInt(engine::Colour8 colour);
engine::Colour8 HexIntToColor32(int value);

} // namespace game::ApiUtility
