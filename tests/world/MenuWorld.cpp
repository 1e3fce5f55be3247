#include "tests/world/MenuWorld.h"
#include "engine/interface/text/Label.h"

MenuWorld& MenuWorld::OpenMenu() {
    const Ref<MenuGUIRoot> former = MenuGUIRoot::current();
    Scenes().Load("Menu");
    player.WaitFor([&] { return !former && MenuGUIRoot::current() && root().isLoadCompleted(); }, 20, "the menu");
    Settle();
    return *this;
}

MenuWorld& MenuWorld::Open(const std::string& key) {
    root().LoadScreenContent(key);
    return Arrive(key);
}

MenuWorld& MenuWorld::Arrive(const std::string& key) {
    player.WaitFor([&] {
        const auto shown = MenuGUIContentBase::current();
        return shown && shown->object().name == key && shown->isScreenControlPossible() && isTouchable();
    }, 20, key);
    return *this;
}

std::vector<std::string> MenuWorld::ActiveScreens() {
    std::vector<std::string> keys;
    for (const auto& screen : FindAll<MenuGUIContentBase>())
        if (screen->isActiveScreen()) keys.push_back(screen->object().name);
    return keys;
}

std::string MenuWorld::TextOf(std::string_view path) const {
    const auto object = player.Find(path);
    return object ? object->Get<Label>()->text() : "there is no " + std::string(path);
}
