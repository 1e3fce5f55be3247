#include "tests/game/status/GameRun.h"
#include "engine/device/Device.h"
#include "engine/files/FileServices.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/status/CurrentDatas.h"

static const std::vector<Ref<BaseMaster>>& AllRows() {
    static const std::vector<Ref<BaseMaster>> rows = [] {
        AddGameDataClasses();
        return MasterTables::OfFolder("content/master").masters();
    }();
    return rows;
}

GameRun::GameRun(const std::filesystem::path& device) : engine({.store = device}) {
    AddFileServices(engine);
    AddDeviceServices(engine);
    engine.Begin([&] {
        const auto main = NewObject("MainManagements");
        main->Add<MainManagements>();
        m_Holder = main->Add<StatusDataBase>();
        main->Add<CurrentDatas>();
    });
    MasterDataManager::SetRows(AllRows());
}

void GameRun::Load() const {
    m_Holder->LoadSavedatas();
    save().playerState.SetTutorialClear(true);
}
