#pragma once
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "game/ui/screens/MenuGUICommons.h"

namespace game {

/// Keeps touches and the back key off the shown screen and its frame, but not off what covers them.
class ScreenOff {
public:
    ScreenOff() : m_Layers{Ref<MenuGUIBehaviour>(MenuGUIContentBase::current()), Ref<MenuGUIBehaviour>(MenuGUICommons::current())} {
        Set(false);
    }
    ~ScreenOff() { Set(true); }
    ScreenOff(const ScreenOff&) = delete;

private:
    void Set(bool isOn) const {
        for (const auto& layer : m_Layers)
            if (layer) layer->graphicRaycasterEnabled(isOn);
    }
    Ref<MenuGUIBehaviour> m_Layers[2];
};

/// Plays a cutscene while the menu's garage is out of sight, and ends with it, in whatever way that ends.
template <class Cutscene> FrameTask PlayMenuCutscene(std::string name, std::function<void(const Ref<Cutscene>&)> fill) {
    const ScreenOff off;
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
