#include "tests/game/dialogs/DialogTest.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/interface/controls/EventSystem.h"
#include "game/assets/AssetRequests.h"
#include "game/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/ui/base/MenuGUIBehaviour.h"
#include "game/ui/base/MenuGUIUtility.h"

DialogTest::DialogTest() : engine({.data = CONTENT_FOLDER, .store = device.path, .width = 1080, .height = 1920}), player(engine) {
    AddAllClasses();
    Files::Write(device.path / "scenes/Elsewhere.xml", "<scene/>");
    PackagedResources().AddFolder(device.path);
    engine.Begin([] {
        const auto main = NewObject("MainManagements");
        main->Add<MainManagements>();
        main->Add<StatusDataBase>();
        main->Add<CurrentDatas>();
        main->Add<EventSystem>();
        AssetListLoader::Create();
        MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
    });
    static const auto rows = MasterTables::OfFolder("content/master").masters();
    MasterDataManager::SetRows(rows);
}

bool DialogTest::isTouchable() { return MenuGUIBehaviour::raycastOffCount() == 0 && MainManagements::isEnabledUIRaycast(); }

void DialogTest::Settle() { player.Frames(1).WaitFor(&DialogTest::isTouchable, 3, "touches").Frames(1); }

void DialogTest::Run(FrameTask task) { MainManagements::GetMainManagements()->Start(std::move(task)); }

void DialogTest::ChangeScene() {
    const auto load = Scenes().Load("Elsewhere");
    player.WaitFor([load] { return load->done(); });
}
