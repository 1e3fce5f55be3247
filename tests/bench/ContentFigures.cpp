#include "engine/assets/BundleWriter.h"
#include "game/assets/AssetListUtility.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "tests/bench/Table.h"
#include "tests/game/assets/ContentRun.h"
#include <malloc.h>

static double AllocatedMemory() { return double(mallinfo2().uordblks) / 1024; }

/// Puts all rows of the game into the device's store, as the first start does; gives their number.
static int StoreAllRows(const ContentStore& store) {
    AddGameDataClasses();
    const MasterTables tables = MasterTables::OfFolder("content/master");
    BundleList bundles;
    for (const MasterTables::Row& row : tables.rows()) {
        BundleWriter bundle;
        bundle.Add(row.id, row.className, ".json", row.record);
        const std::string name = AssetListUtility::BundleName("MasterDatas/{0}", row.id);
        store.Store(name, bundle.Bytes());
        bundles.Put(name, {});
    }
    store.StoreList(bundles);
    return int(bundles.size());
}

void MeasureContent() {
    const ContentStore store;
    const int rows = StoreAllRows(store);
    ContentRun run(store.device.path);
    NewObject("MasterDataManager")->Add<MasterDataManager>();

    const double memory = AllocatedMemory();
    int frames = 0;
    const double seconds = TimeOf([&] {
        MasterDataManager::ClearAllLoadedMasters();
        MasterDataManager::LoadAndCacheMasters();
        for (frames = 0; !MasterDataManager::isLoadCompletedMasters(); ++frames) run.Frames(1);
    });
    run.Frames(5);
    Row("Loading all " + std::to_string(rows) + " master rows: frames for each", 1.05, double(frames) / rows);
    Row("The same: time in all", 100, seconds * 1000, "ms");
    Row("Memory of all master rows", 4096, AllocatedMemory() - memory, "kB");
    Row("Finding one of the agents' rows", 0.2, TimeOf([] { (void)MasterDataManager::agents()["AGE_00000023"]; }) * 1e6, "us");
}
