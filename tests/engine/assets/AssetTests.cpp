/*
 * Tests how assets are found by path, loaded in the background, packed into bundles and released
 * again, against a small data folder written anew for each test. The fixture starts an engine on
 * that folder and registers a loader for .paint files that counts its own calls, so a test can
 * tell a remembered answer from a new load. Pending loads finish while frames run, so tests call
 * Frames or Wait between asking for something and looking at it. Set-up empties the muted log, and
 * what TakeLog gives later was caused by the test itself.
 */
#include "engine/assets/AssetServices.h"
#include "engine/assets/BundleWriter.h"
#include "engine/assets/OpenBundles.h"
#include "engine/assets/Resources.h"
#include "engine/assets/ZipArchive.h"
#include "engine/files/Files.h"
#include "engine/files/FileServices.h"
#include "engine/files/WebRequest.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Paint : public Asset {
public:
    int gloss = 0;
    Ref<Paint> below;
    void fields(Fields& f) override { f("gloss", gloss)("below", below); }
};

class Painted : public Component {
public:
    Ref<Paint> paint;
    // Loop.xml sets this to the template's own name, the case in which a reference cannot be
    // resolved.
    Ref<Painted> neighbour;
    void fields(Fields& f) override {
        Component::fields(f);
        f("paint", paint)("neighbour", neighbour);
    }
};

struct Packaged : TemporaryFolder {
    Packaged() {
        Files::Write(path / "records/Paint.xml", R"(<Paint gloss="5"/>)");
        Files::Write(path / "records/paints/Red.json", "{}");
        Files::Write(path / "paints/Blue.paint", "7");
        Files::Write(path / "paints/deep/Green.paint", "8");
        // The loader in SetUp answers this content with null, as for a file that cannot be read.
        Files::Write(path / "paints/Broken.paint", "?");
        Files::Write(path / "templates/widgets/Car.xml", R"(<object name="Car"> <Painted paint="Blue"/> </object>)");
        Files::Write(path / "templates/Loop.xml", R"(<object name="Loop"> <Painted neighbour="Loop"/> </object>)");
        Files::Write(path / "scenes/Menu.xml", R"(<scene> <use template="widgets/Car"/> </scene>)");
    }
};

class AssetTest : public testing::Test {
protected:
    // Must stay above the engine: members are made in this order, so the files exist before the
    // engine gets the path, and the folder is removed after the engine has gone.
    const Packaged packaged;
    Engine engine{{.data = packaged.path}};
    int filesRead = 0;

    void SetUp() override {
        MuteLog(true);
        AddFileServices(engine);
        AddAssetServices(engine);
        NamedClasses().Add<Paint>();
        NamedClasses().Add<Painted>();
        PackagedResources().AddLoader(
            {"paints", ".paint", &ClassOf<Paint>(), [this](const std::string&, const std::string& bytes) -> Ref<Object> {
            // Raised before the content is looked at, so that failed loads count too.
            ++filesRead;
            if (bytes == "?") return nullptr;
            const auto paint = NewAsset<Paint>();
            paint->gloss = std::stoi(bytes);
            return paint;
        }});
        TakeLog();
    }
    void TearDown() override { MuteLog(false); }

    void Frames(int count) {
        for (int i = 0; i < count; ++i) engine.Frame(0.1);
    }
    // Runs at most ten frames, then gives the load back whether it is done or not, so a stuck load
    // fails an expectation instead of hanging the test. It fits whatever has done(): asset loads,
    // releases and web requests.
    template <class T> T Wait(T load) {
        for (int i = 0; i < 10 && !load->done(); ++i) engine.Frame(0.1);
        return load;
    }
};

} // namespace

TEST_F(AssetTest, ResourcesAreFoundByPathAndMadeOnce) {
    Resources& resources = PackagedResources();
    // Case does not matter in the path, but the asset is named as its file is.
    const auto blue = resources.Get<Paint>("blue");
    ASSERT_TRUE(blue);
    EXPECT_EQ(blue->name, "Blue");
    EXPECT_EQ(blue->gloss, 7);
    EXPECT_EQ(resources.Get<Paint>("BLUE"), blue);
    EXPECT_EQ(resources.Get<Paint>("deep/Green")->gloss, 8);
    // Blue was asked for twice and Green once, yet the loader ran twice: the second answer for
    // Blue was the asset already made.
    EXPECT_EQ(filesRead, 2);
    EXPECT_FALSE(resources.Get<SceneObject>("Blue"));
    EXPECT_FALSE(resources.Get<Paint>("None"));
    EXPECT_FALSE(resources.Get<Paint>("Broken"));
    // A failure is remembered as well: two requests for Broken raise the count by one, from 2 to
    // 3.
    EXPECT_FALSE(resources.Get<Paint>("Broken"));
    EXPECT_EQ(filesRead, 3);
    EXPECT_EQ(resources.Record<Paint>()->gloss, 5);
    EXPECT_EQ(resources.GetAll<Paint>("deep").size(), 1u);
    EXPECT_EQ(resources.Get<Painted>("widgets/Car")->paint, blue);
    // Neither a wrong type, an unknown name nor a broken file is worth a log entry.
    EXPECT_TRUE(TakeLog().empty());
    EXPECT_TRUE(resources.Get<SceneObject>("Loop"));          // it cannot refer to itself while it is made
    EXPECT_EQ(TakeLog().size(), 1u);

    // The template made earlier keeps its reference, which is now empty, while asking for Blue by
    // name makes a new paint.
    Destroy(blue);
    EXPECT_FALSE(resources.Get<Painted>("widgets/Car")->paint);
    EXPECT_EQ(resources.Get<Paint>("Blue")->gloss, 7);
}

TEST_F(AssetTest, LoadsInTheBackgroundAreDoneInALaterFrame) {
    Resources& resources = PackagedResources();
    const auto blue = resources.GetAsync<Paint>("Blue"), again = resources.GetAsync<Paint>("blue"),
               broken = resources.GetAsync<Paint>("Broken");
    EXPECT_FALSE(blue->done() || blue->asset());
    Frames(1);
    // Done does not mean found: the broken load is done too and has no asset.
    EXPECT_TRUE(blue->done() && broken->done());
    EXPECT_EQ(blue->asset()->gloss, 7);
    EXPECT_EQ(blue->asset(), again->asset());
    EXPECT_FALSE(broken->asset());
    EXPECT_FALSE(Wait(resources.GetAsync<Paint>("None"))->asset());

    // Asked for while Blue still exists, which is destroyed before a frame has run. The load must
    // not end with the dead asset.
    const auto gone = resources.GetAsync<Paint>("Blue");
    Destroy(blue->asset());
    EXPECT_EQ(Wait(gone)->asset()->gloss, 7);                 // made again
}

TEST_F(AssetTest, PackagedScenesAreLoaded) {
    const auto load = Scenes().Load("Menu");
    Frames(1);
    EXPECT_TRUE(load->done() && !load->failed());
    // The scene has no Painted of its own. It comes from the template widgets/Car, whose paint is
    // Blue with gloss 7.
    ASSERT_TRUE(Find<Painted>());
    EXPECT_EQ(Find<Painted>()->paint->gloss, 7);
    // Scene names, unlike asset paths, must match in case, and an unknown one fails at once,
    // without a frame.
    EXPECT_TRUE(Scenes().Load("menu")->failed());
}

// ---------------------------------------------------------------------------------------------------------- bundles

TEST_F(AssetTest, BundlesHoldAssetsAndScenes) {
    // Both get the same entries in a different order, as the bytes must not depend on it.
    BundleWriter writer, turned;
    const std::string car =
        R"(<object name="Car"> <Painted paint="Red-1"/> <object name="Door"> <Painted paint="Blue"/> </object> </object>)";
    const std::string scene =
        R"(<scene> <use template="widgets/Car" name="Stage"/> <object name="Red"> <Painted paint="red-1"/> </object> </scene>)";
    writer.Add("Red-1", "Paint", ".json", R"({"gloss":1,"below":"Blue"})");
    writer.Add("Car", "SceneObject", ".xml", car);
    writer.AddScene("Course", scene);
    writer.Add("Pearl", "Paint", ".paint", "9");
    // Red-1 is taken, whatever the case. The refused entry leaves no trace, or the bytes would
    // differ from those of the other writer.
    EXPECT_THROW(writer.Add("red-1", "Paint", ".json", "{}"), std::invalid_argument);
    turned.Add("Pearl", "Paint", ".paint", "9");
    turned.AddScene("Course", scene);
    turned.Add("Car", "SceneObject", ".xml", car);
    turned.Add("Red-1", "Paint", ".json", R"({"gloss":1,"below":"Blue"})");
    const std::string bytes = writer.Bytes();
    EXPECT_EQ(turned.Bytes(), bytes);

    const auto bundle = Bundle::Open(bytes);
    ASSERT_TRUE(bundle);
    const auto red = Wait(bundle->Load<Paint>("RED-1"))->asset();
    ASSERT_TRUE(red);
    EXPECT_EQ(red->name, "Red-1");
    // References in a bundle reach its own entries and the packaged resources alike.
    EXPECT_EQ(red->below, PackagedResources().Get<Paint>("Blue"));
    EXPECT_EQ(Wait(bundle->Load<Painted>("car"))->asset()->paint, red);
    EXPECT_FALSE(Wait(bundle->Load<Paint>("Car"))->asset());
    const auto all = Wait(bundle->LoadAll());
    // Red-1, Car and Pearl; the scene is not counted among the assets.
    EXPECT_EQ(all->assets().size(), 3u);
    EXPECT_FALSE(PackagedResources().Get<Paint>("Red-1"));
    EXPECT_TRUE(TakeLog().empty());

    const auto load = Scenes().Load("Course");
    Frames(2);
    ASSERT_TRUE(load->done() && !load->failed());
    EXPECT_EQ(FindObject("Red")->Get<Painted>()->paint, red);
    // Takes the loaded assets along, so red is empty afterwards. Objects of the loaded scene stay,
    // but the scene cannot be loaded again.
    bundle->Close(Bundle::Keep::Nothing);
    EXPECT_FALSE(red);
    EXPECT_TRUE(FindObject("Red"));
    EXPECT_TRUE(Scenes().Load("Course")->failed());
}

TEST_F(AssetTest, OneBundleOpenedTwiceClosesWithTheLast) {
    BundleWriter writer;
    writer.Add("A", "Paint", ".paint", "1");
    writer.Add("B", "Paint", ".paint", "2");
    writer.Add("Car", "SceneObject", ".xml", R"(<object name="Car"> <Painted paint="B" neighbour="@."/> </object>)");
    // The same bytes give the same bundle, and each Open needs its own Close: the first one below
    // takes nothing away.
    const auto first = Bundle::Open(writer.Bytes()), second = Bundle::Open(writer.Bytes());
    EXPECT_EQ(first, second);
    Ref<Paint> a = Wait(first->Load<Paint>("A"))->asset();
    Ref<SceneObject> car = Wait(first->Load<SceneObject>("Car"))->asset();
    first->Close(Bundle::Keep::Nothing);
    EXPECT_TRUE(a && second->Has("A"));
    // Still pending when the bundle closes. It must end nevertheless, without an asset.
    const auto late = second->Load<Paint>("B");
    second->Close(Bundle::Keep::Loaded);
    EXPECT_FALSE(second->Has("A"));
    second->Close(Bundle::Keep::Nothing);                     // once too often
    EXPECT_FALSE(Wait(late)->asset());

    // What is left belongs to whoever refers to it.
    Wait(PackagedResources().ReleaseUnused());                // also what earlier tests have left
    const auto made = NewAsset<Paint>();
    // Counted after a release, so the second release must leave this number as it is.
    const size_t living = LivingAssets().size();
    Wait(PackagedResources().ReleaseUnused());
    EXPECT_TRUE(a && car && made);
    EXPECT_EQ(LivingAssets().size(), living);
    car = nullptr;
    a = nullptr;
    Wait(PackagedResources().ReleaseUnused());
    Frames(1);
    EXPECT_EQ(LivingAssets().size(), living - 2);             // the car's paint went with it
}

TEST_F(AssetTest, BrokenBundlesAreNone) {
    BundleWriter writer;
    writer.Add("Red", "Paint", ".json", "{\"gloss\":1}");
    writer.Add("Blue", "Paint", ".png", "not packed, so that a changed byte shows only in the sum");
    const std::string whole = writer.Bytes();
    // Nothing, a web page, half a bundle, one without its first ten bytes, and a zip archive with
    // other content.
    const std::string noBundles[] = {"", "<html>404</html>", whole.substr(0, whole.size() / 2), whole.substr(10),
                                     ZipArchive::Write({{"a", "b"}})};
    for (const std::string& bytes : noBundles) EXPECT_FALSE(Bundle::Open(bytes)) << bytes.size();

    std::string changed = whole;
    changed[changed.find("changed byte")] = 'C';
    const auto bundle = Bundle::Open(changed);
    // Opening does not notice the changed entry; loading Blue does, and Red can still be loaded
    // afterwards.
    ASSERT_TRUE(bundle && !bundle->isDamaged());
    TakeLog();
    const auto blue = Wait(bundle->Load<Paint>("Blue"));
    EXPECT_TRUE(blue->done() && !blue->asset());
    EXPECT_TRUE(bundle->isDamaged());
    for (const LogEntry& entry : TakeLog()) EXPECT_NE(entry.kind, LogKind::Exception) << "the game did nothing wrong";
    EXPECT_EQ(Wait(bundle->Load<Paint>("Red"))->asset()->gloss, 1);

    Files::Write(packaged.path / "a b.bundle", whole);
    const auto request = WebRequest::Get("file:///" + (packaged.path / "a b.bundle").string());
    Wait(request);
    ASSERT_TRUE(request->bundle());
    // Both calls give the bundle of one opening, so a single Close is enough.
    EXPECT_EQ(request->bundle(), request->bundle());
    request->bundle()->Close(Bundle::Keep::Nothing);
    EXPECT_FALSE(request->bundle()->Has("Red"));              // asking for it does not open it again
}
