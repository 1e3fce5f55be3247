#include "engine/assets/BundleWriter.h"
#include "game/assets/AssetListNetwork.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "tests/game/assets/AssetServer.h"
#include "tests/game/assets/ContentRun.h"

using MasterDownload = ContentTest;

TEST_F(MasterDownload, TheFirstStartFetchesAllRowsOfTheGame) {
    ContentRun run(device.path);
    AddGameDataClasses();
    const MasterTables tables = MasterTables::OfFolder("content/master");
    AssetServer server;
    for (const MasterTables::Row& row : tables.rows()) {
        BundleWriter bundle;
        bundle.Add(row.id, row.className, ".json", row.record);
        server.Offer("masterdatas/" + Lower(row.id), bundle.Bytes());
    }
    NewObject("masters")->Add<MasterDataManager>();

    AssetListNetwork::DownloadAllAssets(server.address());
    run.Frames(2 * int(tables.rows().size()) + 10);
    ASSERT_TRUE(AssetListNetwork::isDownloadCompletedAssets());

    const auto progress = MasterDataManager::LoadAndCacheMasters();
    EXPECT_FALSE(MasterDataManager::isLoadCompletedMasters());
    run.Frames(3);
    EXPECT_GT(progress->progress(), 0.3f);
    EXPECT_TRUE(progress->keepWaiting());
    run.Frames(4);                                            // so a start takes well under a second
    ASSERT_TRUE(MasterDataManager::isLoadCompletedMasters());
    EXPECT_EQ(progress->progress(), 1);
    EXPECT_TRUE(MasterDataManager::isPlayable());

    const Ref<CarMaster> car = MasterDataManager::cars()["CAR_00000001"];
    ASSERT_TRUE(car);
    EXPECT_GT(car->gripScale(), 0);
    MasterDataManager::ClearAllLoadedMasters();
    EXPECT_FALSE(MasterDataManager::isLoadCompletedMasters());
    EXPECT_FALSE(MasterDataManager::isPlayable());
    EXPECT_FALSE(car) << "whoever kept a row holds none";
    EXPECT_EQ(MasterDataManager::cars().Length(), 0);
}
