#pragma once
#include "engine/core/Engine.h"
#include "engine/core/Fields.h"

namespace server {
class GameServer;
}

namespace game {

/// For servers that only developers speak with; the game itself calls none of them. All is empty unless the device says otherwise.
struct DevelopmentSettings {
    std::string server, evolutionServer;                      // addresses
    std::string signingKey;                                   // 32 characters
    std::string testKey, testStart;                           // of AES, 16 characters each
    std::string testSource;
    std::string cryptKey, cryptStart;                         // of Rijndael, 32 characters each

    /// Throws `std::runtime_error` with the entry's name when it is empty.
    static const std::string& Need(const std::string& entry, const char* name);
    void fields(engine::Fields& f);
};

/// Where the game finds its servers. `settings.json` among the packaged content explains each entry; a file of the same name in
/// the folder of the save data says what shall be otherwise on this device.
struct ServerSettings {
    std::string server;                                       // of the game's interface; empty: the game's own
    std::string certificate;                                  // file, trusted beside those of the system
    std::string maintenancePage, contactPage;                 // empty: on the server's host
    DevelopmentSettings development;

    /// Throws `std::runtime_error` for addresses that are not secure.
    static ServerSettings Read();
    void fields(engine::Fields& f);
};

/// Knows the servers for the whole run. Where the settings name none, it starts the game's own.
class GameServers : public engine::Service {
public:
    GameServers();
    ~GameServers() override;

    const std::string& apiAddress() const { return m_Settings.server; }         // ends in "/"
    const std::string& maintenancePage() const { return m_Settings.maintenancePage; }
    const std::string& contactPage() const { return m_Settings.contactPage; }

    const DevelopmentSettings& development() const { return m_Settings.development; }

    /// The game's own server, none if another one is set.
    server::GameServer* own() const { return m_Own.get(); }

private:
    void StartOwn();

    ServerSettings m_Settings;
    std::unique_ptr<server::GameServer> m_Own;
};
GameServers& Servers();

} // namespace game
