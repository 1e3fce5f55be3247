#pragma once
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/ui/base/TouchesOff.h"
#include "game/ui/screens/MenuGUICommons.h"

namespace game {

/// Plays a cutscene while the menu's garage is out of sight, and ends with it, in whatever way that ends.
template <class Cutscene> FrameTask PlayMenuCutscene(std::string name, std::function<void(const Ref<Cutscene>&)> fill) {
    const TouchesOff off{MenuGUIContentBase::current(), MenuGUICommons::current()};
    const auto isEnded = std::make_shared<bool>(false);
    const auto start = [] { MenuGUI_IncludeCar::SetActiveCarAndGarage(false); };
    const auto end = [isEnded] {
        MenuGUI_IncludeCar::SetActiveCarAndGarage(true);
        *isEnded = true;
    };
    CutsceneManager::PlayCutscene<Cutscene>(name, start, end, std::move(fill));
    co_await Until([isEnded] { return *isEnded; });
}

} // namespace game
