#include "tests/play/GameRun.h"
#include "engine/files/Files.h"
#include "game/flow/ScreenTransition.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/net/ServerSettings.h"
#include "game/StartUp.h"
#include "game/ui/dialogs/MenuGUIDialogBasic.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/world/GameWorld.h"

GameRun::GameRun(const std::filesystem::path& device, Wait wait, DisplayMode display, SoundMode sound, bool tools)
    : engine({.display = display, .sound = sound, .data = ContentFolder(), .store = device, .wait = wait, .tools = tools}), player(engine) {
    StartGame(engine);
}

const std::filesystem::path& GameRun::DeviceWithContent() {
    static const TemporaryFolder device;
    for (const char* own : {"preferences.db", "credentials"}) Files::Delete(device.path / own);
    return device.path;
}

GameRun& GameRun::Settle() {
    player.Frames(2).WaitFor([] { return !ScreenTransition::isChanging() && MenuGUIBehaviour::raycastOffCount() == 0; }, patience,
                             "touches");
    return *this;
}

GameRun& GameRun::ArriveAt(const std::string& key) {
    player.WaitFor([&key] {
        const auto shown = MenuGUIContentBase::current();
        return shown && shown->object().name == key && shown->isScreenControlPossible();
    }, patience, key);
    return Settle();
}

GameRun& GameRun::PassSplash() {
    Arrive<MenuGUI_Splash>();
    player.Tap("Splash/Tap");
    return *this;
}

GameRun& GameRun::ReachTitle() { return PassSplash().Arrive<MenuGUI_Title>(); }

GameRun& GameRun::EnterMenu(bool practises) {
    player.Tap("Title/GoMenu");
    Arrive<MenuGUILongMessageDialog>().player.Tap("Dialog_LongMessage/Close");
    Arrive<MenuGUIInputTypeDialog>().player.Tap("Dialog_InputType/Decide");
    Arrive<MenuGUIRoot>().Answer("練習しますか", practises ? 2 : 1);
    return Settle();
}

static Ref<MenuGUIDialogBasic> DialogOnTop() {
    const auto& open = MenuGUIDialogParameter::current();
    return open.empty() || !open.back() ? nullptr : open.back()->sceneObject()->Get<MenuGUIDialogBasic>();
}

std::string GameRun::message() const {
    const auto dialog = DialogOnTop();
    return dialog ? dialog->text() : std::string();
}

GameRun& GameRun::Answer(const std::string& message, int button) {
    player.WaitFor([&] { return this->message().find(message) != std::string::npos; }, patience, message);
    Settle();
    const auto dialog = DialogOnTop();                        // the next one may come at once
    player.Tap("Dialog_Basic/Button" + std::to_string(button));
    player.WaitFor([&] { return !dialog; }, 5, "the end of the dialog").Frames(2);
    return *this;
}

GameServer& GameRun::server() const { return *Servers().own(); }
