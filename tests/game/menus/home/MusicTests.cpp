/*
 * Plays the juke box and the playlists by touch and listens through SoundManager to what really
 * sounds. The juke box borrows the one music channel from the menu and has to return it, with its
 * volume and its loop, when the screen is left. The chosen row and the playing song are separate
 * things, and many checks compare the two. The last test fills the playlists and reads them again
 * after a kill.
 */
#include "engine/interface/controls/Toggle.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/OtherMasters.h"
#include "game/gamedata/status/OptionState.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/MenuGUIDialogParameter.h"
#include "tests/game/menus/home/HomeTest.h"

namespace {

class JukeBoxTest : public HomeTest {
protected:
    // Cleared first, so the list does not depend on a fresh save. The tests count on its order:
    // BGM_IN_00000013 is row 0, BGM_IN_00000014 is row 1, and BGM_SS_00000001 comes last. The
    // screen is opened after the songs are in.
    JukeBoxTest() {
        save().bgmState.Clear();
        for (const char* id : {"BGM_MN_00000001", "BGM_SS_00000001"}) save().bgmState.Add(std::make_shared<BgmState>(id));
        world->Open("Menu_MenuList_JukeBox");
    }

    bool saysThatItPlays() { return player().Find("Player/Play")->Get<Toggle>()->isOn(); }
    // Songs load over several frames, so it waits for that before it asks. A paused song gives an
    // empty string, just like silence.
    std::string played() {
        player().WaitFor([] { return !SoundManager::isLoadingBGM(); }, 10, "the music").Frames(2);
        return SoundManager::isPlayingBGM() ? SoundManager::isPlayingBGMId() : "";
    }
    void PressPlay() { player().Tap("Player/Play"); }
    // Jumps to 0.2 seconds before the end and waits 0.5, so the end falls within the wait.
    void PassToEnd() {
        SoundManager::playedBGMProgress(SoundManager::playedBGMLength() - 0.2f);
        player().Wait(0.5);
    }
};

} // namespace

TEST_F(JukeBoxTest, TheMenusMusicGivesWayAndComesBack) {
    const std::string menu = played();
    const float volume = SoundManager::bgmVolume();
    ASSERT_FALSE(menu.empty());
    // Before the first press of play, choosing songs and moving the juke box's volume must leave
    // the menu's music as it is.
    player().Tap("Player/Next").Tap("Player/Former").Drag("Player/Volume", {-1000, 0});
    EXPECT_EQ(played(), menu);
    EXPECT_EQ(SoundManager::bgmVolume(), volume);

    PressPlay();
    EXPECT_EQ(played(), "BGM_IN_00000013");
    // The volume that was dragged to 0 above takes effect now, with the juke box's own music.
    EXPECT_EQ(SoundManager::bgmVolume(), 0);
    EXPECT_TRUE(saysThatItPlays());
    player().Press(Key::Escape);
    world->Arrive("Menu_MenuList");
    EXPECT_EQ(played(), menu);
    EXPECT_EQ(SoundManager::bgmVolume(), volume);
    EXPECT_TRUE(SoundManager::isLoopBGM());

    Kill();
    // The two volumes are kept apart: the juke box still has its 0 after the kill, and the menu is
    // as loud as before.
    EXPECT_EQ(OptionState::jukeBoxVolume(), 0);
    EXPECT_EQ(SoundManager::bgmVolume(), volume);
}

TEST_F(JukeBoxTest, ChoosingIsNotPlaying) {
    PressPlay();
    player().Tap("List/Rows/1");
    EXPECT_EQ(played(), "BGM_IN_00000013");
    // Row 1 is chosen while the song of row 0 goes on, so the button shows play for the chosen
    // one.
    EXPECT_FALSE(saysThatItPlays());
    PressPlay();
    EXPECT_EQ(played(), "BGM_IN_00000014");

    player().Wait(2);
    PressPlay();                                              // pause
    EXPECT_EQ(played(), "");
    const float held = SoundManager::playedBGMProgress();
    // Going to another row and back must not lose the held place, so the next press goes on from
    // there instead of starting over.
    player().Tap("List/Rows/0").Tap("List/Rows/1").Wait(1);
    EXPECT_FALSE(saysThatItPlays());
    EXPECT_EQ(SoundManager::playedBGMProgress(), held);
    PressPlay();
    EXPECT_EQ(played(), "BGM_IN_00000014");
    EXPECT_GE(SoundManager::playedBGMProgress(), held);
}

TEST_F(JukeBoxTest, SongsFollowEachOther) {
    PressPlay();
    played();
    player().Tap("Player/Former");
    EXPECT_EQ(played(), "BGM_SS_00000001") << "before the first comes the last";
    EXPECT_FALSE(saysThatItPlays()) << "the first row is still the chosen one";
    PassToEnd();
    EXPECT_EQ(played(), "BGM_IN_00000013");
    // Eight seconds into a song, Former goes back to its beginning; near the beginning, as above,
    // it goes to the song before.
    SoundManager::playedBGMProgress(8);
    player().Tap("Player/Former");
    EXPECT_EQ(played(), "BGM_IN_00000013");
    EXPECT_LT(SoundManager::playedBGMProgress(), 1);

    player().Tap("Player/Random");
    // Chance could give a different song once or twice; eight rounds make it likely that a repeat
    // would show.
    for (int i = 0; i < 8; ++i) {
        const std::string before = played();
        PassToEnd();
        EXPECT_NE(played(), before);
    }
    player().Tap("Player/Repeat");
    const std::string same = played();
    PassToEnd();
    EXPECT_EQ(played(), same);
    world->Open("Menu_MenuList").Open("Menu_MenuList_JukeBox");
    EXPECT_TRUE(player().Find("Player/Repeat")->Get<Toggle>()->isOn());
}

TEST_F(JukeBoxTest, AFingerFindsItsPlaceInTheSong) {
    PressPlay();
    played();
    const float length = SoundManager::playedBGMLength();
    // The drag starts in the middle of the bar, at 0.5, and its 400 to the right add 0.4. A song
    // of 100 seconds would stand at 90, give or take 2.
    player().Drag("Player/Progress", {400, 0}, 1);
    EXPECT_NEAR(SoundManager::playedBGMProgress(), length * 0.9f, 2);
    PressPlay();
    player().Tap("Player/Progress").Wait(1);
    EXPECT_EQ(played(), "") << "what is paused stays so";
    EXPECT_NEAR(SoundManager::playedBGMProgress(), length / 2, 2);
}

TEST_F(JukeBoxTest, ASongThatNeverCameIsLeftAlone) {
    const auto song = MasterDataManager::bgms()["BGM_IN_00000013"];
    const std::string clip = song->audioClipId();
    // The row now names a clip that cannot be loaded, so play must end in silence and the next
    // song must still work.
    song->audioClipId("gone");
    PressPlay();
    player().Wait(2);
    EXPECT_FALSE(saysThatItPlays());
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "");
    player().Tap("Player/Next");
    EXPECT_EQ(played(), "BGM_IN_00000014");
    ExpectSound("a missing song");
    song->audioClipId(clip);                                  // all tests share the rows
}

TEST_F(JukeBoxTest, ThePlayerSlidesAwayAndCoversGrow) {
    const float before = AreaOf(*player().Find("Menu_MenuList_JukeBox/List")).height();
    player().Tap("Player/Handle").Wait(0.5);
    EXPECT_GT(AreaOf(*player().Find("Menu_MenuList_JukeBox/List")).height(), before + 400);
    // A long touch opens the cover large instead of choosing the row, and a tap on it puts it
    // away.
    player().Hold("List/Rows/0", 1).Wait(0.5);
    EXPECT_TRUE(player().Find("Wall/Cover"));
    player().Tap("Wall/Cover").Wait(0.5);
    EXPECT_FALSE(player().Find("Wall/Cover"));
}

TEST_F(HomeTest, PlaylistsKeepOneSongEach) {
    save().bgmState.Clear();
    for (const char* id : {"BGM_MN_00000001", "BGM_SS_00000001", "BGM_SS_00000002"}) save().bgmState.Add(std::make_shared<BgmState>(id));
    world->Open("Menu_MenuList_PlayList");
    const auto songsOf = [](PlayListCategory category) { return save().bgmState.GetPlayEnabledBgmId(category); };

    player().Tap("List/Rows/1/ForMenu");
    EXPECT_TRUE(isInteractable("Menu_MenuList_PlayList/Apply"));
    // The second tap undoes the first. Apply goes by the difference from what is stored, not by
    // whether something was touched.
    player().Tap("List/Rows/1/ForMenu");
    EXPECT_FALSE(isInteractable("Menu_MenuList_PlayList/Apply"));

    player().Tap("List/Rows/0/ForMenu").Tap("Menu_MenuList_PlayList/Apply").Wait(1);
    ASSERT_TRUE(MenuGUIDialogParameter::isOpen());
    EXPECT_EQ(songsOf(PlayListCategory::Menu), std::vector<std::string>{"BGM_MN_00000001"});
    player().Tap("Dialog_Basic/Button1").Wait(1);
    // Row 2 takes the menu's place from row 0: after the kill the menu's list holds
    // BGM_SS_00000002 alone.
    player().Tap("List/Rows/2/ForMenu").Tap("List/Rows/2/ForRace").Tap("Menu_MenuList_PlayList/Apply");
    // The order is changed after the last Apply and still outlives the kill, so it does not wait
    // for that button. The order for races stays as it was.
    player().Tap("Menu_MenuList_PlayList/MenuOrder");
    world->Open("Menu_MenuList");

    Kill();
    EXPECT_EQ(songsOf(PlayListCategory::Menu), std::vector<std::string>{"BGM_SS_00000002"});
    EXPECT_EQ(songsOf(PlayListCategory::Race), std::vector<std::string>{"BGM_SS_00000001"});
    EXPECT_EQ(save().bgmState.playTypeOnMenu(), BGMPlayType::Random);
    EXPECT_EQ(save().bgmState.playTypeOnRace(), BGMPlayType::OrderOfThing);
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "BGM_SS_00000002") << "the menu plays its list";
}
