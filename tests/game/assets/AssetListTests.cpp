#include "engine/data/JsonText.h"
#include "game/assets/AssetList.h"
#include "game/assets/AssetRequests.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/exterior/ExteriorData.h"
#include "game/gamedata/status/CarState.h"
#include "game/gamedata/status/ExteriorCustomState.h"
#include "tests/game/assets/ContentRun.h"

using AssetListTest = ContentTest;

// ---------------------------------------------------------------------------------------------------------- bundle list

TEST_F(AssetListTest, TheBundleListIsReadAndWritten) {
    const std::string text =
        R"([{"bs":"cars/b","cr":"4294967295","dp":["preload","../secret"]}, {"bs":"cars/a","cr":7}, {"bs":"x","cr":"7b"},
        {"bs":"../../save"}, {"bs":"/etc/passwd"}, {"bs":"a//b"}, {"bs":"a\\b"}, {"bs":"a/\u0000"}, {"bs":"assetdependencies.txt"}])";
    const BundleList bundles = AssetListDependencies::ToDictionary(text);
    EXPECT_EQ(AssetListDependencies::ToJson(bundles),
              AssetListDependencies::ToJson(AssetListDependencies::ToDictionary(AssetListDependencies::ToJson(bundles))));
    ASSERT_EQ(bundles.size(), 3u);
    EXPECT_EQ(bundles.begin()->first, "cars/b");
    EXPECT_EQ(bundles.Find("cars/b")->crc, 4294967295u);
    EXPECT_EQ(bundles.Find("cars/b")->dependencies, std::vector<std::string>{"preload"});
    EXPECT_EQ(bundles.Find("cars/a")->crc, 7u);
    EXPECT_EQ(bundles.Find("x")->crc, 0u);
    for (const char* other : {"", "<html>", "{}", R"([{"bs":"a")", R"([{"bs":"a"}, 5])"})
        EXPECT_THROW(AssetListDependencies::ToDictionary(other), TextError);
}

TEST_F(AssetListTest, DependenciesAreKnownOnceTheListIsRead) {
    ContentRun run(device.path);
    MuteLog(true);
    EXPECT_TRUE(run.Finish(AssetListDependencies::LoadDependenciesList()));
    MuteLog(false);
    EXPECT_FALSE(AssetListDependencies::isCompletedLoad());
    EXPECT_TRUE(AssetListDependencies::GetAllAssetBundles("").empty());

    BundleList bundles;                                       // two that need each other, and a longer way round
    bundles.Put("cars/a", {{"cars/b", "shared"}, 1});
    bundles.Put("cars/b", {{"cars/a"}, 1});
    bundles.Put("shared", {{"parts/cars/c"}, 1});
    bundles.Put("parts/cars/c", {{"shared"}, 1});
    StoreList(bundles);
    EXPECT_TRUE(run.Finish(AssetListDependencies::LoadDependenciesList()));
    EXPECT_EQ(AssetListDependencies::GetAllAssetBundles("cars/"), (std::vector<std::string>{"cars/a", "cars/b", "parts/cars/c"}));
    EXPECT_EQ(AssetListDependencies::GetDirectDependencies("cars/a"), (std::vector<std::string>{"cars/b", "shared"}));
    EXPECT_EQ(AssetListDependencies::GetAllDependencies("cars/a"), (std::vector<std::string>{"cars/b", "shared", "parts/cars/c"}));
    EXPECT_TRUE(AssetListDependencies::GetDirectDependencies("none").empty());
}

// ---------------------------------------------------------------------------------------------------------------- queue

TEST_F(AssetListTest, OneLoadBeginsInEachFrameAndFiveRunAtOnce) {
    ContentRun run(device.path);
    std::vector<int> begun;
    bool mayEnd = false;
    const auto load = [&](int number) -> FrameTask {
        begun.push_back(number);
        co_await Until([&] { return mayEnd; });
    };
    std::vector<std::shared_ptr<AssetRequiestLoader>> loaders;
    for (int i = 0; i < 8; ++i) {
        loaders.push_back(std::make_shared<AssetRequiestLoader>(load(i)));
        AssetListLoader::instance()->SendAssetLoad(loaders.back());
    }
    for (size_t frame = 1; frame <= 7; ++frame) {
        run.Frames(1);
        EXPECT_EQ(begun.size(), std::min<size_t>(frame, 5));
    }
    loaders[1]->Dispose();
    loaders[5]->Dispose();                                    // still waits for its turn
    run.Frames(2);
    EXPECT_EQ(begun, (std::vector<int>{0, 1, 2, 3, 4}));
    run.Frames(1);
    EXPECT_EQ(begun.back(), 6);
    mayEnd = true;
    run.Frames(2);
    EXPECT_EQ(begun.back(), 7);
    EXPECT_TRUE(loaders[7]->isCompleted());
    EXPECT_FALSE(loaders[5]->isCompleted());
}

// ---------------------------------------------------------------------------------------------------------------- lists

TEST_F(AssetListTest, AssetsAreLoadedOnceAndFreedWithTheList) {
    ContentRun run(device.path);
    Store("wares/tea-1", WareBundle("Tea-1", 3));
    Store("wares/cup", WareBundle("Cup", 4));
    Store("wares/broken", "?");
    AssetList<Ware> wares("Wares/{0}");
    EXPECT_FALSE(wares.GetDataFromCache("TEA-1"));
    const auto tea = wares.GetDataAsync("TEA-1");
    EXPECT_EQ(tea, wares.GetDataAsync("tea-1"));
    EXPECT_FALSE(wares.GetDataFromCache("TEA-1"));

    AssetList<Ware>::Assets loaded;
    float progress = 0;
    const auto takeProgress = [&](AsyncProgressSender& sender) {
        sender.onProgressUpdate.push_back([&](const AsyncProgressSender& s) { progress = s.progress(); });
    };
    MuteLog(true);
    EXPECT_TRUE(
        run.Finish(wares.LoadMultiDataAsync({"Cup", "none", "Tea-1", "broken"}, [&](const auto& all) { loaded = all; }, takeProgress)));
    MuteLog(false);
    EXPECT_EQ(progress, 1);
    ASSERT_EQ(loaded.size(), 4u);
    EXPECT_EQ(loaded[0]->worth, 4);
    EXPECT_FALSE(loaded[1] || loaded[3]);
    EXPECT_EQ(loaded[2], tea->asset());
    EXPECT_EQ(tea->asset()->name, "Tea-1");                   // in its own spelling
    EXPECT_EQ(wares.GetDataFromCache("Tea-1"), tea->asset());
    run.Frames(3);

    wares.ClearCache({"TEA-1"});
    EXPECT_FALSE(loaded[0]);
    EXPECT_TRUE(loaded[2]);
    wares.ClearCache();
    EXPECT_FALSE(loaded[2]);
    EXPECT_TRUE(run.Finish(wares.LoadMultiDataAsync({"Cup"}, [&](const auto& all) { loaded = all; })));
    EXPECT_EQ(loaded[0]->worth, 4);
}

TEST_F(AssetListTest, AClearedListDropsLoadsAtEveryStep) {
    ContentRun run(device.path);
    Store("wares/cup", WareBundle("Cup", 4));
    AssetList<Ware> wares("Wares/{0}");
    wares.ClearCache();
    run.Frames(3);
    const size_t before = LivingAssets().size();
    int finished = 0;
    for (int frames = 0; frames < 10; ++frames) {
        const auto cup = wares.GetDataAsync("cup");
        run.Frames(frames);
        finished += cup->asset() ? 1 : 0;
        wares.ClearCache();
        EXPECT_FALSE(cup->asset());
        run.Frames(3);
        EXPECT_EQ(LivingAssets().size(), before) << "after " << frames << " frames";
    }
    EXPECT_GT(finished, 1);
}

namespace {

struct Shelf : Component {
    std::shared_ptr<AssetRequiest<Ware>> ware;
};

} // namespace

TEST_F(AssetListTest, TheGameMayEndDuringALoad) {
    Store("wares/cup", WareBundle("Cup", 4));
    bool isLoaded = false;
    for (int frames = 0; frames < 10; ++frames) {
        ContentRun run(device.path);
        const auto shelf = NewObject("Shelf")->Add<Shelf>();
        shelf->ware = AssetList<Ware>("Wares/{0}").GetDataAsync("cup");
        run.Frames(frames);
        isLoaded = !shelf->ware->keepWaiting();
    }
    EXPECT_TRUE(isLoaded);
}

TEST_F(AssetListTest, AllAssetsOfAKindComeFromTheBundleList) {
    ContentRun run(device.path);
    BundleList bundles;
    for (const char* name : {"wares/b", "other/a", "wares/a"}) {
        Store(name, WareBundle(AssetListUtility::AssetPathToLowerID(name), 1));
        bundles.Put(name, {});
    }
    StoreList(bundles);
    std::vector<std::string> names;
    const auto take = [&](const AssetList<Ware>::Assets& all) {
        for (const auto& ware : all) names.push_back(ware->name);
    };
    EXPECT_TRUE(run.Finish(AssetList<Ware>("Wares/{0}").LoadAllDataAsync(take)));
    EXPECT_EQ(names, (std::vector<std::string>{"b", "a"}));
    bool isEmpty = false;
    EXPECT_TRUE(run.Finish(AssetList<Ware>("Nothing/{0}").LoadAllDataAsync([&](const auto& all) { isEmpty = all.empty(); })));
    EXPECT_TRUE(isEmpty);
}

TEST_F(AssetListTest, PackagedAssetsStandInForMissingBundles) {
    ContentRun run(device.path);
    PackagedResources().AddMade("Wares/Rice", [] {
        const auto rice = NewAsset<Ware>();
        rice->worth = 5;
        return Ref<Object>(rice);
    });
    AssetList<Ware> wares("Wares/{0}");
    const auto missing = wares.GetDataAsync("Tea"), rice = wares.GetDataAsyncResources("RICE");
    EXPECT_EQ(rice, wares.GetDataAsyncResources("rice"));
    const CombinedAssetRequiest<Ware> any("any", {missing, rice});
    EXPECT_TRUE(run.Finish(wares.LoadMultiDataAsync({"Tea", "Rice"}, {})));
    run.Frames(2);
    ASSERT_TRUE(any.asset());
    EXPECT_EQ(any.asset()->worth, 5);
    EXPECT_EQ(wares.GetAllDatas(), AssetList<Ware>::Assets{any.asset()});
    wares.ClearCache();
    EXPECT_TRUE(any.asset()) << "it belongs to the game";
}

TEST_F(AssetListTest, TheLookOfOneCarIsKept) {
    ContentRun run(device.path);
    const auto decal = AssetListManager::decalData->GetDataAsync("DC_1"), oldDecal = AssetListManager::decalData->GetDataAsync("DC_2");
    const auto engine = AssetListManager::engineSeClipData->GetDataAsync("Engine_1");
    ExteriorCustomState look;
    look.windowDecal_R = "DC_1";
    AssetListManager::ClearPartsCache(&look);
    EXPECT_EQ(AssetListManager::decalData->GetDataAsync("DC_1"), decal);
    EXPECT_NE(AssetListManager::decalData->GetDataAsync("DC_2"), oldDecal);
    EXPECT_EQ(AssetListManager::engineSeClipData->GetDataAsync("Engine_1"), engine);

    const CarState car("CAR_1");
    AssetListManager::ClearCarAndPartsCache(&car, &look);
    EXPECT_EQ(AssetListManager::decalData->GetDataAsync("DC_1"), decal);
    EXPECT_NE(AssetListManager::engineSeClipData->GetDataAsync("Engine_1"), engine);
    AssetListManager::ClearPartsCache();
    EXPECT_NE(AssetListManager::decalData->GetDataAsync("DC_1"), decal);
}

TEST_F(AssetListTest, DataBundlesAndPartsOfOneCar) {
    ContentRun run(device.path);
    Store("parts/local/car_1/hood/h_1", WareBundle("data", 8));
    AssetChildList<Ware> hoods("Parts/Local/{0}/Hood/{1}", true);
    const auto hood = hoods.GetDataAsync("H_1", "CAR_1");
    run.Frames(10);
    ASSERT_TRUE(hood->asset());
    EXPECT_EQ(hood->asset()->worth, 8);
    EXPECT_EQ(AssetListManager::hoodData->parentDirectory(), hoods.parentDirectory());
}
