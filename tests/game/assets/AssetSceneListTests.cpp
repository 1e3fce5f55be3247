#include "engine/assets/BundleWriter.h"
#include "engine/assets/Resources.h"
#include "game/gamedata/AssetListManager.h"
#include "tests/game/assets/ContentRun.h"

namespace {

class Kerb : public Component {
public:
    Ref<Ware> ware;
    void fields(Fields& f) override {
        Component::fields(f);
        f("ware", ware);
    }
};

class AssetSceneListTest : public ContentTest {
protected:
    void SetUp() override {
        NamedClasses().Add<Kerb>();
        BundleWriter writer;
        writer.Add("Stone", "Ware", ".json", R"({"worth":6})");
        writer.AddScene("Toge_1", R"(<scene> <object name="Road"> <Kerb ware="Stone"/> </object> </scene>)");
        Store("fields/maps/toge_1", writer.Bytes());
        Store("fields/use_assets/trees", WareBundle("Tree", 1));
        BundleList bundles;
        bundles.Put("fields/maps/toge_1", {{"fields/use_assets/trees", "fields/use_assets/missing"}, 1});
        StoreList(bundles);
    }
};

} // namespace

TEST_F(AssetSceneListTest, ACourseIsLoadedWithWhatItNeeds) {
    ContentRun run(device.path);
    AssetSceneList& courses = *AssetListManager::fields;
    EXPECT_TRUE(run.Finish(courses.LoadLevel("Toge_1", SceneMode::Single)));
    EXPECT_EQ(Scenes().active().name, "Toge_1");
    const auto kerb = Find<Kerb>();
    ASSERT_TRUE(kerb);
    EXPECT_EQ(kerb->ware->worth, 6);
    PackagedResources().ReleaseUnused();
    run.Frames(3);
    EXPECT_TRUE(kerb->ware) << "the scene lives on without its bundle";

    EXPECT_TRUE(run.Finish(courses.LoadLevel("Toge_1", SceneMode::Single)));
    EXPECT_TRUE(kerb) << "it was loaded again";

    AssetListManager::ClearWithoutLoadingScreenCache();
    EXPECT_FALSE(kerb);
    EXPECT_TRUE(run.Finish(courses.LoadLevel("Toge_1", SceneMode::Added)));
    EXPECT_TRUE(Find<Kerb>());
}

TEST_F(AssetSceneListTest, AMissingCourseChangesNothing) {
    ContentRun run(device.path);
    const std::string before = Scenes().active().name;
    EXPECT_TRUE(run.Finish(AssetListManager::fields->LoadLevel("Toge_2", SceneMode::Single)));
    EXPECT_EQ(Scenes().active().name, before);
}
