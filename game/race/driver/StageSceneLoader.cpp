#include "game/race/driver/StageSceneLoader.h"
#include "engine/assets/Resources.h"
#include "engine/core/Scenes.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/StageMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

void StageSceneLoader::OnCreated() {
    KeepAcrossScenes(&object());
    GameUIBehaviour::OnCreated();
}

void StageSceneLoader::OnStart() { Start(Load(MasterDataManager::stages()[currentData()->currentStageData]->objectId())); }

/// Nobody pays for a race that could not begin.
static void GiveBackPrice(const CurrentDatas& race, ServerSaveData& save) {
    save.playerState.Stamina(save.playerState.Stamina() + race.paidStamina);
    PvAI_State& battles = save.pvAIState;
    if (ConfigDatas::GetRaceTypeFromId(race.CurrentStageList) == RaceType::PvAI)
        battles.challengingPlayCount(battles.challengingPlayCount() + race.CurrentStageUseGas);
}

/// After a failure the game leaves before the race is seen. What stayed behind here would keep every later scene waiting.
void StageSceneLoader::OnLateUpdate() {
    if (ScreenTransition::isLeaving()) GiveBackPrice(*currentData(), *status()->savedata);
    else if (!m_IsLoaded || ScreenTransition::isChanging()) return;
    Destroy(&object());
}

FrameTask StageSceneLoader::Load(std::string course) {
    AssetListManager::ClearWithoutLoadingScreenCache();
    co_await Finished(PackagedResources().ReleaseUnused());
    co_await AssetListManager::fields->LoadLevel(course, SceneMode::Single);
    if (Scenes().active().name == course) {
        co_await Finished(Scenes().Load("Race_Normal", SceneMode::Added));
        ScreenTransition::ForceReFindGameBehaviours();
        m_IsLoaded = true;
    } else {
        GiveBackPrice(*currentData(), *status()->savedata);
        ScreenTransition::LoadScene("DownloadAssets");        // its bundle was damaged, and comes again there
        Destroy(&object());
    }
}

} // namespace game
