#pragma once
#include "game/foundation/Singleton.h"

namespace engine {
class Animator;
}

namespace game {

/// A spark where the player touches the screen. There is one for the whole run; the race and the photo switch it off.
class Menu_Tap_Effect : public InternalSingletonBehaviour<Menu_Tap_Effect> {
public:
    static bool isEnabled();
    static void isEnabled(bool enabled);
    /// Takes away what is still seen.
    static void Clear();

    void OnStart() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Ref<Animator> tapEffect;
    bool m_IsEnabled = true;
};

} // namespace game
