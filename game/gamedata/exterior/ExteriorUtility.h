#pragma once
#include "engine/values/Colour.h"

/// Which values of an exterior pattern leave a part as the car came with it.
namespace game::ExteriorUtility {

bool IsDefault(std::string_view id);
bool IsDefault(engine::Colour8 colour);                        // a colour counts only when nothing shows through
bool IsDefault(engine::Colour colour);
bool IsDefault(int setting);
bool IsDefault(float share);
/// The part is left off; also an empty identifier, for parts that the car has no default of.
bool IsNone(std::string_view id);
bool IsDefaultOrNone(std::string_view id);
bool IsDefaultPaintMaterial(std::string_view id);
/// A share 0..1 as it is stored, in 1/10000; -1 for any other number.
int Convert5Digit(float share);

} // namespace game::ExteriorUtility
