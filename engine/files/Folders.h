#pragma once
#include "engine/core/Engine.h"

namespace engine {

/// What came with the application; only read.
std::filesystem::path PackagedFolder();
/// What the game keeps from run to run.
std::filesystem::path PersistentFolder();

/// Without a folder for the store, there is a new one for this run alone.
class FolderService : public Service {
public:
    FolderService();
    ~FolderService() override;

private:
    friend std::filesystem::path PersistentFolder();
    std::filesystem::path m_Persistent;
    bool m_OnlyForThisRun;
};

} // namespace engine
