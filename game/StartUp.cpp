#include "game/StartUp.h"
#include "engine/assets/Resources.h"
#include "engine/files/Folders.h"
#include "engine/values/Random.h"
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
        // A run without a window is the same on every machine. A player's never repeats, else the lotteries would.
        if (Engine::Running().setup.display == DisplayMode::Window) {
            Dice().Seed(std::random_device()());
            KeepAcrossScenes(&NewObject("Quality")->Add<AutoQualityChooser>()->object());
        }
        AssetListLoader::Create();
        AssetListNetwork::errorDialog(ApiDialogs::ShowErrorDialog);
        AssetListNetwork::diskDialog(ApiDialogs::ShowDiskDialog);
        Scenes().Load("Boot");
    });
}

} // namespace game
