#include "engine/sound/Listener.h"
#include "game/sound/AnimationSEPlayer.h"
#include "game/sound/AudioListenerRelay.h"
#include "game/sound/AudioReverbZoneController.h"
#include "game/sound/SELoader.h"
#include "tests/game/sound/SoundTest.h"

using EffectTest = SoundTest;

TEST_F(EffectTest, AnIdentifierKeepsAsManySourcesAsSoundedAtOnce) {
    const SEProgress first = SoundManager::PlaySE("Tick");
    EXPECT_EQ(SoundManager::PlaySE("Tick"), first);
    const SEProgress second = SoundManager::PlaySE("Tick", false);
    EXPECT_FALSE(second == first);
    EXPECT_TRUE(first.isPlaying() && second.isPlaying());
    EXPECT_FALSE(SoundManager::PlaySE("Bell") == first);
    EXPECT_EQ(FindAll<SoundSource>().size(), 3u);

    Frames(7);
    EXPECT_FALSE(SoundManager::IsPlayingAnySE());
    EXPECT_EQ(SoundManager::PlaySE("Tick", false), first);
}

TEST_F(EffectTest, ChangesReachOnlyWhatPlays) {
    const SEProgress tick = SoundManager::PlaySE("Tick", true, true);
    const SEProgress other = SoundManager::PlaySE("Tick", false);
    SoundManager::ChangeSEPitch("Tick", 2);
    SoundManager::ChangeSEPan(tick, -1);
    EXPECT_EQ(other.source()->pitch, 2);
    EXPECT_EQ(tick.source()->pan, -1);
    EXPECT_EQ(other.source()->pan, 0);
    Frames(20);
    EXPECT_TRUE(tick.isPlaying());
    SoundManager::ChangeSEPitch(other, 0.5f);                 // has ended
    EXPECT_EQ(other.source()->pitch, 2);
    SoundManager::ChangeSELoop("Tick", false);
    EXPECT_TRUE(tick.isPlaying());
    Frames(4);
    EXPECT_FALSE(tick.isPlaying());

    SoundManager::PlaySE("Tick");
    SoundManager::StopSE("Tick");
    SoundManager::StopSE("never played");
    EXPECT_FALSE(SoundManager::IsPlayingAnySE());
}

TEST_F(EffectTest, CleaningSparesWhatStillSounds) {
    const SEProgress finished = SoundManager::PlaySE("Tick");
    const SEProgress playing = SoundManager::PlaySE("Tick", false, true);
    const SEProgress silent = SoundManager::PlaySE("Missing");
    Frames(7);
    SoundManager::CleanSEHistory(false);
    EXPECT_TRUE(finished.isDestroyed());
    EXPECT_TRUE(silent.isDestroyed());
    EXPECT_TRUE(playing.isPlaying());
    EXPECT_EQ(FindAll<SoundSource>().size(), 1u);

    SoundManager::CleanSEHistory(true);
    EXPECT_EQ(FindAll<SoundSource>().size(), 0u);
    EXPECT_EQ(playing, finished);                             // both gone
    playing.StopSE();
    SoundManager::ChangeSELoop(playing, true);
    EXPECT_TRUE(SoundManager::PlaySE("Tick").isPlaying());
}

TEST_F(EffectTest, ShownObjectsSound) {
    const auto object = NewObject("panel");
    object->SetActive(false);
    const auto player = object->Add<AnimationSEPlayer>();
    FindField(*player, "m_SeId").as<std::string>() = "Bell";
    object->SetActive(true);
    EXPECT_TRUE(SoundManager::IsPlayingAnySE());
    object->SetActive(false);
    EXPECT_FALSE(SoundManager::IsPlayingAnySE());
}

TEST_F(EffectTest, ALoaderFillsTheSourceOfItsObject) {
    const auto object = NewObject("river");
    object->SetActive(false);
    const auto source = object->Add<SoundSource>();
    source->playOnStart = source->loop = true;
    const auto loader = object->Add<SELoader>();
    FindField(*loader, "m_SeClipId").as<std::string>() = "Bell";
    FindField(*loader, "m_IsRandomSampling").as<bool>() = true;
    object->SetActive(true);
    Frames(1, 0);
    EXPECT_TRUE(source->playing());
    EXPECT_GT(source->position(), 0);
}

TEST_F(EffectTest, TheNewestListenerHears) {
    std::vector<Ref<SceneObject>> ears;
    const auto hearing = [&] {
        std::string heard;
        for (const auto& ear : ears) heard += ear->Get<Listener>()->enabled() ? '1' : '0';
        return heard;
    };
    for (int i = 0; i < 3; ++i) {
        ears.push_back(NewObject("ears"));
        ears.back()->Add<Listener>();
        ears.back()->Add<AudioListenerRelay>();
    }
    EXPECT_EQ(hearing(), "001");
    ears[1]->SetActive(false);
    EXPECT_EQ(hearing(), "001");
    ears[2]->SetActive(false);
    EXPECT_EQ(hearing(), "100");
    ears[1]->SetActive(true);
    EXPECT_EQ(hearing(), "010");
    Destroy(ears[1]);
    ears.erase(ears.begin() + 1);
    EXPECT_EQ(hearing(), "10");
}

TEST_F(EffectTest, TheEchoFollowsItsLevel) {
    const auto zone = NewObject("tunnel")->Add<ReverbZone>();
    const auto controller = zone->object().Add<AudioReverbZoneController>();
    for (const auto& [level, echo] : std::vector<std::pair<float, float>>{{0, -10000}, {0.5f, -4000}, {1.3f, 2000}}) {
        FindField(*controller, "_reverbLevel").as<float>() = level;
        Frames(1);
        EXPECT_EQ(zone->level, echo);
    }
}
