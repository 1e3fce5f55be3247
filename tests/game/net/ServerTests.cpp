#include "engine/data/JsonNode.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/files/TransferWorker.h"
#include "game/assets/AssetListNetwork.h"
#include "game/net/Api_GetInfomation.h"
#include "game/net/Api_Start.h"
#include "game/net/ApiData.h"
#include "game/net/InfomationUtility.h"
#include "server/Identity.h"
#include "tests/engine/files/SmallDisk.h"
#include "tests/game/net/ServerRun.h"
#include <chrono>
#include <openssl/pem.h>

TEST(IdentityTest, IsKeptUntilItIsDamaged) {
    const TemporaryFolder folder;
    const server::Identity files = server::ProvideIdentity(folder.path / "server");
    const std::string key = Files::Read(files.key);
    using std::filesystem::perms;
    EXPECT_EQ(std::filesystem::status(files.key).permissions(), perms::owner_read | perms::owner_write);

    server::ProvideIdentity(folder.path / "server");
    EXPECT_EQ(Files::Read(files.key), key);

    Files::Write(files.certificate, "half a certif");
    server::ProvideIdentity(folder.path / "server");
    EXPECT_NE(Files::Read(files.key), key);
}

TEST(IdentityTest, HoldsWhateverTheClockShows) {
    const TemporaryFolder folder;
    const server::Identity files = server::ProvideIdentity(folder.path);
    for (const auto& file : {files.authority, files.certificate}) {
        const std::unique_ptr<BIO, decltype(&BIO_free)> text(BIO_new_file(file.c_str(), "r"), &BIO_free);
        const std::unique_ptr<X509, decltype(&X509_free)> certificate(PEM_read_bio_X509(text.get(), nullptr, nullptr, nullptr), &X509_free);
        ASSERT_TRUE(certificate);
        for (time_t year : {1, 30, 56, 100, 500}) {
            time_t then = year * 365 * 24 * 60 * 60;
            EXPECT_LT(X509_cmp_time(X509_get0_notBefore(certificate.get()), &then), 0) << 1970 + year;
            EXPECT_GT(X509_cmp_time(X509_get0_notAfter(certificate.get()), &then), 0) << 1970 + year;
        }
    }
}

TEST_F(ServerTest, TakesNoMoreThanARequestNeeds) {
    EXPECT_EQ(Finish(WebRequest::Post(servers.apiAddress() + "start.php", std::string(2 << 20, ' ')))->status(), 413);
    EXPECT_EQ(Finish(WebRequest::Post(servers.apiAddress() + "start.php", "{}"))->status(), 200);
}

TEST_F(ServerTest, HandsOutBundlesAndNothingElse) {
    EXPECT_EQ(Finish(WebRequest::Get(addressOf("/assets/Android/cars/one")))->text(), "a bundle");
    for (const char* path : {"/assets/Android/../../secret", "/assets/Android/%2e%2e/%2e%2e/secret", "/assets/Android//../../secret",
                             "/assets/Android/..%2f..%2fsecret", "/assets/secret", "/secret", "/"}) {
        const auto answer = Finish(WebRequest::Get(addressOf(path)));
        EXPECT_EQ(answer->status(), 404) << path;
        EXPECT_EQ(answer->text().find("business"), std::string::npos) << path;
    }
    EXPECT_EQ(Finish(WebRequest::Get(servers.contactPage()))->text(), "help");
}

// Whoever had to wait for another's connection to close would do so for a second, many times in each download.
TEST_F(ServerTest, HasAnAnswerLeftWhileTheGameKeepsAllItsConnections) {
    server::GameServer& server = *servers.own();
    server.manner(server::GameServer::Manner::Silent);
    std::vector<std::shared_ptr<WebRequest>> requests(AssetListNetwork::transfersAhead);
    for (auto& request : requests) request = WebRequest::Post(servers.apiAddress() + "start.php", "{}");
    constexpr int connections = 6;                            // the game opens no more to one host
    for (int i = 0; i < 2000 && server.requestCount() < connections; ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    ASSERT_EQ(server.requestCount(), connections);

    TransferWorker another;
    const auto bundle = std::make_shared<Transfer>();
    bundle->address = addressOf("/assets/Android/cars/one");
    bundle->certificates = server.authority();
    another.Start(bundle);
    another.WaitFor(*bundle, bundle->started + std::chrono::seconds(20));
    ASSERT_TRUE(bundle->finished);
    EXPECT_EQ(bundle->answer, "a bundle");
}

TEST_F(ServerTest, LetsTheGameInAndTellsWhereTheContentIs) {
    Api_Start start(Api_Start::LoginType::Login);
    EXPECT_EQ(start.status(), ApiResultStatus::Unexecuted);
    ASSERT_TRUE(Finish(start.communicate()));
    EXPECT_EQ(start.status(), ApiResultStatus::Success);
    EXPECT_TRUE(start.isSuccess());
    EXPECT_FALSE(ApiData::sessionToken().empty());
    EXPECT_EQ(ApiData::loginToken(), "");                     // not asked to be kept
    EXPECT_EQ(Finish(WebRequest::Get(start.assetAdress() + "/Android/cars/one"))->text(), "a bundle");

    ApiData::loginFlag(true);
    Api_Start again(Api_Start::LoginType::Login);
    ASSERT_TRUE(Finish(again.communicate()));
    EXPECT_EQ(ApiData::loginToken().size(), 40);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(device.path))
        if (entry.is_regular_file()) EXPECT_EQ(Files::Read(entry.path()).find(ApiData::loginToken()), std::string::npos) << entry.path();
}

TEST_F(ServerTest, BodiesHaveTheirMembersInOrder) {
    ThisDevice().applicationVersion = "1.\x01\"2";
    const std::string body = Api_Start(Api_Start::LoginType::Login).GetBody();
    EXPECT_TRUE(body.starts_with(R"({"api_version":"01.00", "app_version":"1.\u0001\"2", "build_version":)")) << body;
    EXPECT_TRUE(body.ends_with(R"("login_type":"2"})")) << body;
    EXPECT_EQ(Api_GetInfomation().GetBody(), R"({"api_version":"01.00", "logint_token":"", "language_id":"1"})");
}

TEST_F(ServerTest, NoticesArriveOnce) {
    const auto fetch = [this] {
        Api_GetInfomation request;
        ASSERT_TRUE(Finish(request.communicate()));
    };
    fetch();
    auto notices = InfomationUtility::LoadInfomationCaches();
    ASSERT_EQ(notices.size(), 2);
    EXPECT_EQ(notices[0].id, "20240105_old");
    EXPECT_EQ(notices[0].type, InfomationType::Event);
    EXPECT_EQ(notices[0].message, "一行目\n二行目");
    EXPECT_EQ(InfomationUtility::TryGetLastUpdateDate(), DateTime(2024, 2, 1, 10));
    EXPECT_NE(Api_GetInfomation().GetBody().find(R"("last_update_date":"2024-02-01 10:00:00")"), std::string::npos);

    notices[0].OnReaded();
    MuteLog(true);
    {
        const SmallDisk disk(0);
        InfomationUtility::OverrideInfomationCache(notices[0]);         // whoever reads it is not sent to the title for that
    }
    MuteLog(false);
    EXPECT_TRUE(InfomationUtility::LoadInfomationCaches()[0].isNew);
    InfomationUtility::OverrideInfomationCache(notices[0]);
    InfomationUtility::RemoveInfomationCaches({"20240201_new"});
    fetch();                                                  // the server has nothing newer
    notices = InfomationUtility::LoadInfomationCaches();
    ASSERT_EQ(notices.size(), 1);
    EXPECT_FALSE(notices[0].isNew);
}

TEST_F(ServerTest, AnswersThatWouldLeadAstrayAreNone) {
    struct StartAnswer : Api_Start {
        using Api_Start::Api_Start, Api_Start::SetResponse;
    } start{Api_Start::LoginType::FirstRun};
    EXPECT_ANY_THROW(start.SetResponse(JsonNode::Parse(R"({"session_token":"S"})")));
    EXPECT_EQ(start.assetAdress(), "");

    struct NoticeAnswer : Api_GetInfomation {
        using Api_GetInfomation::SetResponse;
    } notices;
    notices.SetResponse(JsonNode::Parse(R"({"update_date":"2999-01-01 00:00:00", "infomation_status":[]})"));
    EXPECT_LE(*InfomationUtility::TryGetLastUpdateDate(), DateTime::Now());
}

TEST_F(ServerTest, NoticesCannotNameOtherFiles) {
    std::vector<InfomationItem> items;
    for (const char* id : {"../../outside", "/tmp/outside", "UpdateDate", "", "a b", "fine_1-2"})
        items.emplace_back(id, "title", DateTime(2024, 1, 1), InfomationType::News, "text");
    InfomationUtility::AddOrIgnoreInfomationCaches(items);
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(device.path / "InfomationCaches"))
        count += entry.is_regular_file();
    EXPECT_EQ(count, 1);
    EXPECT_EQ(InfomationUtility::LoadInfomationCaches().at(0).id, "fine_1-2");
}

TEST(ServerSettingsTest, OtherServersHaveToBeSecure) {
    const auto read = [](const std::string& settings, bool isUsed = false) {
        const ServerContent files("// a remark\n{\"server\": \"\", \"contactPage\": \"https://else.example/help\"}");
        const TemporaryFolder device;
        Files::Write(device.path / "settings.json", settings);
        FullEngine engine({.data = files.content(), .store = device.path});
        if (isUsed) EXPECT_FALSE(engine.Add<GameServers>().own());
        return ServerSettings::Read();
    };
    const ServerSettings settings = read(R"({"server": "https://game.example/api"})", true);
    EXPECT_EQ(settings.server, "https://game.example/api/");
    EXPECT_EQ(settings.maintenancePage, "https://game.example/maintenance/");
    EXPECT_EQ(settings.contactPage, "https://else.example/help");
    EXPECT_THROW(read(R"({"server": "http://game.example/api"})"), std::runtime_error);
    EXPECT_THROW(read("{"), std::runtime_error);
}
