#pragma once
#include "engine/core/Engine.h"

#include <gtest/gtest.h>

/// An engine without a window, and the log of what went wrong in it.
class CoreTest : public testing::Test {
protected:
    engine::Engine engine;

    CoreTest() {
        engine::MuteLog(true);
        engine::TakeLog();
    }
    ~CoreTest() override { engine::MuteLog(false); }

    void Frames(int count, double seconds = 0.1) {
        for (int i = 0; i < count; ++i) engine.Frame(seconds);
    }
    /// Errors and exceptions since the last call.
    int Failures() {
        for (const engine::LogEntry& entry : engine::TakeLog())
            if (entry.kind == engine::LogKind::Error || entry.kind == engine::LogKind::Exception) ++m_Failures;
        return std::exchange(m_Failures, 0);
    }
    void SetUp() override {
        engine.onLog.Add([this](const engine::LogEntry& entry) {
            if (entry.kind == engine::LogKind::Error || entry.kind == engine::LogKind::Exception) ++m_Failures;
        });
    }
    void TearDown() override { EXPECT_EQ(Failures(), 0) << "unexpected failures"; }

private:
    int m_Failures = 0;
};
