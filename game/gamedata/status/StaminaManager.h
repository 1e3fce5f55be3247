#pragma once
#include "game/gamedata/GameBehaviour.h"

namespace game {

/// Lets stamina and challenge points come back while a screen shows them.
class StaminaManager : public SingletonGameUIBehaviour<StaminaManager> {
public:
    /// Raised when one of them has changed by itself.
    Signal<>& onUpdateStamina() { return m_OnUpdateStamina; }

    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    Signal<> m_OnUpdateStamina;
};

} // namespace game
