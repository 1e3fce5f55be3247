/*
 * Checks what outlasts a kill, what falls silent when a screen goes, and how little a resting or
 * scrolling screen has to draw. The first tests change the save by hand or by touch, call Kill and
 * read the same values from the new world. The later ones read the canvas counters of the last
 * frame, where zero means that nothing was made anew.
 */
#include "engine/data/JsonText.h"
#include "engine/files/Folders.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasService.h"
#include "engine/interface/controls/InputField.h"
#include "game/gamedata/RewardUtility.h"
#include "game/gamedata/status/OptionState.h"
#include "game/net/InfomationItem.h"
#include "game/sound/SoundManager.h"
#include "tests/game/menus/home/HomeTest.h"
#include <fstream>

TEST_F(HomeTest, WhoStaysOnOneScreenLosesOnlyMoments) {
    world->Open("Menu_Home");
    save().playerState.Cash(4321);
    // Within these 16 seconds the 4321 must be stored without any change of screen. The 5432 comes
    // right before the kill and is the moment that may be lost.
    player().Wait(16);
    save().playerState.Cash(5432);
    Kill();
    EXPECT_EQ(save().playerState.Cash(), 4321);
}

TEST_F(HomeTest, WhatThePlayerDidOutlivesAKill) {
    world->Open("Menu_MenuList_Profile");
    const auto write = [&](const std::string& name) {
        player().Tap("Menu_MenuList_Profile/Player/Name");
        // Emptied first, so that the field ends up with just the typed name.
        player().Find("Menu_MenuList_Profile/Player/Name")->Get<InputField>()->text("");
        player().Type(name).Press(Key::Escape);               // puts the keyboard away, not the screen
        world->Settle();
        ASSERT_EQ(shownKey(), "Menu_MenuList_Profile");
    };
    write("夜");
    EXPECT_EQ(save().playerState.name(), "夜");
    // Nothing at all, then a plain and a wide space: neither counts as a name, so the former one
    // stays.
    for (const char* blank : {"", " 　"}) {
        write(blank);
        EXPECT_EQ(save().playerState.name(), "夜");
    }
    EXPECT_EQ(world->TextOf("Header/PlayerName"), "夜");

    world->Open("Menu_MenuList_Volume");
    // The long drag pushes the knob to its end at 0. Two taps on Reduce take a hundredth each,
    // from 1 to 0.98.
    player().Drag("Music/Slider/Knob", {-1000, 0}).Tap("Effects/Reduce").Tap("Effects/Reduce");
    EXPECT_FLOAT_EQ(SoundManager::bgmVolume(), 0);
    EXPECT_FLOAT_EQ(SoundManager::seVolume(), 0.98f);

    // With an empty box the reward is sure to be row 0, and from a count of 0 the 7 at the end can
    // come from nowhere else.
    save().presentState.Clear();
    save().itemState.powerUpItemL(0);
    RewardUtility::AddRewardToPresetBox({RewardType::PowerUpItemL, 7}, RewardDescriptionType::PvAiReward);
    world->Open("Menu_Present");
    player().Tap("List/Rows/0").Tap("Dialog_Basic/Button2").Wait(1);
    world->Open("Menu_MenuList");

    Kill();
    EXPECT_EQ(save().playerState.name(), "夜");
    EXPECT_FLOAT_EQ(SoundManager::bgmVolume(), 0);
    EXPECT_FLOAT_EQ(OptionState::seVolume(), 0.98f);
    EXPECT_EQ(save().presentState.Length(), 0);
    EXPECT_EQ(save().itemState.powerUpItemL(), 7);
}

TEST_F(HomeTest, ASliderLeftByTheBackKeyFallsSilent) {
    world->Open("Menu_MenuList_Volume");
    const auto knob = player().Find("Music/Slider/Knob")->Get<Area>();
    const auto corners = knob->WorldCorners();
    Vector2 finger = WorldToScreen((corners[0] + corners[2]) * 0.5f, knob->canvas()->camera());
    Input().Press(0, finger);
    // The finger stays on the knob while the screen is left and is lifted after the last check, so
    // the slider never gets the release that would normally end its use.
    Input().PressKey(Key::Escape);
    for (int frame = 0; frame < 20; ++frame) {
        Input().Move(0, finger -= Vector2(8, 0));             // far enough for another value in every frame
        player().Frames(1);
        if (frame != 10) continue;
        EXPECT_TRUE(SoundManager::IsPlayingAnySE());
        Input().ReleaseKey(Key::Escape);
    }
    world->Arrive("Menu_MenuList");
    player().Wait(1);
    EXPECT_FALSE(SoundManager::IsPlayingAnySE()) << "it sounds on without end";
    Input().Release(0, finger);
}

static uint32_t WorkOfLastFrame() {
    const auto& counts = Engine::Get<CanvasService>().counts;
    return counts.meshes + counts.layouts + counts.canvases;
}

TEST_F(HomeTest, AStillScreenIsNotMadeAnew) {
    save().itemState.powerUpItemL(5);
    for (const char* key : {"Menu_MenuList", "Menu_MenuList_Profile", "Menu_MenuList_Item", "Menu_MenuList_Volume", "Menu_MenuList_License",
                            "Menu_MenuList_Enviroments", "Menu_MenuList_JukeBox", "Menu_MenuList_PlayList", "Menu_Present"}) {
        world->Open(key);
        player().Wait(2);
        EXPECT_EQ(WorkOfLastFrame(), 0u) << key;
    }
}

/// How much of the picture is made anew while the list moves, in all frames together.
static uint32_t WorkOfScrolling(MenuWorld& run, int notices) {
    const auto folder = PersistentFolder() / "InfomationCaches/22";
    std::filesystem::create_directories(folder);
    for (int i = 0; i < notices; ++i) {
        InfomationItem item(std::to_string(i), "通知", DateTime(2026, 1, 1), InfomationType::News, {});
        // A flashing badge would be drawn again in each frame and count as work, though nothing
        // scrolls.
        item.OnReaded();                                      // what is new flashes
        std::ofstream(folder / (item.id + ".txt")) << ToJson(item);
    }
    MenuGUIRoot::current()->LoadScreenContent("Menu_Infomation");
    run.Arrive("Menu_Infomation");
    run.player.Wait(2);
    // The list must be at rest before the drag, or the sum below would hold more than the
    // scrolling.
    EXPECT_EQ(WorkOfLastFrame(), 0u);
    uint32_t work = 0;
    Input().Press(0, {270, 300});
    for (int i = 0; i < 40; ++i) {
        // Forty steps of 10 pixels, from 300 to 690, the same for any number of notices.
        Input().Move(0, {270, 300 + i * 10});
        run.player.Frames(1);
        work += WorkOfLastFrame();
    }
    Input().Release(0, {270, 690});
    // Leaves the screen, so that a second call loads the list again with its own files.
    MenuGUIRoot::current()->LoadScreenContent("Menu_MenuList");
    run.Arrive("Menu_MenuList");
    return work;
}

TEST_F(HomeTest, AThousandRowsCostNoMoreThanTwenty) {
    // The few come first: files stay in the folder, and the second call writes over the 20 and
    // adds 980.
    const uint32_t few = WorkOfScrolling(*world, 20), many = WorkOfScrolling(*world, 1000);
    EXPECT_GT(few, 0u);
    // A tenth is allowed on top: 200 for the short list permits 220 for the long one. The check
    // above rules out that nothing was counted at all.
    EXPECT_LE(many, few + few / 10);
}
