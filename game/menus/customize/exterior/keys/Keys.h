#pragma once
#include "game/menus/customize/exterior/ExteriorEdit.h"
#include "game/menus/customize/exterior/KeyView.h"

namespace game {

/// What the editor shows for the key. Some change the car at once: those for all wheels make them equal.
KeyView DescribeKey(ExteriorEdit& edit, std::string_view key);

} // namespace game
