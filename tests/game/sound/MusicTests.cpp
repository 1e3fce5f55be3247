#include "game/sound/MusicRest.h"
#include "tests/game/sound/SoundTest.h"

using MusicTest = SoundTest;

TEST_F(MusicTest, VolumesReachTheMixerClampedAndOnlyWhenTheyChange) {
    SoundManager::initializeVolumes([](float& bgm, float& se) {
        bgm = 0.5f;
        se = 7;
    });
    Begin();
    const Ref<Mixer> mixer = SoundManager::audioMixer();
    EXPECT_EQ(SoundManager::bgmVolume(), 0.5f);
    EXPECT_EQ(SoundManager::seVolume(), 1);
    EXPECT_EQ(mixer->Volume("BGMVolume"), 0.5f);

    SoundManager::bgmVolume(1.5f);
    EXPECT_EQ(mixer->Volume("BGMVolume"), 1);
    mixer->Volume("BGMVolume", 0.2f);
    SoundManager::bgmVolume(1);
    EXPECT_EQ(mixer->Volume("BGMVolume"), 0.2f);

    const float full = mixer->LevelOf(SoundManager::se3DMixerGroup);
    SoundManager::seVolume(0.5f);
    SoundManager::se3DVolume(0.5f);
    SoundManager::se2DVolume(0);
    EXPECT_FLOAT_EQ(mixer->LevelOf(SoundManager::se3DMixerGroup), full / 4);
    EXPECT_EQ(mixer->LevelOf(SoundManager::se2DMixerGroup), 0);
}

TEST_F(MusicTest, NothingHappensBeforeTheServiceHasStarted) {
    SoundManager::PlayBGM("Night", false, [](bool) { FAIL(); });
    SoundManager::PauseBGM(1);
    SoundManager::ResumeBGM();
    SoundManager::StopBGM(1);
    EXPECT_FALSE(SoundManager::isPlayingBGM());
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "");
    EXPECT_EQ(SoundManager::playedBGMLength(), -1);
    SoundManager::isLoopBGM(false);
    Begin();
    EXPECT_FALSE(MusicSource()->loop);
}

TEST_F(MusicTest, MusicIsLoadedPlayedAndReplaced) {
    Begin();
    std::vector<bool> told;
    SoundManager::PlayBGM("Night", false, [&](bool begins) { told.push_back(begins); });
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "Night");
    EXPECT_TRUE(SoundManager::isLoadingBGM());
    EXPECT_FALSE(SoundManager::isPlayingBGM());
    Arrive();
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    EXPECT_EQ(told, (std::vector<bool>{false, true}));
    EXPECT_FLOAT_EQ(SoundManager::playedBGMLength(), 10);

    SoundManager::playedBGMNormalizedProgress(0.5f);
    EXPECT_FLOAT_EQ(SoundManager::playedBGMProgress(), 5);
    SoundManager::PlayBGM("Night", true);                     // goes on
    EXPECT_FLOAT_EQ(SoundManager::playedBGMNormalizedProgress(), 0.5f);
    SoundManager::PlayBGM(SoundManager::isPlayingBGMId());    // known by now: begins anew at once
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    EXPECT_FLOAT_EQ(SoundManager::playedBGMProgress(), 0);

    SoundManager::PlayBGM("Race");
    SoundManager::PlayBGM("Missing");                         // the load of the former ends
    Arrive();
    EXPECT_FALSE(SoundManager::isPlayingBGM());
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "Missing");
    EXPECT_EQ(SoundManager::playedBGMProgress(), -1);
}

TEST_F(MusicTest, FadesEndWithTheirStopOrPauseHoweverTheyEnd) {
    Begin();
    SoundManager::PlayBGM("Night");
    Arrive();
    SoundManager::StopBGM(1);
    Frames(5);
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    EXPECT_GT(MusicSource()->volume, 0);
    EXPECT_LT(MusicSource()->volume, 0.5f);
    Frames(6);
    EXPECT_FALSE(SoundManager::isPlayingBGM());
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "");

    SoundManager::PlayBGM("Night");
    Frames(3);
    SoundManager::StopBGM(1);
    Frames(3);
    SoundManager::PlayBGM("Night");                           // the pending stop doesn't hit the new music
    Frames(20);
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    EXPECT_EQ(MusicSource()->volume, 1);
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "Night");

    const float before = SoundManager::playedBGMProgress();
    SoundManager::PauseBGM(1);
    Frames(2);
    SoundManager::ResumeBGM(1);                               // turns round on its way
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    Frames(12);
    EXPECT_EQ(MusicSource()->volume, 1);
    EXPECT_GT(SoundManager::playedBGMProgress(), before);

    const TaskHandle silence = SoundManager::instance()->Start(SoundManager::FadeBGM(false, 1));
    Frames(5);
    EXPECT_TRUE(silence.running());
    Frames(7);
    EXPECT_FALSE(silence.running());
    EXPECT_EQ(MusicSource()->volume, 0);
    EXPECT_TRUE(SoundManager::isPlayingBGM());
}

TEST_F(MusicTest, PausedMusicOutlivesAStop) {
    Begin();
    SoundManager::PlayBGM("Night");
    Arrive();
    Frames(10);
    SoundManager::PauseBGM();
    SoundManager::StopBGM();
    const float position = SoundManager::playedBGMProgress();
    EXPECT_GT(position, 0.9f);
    Frames(5);
    EXPECT_EQ(SoundManager::isPlayingBGMId(), "");
    SoundManager::ResumeBGM();
    EXPECT_TRUE(SoundManager::isPlayingBGM());
    EXPECT_EQ(SoundManager::playedBGMProgress(), position);
    EXPECT_EQ(MusicSource()->volume, 1);
}

TEST_F(MusicTest, ItRestsAndGoesOnOnlyIfItPlayed) {
    Begin();
    SoundManager::PlayBGM("Night");
    Arrive();
    for (const bool isPlaying : {true, false}) {
        {
            const MusicRest rest(0);
            EXPECT_FALSE(SoundManager::isPlayingBGM());
        }
        EXPECT_EQ(SoundManager::isPlayingBGM(), isPlaying);
        SoundManager::PauseBGM();
    }
}
