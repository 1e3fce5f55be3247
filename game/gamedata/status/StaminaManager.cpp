#include "game/gamedata/status/StaminaManager.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

void StaminaManager::OnUpdate() {
    if (status() && status()->savedata->UpdateStaminaManager()) m_OnUpdateStamina.Raise();
}

void StaminaManager::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    f("m_OnUpdateStamina", m_OnUpdateStamina);
}

} // namespace game
