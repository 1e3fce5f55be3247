#include "game/gamedata/exterior/ExteriorUtility.h"
#include "game/foundation/MathEx.h"
#include "game/gamedata/ConfigIds.h"

namespace game::ExteriorUtility {

using namespace ConfigDatas;

bool IsDefault(std::string_view id) { return id.empty() || id == ID::reservationKey_Default; }
bool IsDefault(engine::Colour8 colour) { return colour.a < 255; }
bool IsDefault(engine::Colour colour) { return colour.a < 1; }
bool IsDefault(int setting) { return setting < 0 || setting > 10000; }
bool IsDefault(float share) { return !(share >= 0 && share <= 1); }
bool IsNone(std::string_view id) { return id.empty() || id == ID::reservationKey_None; }
bool IsDefaultOrNone(std::string_view id) { return IsDefault(id) || IsNone(id); }
bool IsDefaultPaintMaterial(std::string_view id) { return id.empty() || id == ID::reservationKey_Painted; }
int Convert5Digit(float share) { return IsDefault(share) ? -1 : MathEx::To5DigitInt(share); }

} // namespace game::ExteriorUtility
