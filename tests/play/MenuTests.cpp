#include "engine/assets/Asset.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/play/GameRun.h"
#include <gtest/gtest.h>

/// With the server's own content, from the title into the menu and back.
TEST(MenuPlayTest, TheMenuLeadsEverywhereAndBackToTheTitle) {
    GameRun game(GameRun::DeviceWithContent());
    const auto openMenuList = [&] {
        game.ArriveAt("Menu_Home");
        game.player.Tap("Menu_Home/Menu");
        game.ArriveAt("Menu_MenuList");
    };
    game.ReachMenu();
    game.ArriveAt("Menu_Infomation");                         // the news, once in each run
    game.player.Press(Key::Escape);
    openMenuList();
    for (const auto& [row, key] : {std::pair{"List/Rows/0", "Menu_MenuList_Profile"},
                                   {"List/Rows/4", "Menu_MenuList_Volume"},
                                   {"List/Rows/8", "Menu_MenuList_License"}}) {
        game.player.Tap(row);
        game.ArriveAt(key);
        game.player.Press(Key::Escape);
        game.ArriveAt("Menu_MenuList");
    }
    std::vector<size_t> livingAssets;
    for (int round = 0; round < 4; ++round) {
        game.player.DoubleTap("List/Rows/9");
        game.Answer("タイトルにもどりますか", 2).Arrive<MenuGUI_Title>();
        game.player.Tap("Title/GoMenu");
        game.Arrive<MenuGUIRoot>();
        openMenuList();
        livingAssets.push_back(LivingAssets().size());
    }
    EXPECT_LE(livingAssets[3], livingAssets[1]) << "each scene change leaves something in memory";
}
