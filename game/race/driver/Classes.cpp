/*
 * Enters the race's classes in the table that NamedClasses returns, by which data reaches them by
 * name. AddRaceDriverClasses has to run before such data is read. The blocks follow the folders
 * driver, cars and tools, with the meter looks in a block of their own.
 */
#include "game/race/driver/Classes.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/ColliderController.h"
#include "game/race/cars/EngineController.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/cars/RivalCarManager.h"
#include "game/race/cars/RPMMeterLooks.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/Load_Stage.h"
#include "game/race/driver/StageSceneLoader.h"
#include "game/race/driver/TotalJudgmentManager.h"
#include "game/race/tools/ReplayRecords.h"

namespace game {

// A class that data is to name needs its own line here and its header above.
void AddRaceDriverClasses() {
    Classes& classes = NamedClasses();
    classes.Add<LevelGameManager>();
    classes.Add<Load_Stage>();
    classes.Add<StageParameters>();
    classes.Add<StageSceneLoader>();
    classes.Add<TotalJudgmentManager>();

    classes.Add<AcceleratorManager>();
    classes.Add<ColliderController>();
    classes.Add<EngineController>();
    classes.Add<PlayerCarManager>();
    classes.Add<RivalCarManager>();

    classes.Add<ClipRPMMeter>();
    classes.Add<ColorRPMMeter>();
    classes.Add<NeedleRPMMeter>();
    classes.Add<ScaleRPMMeter>();

    classes.Add<CarBehaviourRecorder>();
    classes.Add<CarReplayPlayer>();
    classes.Add<CarReplayRecorder>();
}

} // namespace game
