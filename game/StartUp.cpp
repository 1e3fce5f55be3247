#include "game/StartUp.h"
#include "engine/assets/Resources.h"
#include "engine/files/Folders.h"
#include "game/assets/AssetListNetwork.h"
#include "game/assets/AssetRequests.h"
#include "game/Classes.h"
#include "game/foundation/ScreenSettings.h"
#include "game/net/ApiDialogs.h"
#include "game/net/ServerSettings.h"

namespace game {

void StartGame(Engine& engine) {
    if (!PackagedResources().HasFile("scenes/Boot.xml"))
        throw std::runtime_error("The game's content is missing: " + PackagedFolder().string());
    AddAllClasses();
    engine.Add<GameServers>();
    engine.Begin([] {
        ScreenSettings::ApplyScreenSettings();
        AssetListLoader::Create();
        AssetListNetwork::errorDialog(ApiDialogs::ShowErrorDialog);
        AssetListNetwork::diskDialog(ApiDialogs::ShowDiskDialog);
        Scenes().Load("Boot");
    });
}

} // namespace game
