#pragma once
#include "game/gamedata/Assortement.h"
#include "game/ui/screens/MenuGUIContentBase.h"

namespace game {

/// The lotteries.
class MenuGUI_Menu_Gacha : public MenuGUIContentBase {
public:
    /// With which one it opens: chosen by whoever opens it.
    GachaType currentGachaType = GachaType::Agent;

    void OnPreInitialize(bool, bool) override { currentGachaType = GachaType::Agent; }
};

} // namespace game
