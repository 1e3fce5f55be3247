/*
 * Runs the game's network code against a server inside the test: signatures, ciphers, the login
 * test, single exchanges and the evolution of an agent. The fixture writes the server's address
 * and the keys into the settings file and only then adds GameServers. A test sets answer before it
 * sends, and the server's handler leaves the request in asked for the checks that follow.
 */
#include "engine/files/Ciphers.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/files/WebRequest.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/AgentMasters.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/net/Communicator.h"
#include "game/net/ExecuteEvolutionAgent.h"
#include "game/net/ServerSettings.h"
#include "game/net/TextCiphers.h"
#include "tests/engine/files/LocalServer.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

namespace {

std::string Page(const std::string& text) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(text.size()) + "\r\n\r\n" + text;
}

/// A device whose settings name a server that runs within the test.
class DevelopmentTest : public testing::Test {
protected:
    void SetUp() override {
        Use(R"("signingKey": "0123456789abcdefghijklmnopqrstuv", "testKey": "sixteen letters!", "testStart": "1234567890123456",
        "testSource": "ab12", "cryptKey": "0123456789abcdefghijklmnopqrstuv", "cryptStart": "vutsrqponmlkjihgfedcba9876543210")");
    }
    // The argument is pasted into the JSON as it is, so it has to be a list of members with commas
    // between them and no braces.
    void Use(const std::string& settings) {
        Files::Write(PersistentFolder() / "settings.json", R"({"development": {"server": ")" + server.address("") +
                                                               R"(", "evolutionServer": ")" + server.address("") + "\", " + settings +
                                                               "}}");
        world.engine.Add<GameServers>();
    }

    std::string asked, answer;                                // the last request as it came; an empty answer waits
    LocalServer server{[this](const std::string& request) {
        asked = request;
        return answer.empty() ? "" : Page(answer);
    }};
    // Declared last and so destroyed first, while the server and the strings its handler uses
    // still exist.
    GameWorld world;
};

} // namespace

TEST_F(DevelopmentTest, SignaturesCoverAllButThePath) {
    using enum Communicator::RequestMethod;
    // The parameters are signed in the order of their names and without the zero byte at the end
    // of a, so they read a=1&b=2 before escaping.
    Communicator::Parameters data{{"b", "2"}, {"a", std::string("1\0", 2)}};
    const std::string signature = Communicator::CreateSignature(POST, data);
    EXPECT_EQ(signature, Communicator::Sha256("POST&" + Ciphers::PercentEscape(server.address("")) + "&a%3D1%26b%3D2",
                                              "0123456789abcdefghijklmnopqrstuv"));
    EXPECT_EQ(signature.size(), 64u);
    // The signature travels among the parameters, so the check has to leave it out when it signs
    // the rest again.
    data["signature"] = signature;
    EXPECT_TRUE(Communicator::CheckSignature(POST, data));
    EXPECT_FALSE(Communicator::CheckSignature(GET, data));
    data["b"] = "3";
    EXPECT_FALSE(Communicator::CheckSignature(POST, data));
    data.erase("signature");
    EXPECT_FALSE(Communicator::CheckSignature(POST, data));
}

TEST_F(DevelopmentTest, TextsComeBackFromTheirCiphers) {
    const OpenSslAES128 aes("sixteen letters!");
    // This cipher carries ASCII only; the character beyond it comes back as one question mark.
    EXPECT_EQ(aes.Decryptor(aes.Encryptor("Night 宵!")), "Night ?!");
    // Text is filled up with zeros to 32 bytes, and they stay on: two characters of 3 bytes make
    // 6, and 26 zeros follow. A full block gets no more.
    EXPECT_EQ(Crypt::Decrypt(Crypt::Encrypt("宵峠")), "宵峠" + std::string(26, '\0'));
    const std::string block(32, 'x');
    EXPECT_EQ(Crypt::Decrypt(Crypt::Encrypt(block)), block);
    EXPECT_THROW(aes.Decryptor("nonsense"), std::exception);
}

TEST_F(DevelopmentTest, TheTestDecryptsWhatTheServerSays) {
    std::string heard;
    const auto ask = [&](const std::string& says) {
        heard.clear();
        answer = says;
        EXPECT_TRUE(world.Finish(Communicator::LoginTest([&heard](const std::string& content) { heard = content; })));
    };
    ask(R"({"content": ")" + OpenSslAES128("sixteen letters!").Encryptor("welcome") + "\"}");
    EXPECT_EQ(heard, "welcome");
    EXPECT_TRUE(asked.starts_with("POST /start ")) << asked;
    EXPECT_TRUE(asked.ends_with("source=ab12")) << asked;
    // Not JSON, not an object, no content, and content that can't be decrypted: the call still has
    // to end, with nothing heard.
    for (const char* nonsense : {"nothing", "[]", "{}", R"({"content": "abcd"})"}) {
        ask(nonsense);
        EXPECT_EQ(heard, "") << nonsense;
    }
}

TEST(DevelopmentSettings, NothingWorksWithoutSecretsOfItsOwn) {
    // No settings are written here, though GameServers is there, so each call must refuse to work
    // instead of falling back on some key.
    GameWorld world;
    world.engine.Add<GameServers>();
    EXPECT_THROW(Communicator::CreateSignature(Communicator::RequestMethod::GET, {}), std::runtime_error);
    EXPECT_THROW(OpenSslAES128("sixteen letters!"), std::runtime_error);
    EXPECT_THROW(Crypt::Encrypt("text"), std::runtime_error);
    EXPECT_THROW(NewObject("Evolution")->Add<ExecuteEvolutionAgent>()->RunStart(), std::runtime_error);
}

TEST_F(DevelopmentTest, AClientTellsHowItsExchangeEnded) {
    const Ref<GameUIBehaviour> host = NewObject("Host")->Add<ExecuteEvolutionAgent>();
    MainManagements::GetCurrentDatas()->session_id = "S";
    MainManagements::GetCurrentDatas()->token = "T";
    MainManagements::GetCurrentDatas()->unique_id = "U";
    const auto run = [&](const std::string& address, const std::function<void(WWWClient&)>& fill, float timeout = -1) {
        std::string end;
        WWWClient client(host, address);
        client.Timeout = timeout;
        client.OnDone = [&end](const auto& request) { end = "done " + request->text(); };
        client.OnFail = [&end](const auto&) { end = "failed"; };
        client.OnDisposed = [&end] { end = "given up"; };
        fill(client);
        // Giving up before the request must not call OnDisposed, or end would be filled at once
        // and the wait would stop at "given up".
        client.Dispose();                                     // nothing runs yet
        client.Request();
        world.player.WaitFor([&end] { return !end.empty(); }, 10, "the end of the exchange");
        return end;
    };
    answer = "hello";
    EXPECT_EQ(run(server.address("/a"), [](WWWClient&) {}), "done hello");
    EXPECT_TRUE(asked.starts_with("GET /a ")) << asked;
    EXPECT_EQ(run(server.address("/a"), [](WWWClient& client) { client.AddData("x", "1 2"); }), "done hello");
    EXPECT_TRUE(asked.ends_with("x=1%202&session_id=S&token=T&unique_id=U")) << asked;
    EXPECT_EQ(run(server.address("/a"), [](WWWClient& client) { client.AddBinaryData("file", "bytes"); }), "done hello");
    EXPECT_NE(asked.find("multipart/form-data"), std::string::npos) << asked;

    // The host has to be compared as a whole: the second only begins with localhost, and in the
    // third localhost is a user name before the real host.
    for (const char* open : {"http://example.com/", "http://localhost.example.com/", "http://localhost@example.com/"})
        EXPECT_EQ(run(open, [](WWWClient& client) { client.AddData("x", "1"); }), "failed") << open;
    answer.clear();
    EXPECT_EQ(run(server.address("/a"), [](WWWClient&) {}, 1), "given up");
}

TEST_F(DevelopmentTest, AnAgentEvolvesWhollyOrNotAtAll) {
    const auto evolution = NewObject("Evolution")->Add<ExecuteEvolutionAgent>();
    evolution->set(evolution);
    const auto agent = GameWorld::save().agentState[0];
    MainManagements::GetCurrentDatas()->currentSelectingSynthesizeTarget = agent->id();
    agent->exp(10);
    agent->level(2);
    const auto run = [&](const std::string& says) {
        answer = says;
        evolution->RunStart({{"unit", "1"}});
        world.player.Wait(0.5);
    };
    // In the third answer Exp is fine and level is not, so both have to be read before either is
    // stored. A negative Exp is refused too.
    for (const char* nonsense : {"no", "{}", R"({"data": {"Exp": "5", "level": "x"}})", R"({"data": {"Exp": "-5", "level": "3"}})"}) {
        run(nonsense);
        EXPECT_EQ(agent->exp(), 10) << nonsense;
    }
    // Exp is added, 10 + 5 = 15, whereas level is set and, further down, held to the agent's
    // maximum.
    run(R"({"data": {"Exp": "5", "level": "3"}})");
    EXPECT_EQ(agent->exp(), 15);
    EXPECT_EQ(agent->level(), 3);
    run(R"({"data": {"Exp": "0", "level": "99999"}})");
    EXPECT_EQ(agent->level(), agent->GetMaster()->maxLevel());
}
