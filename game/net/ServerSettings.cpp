#include "game/net/ServerSettings.h"
#include "engine/data/JsonText.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/files/TransferService.h"
#include "server/GameServer.h"

#include <nlohmann/json.hpp>

namespace game {

using namespace engine;

static constexpr const char* settingsFile = "settings.json";

// --- what is set ----------------------------------------------------------------------------------------------------

void DevelopmentSettings::fields(Fields& f) {
    f("server", server)("evolutionServer", evolutionServer)("signingKey", signingKey)("testKey", testKey)("testStart", testStart);
    f("testSource", testSource)("cryptKey", cryptKey)("cryptStart", cryptStart);
}

const std::string& DevelopmentSettings::Need(const std::string& entry, const char* name) {
    if (entry.empty()) throw std::runtime_error(std::string(settingsFile) + " has no development." + name);
    return entry;
}

void ServerSettings::fields(Fields& f) {
    f("server", server)("certificate", certificate)("maintenancePage", maintenancePage)("contactPage", contactPage);
    f("development", development);
}

static void ReadOver(ServerSettings& settings, const std::filesystem::path& file) {
    if (!Files::Exists(file)) return;
    constexpr bool throws = true, mayHoldComments = true;
    try {
        FromJson(nlohmann::json::parse(Files::Read(file), nullptr, throws, mayHoldComments).dump(), settings);
    } catch (const nlohmann::json::exception& error) {
        throw std::runtime_error(file.string() + ": " + error.what());
    }
}

/// "https://host/" of an address there.
static std::string HostOf(const std::string& address) { return address.substr(0, address.find('/', std::string("https://").size())) + "/"; }

ServerSettings ServerSettings::Read() {
    ServerSettings settings;
    ReadOver(settings, PackagedFolder() / settingsFile);
    ReadOver(settings, PersistentFolder() / settingsFile);
    if (settings.server.empty()) return settings;
    if (!settings.server.starts_with("https://"))
        throw std::runtime_error(std::string(settingsFile) + ": the server's address has to begin with https://");
    if (!settings.server.ends_with('/')) settings.server += '/';
    if (settings.maintenancePage.empty()) settings.maintenancePage = HostOf(settings.server) + "maintenance/";
    if (settings.contactPage.empty()) settings.contactPage = HostOf(settings.server) + "contact/";
    return settings;
}

// --- servers of this run --------------------------------------------------------------------------------------------

GameServers::GameServers() : m_Settings(ServerSettings::Read()) {
    if (m_Settings.server.empty()) StartOwn();
    if (!m_Settings.certificate.empty()) Transfers().Trust(m_Settings.certificate);
}

// A server waits for the end of its connections.
GameServers::~GameServers() {
    if (m_Own) Transfers().HangUp();
}

void GameServers::StartOwn() {
    const auto content = PackagedFolder();
    auto bundles = content;
    bundles += ".downloads";
    m_Own = std::make_unique<server::GameServer>(server::ServerFolders{
        .bundles = bundles, .notices = content / "notices", .pages = content / "pages", .identity = PersistentFolder() / "LocalServer"});
    ThisDevice().PretendReachability(Reachability::Local);     // it can be reached without any network
    m_Settings.server = m_Own->apiAddress();
    m_Settings.certificate = m_Own->authority();
    if (m_Settings.maintenancePage.empty()) m_Settings.maintenancePage = m_Own->pageAddress() + "maintenance/";
    if (m_Settings.contactPage.empty()) m_Settings.contactPage = m_Own->pageAddress() + "contact/";
}

GameServers& Servers() { return Engine::Get<GameServers>(); }

} // namespace game
