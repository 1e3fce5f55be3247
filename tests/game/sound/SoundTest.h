#pragma once
#include "engine/run/FullEngine.h"
#include "game/sound/SoundManager.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace game;

/// The sound service with a few clips: effects `Tick` and `Bell` of 0.5 s, music `Night` and `Race` of 10 s.
class SoundTest : public testing::Test {
protected:
    SoundTest();
    /// Starts the service.
    void Begin();
    void Frames(int count, double seconds = 0.1);
    /// Until the music that was asked for has arrived.
    void Arrive();
    static Ref<SoundSource> MusicSource();

    const TemporaryFolder device;
    FullEngine engine;
};
