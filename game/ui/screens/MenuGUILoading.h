#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace game {

/// Covers the menus while one screen makes way for another that looks quite different.
class MenuGUILoading : public MenuGUIBehaviour {
public:
    /// Of the running menu scene.
    static Ref<MenuGUILoading> current();

    void SetShowLoadingScreen(bool isLoading);

protected:
    bool isScreenActiveCompleted() const override { return true; }
    bool hearsBackKey() const override { return false; }
    void AwakeAfter() override;
};

} // namespace game
