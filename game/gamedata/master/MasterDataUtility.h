#pragma once
#include <string>

namespace game::MasterDataUtility {

/// Tables hold line breaks as the two characters `\n`.
std::string ConvertNewLine(std::string text);

} // namespace game::MasterDataUtility
