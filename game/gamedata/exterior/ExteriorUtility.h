#pragma once
#include "engine/values/Colour.h"

/// Which values of an exterior pattern leave a part as the car came with it.
namespace game::ExteriorUtility {

bool IsDefault(std::string_view id);
bool IsDefault(engine::Colour8 colour);
bool IsDefault(int setting);
/// The part is left off; also an empty identifier, for parts that the car has no default of.
bool IsNone(std::string_view id);
bool IsDefaultOrNone(std::string_view id);
bool IsDefaultPaintMaterial(std::string_view id);

} // namespace game::ExteriorUtility
