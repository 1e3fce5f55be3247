#pragma once
#include <string_view>

namespace engine {

/// From now on the driver of the present graphics context calls `own` where it would call the system's function `name`; nobody else
/// does. False: it never calls that, or not by name.
bool ReplaceDriverCall(std::string_view name, void* own);

} // namespace engine
