#include "game/gamedata/master/MasterDataUtility.h"
#include "engine/values/Text.h"

namespace game::MasterDataUtility {

std::string ConvertNewLine(std::string text) { return engine::Replace(std::move(text), "\\n", "\n"); }

} // namespace game::MasterDataUtility
