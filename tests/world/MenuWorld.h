#pragma once
#include "game/ui/screens/MenuGUIContentBase.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/world/GameWorld.h"

/// The menu scene in a world.
class MenuWorld : public GameWorld {
public:
    using GameWorld::GameWorld;

    /// Loads the scene and waits until its first screen can be touched.
    MenuWorld& OpenMenu();
    /// Shows the screen and waits until it can be touched.
    MenuWorld& Open(const std::string& key);
    MenuWorld& Arrive(const std::string& key);

    static MenuGUIRoot& root() { return *MenuGUIRoot::current(); }
    static std::string shownKey() { return MenuGUIContentBase::current()->object().name; }
    /// The keys of all screens that can be seen or touched; one, or something is wrong.
    static std::vector<std::string> ActiveScreens();
    /// What the label at that path says.
    std::string TextOf(std::string_view path) const;
};
