#include "engine/files/FileServices.h"
#include "engine/files/Folders.h"
#include "engine/files/PreferenceStore.h"
#include "engine/files/TransferService.h"

namespace engine {

void AddFileServices(Engine& engine) {
    engine.Add<FolderService>();
    engine.Add<PreferenceStore>(PersistentFolder() / "preferences.db");
    engine.Add<TransferService>();
}

} // namespace engine
