/*
 * Sends real requests to servers within the test program and checks what WebRequest makes of the
 * answers. A request is started by a static function and shared with the caller; the tests then
 * run a frame, after which it is expected to be done. Two kinds of failure are kept apart: error()
 * also speaks of HTTP statuses such as 404, while transportError() is filled only when the
 * transfer itself went wrong. The later tests cover redirects, kept connections, certificates and
 * local files.
 */
#include "engine/files/Files.h"
#include "engine/files/FileServices.h"
#include "engine/files/TransferService.h"
#include "engine/files/WebRequest.h"
#include "tests/engine/files/LocalServer.h"
#include "tests/engine/files/TemporaryFolder.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class WebRequestTest : public testing::Test {
protected:
    WebRequestTest() { AddFileServices(engine); }

    Engine engine;
};

} // namespace

static std::string Page(const std::string& status, const std::string& body, size_t announced) {
    // The announced length may differ from the body, which lets a test break off an answer: "half
    // of i" has 9 bytes where 20 are promised. A status may also carry a further header after a
    // line break, as the redirects below do.
    return "HTTP/1.1 " + status + "\r\nContent-Length: " + std::to_string(announced) + "\r\n\r\n" + body;
}

static std::string Page(const std::string& status, const std::string& body) { return Page(status, body, body.size()); }

TEST_F(WebRequestTest, AnswersAndFailures) {
    LocalServer server([](const std::string& request) {
        if (request.starts_with("GET /good")) return Page("200 OK", "\xEF\xBB\xBF峠");
        if (request.starts_with("GET /broken")) return Page("500 Internal Server Error", "sorry");
        if (request.starts_with("GET /cut")) return Page("200 OK", "half of i", 20);
        if (request.starts_with("GET /moved")) return Page("302 Found\r\nLocation: /good", "");
        if (request.starts_with("GET /leak")) return Page("302 Found\r\nLocation: file:///etc/hostname", "");
        return Page("404 Not Found", "");
    });
    struct Case {
        const char* path;
        int status;
        const char* body;
        // Null where the wording is left to the transport; error() then has to repeat
        // transportError().
        const char* error;
        bool transportFails;
    };
    const Case cases[] = {
        {"/good", 200, "\xEF\xBB\xBF峠", "", false},  {"/moved", 200, "\xEF\xBB\xBF峠", "", false},
        {"/broken", 500, "sorry", "HTTP 500", false}, {"/missing name 峠", 404, "", "HTTP 404", false},
        {"/cut", 200, "half of i", nullptr, true},    {"/leak", 302, "", nullptr, true},
    };
    for (const Case& expected : cases) {
        // One path holds a space and a character outside ASCII. It must still reach the server, as
        // a 404 and not a failed transfer is expected for it.
        const auto request = WebRequest::Get(server.address(expected.path));
        EXPECT_FALSE(request->done());
        engine.Frame(1 / 30.);
        ASSERT_TRUE(request->done()) << expected.path;
        EXPECT_EQ(request->status(), expected.status) << expected.path;
        EXPECT_EQ(request->bytes(), expected.body) << expected.path;
        // The redirect to a local file is not followed: its 302 stays as the status and the
        // transfer counts as failed. The redirect to /good is followed and ends with 200.
        EXPECT_EQ(!request->transportError().empty(), expected.transportFails) << expected.path;
        if (expected.error) EXPECT_EQ(request->error(), expected.error);
        else EXPECT_EQ(request->error(), request->transportError());
        // bytes() keeps the three-byte mark at the start of the answer, while text() leaves it
        // out.
        if (expected.status == 200 && !expected.transportFails) EXPECT_EQ(request->text(), "峠");
    }
    // Nothing is expected to listen on port 1, so there is no answer at all and the status stays
    // 0.
    const auto nobody = WebRequest::Get("http://127.0.0.1:1/");
    engine.Frame(1 / 30.);
    EXPECT_EQ(nobody->status(), 0);
    EXPECT_FALSE(nobody->transportError().empty());
}

TEST_F(WebRequestTest, NothingSecureLeaksToAPlainAddress) {
    int heard = 0;
    LocalServer plain([&](const std::string&) {
        ++heard;
        return Page("200 OK", "");
    });
    // A 307 asks the client to repeat the same method with the same body, so following it would
    // send the token unencrypted.
    LocalServer secure([&](const std::string&) { return Page("307 So\r\nLocation: " + plain.address("/"), ""); }, LocalServer::Secure::Yes);
    const TemporaryFolder folder;
    Files::Write(folder.path / "local.pem", secure.certificate());
    // Without this the transfer would fail at the certificate, before the redirect is ever seen,
    // and the test would prove nothing.
    Transfers().Trust(folder.path / "local.pem");
    const auto request = WebRequest::Post("https://localhost:" + std::to_string(secure.port()), "token");
    engine.Frame(1 / 30.);
    EXPECT_FALSE(request->transportError().empty());
    EXPECT_EQ(heard, 0);
}

TEST_F(WebRequestTest, AnswersOfUnknownLengthAreSeenToMove) {
    // No length is announced, so the answer ends when the server hangs up, and moved() is the only
    // sign of progress.
    LocalServer server([](const std::string&) { return "HTTP/1.1 200 So\r\n\r\n" + std::string(100'000, 'x'); });
    const auto request = WebRequest::Get(server.address("/"));
    EXPECT_EQ(request->moved(), 0);
    engine.Frame(1 / 30.);
    EXPECT_EQ(request->bytes().size(), 100'000u);
    EXPECT_GE(request->moved(), 100'000);
}

TEST_F(WebRequestTest, AnEndlessAnswerIsCutOff) {
    // One byte more than allowed is announced, though only a few are sent. The bytes stay empty,
    // unlike those of the broken-off answer in the first test, so the announcement alone is enough
    // to refuse it.
    LocalServer server([](const std::string&) { return Page("200 OK", "so it goes", Transfer::largestAnswer + 1); });
    const auto request = WebRequest::Get(server.address("/"));
    engine.Frame(1 / 30.);
    EXPECT_FALSE(request->transportError().empty());
    EXPECT_EQ(request->bytes(), "");
}

TEST_F(WebRequestTest, WhatIsSentArrives) {
    // Sends the whole request back as the body, so bytes() below shows what went over the wire.
    LocalServer server([](const std::string& request) { return Page("200 OK", request); });
    // A raw body must pass unchanged, with its zero byte and its ampersand.
    const std::string bytes("a\0b&", 4);
    const auto plain = WebRequest::Post(server.address("/save"), bytes, {{"X-Token", "t 1"}, {"Content-Type", "application/json"}});
    const auto form = WebRequest::PostForm(server.address("/form"), {{"name", "峠 &"}, {"n", "1"}});
    const auto upload = WebRequest::PostForm(server.address("/upload"), {{"name", "x"}}, {{"picture", "car.png", bytes, "image/png"}});
    engine.Frame(1 / 30.);

    EXPECT_TRUE(plain->bytes().starts_with("POST /save "));
    EXPECT_TRUE(plain->bytes().ends_with("\r\n\r\n" + bytes));
    EXPECT_NE(plain->bytes().find("X-Token: t 1\r\n"), std::string::npos);
    EXPECT_NE(plain->bytes().find("Content-Type: application/json\r\n"), std::string::npos);
    // In a form the ampersand within a value has to become %26, or it would begin another field.
    EXPECT_TRUE(form->bytes().ends_with("\r\n\r\nname=%E5%B3%A0%20%26&n=1"));
    // The separator between the parts is not fixed here, so only the part itself is looked for.
    EXPECT_NE(upload->bytes().find("name=\"picture\"; filename=\"car.png\"\r\nContent-Type: image/png\r\n\r\n" + bytes), std::string::npos);
}

TEST_F(WebRequestTest, ConnectionsThatCloseWhenTheyAreNeededAreReplaced) {
    static constexpr int most = 6;                            // that are kept
    std::atomic<int> heard = 0;
    LocalServer server([&](const std::string&) {
        // Each answer waits until six requests have been heard, which forces six connections to be
        // open at the same time.
        for (++heard; heard < most;) std::this_thread::yield();                 // each on a connection of its own
        // The first six answers promise to stay open and the seventh does not, so its connection
        // is closed in the ordinary way.
        return Page("200 OK" + std::string(heard > most ? "" : "\r\nConnection: Keep-Alive"), "here");
    });
    std::vector<std::shared_ptr<WebRequest>> requests;
    for (int i = 0; i < most; ++i) requests.push_back(WebRequest::Get(server.address("/")));
    engine.Frame(1 / 30.);
    // The kept connections hang up as soon as this request reaches them. It has to go through on a
    // new one without the caller noticing, although it is a POST.
    const auto late = WebRequest::Post(server.address("/"), "news?");
    engine.Frame(1 / 30.);
    EXPECT_EQ(late->error(), "");
    EXPECT_EQ(late->bytes(), "here");
}

TEST_F(WebRequestTest, LettingGoOfAStalledTransferAbortsIt) {
    LocalServer server([](const std::string&) { return std::string(); });
    auto request = WebRequest::Get(server.address("/"));
    // The answer never comes, so the test asks for arrivals itself instead of running a frame.
    Transfers().WaitForArrivals(0.3);
    Transfers().DeliverArrivals();
    EXPECT_FALSE(request->done());
    EXPECT_EQ(server.abandoned(), 0);
    // Drops the last reference, which has to close the connection; nothing else tells the transfer
    // to stop.
    request.reset();
    // The server notices on its own thread, so it gets up to 100 * 20 milliseconds, 2 seconds in
    // all.
    for (int i = 0; i < 100 && !server.abandoned(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(20));
    EXPECT_EQ(server.abandoned(), 1);
}

TEST_F(WebRequestTest, OnlyTrustedCertificatesForTheRightHost) {
    LocalServer server([](const std::string&) { return Page("200 OK", "secret"); }, LocalServer::Secure::Yes);
    const TemporaryFolder folder;
    Files::Write(folder.path / "local.pem", server.certificate());
    const std::string port = std::to_string(server.port());

    const auto stranger = WebRequest::Get("https://localhost:" + port);
    // This request must be finished before the certificate is trusted, or it might profit from it.
    engine.Frame(1 / 30.);
    Transfers().Trust(folder.path / "local.pem");
    const auto trusted = WebRequest::Get("https://localhost:" + port);
    // Reaches the same server with the same trusted certificate, but under a name that the
    // certificate does not carry.
    const auto otherHost = WebRequest::Get("https://127.0.0.1:" + port);
    engine.Frame(1 / 30.);

    EXPECT_FALSE(stranger->transportError().empty());
    // Nothing of the answer may be handed on when the check of the certificate fails.
    EXPECT_EQ(stranger->bytes(), "");
    EXPECT_EQ(trusted->error(), "");
    EXPECT_EQ(trusted->bytes(), "secret");
    EXPECT_FALSE(otherHost->transportError().empty());
    EXPECT_EQ(otherHost->bytes(), "");
}

TEST_F(WebRequestTest, LocalFilesByAnySpelling) {
    const TemporaryFolder folder;
    // The name holds characters that have a meaning in addresses: a space, a percent sign, a hash
    // and a question mark.
    const std::string path = folder.path / "峠 100% #1?.txt";
    Files::Write(path, "found");
    // The path begins with a slash of its own, so the spellings have three, four and five slashes.
    for (const std::string start : {"file://", "file:///", "file:////"}) {
        const auto request = WebRequest::Get(start + path);
        engine.Frame(1 / 30.);
        EXPECT_EQ(request->error(), "") << start;
        EXPECT_EQ(request->bytes(), "found") << start;
    }
    // The same name in escaped form, where %25 is the percent sign, %23 the hash and %3F the
    // question mark; it must lead to the same file as the raw one.
    const auto escaped = WebRequest::Get("file://" + folder.path.string() + "/%E5%B3%A0%20100%25%20%231%3F.txt");
    const auto missing = WebRequest::Get("file:///" + path + "x");
    engine.Frame(1 / 30.);
    EXPECT_EQ(escaped->bytes(), "found");
    // There is no HTTP status for a local file, so one that is missing is reported as a failed
    // transfer.
    EXPECT_FALSE(missing->transportError().empty());
}
