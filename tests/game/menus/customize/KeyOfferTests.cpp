/*
 * Asks the editor's keys directly what they offer and do, without tapping through rows. Each test
 * builds its own edit on the open editor screen, opens a car with a look and waits for that to
 * finish before it describes a key. The description holds a panel, such as a directory or a
 * slider, and an undo. Describing a key can already change what the car wears, so the order of the
 * calls matters.
 */
#include "game/car/body/CarManager.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/CarState.h"
#include "game/menus/customize/exterior/keys/Keys.h"
#include "game/menus/customize/exterior/MenuGUI_Menu_Customize_Exterior.h"
#include "tests/game/menus/customize/SeenCar.h"
#include "tests/game/menus/home/HomeTest.h"

class KeyOfferTest : public HomeTest {
protected:
    /// What the directory leads to when the car wears this.
    static std::vector<std::string> KeysBelow(ExteriorEdit& edit, const char* key) {
        // std::get throws when the key's panel is not a directory, so a wrong kind of key fails
        // the test instead of giving an empty list.
        const KeyView view = DescribeKey(edit, key);
        std::vector<std::string> keys;
        for (const auto& row : std::get<KeyView::Directory>(view.panel).rows) keys.push_back(row.key);
        return keys;
    }
};

TEST_F(KeyOfferTest, DirectoriesFollowWhatTheCarWears) {
    world->Open("Menu_Customize_Exterior");
    ExteriorEdit edit(dynamic_cast<MenuGUI_Menu_Customize_Exterior&>(*MenuGUIContentBase::current()));
    using Keys = std::vector<std::string>;
    // Each case dresses a default look and names the keys in the order they are shown. In the
    // second case the spoiler adds VS_BP_RS$ and the hood's material takes VS_BP_HD$ away. The
    // third and fourth wear the same wheel at the rear, yet only the key for all wheels offers
    // VS_WP_A_FL$.
    const struct {
        const char* key;
        std::function<void(ExteriorCustomState&)> dress;
        Keys keys;
    } cases[] = {
        {"VS_BP", [](auto&) {}, {"VS_BP_A$", "VS_BP_BD$", "VS_BP_HD$", "VS_BP_RH$"}},
        {"VS_BP",
         [](auto& look) { look.rearSpoiler = "PRT_COMMON_RS_00000001", look.hood_Material = "_Carbon"; },
         {"VS_BP_A$", "VS_BP_BD$", "VS_BP_RS$", "VS_BP_RH$"}},
        {"VS_WP_F",
         [](auto& look) { look.wheel_R = "PRT_COMMON_WH_00000001"; },
         {"VS_WP_F_A$", "VS_WP_F_TT$", "VS_WP_F_RM$", "VS_WP_F_SP$"}},
        {"VS_WP_A",
         [](auto& look) { look.wheel_R = "PRT_COMMON_WH_00000001"; },
         {"VS_WP_A_A$", "VS_WP_A_TT$", "VS_WP_A_RM$", "VS_WP_A_SP$", "VS_WP_A_FL$"}},
        {"VS_WP_R", [](auto& look) { look.wheel_R = "PRT_COMMON_WH_99999999"; }, {"VS_WP_R_A$", "VS_WP_R_RM$", "VS_WP_R_SP$"}},
    };
    for (const auto& [key, dress, keys] : cases) {
        // A new look for each case, so that nothing from the case before is still worn.
        const auto look = std::make_shared<ExteriorCustomState>();
        dress(*look);
        ASSERT_TRUE(world->Finish(edit.Open(save().carState[0], look)));
        EXPECT_EQ(KeysBelow(edit, key), keys) << key;
    }
}

TEST_F(KeyOfferTest, AKeyForAllWheelsMakesThemAlike) {
    world->Open("Menu_Customize_Exterior");
    ExteriorEdit edit(dynamic_cast<MenuGUI_Menu_Customize_Exterior&>(*MenuGUIContentBase::current()));
    const auto look = std::make_shared<ExteriorCustomState>();
    const Colour8 red(200, 0, 0), blue(0, 0, 200);
    // The rear differs from the front in its rim, and RimRim has a colour of its own, so each can
    // be followed separately.
    look->wheel_F_Rim_Paint_Color = red, look->wheel_R_Rim_Paint_Color = blue, look->wheel_R_RimRim_Paint_Color = blue;
    look->wheel_F_Spork_Paint_Color = blue;
    ASSERT_TRUE(world->Finish(edit.Open(save().carState[0], look)));

    // The returned view isn't needed: the call itself gives the rear rim the front's red.
    DescribeKey(edit, "VS_WP_A_RM$");
    EXPECT_EQ(edit.exteriorPattern().wheel_R_Rim_Paint_Color, red);
    EXPECT_EQ(edit.exteriorPattern().wheel_R_RimRim_Paint_Color, blue) << "rims keep their edges";
    EXPECT_EQ(edit.exteriorPattern().wheel_F_Spork_Paint_Color, blue);
    // The key for the whole wheel reaches further: the front rim's red now also goes to the rear's
    // Spork and RimRim, which the key for rims left alone.
    const KeyView all = DescribeKey(edit, "VS_WP_A_A$");
    EXPECT_EQ(edit.exteriorPattern().wheel_R_Spork_Paint_Color, red);
    EXPECT_EQ(edit.exteriorPattern().wheel_R_RimRim_Paint_Color, red);
    // This undo must also take back what the first key did. The rear rim is blue again, as in the
    // look that was opened.
    all.undo();
    // Undoing may take some frames, so the looks are compared only when the edit has finished.
    player().WaitFor([&] { return !edit.isWorking(); });
    EXPECT_TRUE(edit.exteriorPattern().Equals(*look));
}

TEST_F(KeyOfferTest, SlidersCountUpToTheirEnds) {
    using Editor = MenuGUI_Menu_Customize_Exterior;
    // The player gets every car of the master data, so that the sliders are tried on each of them.
    for (const auto& row : MasterDataManager::cars()) save().carState.AddOrIgnore(std::make_shared<CarState>(row->id()));
    for (int car = 0; car < save().carState.Length(); ++car) {
        // The editor is left first, so that it opens anew for the next car.
        world->Open("Menu_MenuList");
        root().LoadScreenContent<Editor>("Menu_Customize_Exterior", [car](Editor& screen, bool) { screen.currentEditCarIndex = car; });
        world->Arrive("Menu_Customize_Exterior");
        ExteriorEdit edit(dynamic_cast<Editor&>(*MenuGUIContentBase::current()));
        ASSERT_TRUE(world->Finish(edit.Open(save().carState[car], std::make_shared<ExteriorCustomState>())));
        edit.car().StaringEngine = false;
        for (const std::string& way : KeysBelow(edit, "ST")) {
            // The loop expects a directory below each way and a slider behind each of its keys;
            // anything else would throw. This way is passed over.
            if (way == ExteriorKey::Setting_Stance) continue;
            for (const std::string& key : KeysBelow(edit, way.c_str())) {
                const KeyView view = DescribeKey(edit, key);
                const auto seenAt = [&](float share) {
                    // Sets the slider to a share from 0 to 1 and lets one frame pass, so that the
                    // car is seen with the new value.
                    std::get<KeyView::ValueField>(view.panel).set(share);
                    player().Frames(1);
                    return SeenOf(edit.car().object());
                };
                // The middle is compared with both ends. A slider that stops working halfway would
                // still show a difference between 0 and 1, but not between 0.5 and 1. An empty
                // difference means that the car looks the same.
                const auto least = seenAt(0), middle = seenAt(0.5f), most = seenAt(1);
                EXPECT_NE(Difference(least, middle), "") << edit.carId() << " " << key;
                EXPECT_NE(Difference(middle, most), "") << edit.carId() << " " << key;
                // Taken back before the next key, so that each slider is measured on the same
                // unchanged car.
                view.undo();
            }
        }
    }
}
