/*
 * Starts or ends the curve game in the race manager when an object tagged Player enters; both
 * entry types act alike here.
 */
#include "game/race/ui/curve/DriftTrigger.h"
#include "engine/space/BoxShape.h"
#include "game/race/driver/LevelGameManager.h"

namespace game {

void DriftTrigger::OnTriggerEntered(BoxShape& other) {
    const auto race = LevelGameManager::instance();
    if (!race || other.object().tag != "Player") return;
    if (trgType == TriggerType::OUT) {
        race->SetThroughCurveSetting();
    } else if (isEnabled) {
        // Cleared before the routine starts, so driving in again cannot start a second one. The
        // way out does not look at this flag.
        isEnabled = false;
        Start(race->SetIntoCurveSetting());
    }
}

void DriftTrigger::operations(Operations& o) {
    Component::operations(o);
    o("SetTriggerType", [this](int type) { SetTriggerType(TriggerType(type)); });
}

void DriftTrigger::fields(Fields& f) {
    Component::fields(f);
    f("trgType", trgType);
}

} // namespace game
