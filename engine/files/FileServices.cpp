#include "engine/files/FileServices.h"
#include "engine/files/BackgroundWrites.h"
#include "engine/files/Folders.h"
#include "engine/files/PreferenceStore.h"
#include "engine/files/TransferService.h"

namespace engine {

void AddFileServices(Engine& engine) {
    engine.Add<FolderService>();
    engine.Add<PreferenceStore>(PersistentFolder() / "preferences.db");
    engine.Add<BackgroundWrites>();
    engine.Add<TransferService>();
}

double PatienceForArrivals() {
    const EngineSetup& setup = Engine::Running().setup;
    return setup.display != DisplayMode::Window && setup.wait == Wait::ForArrivals ? 2 : 0;
}

} // namespace engine
