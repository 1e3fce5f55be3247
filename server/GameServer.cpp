#include "server/GameServer.h"
#include "engine/files/Ciphers.h"
#include "engine/values/Text.h"
#include "server/Identity.h"
#include "server/Notices.h"

#include <condition_variable>
#include <httplib.h>

namespace server {

using engine::JsonNode;

static constexpr const char* thisMachine = "127.0.0.1";
static constexpr int threads = 8;                             // each stays with one connection, and the game opens six

/// One port with the threads that answer on it.
class GameServer::Listener {
public:
    explicit Listener(std::unique_ptr<httplib::Server> server) : m_Server(std::move(server)) {
        m_Server->new_task_queue = [] { return new httplib::ThreadPool(threads); };
        m_Server->set_keep_alive_max_count(100'000);          // requests: a download is one long talk
        m_Server->set_keep_alive_timeout(1);                  // seconds: it ends no sooner than its connections
        m_Server->set_payload_max_length(1 << 20);
        m_Server->set_tcp_nodelay(true);                      // else each answer waits for the one before to be confirmed
        m_Port = m_Server->bind_to_any_port(thisMachine);
        if (m_Port <= 0) throw std::runtime_error("The game's own server finds no free port.");
        m_Thread = std::thread([this] { m_Server->listen_after_bind(); });
        while (!m_Server->is_running()) std::this_thread::yield();              // before that, it could not be stopped
    }
    ~Listener() {
        m_Server->stop();
        m_Thread.join();
    }
    std::string address(const std::string& scheme) const { return scheme + "://" + thisMachine + ":" + std::to_string(m_Port); }

private:
    std::unique_ptr<httplib::Server> m_Server;
    int m_Port;
    std::thread m_Thread;
};

// --- answers --------------------------------------------------------------------------------------------------------

struct GameServer::Answers {
    explicit Answers(const ServerFolders& folders) : identity(ProvideIdentity(folders.identity)), notices(folders.notices) {}

    void Start(const httplib::Request& request, httplib::Response& response);
    void GetInfomation(const httplib::Request& request, httplib::Response& response);
    /// True: this request is done for.
    bool Misbehaves(httplib::Response& response);
    void Send(JsonNode answer, httplib::Response& response);

    const Identity identity;
    const Notices notices;
    std::atomic<int> requestCount = 0;
    std::atomic<int> errorCode = 0;

    std::mutex mutex;                                         // guards what follows
    std::condition_variable changed;
    Manner manner = Manner::Sound;
};

static std::string NewToken() { return engine::ToHex(engine::Ciphers::RandomBytes(20)); }

void GameServer::Answers::Start(const httplib::Request& request, httplib::Response& response) {
    JsonNode answer;
    answer.Set("session_token", NewToken());
    answer.Set("login_token", NewToken());
    answer.Set("asset_address", request.get_header_value("Host") + "/assets");
    Send(std::move(answer), response);
}

void GameServer::Answers::GetInfomation(const httplib::Request& request, httplib::Response& response) {
    Send(notices.Since(JsonNode::ParseObject(request.body)["last_update_date"].asText()), response);
}

void GameServer::Answers::Send(JsonNode answer, httplib::Response& response) {
    const std::lock_guard lock(mutex);
    const int code = errorCode;
    answer.Set("result_status", code == 0 && manner == Manner::Sound ? 1 : 0);
    answer.Set("error_code", code);
    response.set_content(answer.Text(), "application/json");
}

bool GameServer::Answers::Misbehaves(httplib::Response& response) {
    std::unique_lock lock(mutex);
    changed.wait(lock, [this] { return manner != Manner::Silent; });
    const auto breakOff = [](size_t, size_t, httplib::DataSink&) { return false; };
    if (manner == Manner::HangsUp) response.set_content_provider(100, "application/json", breakOff);
    if (manner == Manner::Garbage) response.set_content("<html>Please log in to this network.</html>", "text/html");
    return manner == Manner::HangsUp || manner == Manner::Garbage;
}

// --- the server -----------------------------------------------------------------------------------------------------

GameServer::GameServer(const ServerFolders& folders) : m_Answers(std::make_unique<Answers>(folders)) {
    Answers& answers = *m_Answers;
    const auto answerWith = [&answers](void (Answers::*answer)(const httplib::Request&, httplib::Response&)) {
        return [&answers, answer](const httplib::Request& request, httplib::Response& response) {
            ++answers.requestCount;
            if (!answers.Misbehaves(response)) (answers.*answer)(request, response);
        };
    };
    auto secure = std::make_unique<httplib::SSLServer>(answers.identity.certificate.c_str(), answers.identity.key.c_str());
    secure->Post("/api/start.php", answerWith(&Answers::Start));
    secure->Post("/api/get_infomation.php", answerWith(&Answers::GetInfomation));
    secure->set_mount_point("/assets", folders.bundles);
    m_Secure = std::make_unique<Listener>(std::move(secure));

    auto plain = std::make_unique<httplib::Server>();
    plain->set_mount_point("/", folders.pages);
    m_Plain = std::make_unique<Listener>(std::move(plain));
}

GameServer::~GameServer() { manner(Manner::Sound); }          // wakes those that keep silent

std::string GameServer::apiAddress() const { return m_Secure->address("https") + "/api/"; }
std::string GameServer::pageAddress() const { return m_Plain->address("http") + "/"; }
const std::filesystem::path& GameServer::authority() const { return m_Answers->identity.authority; }

void GameServer::manner(Manner manner) {
    const std::lock_guard lock(m_Answers->mutex);
    m_Answers->manner = manner;
    m_Answers->changed.notify_all();
}
void GameServer::errorCode(int code) { m_Answers->errorCode = code; }
int GameServer::requestCount() const { return m_Answers->requestCount; }

} // namespace server
