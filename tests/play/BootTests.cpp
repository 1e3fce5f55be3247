#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "game/assets/AssetListNetwork.h"
#include "game/flow/ScreenTransition.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/net/ApiData.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/net/boot/MenuGUIDownloadAssets.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/driver/StageSceneLoader.h"
#include "game/ui/screens/Menu_Tap_Effect.h"
#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include <csignal>
#include <gtest/gtest.h>
#include <sys/wait.h>

static constexpr const char* communicationError = "通信エラーが発生しました";

/// Until the server has let the game in and the bundles are compared.
static void WaitForDownload(GameRun& game) {
    game.player.WaitFor([] { return AssetListNetwork::isLoadedDownloadCount(); }, GameRun::patience, "the download");
}

TEST(BootTest, NewPlayersComeIntoTheMenuAndFindTheirGameAgain) {
    const TemporaryFolder device;
    {
        GameRun game(device.path);
        std::string log;
        game.engine.onLog.Add([&log](const LogEntry& entry) { log += entry.text + entry.trace; });
        game.ReachMenu();
        ASSERT_FALSE(ApiData::sessionToken().empty());
        EXPECT_EQ(log.find(ApiData::sessionToken()), std::string::npos);
        StatusDataBase::current()->playerState.name("ハヤテ");
        game.engine.Quit();
        game.player.Frames(2);
    }
    GameRun game(device.path);
    game.ReachTitle();
    EXPECT_EQ(AssetListNetwork::GetDownloadCount().max, 0);   // everything was there
    game.player.Tap("Title/GoMenu");
    game.Arrive<MenuGUIRoot>();                               // no terms, no name
    EXPECT_TRUE(Find<Menu_Tap_Effect>()) << "touches leave no spark";
    EXPECT_EQ(StatusDataBase::current()->playerState.name(), "ハヤテ");
}

TEST(BootTest, WithNothingToDownloadOnePictureLeadsToTheTitle) {
    { GameRun(GameRun::DeviceWithContent()).ReachTitle(); }
    GameRun game(GameRun::DeviceWithContent());
    game.PassSplash();
    const auto cover = Find<MenuGUI_LoadingScreen>();
    game.player.WaitFor([&] { return cover->isCovering(); });
    for (; !Find<MenuGUI_Title>(); game.player.Frames(1)) ASSERT_TRUE(cover->isCovering()) << "the download is seen";
    game.Arrive<MenuGUI_Title>();
}

TEST(BootTest, SlowMachinesShowHowFarTheyAre) {
    { GameRun(GameRun::DeviceWithContent()).ReachTitle(); }
    GameRun game(GameRun::DeviceWithContent());
    game.PassSplash();
    const auto cover = Find<MenuGUI_LoadingScreen>();
    bool isSeen = false;
    for (Pilot player(game.engine, 0.5); !Find<MenuGUI_Title>(); player.Frames(1))      // seconds a picture
        isSeen = isSeen || (Find<MenuGUIDownloadAssets>() && !cover->isCovering());
    EXPECT_TRUE(isSeen);
}

TEST(BootTest, EachFailureOfTheServerIsToldAndOvercome) {
    const TemporaryFolder device;
    GameRun game(device.path);
    game.server().errorCode(2);
    game.PassSplash();
    for (const int code : {3, 4, 5, 6, 7, 10, 11, 15, 20, 110, 999}) {
        game.Answer(communicationError);
        game.server().errorCode(code);
    }
    for (const auto manner : {GameServer::Manner::HangsUp, GameServer::Manner::Garbage, GameServer::Manner::Refuses}) {
        game.Answer(communicationError);
        game.server().errorCode(0);
        game.server().manner(manner);
    }
    EXPECT_FALSE(AssetListNetwork::isLoadedDownloadCount());
    game.Answer(communicationError);
    game.server().manner(GameServer::Manner::Sound);
    if (!game.message().empty()) game.Answer(communicationError);
    WaitForDownload(game);
}

TEST(BootTest, ASilentServerIsAskedSixTimesBeforeThePlayerHearsOfIt) {
    const TemporaryFolder device;
    GameRun game(device.path, Wait::Never);
    const auto waitFor = [&game](const std::function<bool()>& isThere, std::string_view what) {
        game.player.WaitFor([&isThere] {
            if (isThere()) return true;
            std::this_thread::sleep_for(std::chrono::milliseconds(1));          // frames wait for nobody here
            return false;
        }, GameRun::patience, what);
    };
    game.server().manner(GameServer::Manner::Silent);
    waitFor([] { return Find<MenuGUI_Splash>() && !ScreenTransition::isChanging(); }, "the splash");
    game.PassSplash();
    waitFor([] { return bool(Find<MenuGUIDownloadAssets>()); }, "the download");
    const double began = Time().sinceStart();
    game.player.Wait(6 * 30 - 15);
    EXPECT_EQ(game.message(), "");
    waitFor([&] { return game.message().starts_with(communicationError); }, "the message");
    EXPECT_NEAR(Time().sinceStart() - began, 6 * 30, 15);
    game.Answer(communicationError);
    game.server().manner(GameServer::Manner::Sound);
    waitFor([] { return AssetListNetwork::isLoadedDownloadCount(); }, "an answer");
}

TEST(BootTest, MaintenanceIsAnnouncedForAsLongAsItLasts) {
    const TemporaryFolder device;
    GameRun game(device.path);
    game.server().errorCode(1);
    game.PassSplash();
    for (const size_t pages : {1, 2}) {
        game.Answer("メンテナンス中です");
        EXPECT_EQ(ThisDevice().openedPages().size(), pages);
    }
    EXPECT_TRUE(ThisDevice().openedPages().front().ends_with("/maintenance/"));
    EXPECT_EQ(game.server().requestCount(), 1);
}

TEST(BootTest, NewContentLeadsBackToTheDownload) {
    const TemporaryFolder device;
    GameRun game(device.path);
    game.server().errorCode(8);
    game.PassSplash().Answer("新しいダウンロード");
    game.server().errorCode(0);
    WaitForDownload(game);
    EXPECT_EQ(game.message(), "");
}

/// Kills the game in the middle, after so many bundles.
static void DownloadAndDie(const std::filesystem::path& device, int bundles) {
    const pid_t child = fork();
    if (child == 0) {
        GameRun game(device);
        game.PassSplash();
        game.player.WaitFor([=] { return AssetListNetwork::GetDownloadCount().current > bundles; }, GameRun::patience, "bundles");
        std::raise(SIGKILL);
    }
    int status = 0;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL);
}

TEST(BootTest, AKilledDownloadGoesOnWhereItWas) {
    const TemporaryFolder device;
    for (const int bundles : {0, 100, 150}) DownloadAndDie(device.path, bundles);

    GameRun game(device.path);
    game.PassSplash();
    WaitForDownload(game);
    const int left = AssetListNetwork::GetDownloadCount().max;
    game.Arrive<MenuGUI_Title>();
    int all = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(device.path / "AssetBundles")) all += entry.is_regular_file();
    EXPECT_LE(left, all - 93 - 124);                          // what arrived is noted after every 31 bundles
}

TEST(BootTest, DamagedRowsAreHereAgainBeforeTheTitle) {
    const std::filesystem::path& device = GameRun::DeviceWithContent();
    { GameRun(device).ReachTitle(); }
    const std::filesystem::path rows = device / "AssetBundles/Android/masterdatas";
    std::string bytes = Files::Read(rows / "car_00000001");
    bytes[bytes.size() / 2] ^= 1;
    Files::Write(rows / "car_00000001", bytes);
    Files::Write(rows / "age_00000002", Files::Read(rows / "age_00000001"));
    Files::Write(rows / "stg_b_00000001", "");

    GameRun game(device);
    game.ReachTitle();
    EXPECT_EQ(game.message(), "");
    EXPECT_TRUE(MasterDataManager::cars().Exist("CAR_00000001"));
    EXPECT_TRUE(MasterDataManager::agents().Exist("AGE_00000002"));
    EXPECT_TRUE(MasterDataManager::stageParents().Exist("STG_B_00000001"));
}

TEST(BootTest, ADamagedCourseIsHereAgainForTheNextTry) {
    constexpr const char* battle = "STG_A_00000001_01";
    GameRun game(GameRun::DeviceWithContent());
    game.ReachMenu();
    Files::Write(GameRun::DeviceWithContent() / "AssetBundles/Android/fields/maps/ferris_wheel", "");
    ServerSaveData& save = *StatusDataBase::current();
    const int fuel = save.playerState.Stamina(), price = 3;
    MainManagements::GetCurrentDatas()->paidStamina = price;
    save.playerState.Stamina(fuel - price);
    save.pvAIState.challengingPlayCount(1);
    RacePlay play(game.player);
    play.Choose(battle);
    game.Arrive<MenuGUI_Title>();
    EXPECT_EQ(save.playerState.Stamina(), fuel) << "nobody has raced for it";
    EXPECT_EQ(save.pvAIState.challengingPlayCount(), 2);
    game.player.Tap("Title/GoMenu");
    game.Arrive<MenuGUIRoot>();

    for (const bool isRaceThere : {false, true}) {
        save.playerState.Stamina(fuel - price);
        play.Choose(battle);
        if (isRaceThere) game.player.WaitFor<LevelGameManager>();
        else game.player.WaitFor<StageSceneLoader>();
        MuteLog(true);
        Log(LogKind::Exception, "a failure on the way to the race");
        game.Arrive<MenuGUI_Title>();
        MuteLog(false);
        EXPECT_EQ(save.playerState.Stamina(), fuel) << (isRaceThere ? "below the cover" : "while the course is loaded");
        game.player.Tap("Title/GoMenu");
        game.Arrive<MenuGUIRoot>();
    }
    save.playerState.Stamina(fuel - price);
    play.Enter(battle);
    game.player.Wait(1);
    ScreenTransition::LoadScene("Title");
    game.Arrive<MenuGUI_Title>();
    EXPECT_EQ(save.playerState.Stamina(), fuel - price) << "who has raced has paid";
}
