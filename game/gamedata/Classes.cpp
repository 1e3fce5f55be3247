#include "game/gamedata/Classes.h"
#include "game/gamedata/database/DatabaseScripts.h"
#include "game/gamedata/exterior/ExteriorData.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StaminaManager.h"
#include "game/gamedata/status/StatusDataBase.h"

namespace game {

static void AddMasterRows(Classes& classes) {
    classes.Add<AdRewardMaster>();
    classes.Add<AgentMaster>();
    classes.Add<BannerMaster>();
    classes.Add<BgmMaster>();
    classes.Add<CarMaster>();
    classes.Add<ConfigMaster>();
    classes.Add<EventMaster>();
    classes.Add<ExchangeRewardMaster>();
    classes.Add<ExteriorPartsMaster>();
    classes.Add<FlickGameMaster>();
    classes.Add<PerformancePartsMaster>();
    classes.Add<PointRewardMaster>();
    classes.Add<PvAIMaster>();
    classes.Add<RankingRewardMaster>();
    classes.Add<RivalCarMaster>();
    classes.Add<SkillMaster>();
    classes.Add<StageMaster>();
    classes.Add<StageParentMaster>();
    classes.Add<TipsMaster>();
    classes.Add<TutorialUserMaster>();
}

static void AddExteriorItems(Classes& classes) {
    classes.Add<DecalData>();
    classes.Add<MaterialData>();
    classes.Add<Texture2DData>();
    classes.Add<TirePatternData>();
    classes.Add<VinylsData>();
    classes.Add<WheelPaintMaterialData>();
    classes.Add<WheelRimDecalData>();
}

void AddGameDataClasses() {
    AddMasterRows(NamedClasses());
    AddExteriorItems(NamedClasses());
    NamedClasses().Add<CreateDBScript>();
    NamedClasses().Add<CurrentDatas>();
    NamedClasses().Add<ExistingDBScript>();
    NamedClasses().Add<MainManagements>();
    NamedClasses().Add<MasterDataManager>();
    NamedClasses().Add<StaminaManager>();
    NamedClasses().Add<StatusDataBase>();
}

} // namespace game
