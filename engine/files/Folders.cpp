#include "engine/files/Folders.h"

#include <cstdlib>

namespace engine {

std::filesystem::path PackagedFolder() { return Engine::Running().setup.data; }

std::filesystem::path PersistentFolder() { return Engine::Get<FolderService>().m_Persistent; }

FolderService::FolderService() : m_Persistent(Engine::Running().setup.store), m_OnlyForThisRun(m_Persistent.empty()) {
    if (m_OnlyForThisRun) {
        std::string name = std::filesystem::temp_directory_path() / "game-XXXXXX";
        if (!mkdtemp(name.data())) throw std::runtime_error("no temporary folder could be made: " + name);
        m_Persistent = name;
    }
    std::filesystem::create_directories(m_Persistent);
}

FolderService::~FolderService() {
    std::error_code ignored;
    if (m_OnlyForThisRun) std::filesystem::remove_all(m_Persistent, ignored);
}

} // namespace engine
