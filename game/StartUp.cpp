#include "game/StartUp.h"
#include "engine/assets/Resources.h"
#include "engine/files/Folders.h"
#include "game/assets/AssetListNetwork.h"
#include "game/assets/AssetRequests.h"
#include "game/Classes.h"
#include "game/foundation/ScreenSettings.h"
#include "game/net/ApiDialogs.h"
#include "game/net/ServerSettings.h"
#include "game/presentation/effects/AutoQualityChooser.h"
#include "game/presentation/effects/QualityController.h"

namespace game {

void StartGame(Engine& engine) {
    if (!PackagedResources().HasFile("scenes/Boot.xml"))
        throw std::runtime_error("The game's content is missing: " + PackagedFolder().string());
    AddAllClasses();
    engine.Add<GameServers>();
    engine.Begin([] {
        ScreenSettings::ApplyScreenSettings();
        QualityController::GetInitialQuality();
        // A run without a window shows the same pictures on every machine.
        if (Engine::Running().setup.display == DisplayMode::Window)
            KeepAcrossScenes(&NewObject("Quality")->Add<AutoQualityChooser>()->object());
        AssetListLoader::Create();
        AssetListNetwork::errorDialog(ApiDialogs::ShowErrorDialog);
        AssetListNetwork::diskDialog(ApiDialogs::ShowDiskDialog);
        Scenes().Load("Boot");
    });
}

} // namespace game
