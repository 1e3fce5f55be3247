#include "game/StartUp.h"
#include "game/assets/AssetListNetwork.h"
#include "game/assets/AssetRequests.h"
#include "game/Classes.h"
#include "game/foundation/ScreenSettings.h"
#include "game/net/ApiDialogs.h"
#include "game/net/ServerSettings.h"

namespace game {

void StartGame(Engine& engine) {
    AddAllClasses();
    engine.Add<GameServers>();
    engine.Begin([] {
        ScreenSettings::ApplyScreenSettings();
        AssetListLoader::Create();
        AssetListNetwork::errorDialog(ApiDialogs::ShowErrorDialog);
        Scenes().Load("Boot");
    });
}

} // namespace game
