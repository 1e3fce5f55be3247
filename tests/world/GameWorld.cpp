/*
 * Starts the game for a test without its way through splash and title. The constructor sets up the
 * engine and its resources, then BeginWorld registers classes, creates the main object, hands over
 * the master rows and loads the save, in that order. The other methods drive the game through the
 * pilot, frame by frame, until a condition holds or a limit is reached.
 */
#include "tests/world/GameWorld.h"
#include "engine/assets/Resources.h"
#include "engine/files/Folders.h"
#include "engine/files/PreferenceStore.h"
#include "engine/picture/things/MaterialTable.h"
#include "engine/picture/things/SpriteTable.h"
#include "game/assets/AssetRequests.h"
#include "game/car/Classes.h"
#include "game/flow/Classes.h"
#include "game/foundation/Classes.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/Classes.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/Classes.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/screens/Classes.h"
#include "game/ui/widgets/Classes.h"

static void AddClassesUpToCars() {
    AddFoundationClasses();
    AddGameDataClasses();
    AddSoundClasses();
    AddWidgetClasses();
    AddDialogClasses();
    AddListClasses();
    AddScreenClasses();
    AddFlowClasses();
    AddCarClasses();
}

static const std::vector<Ref<BaseMaster>>& AllRows() {
    // Read at the first call and kept for the whole run, so later worlds don't parse the folder
    // again.
    static const std::vector<Ref<BaseMaster>> rows = MasterTables::OfFolder("content/master").masters();
    return rows;
}

static EngineSetup SetupOf(const WorldSetup& setup) {
    return {.display = setup.display,
            .data = setup.ownContent.empty() ? ContentFolder() : setup.ownContent,
            .store = setup.device,
            .width = setup.width,
            .height = setup.height};
}

void BeginWorld(Engine& engine, bool loadsSave) {
    AddClassesUpToCars();
    std::error_code exists;                                   // what the asset server would send is there already
    // The error code keeps this from throwing when the link exists, as on a device copied from an
    // earlier world.
    std::filesystem::create_directory_symlink(ContentFolder().string() + ".downloads", PersistentFolder() / "AssetBundles", exists);
    // Volumes and language are set before the main object is instantiated, so its services find
    // them ready.
    engine.Begin([] {
        AssetListLoader::Create();
        SoundManager::initializeVolumes([](float& bgmVolume, float& seVolume) {
            bgmVolume = OptionState::bgmVolume();
            seVolume = OptionState::seVolume();
        });
        MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
        Instantiate(PackagedResources().Get<SceneObject>("MainManagements"));
    });
    MasterDataManager::SetRows(AllRows());
    // Leaves before the tutorial is marked too, since that mark belongs to a loaded save.
    if (!loadsSave) return;
    GameWorld::holder().LoadSavedatas();
    GameWorld::save().playerState.SetTutorialClear(true);
}

GameWorld::GameWorld(const WorldSetup& setup) : engine(SetupOf(setup)), player(engine) {
    // The engine took the test's own folder as its data, so the game's content is added beside it.
    // This has to come before BeginWorld, which takes MainManagements from the resources.
    if (!setup.ownContent.empty()) {
        PackagedResources().AddFolder(ContentFolder());
        AddPackagedMaterials();
        AddPackagedSprites();
    }
    if (setup.addClasses) setup.addClasses();
    BeginWorld(engine, setup.loadsSave);
}

StatusDataBase& GameWorld::holder() { return *MainManagements::GetStatusDataBase(); }

CurrentDatas& GameWorld::current() { return *MainManagements::GetCurrentDatas(); }

bool GameWorld::isTouchable() { return MenuGUIBehaviour::raycastOffCount() == 0 && MainManagements::isEnabledUIRaycast(); }

GameWorld& GameWorld::Settle(double limit) {
    // The first two frames let what was just set off block touches; otherwise the wait could end
    // before it began.
    player.Frames(2).WaitFor(&GameWorld::isTouchable, limit, "touches").Frames(1);
    return *this;
}

GameWorld& GameWorld::ChangeScene(const std::string& name) {
    // The lambda holds its own copy of the load, which it asks after every frame until it is done.
    const auto load = Scenes().Load(name);
    player.WaitFor([load] { return load->done(); }, 20, "the scene " + name);
    return *this;
}

void GameWorld::Start(FrameTask task) { MainManagements::GetMainManagements()->Start(std::move(task)); }

bool GameWorld::Finish(FrameTask task, int frames) {
    // The first step comes before the first frame, so a task that ends at once succeeds even with
    // 0 frames. With 1000 frames it gets up to 1001 steps.
    bool isRunning = task.Step();
    for (int i = 0; isRunning && i < frames; ++i) {
        player.Frames(1);
        isRunning = task.Step();
    }
    return !isRunning;
}

std::unique_ptr<TemporaryFolder> GameWorld::DeviceAfterKill() {
    // Flushes first, as the copy sees only what is on disk.
    Preferences().Flush();
    auto device = std::make_unique<TemporaryFolder>();
    // Links are copied as links, so the downloaded content isn't duplicated with the device.
    std::filesystem::copy(PersistentFolder(), device->path,
                          std::filesystem::copy_options::recursive | std::filesystem::copy_options::copy_symlinks);
    return device;
}
