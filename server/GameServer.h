#pragma once
#include <filesystem>
#include <memory>
#include <string>

namespace server {

/// Where the server finds what it hands out, and where it keeps its own.
struct ServerFolders {
    std::filesystem::path bundles;                            // downloaded content: nothing outside is ever read
    std::filesystem::path notices;
    std::filesystem::path pages;                              // for the browser
    std::filesystem::path identity;                           // its certificate
};

/// The game's own server: the game works as it would with one on the internet, but nothing leaves the machine. It listens on this
/// machine alone, on a port that is free, and answers on threads of its own for as long as it lives.
class GameServer {
public:
    /// Throws when it can't listen.
    explicit GameServer(const ServerFolders& folders);
    ~GameServer();

    std::string apiAddress() const;                           // secure, like the internet's
    /// Browsers don't know the certificate, so pages come without one.
    std::string pageAddress() const;
    const std::filesystem::path& authority() const;           // certificate that the game has to trust

    // --- for tests of those who must live with a bad server ---------------------------------------------------------
    enum class Manner {
        Sound,
        Silent,                                               // takes the request and never answers
        HangsUp,                                              // in the middle of the answer
        Garbage,
        Refuses,                                              // names no error, and lets nobody in
    };
    void manner(Manner manner);
    /// In all answers from now on; 0: none, 1: maintenance, 8: new content.
    void errorCode(int code);
    int requestCount() const;                                 // to the game's interface, not for content

private:
    class Listener;
    struct Answers;
    std::unique_ptr<Answers> m_Answers;
    std::unique_ptr<Listener> m_Secure, m_Plain;
};

} // namespace server
