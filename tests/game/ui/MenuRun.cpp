#include "tests/game/ui/MenuRun.h"
#include "engine/assets/Resources.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/picture/things/SpriteTable.h"
#include "game/assets/AssetRequests.h"
#include "game/flow/Classes.h"
#include "game/foundation/Classes.h"
#include "game/gamedata/Classes.h"
#include "game/gamedata/MainManagements.h"
#include "game/gamedata/status/CurrentDatas.h"
#include "game/presentation/Classes.h"
#include "game/sound/Classes.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/dialogs/Classes.h"
#include "game/ui/dialogs/DialogPreset.h"
#include "game/ui/lists/Classes.h"
#include "game/ui/screens/Classes.h"
#include "game/ui/widgets/Classes.h"

void Page::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    notes.push_back("pre" + std::string(isStart ? " start" : "") + (isTriggerBackButton ? " back" : ""));
}

FrameTask Page::Initialize(bool isStart, bool isTriggerBackButton) {
    notes.push_back("init" + std::string(isStart ? " start" : "") + (isTriggerBackButton ? " back" : ""));
    FailIfAsked();
    if (isAsking) co_await DialogPreset::ShowOKDialog("もう一度？");
}

FrameTask Page::OnHide(bool) {
    FailIfAsked();
    co_return;
}

FrameTask Page::OnMoveScreenTriggeredCommon(std::string) {
    FailIfAsked();
    co_yield !isStaying;
}

void Page::FailIfAsked() const {
    if (isFailing) throw std::runtime_error("a screen fails");
}

MenuTest::MenuTest() : engine({.data = "tests/game/ui/content", .store = device.path}), player(engine) {
    AddFoundationClasses();
    AddSoundClasses();
    AddFlowClasses();
    AddGameDataClasses();
    AddDialogClasses();
    AddPresentationClasses();
    AddListClasses();
    AddScreenClasses();
    AddWidgetClasses();
    NamedClasses().Add<Page>();
    PackagedResources().AddFolder(CONTENT_FOLDER);            // after the tests' own: its screens give way to theirs
    AddPackagedSprites();
    engine.Begin([] {
        const auto main = NewObject("MainManagements");
        main->Add<MainManagements>();
        main->Add<StatusDataBase>()->savedata->playerState.SetTutorialClear(true);
        main->Add<CurrentDatas>();
        main->Add<EventSystem>();
        AssetListLoader::Create();
        MenuGUIUtility::SetGUILanguage(SystemLanguage::Japanese);
    });
}

void MenuTest::OpenMenu() {
    const Ref<MenuGUIRoot> former = MenuGUIRoot::current();
    Scenes().Load("Menu");
    player.WaitFor([&] { return !former && MenuGUIRoot::current() && root().isLoadCompleted(); }, 20, "the menu");
    Settle();
}

void MenuTest::Open(const std::string& key) {
    root().LoadScreenContent(key);
    Settle();
}

void MenuTest::Settle() {
    player.Frames(2);
    player.WaitFor([] { return MenuGUIBehaviour::raycastOffCount() == 0; }, 5, "touches");
}

std::vector<std::string> MenuTest::ActiveScreens() {
    std::vector<std::string> keys;
    for (const auto& screen : FindAll<MenuGUIContentBase>())
        if (screen->isActiveScreen()) keys.push_back(screen->object().name);
    return keys;
}
