#include "engine/assets/BundleWriter.h"
#include "engine/files/Files.h"
#include "game/assets/AssetList.h"
#include "game/assets/AssetListNetwork.h"
#include "game/foundation/ScreenSettings.h"
#include "tests/engine/files/SmallDisk.h"
#include "tests/game/assets/AssetServer.h"
#include "tests/game/assets/ContentRun.h"
#include <csignal>
#include <set>
#include <sys/wait.h>
#include <unistd.h>

namespace {

using Names = std::vector<std::string>;
const std::string listFile = "AssetDependencies.txt";

class AssetListNetworkTest : public ContentTest {
protected:
    AssetListNetworkTest() {
        for (const char* name : {"a", "b", "cars/c"}) server.Offer(name, WareBundle(name, 1));
    }
    void SetUp() override { MuteLog(true); }
    void TearDown() override { MuteLog(false); }

    bool Download(ContentRun& run, int frames = 2000) {
        const auto progress = AssetListNetwork::DownloadAllAssets(server.address());
        for (int i = 0; i < frames && !AssetListNetwork::isDownloadCompletedAssets(); ++i) run.Frames(1);
        return AssetListNetwork::isDownloadCompletedAssets() && progress->progress() == 1;
    }
    /// Until the given bundle is on its way.
    void DownloadUpTo(ContentRun& run, int bundle) {
        AssetListNetwork::DownloadAllAssets(server.address());
        for (int i = 0; i < 500 && AssetListNetwork::GetDownloadCount().current < bundle; ++i) run.Frames(1);
        ASSERT_EQ(AssetListNetwork::GetDownloadCount().current, bundle);
    }
    /// A start of the game that downloads all there is; gives what was asked for: the list, then bundles by name, since several
    /// are on their way at once.
    Names DownloadAnew() {
        ContentRun run(device.path);
        server.TakeAsked();
        EXPECT_TRUE(Download(run));
        Names asked = server.TakeAsked();
        std::stable_sort(asked.begin(), asked.end(),
                         [](const std::string& a, const std::string& b) { return b != listFile && (a == listFile || a < b); });
        return asked;
    }
    std::string Stored(const std::string& bundle) const {
        return Files::Exists(StoredFile(bundle)) ? Files::Read(StoredFile(bundle)) : "none";
    }

    AssetServer server;
};

} // namespace

TEST_F(AssetListNetworkTest, OnlyWhatDiffersIsFetched) {
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "a", "b", "cars/c"}));
    EXPECT_EQ(Stored("cars/c"), WareBundle("cars/c", 1));
    EXPECT_EQ(DownloadAnew(), Names{listFile});

    server.Offer("0new", WareBundle("0new", 1));
    server.Offer("b", WareBundle("b", 2));
    server.Withdraw("a");
    Files::Delete(StoredFile("cars/c"));
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "0new", "b", "cars/c"}));
    EXPECT_EQ(Stored("a"), "none");
    EXPECT_EQ(Stored("b"), WareBundle("b", 2));
    EXPECT_EQ(DownloadAnew(), Names{listFile});
}

TEST_F(AssetListNetworkTest, NewContentIsKnownAfterASecondDownload) {
    ContentRun run(device.path);
    ASSERT_TRUE(Download(run));
    EXPECT_TRUE(run.Finish(AssetListDependencies::LoadDependenciesList()));
    EXPECT_EQ(AssetListDependencies::GetAllAssetBundles("").size(), 3u);
    server.Offer("new", WareBundle("new", 1));
    ASSERT_TRUE(Download(run));
    EXPECT_TRUE(run.Finish(AssetListDependencies::LoadDependenciesList()));
    EXPECT_EQ(AssetListDependencies::GetAllAssetBundles("").size(), 4u);
}

TEST_F(AssetListNetworkTest, GarbageIsNeverTakenForContent) {
    DownloadAnew();
    server.Offer("b", WareBundle("b", 2));
    const std::string page = "<html>Please log in</html>", bundle = WareBundle("b", 2), list = R"([{"bs":"b","cr":"2"}, {"bs":)";
    const std::string cut = AssetServer::Page(bundle).substr(0, AssetServer::Page(bundle).size() - 40);
    server.Spoil(listFile, {AssetServer::Page(page), AssetServer::Page("[]"), AssetServer::Page(list), AssetServer::Page("Sorry", 500)});
    server.Spoil("b", {AssetServer::Page(page), cut, AssetServer::Page(bundle.substr(0, bundle.size() / 2)), AssetServer::Page("", 404)});
    EXPECT_EQ(DownloadAnew(), (Names{listFile, listFile, listFile, listFile, listFile, "b", "b", "b", "b", "b"}));
    EXPECT_EQ(Stored("a"), WareBundle("a", 1));
    EXPECT_EQ(Stored("b"), bundle);
}

TEST_F(AssetListNetworkTest, NamesNeverLeaveTheStore) {
    Files::Write(device.path / "save", "precious");
    const std::string a = R"({"bs":"a","cr":")" + std::to_string(Bundle::Sum(WareBundle("a", 1))) + "\"}";
    server.list("[" + a + R"(, {"bs":"../../save","cr":"1"}, {"bs":"/tmp/x","cr":"1"}, {"bs":"AssetDependencies.txt","cr":"1"}])");
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "a"}));
    server.list("[" + a + "]");                               // now the others seem to be gone
    EXPECT_EQ(DownloadAnew(), Names{listFile});
    EXPECT_EQ(Files::Read(device.path / "save"), "precious");
}

TEST_F(AssetListNetworkTest, APlayerIsAskedAfterSixTries) {
    ContentRun run(device.path);
    int dialogs = 0;
    AssetListNetwork::errorDialog([&]() -> FrameTask {
        ++dialogs;
        co_await Seconds(3);
    });
    server.Spoil("b", Names(7, AssetServer::Page("", 404)));
    const double start = Time().sinceStart();
    EXPECT_TRUE(Download(run));
    EXPECT_EQ(dialogs, 1);
    EXPECT_NEAR(Time().sinceStart() - start, 5 + 3 + 1, 1);
}

TEST_F(AssetListNetworkTest, AStalledTransferBeginsAgain) {
    ContentRun run(device.path);
    server.Spoil("b", {""});
    DownloadUpTo(run, 2);
    EXPECT_FALSE(ScreenSettings::isEnabledSleep());
    for (int second = 0; second < 29; ++second) run.engine.Frame(1);
    EXPECT_EQ(AssetListNetwork::GetDownloadCount().current, 2);
    for (int second = 0; second < 10; ++second) run.engine.Frame(1);
    EXPECT_TRUE(AssetListNetwork::isDownloadCompletedAssets());
    EXPECT_TRUE(ScreenSettings::isEnabledSleep());
}

TEST_F(AssetListNetworkTest, NoInterruptionForgetsWhatHasArrived) {
    for (int i = 10; i < 97; ++i) server.Offer("z" + std::to_string(i), WareBundle("z", i));
    for (const int bundles : {40, 45}) {                      // of 90: each run notes its first 31
        ContentRun run(device.path);
        server.Spoil("z" + std::to_string(bundles == 40 ? 46 : 82), {""});      // stands still
        DownloadUpTo(run, bundles);
    }                                                         // killed
    const Names asked = DownloadAnew();
    const std::set<std::string> rest(asked.begin(), asked.end());         // the killed game's last wishes may come in late
    EXPECT_EQ(rest.size(), 1u + 90 - 2 * 31);

    server.Offer("b", WareBundle("b", 2));
    server.Offer("c", WareBundle("c", 2));
    {
        ContentRun run(device.path);
        server.Spoil("c", {""});
        DownloadUpTo(run, 2);
        AssetListNetwork::SaveDownloadProcess();              // the player leaves the game
    }
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "c"}));
    EXPECT_EQ(Stored("b"), WareBundle("b", 2));
    EXPECT_EQ(Stored("c"), WareBundle("c", 2));
    EXPECT_EQ(DownloadAnew(), Names{listFile});
}

TEST_F(AssetListNetworkTest, AWrongBundleIsFetchedOnceMore) {
    server.Spoil("b", {AssetServer::Page(WareBundle("a", 1))});
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "a", "b", "b", "cars/c"}));
    EXPECT_EQ(Stored("b"), WareBundle("b", 1));

    // One that is no other the second time is what the server has, and a list may count its sums in a way of its own.
    server.ListSum("b", 1);
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "b", "b"}));
    for (const char* name : {"a", "b", "cars/c"}) server.ListSum(name, 2);
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "a", "a", "b", "cars/c"}));
    EXPECT_EQ(DownloadAnew(), Names{listFile});
}

TEST_F(AssetListNetworkTest, WhatIsDamagedOnTheDeviceIsFetchedAgain) {
    BundleWriter writer;
    writer.Add("c", "SoundClip", ".ogg", "not packed, so that a changed byte shows only in its sum");
    server.Offer("cars/c", writer.Bytes());
    DownloadAnew();
    std::string damaged = writer.Bytes();
    damaged[damaged.find("changed")] = 'C';
    Store("a", "");                                           // lost with the disk's last words
    Store("b", WareBundle("a", 1));                           // in the place of another
    Store("cars/c", damaged);
    {
        ContentRun run(device.path);
        for (const char* name : {"a", "b"}) EXPECT_FALSE(run.Load<Ware>("{0}", name)) << name;
        EXPECT_FALSE(run.Load<Asset>("cars/{0}", "c"));
        EXPECT_TRUE(AssetListUtility::TakeDiscarded());
    }
    EXPECT_EQ(DownloadAnew(), (Names{listFile, "a", "b", "cars/c"}));
}

TEST_F(AssetListNetworkTest, AKilledGameLeavesNoHalfBundle) {
    BundleWriter writer;
    writer.Add("sound", "SoundClip", ".ogg", std::string(1 << 20, 'x'));
    const std::string large = writer.Bytes();
    for (int i = 10; i < 40; ++i) server.Offer("z" + std::to_string(i), large);
    size_t arrived = 0;
    for (int milliseconds = 100; milliseconds < 400 || (arrived == 0 && milliseconds < 3000); milliseconds += 50) {
        const pid_t game = fork();
        if (game == 0) {
            ContentRun run(device.path);
            Download(run);
            _exit(0);
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);
        for (int i = 10; i < 40; ++i) {
            const std::string stored = Stored("z" + std::to_string(i));
            ASSERT_TRUE(stored == large || stored == "none") << i << " after " << milliseconds << " ms";
            arrived += stored == large ? 1 : 0;
        }
    }
    EXPECT_GT(arrived, 0u);
    DownloadAnew();
    EXPECT_EQ(DownloadAnew(), Names{listFile});
    EXPECT_TRUE(Stored("z39") == large);
}

TEST_F(AssetListNetworkTest, ADownloadThatEndsWithItsSceneLeavesNothingBehind) {
    ContentRun run(device.path);
    server.Spoil("b", {""});
    DownloadUpTo(run, 2);
    for (const auto& root : Scenes().active().roots()) Destroy(root);
    run.Frames(1);
    EXPECT_TRUE(ScreenSettings::isEnabledSleep());
    AssetListNetwork::SaveDownloadProcess();
    EXPECT_EQ(Stored(listFile), "none");
    EXPECT_TRUE(Download(run));
}

TEST_F(AssetListNetworkTest, AFullDiskIsToldAsSuch) {
    ContentRun run(device.path);
    Files::Write(StoredFile("cars"), "in the way of a folder");
    int dialogs = 0;
    AssetListNetwork::diskDialog([&]() -> FrameTask {
        ++dialogs;
        Files::Delete(StoredFile("cars"));
        co_return;
    });
    EXPECT_TRUE(Download(run));
    EXPECT_EQ(dialogs, 1);
    EXPECT_EQ(Stored("cars/c"), WareBundle("cars/c", 1));
    EXPECT_EQ(server.TakeAsked().size(), 4u) << "nothing is fetched a second time";

    const SmallDisk disk(0);
    EXPECT_TRUE(Download(run)) << "nothing is new";
    EXPECT_EQ(dialogs, 1);
}
