#include "tests/game/home/HomeRun.h"
#include "engine/assets/Resources.h"
#include "engine/files/PreferenceStore.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/text/Label.h"
#include "game/assets/AssetRequests.h"
#include "game/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/MasterTables.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/gamedata/status/OptionState.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/menus/agent/MenuGUI_Menu_Gacha.h"
#include "game/sound/SoundManager.h"
#include "game/ui/base/MenuGUIUtility.h"

static const std::vector<Ref<BaseMaster>>& AllRows() {
    static const std::vector<Ref<BaseMaster>> rows = MasterTables::OfFolder("content/master").masters();
    return rows;
}

HomeRun::HomeRun(const std::filesystem::path& device) : engine({.data = CONTENT_FOLDER, .store = device}), player(engine) {
    AddAllClasses();
    NamedClasses().Add<MenuGUI_Menu_Agent_Detail>();
    NamedClasses().Add<MenuGUI_Menu_Gacha>();
    PackagedResources().AddFolder("tests/game/home/content");         // screens to which these lead, in case there are none yet
    std::error_code exists;
    std::filesystem::create_directory_symlink(CONTENT_FOLDER ".downloads", device / "AssetBundles", exists);
    engine.Begin([] {
        const auto main = NewObject("MainManagements");
        main->Add<MainManagements>();
        main->Add<StatusDataBase>();
        main->Add<CurrentDatas>();
        main->Add<EventSystem>();
        main->Add<SoundManager>();
        AssetListLoader::Create();
        SoundManager::initializeVolumes([](float& bgmVolume, float& seVolume) {
            bgmVolume = OptionState::bgmVolume();
            seVolume = OptionState::seVolume();
        });
        MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
    });
    MasterDataManager::SetRows(AllRows());
    const auto status = MainManagements::GetStatusDataBase();
    status->LoadSavedatas();
    status->savedata->playerState.SetTutorialClear(true);
    MenuGUIRoot::SetLoadFirstScreenKey(MenuGUIRoot::FirstScreenKey::MenuList);
    Scenes().Load("Menu");
    Arrive("Menu_MenuList");
}

void HomeRun::Arrive(const std::string& key) {
    player.WaitFor([&] {
        const auto shown = MenuGUIContentBase::current();
        return shown && shown->object().name == key && shown->isScreenControlPossible() && MenuGUIBehaviour::raycastOffCount() == 0;
    }, 20, key);
}

void HomeRun::Swipe(Vector2 from, Vector2 to) {
    Input().Press(0, from);
    for (int i = 0; i <= 5; ++i) {
        player.Frames(1);
        Input().Move(0, glm::mix(from, to, float(i) / 5));
    }
    player.Frames(1);
    Input().Release(0, to);
    player.Frames(2);
}

void HomeRun::Settle() {
    player.Frames(2);
    player.WaitFor([] { return MenuGUIBehaviour::raycastOffCount() == 0; }, 10, "touches");
}

void HomeTest::ExpectSound(const std::string& after) {
    std::vector<std::string> seen;
    for (const auto& screen : FindAll<MenuGUIContentBase>())
        if (screen->isActiveScreen()) seen.push_back(screen->object().name);
    EXPECT_EQ(seen, std::vector{root().screenHistory().back()}) << after;
    EXPECT_TRUE(MainManagements::isEnabledUIRaycast()) << after;
}

std::string HomeTest::TextOf(std::string_view path) const {
    const auto object = run->player.Find(path);
    return object ? object->Get<Label>()->text() : "there is no " + std::string(path);
}

void HomeTest::Kill() {
    Preferences().Flush();                                    // what was saved has had its moment to reach the disk
    std::filesystem::copy(device.path, deviceAfterKill.path,
                          std::filesystem::copy_options::recursive | std::filesystem::copy_options::copy_symlinks);
    run.reset();
    run = std::make_unique<HomeRun>(deviceAfterKill.path);
}
