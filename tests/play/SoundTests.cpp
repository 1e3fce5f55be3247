/*
 * Records what the game plays and judges it: how loud the places are against each other, how the
 * music begins and how it ends at a scene change. TakeWhatWasHeard empties the recording, so a
 * call whose result is dropped marks where the next measurement starts.
 */
#include "engine/sound/Sounds.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/sound/SoundManager.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "tests/play/GameRun.h"
#include "tests/play/RacePlay.h"
#include "tools/sounds/Wave.h"
#include <gtest/gtest.h>

/// Since the last call.
static sounds::Wave TakeWhatWasHeard() {
    // The two channels alternate: four values l0, r0, l1, r1 become two frames.
    const std::vector<float> both = Engine::Get<Sounds>().TakeRecording();
    sounds::Wave heard(both.size() / 2);
    for (size_t i = 0; i < heard.frames(); ++i) {
        heard.left[i] = both[2 * i];
        heard.right[i] = both[2 * i + 1];
    }
    return heard;
}

TEST(SoundPlayTest, ARaceIsAboutAsLoudAsTheMenus) {
    GameRun game(GameRun::DeviceWithContent(), Wait::ForArrivals, DisplayMode::None, SoundMode::Recorded);
    std::vector<std::pair<float, std::string>> places;        // by their loudness in decibels
    const auto listen = [&](const std::string& place) {
        const sounds::Wave heard = TakeWhatWasHeard();
        EXPECT_LT(sounds::ToDecibels(heard.Peak()), -1) << place;
        // The loudness stands first in the pair, so minmax below orders the places by it; the name
        // follows for the message.
        places.emplace_back(sounds::LoudnessOf(heard, 0.4), place);
    };
    game.ReachTitle();
    // Drops the sounds of the way here, so that only the 40 seconds on the title are measured.
    TakeWhatWasHeard();
    game.player.Wait(40);
    listen("title");
    game.EnterMenu().ArriveAt("Menu_Infomation");
    game.player.Press(Key::Escape);
    for (const auto& [tab, key] : {std::pair{"Tabs/Home", "Menu_Home"}, {"Tabs/Customize", "Menu_Customize"}}) {
        game.player.Tap(tab);
        game.ArriveAt(key);
        TakeWhatWasHeard();
        game.player.Wait(20);
        listen(key);
    }
    RacePlay play(game.player);
    play.Enter("STG_B_00000001_01").SkipCutscene();
    TakeWhatWasHeard();
    play.DriveToGoal();
    listen("race");
    const auto [softest, loudest] = std::ranges::minmax(places);
    EXPECT_LT(loudest.first - softest.first, 3) << loudest.second << " is too loud for " << softest.second;
}

TEST(SoundPlayTest, MusicBeginsWithoutAClick) {
    GameRun game(GameRun::DeviceWithContent(), Wait::ForArrivals, DisplayMode::None, SoundMode::Recorded);
    game.ReachTitle().player.Wait(1);
    const sounds::Wave heard = TakeWhatWasHeard();
    const auto first = std::ranges::find_if(heard.right, [](float sample) { return sample != 0; });
    // In a silent recording first would be the end, which must not be read.
    ASSERT_NE(first, heard.right.end());
    EXPECT_LT(std::abs(*first), 0.005f);
}

TEST(SoundPlayTest, NoSceneChangeCutsOffTheMusic) {
    GameRun game(GameRun::DeviceWithContent());
    game.ReachTitle();
    StatusDataBase::current()->playerState.SetTutorialClear(true);
    const auto music = SoundManager::instance()->Get<SoundSource>();
    game.player.WaitFor([&] { return music->playing(); }).Tap("Title/GoMenu");
    float last = 1;
    // The scene change may take the source away, so the handle is tested before it is used. last
    // keeps the volume of the final frame in which it played, which must be almost faded out.
    for (; music && music->playing(); game.player.Frames(1)) last = music->volume;
    EXPECT_LT(last, 0.05f);
    game.Arrive<MenuGUIRoot>();
    EXPECT_TRUE(SoundManager::isPlayingBGM());
}
