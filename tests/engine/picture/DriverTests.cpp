/*
 * Checks that the software driver does not destroy a condition variable while one of its threads
 * is still signalling it. Two of the driver's calls are replaced: the broadcast is slowed down and
 * announces its signal, and the destroy counts a hit if it gets that same signal.
 */
#include "engine/picture/device/DriverCalls.h"
#include "tests/engine/picture/PictureTest.h"
#include <atomic>
#include <epoxy/gl.h>
#include <pthread.h>
#include <thread>

namespace engine {

class DriverPictures : public PictureTest {};

static std::atomic<pthread_cond_t*> s_Signalled = nullptr;    // one of the driver's threads holds the lock that belongs to it
static std::atomic<int> s_FreedTooEarly = 0;

static int SignalSlowly(pthread_cond_t* signal) {
    s_Signalled = signal;
    // Stretches a moment that is normally too short to be met by chance.
    std::this_thread::sleep_for(std::chrono::microseconds(200));
    s_Signalled = nullptr;
    return pthread_cond_broadcast(signal);
}

static int CountAndDestroy(pthread_cond_t* signal) {
    s_FreedTooEarly += signal == s_Signalled;
    return pthread_cond_destroy(signal);
}

TEST_F(DriverPictures, NoLockIsFreedWhileAThreadHoldsIt) {
    if (!ThePictures().isSoftware()) GTEST_SKIP() << "A graphics card draws.";
    ASSERT_TRUE(ReplaceDriverCall("pthread_cond_broadcast", reinterpret_cast<void*>(&SignalSlowly)));
    ASSERT_TRUE(ReplaceDriverCall("pthread_cond_destroy", reinterpret_cast<void*>(&CountAndDestroy)));
    RenderTexture pictures[]{{10, 10}, {10, 10}};
    for (int i = 0; i < 20; ++i) {
        // Two pictures take turns, and each drawing is waited for before the next begins.
        pictures[i % 2].Blacken();
        const GLsync drawn = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
        while (glClientWaitSync(drawn, 0, 0) == GL_TIMEOUT_EXPIRED) {}                // a longer wait would take the lock
        glDeleteSync(drawn);
    }
    // The driver outlives this test within the process, so it gets the real calls back.
    ReplaceDriverCall("pthread_cond_broadcast", reinterpret_cast<void*>(&pthread_cond_broadcast));
    ReplaceDriverCall("pthread_cond_destroy", reinterpret_cast<void*>(&pthread_cond_destroy));
    EXPECT_EQ(s_FreedTooEarly, 0);
}

} // namespace engine
