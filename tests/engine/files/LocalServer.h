#pragma once
#include <atomic>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

/// Answers each request with the bytes its function returns, then hangs up; to an empty answer it says nothing and waits
/// until the other side hangs up. An answer that promises `Keep-Alive` lies: it hangs up when the next request comes.
/// Listens on this machine alone.
class LocalServer {
public:
    using Answer = std::function<std::string(const std::string& request)>;
    enum class Secure { No, Yes };

    explicit LocalServer(Answer answer, Secure secure = Secure::No);
    ~LocalServer();

    int port() const { return m_Port; }
    std::string address(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(m_Port) + path; }
    /// For the name `localhost`, signed by itself.
    const std::string& certificate() const { return m_Certificate; }
    int abandoned() const { return m_Abandoned; }             // times the other side hung up while waiting

private:
    void Listen();
    void Serve(int connection);
    void MakeCertificate();

    Answer m_Answer;
    std::string m_Certificate;
    struct ssl_ctx_st* m_Security = nullptr;
    int m_Listener = -1;
    int m_Port = 0;
    std::atomic<bool> m_Ending = false;
    std::atomic<int> m_Abandoned = 0;
    std::vector<std::thread> m_Connections;
    std::thread m_Thread;
};
