#include "game/gamedata/MainManagements.h"
#include "engine/core/Scenes.h"
#include "engine/interface/controls/EventSystem.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

static PerRun<Ref<MainManagements>> registered;

Ref<MainManagements> MainManagements::GetMainManagements() {
    if (!*registered)
        if (const auto object = FindObject("MainManagements")) *registered = object->Get<MainManagements>();
    return *registered;
}

bool MainManagements::isFindMainManagements() { return bool(GetMainManagements()); }

Ref<CurrentDatas> MainManagements::GetCurrentDatas() { return Shared<CurrentDatas>(); }
Ref<StatusDataBase> MainManagements::GetStatusDataBase() { return Shared<StatusDataBase>(); }
Ref<EventSystem> MainManagements::GetEventSystem() { return Shared<EventSystem>(); }

bool MainManagements::isEnabledUIRaycast() { return GetEventSystem() && GetEventSystem()->enabled(); }

void MainManagements::isEnabledUIRaycast(bool enabled) {
    if (const auto events = GetEventSystem()) events->enabled(enabled);
}

void MainManagements::OnCreated() {
    KeepAcrossScenes(&object());
    *registered = this;
}

} // namespace game
