/*
 * Checks when tasks, written as coroutines, run, end and let go of what their frames hold. Task
 * bodies append words to the shared string told, and a test takes and clears it with Tell() to
 * compare the order of events. Local objects in the coroutine frames count themselves in locals,
 * so a zero shows that no such frame stayed alive. Tests start tasks on the components made in
 * SetUp and then move time on with Frames(), or step a task by hand.
 */
#include "tests/engine/core/CoreTest.h"

using namespace engine;

namespace {

std::string told;                                             // what tasks did, in order
// SetUp clears told but not this, so a frame left alive by one test would spoil the count in later
// ones.
int locals = 0;                                               // alive in the frames of all tasks

struct Local {
    Local() { ++locals; }
    Local(const Local&) = delete;
    ~Local() { --locals; }
};

class Panel : public Component {
public:
    TaskHandle own;
    int steps = 0;
    std::string text = "alive ";

    FrameTask Count(int frames) {
        Local local;
        for (int i = 0; i < frames; ++i) {
            ++steps;
            co_await NextFrame();
        }
    }
    FrameTask Close() {
        Local local;
        co_await NextFrame();
        Destroy(&object());
        told += text;                                         // memory stays to the end of the step
        // The step ends here and the task with it, as its object is being destroyed; Local must
        // still be undone.
        co_await NextFrame();
        told += "never";
    }
    FrameTask Hide() {
        Local local;
        co_await NextFrame();
        object().SetActive(false);
        told += "hidden ";
        co_await NextFrame();
        told += "never";
    }
    FrameTask StopItself() {
        Local local;
        co_await NextFrame();
        // The stop takes effect only when the step ends, so the yield below still leaves its value
        // in the task.
        own.Stop();
        co_yield 5;
        told += "never";
    }
    FrameTask FailAfterClosing() {
        co_await NextFrame();
        Destroy(&object());
        throw std::runtime_error("closed");
    }
    FrameTask CloseBadly() {
        co_await FailAfterClosing();
        told += "never";
    }
};

/// Tells what its task undoes, and when its memory goes.
class Lamp : public Component {
public:
    // Its destructor reads the lamp, so the frame that holds it has to go before the memory of the
    // lamp does.
    struct Light {
        Lamp& lamp;
        ~Light() { told += lamp.isBeingDestroyed() ? "off in time " : "off "; }
    };
    ~Lamp() override { told += "gone "; }
    FrameTask Shine() {
        Light light{*this};
        co_await Until([] { return false; });
    }
};

class Starter : public Component {
public:
    std::function<void()> inUpdate;
    void OnUpdate() override {
        // Empties the member before the call, so the function runs in one update only and may
        // itself set the next one.
        if (inUpdate) std::exchange(inUpdate, {})();
    }
};

FrameTask Nothing() { co_return; }
FrameTask NestedNothing() {
    co_await Nothing();
    co_await Nothing();
    told += "ended ";
}
FrameTask EndOfFrameTwice() {
    co_await EndOfFrame();
    told += "end1 ";
    co_await EndOfFrame();
    told += "end2 ";
}
FrameTask Next() {
    co_await NextFrame();
    told += "next ";
}
FrameTask Fail(int frames) {
    Local local;
    for (int i = 0; i < frames; ++i) co_await NextFrame();
    throw std::runtime_error("failed");
}
FrameTask FailDeeper(int frames) {
    Local local;
    co_await Fail(frames);
    told += "never";
}
FrameTask Catch() {
    try {
        co_await FailDeeper(1);
    } catch (const std::runtime_error&) {
        told += "caught ";
    }
}
FrameTask WaitFor(TaskHandle handle) {
    // Waiting for a handle ends however that task ended. Unlike co_await on a task itself, it
    // brings no exception here.
    co_await handle;
    told += "waited ";
}
FrameTask WaitForSteps(Ref<Panel> panel) {
    Local local;
    // The test holds its own Ref, which is empty once the panel is destroyed; using it then fails
    // the task.
    co_await Until([panel] { return panel->steps > 0; });
    told += "never";
}
FrameTask WaitForSeconds(double seconds) {
    co_await Seconds(seconds);
    told += "time ";
}
FrameTask Repeat(char letter) {
    for (;;) {
        told += letter;
        co_await NextFrame();
    }
}

class TaskTest : public CoreTest {
protected:
    Ref<Panel> host, other;
    Ref<Starter> starter;

    void SetUp() override {
        CoreTest::SetUp();
        told.clear();
        host = NewObject("Host")->Add<Panel>();
        other = NewObject("Other")->Add<Panel>();
        starter = NewObject("Starter")->Add<Starter>();
        Frames(1);
    }
    std::string Tell() { return std::exchange(told, {}); }
};

} // namespace

TEST_F(TaskTest, WhatNeedsNoWaitCostsNoFrame) {
    // Start runs a task at once up to its first real wait. Here there is none, so it is over
    // before Start returns.
    EXPECT_FALSE(host->Start(NestedNothing()).running());
    EXPECT_EQ(Tell(), "ended ");
}

TEST_F(TaskTest, WaitsEndInTheirPhase) {
    // Started inside an update, the tasks still meet the end of that same frame: end1 comes in the
    // first frame, next and end2 in the second.
    starter->inUpdate = [&] {
        host->Start(Next());
        host->Start(EndOfFrameTwice());
    };
    Frames(1);
    EXPECT_EQ(Tell(), "end1 ");
    Frames(1);
    EXPECT_EQ(Tell(), "next end2 ");

    Time().scale(0);
    Frames(1);
    // At scale 0 five frames add nothing to the wait. Afterwards one frame is too short for 0.15
    // seconds and the second completes it.
    host->Start(WaitForSeconds(0.15));
    Frames(5);
    EXPECT_EQ(Tell(), "");
    Time().scale(1);
    Frames(1);
    EXPECT_EQ(Tell(), "");
    Frames(1);
    EXPECT_EQ(Tell(), "time ");
}

TEST_F(TaskTest, ATaskMayEndItsOwnHost) {
    const auto closing = host->Start(host->Close());
    // Hide switches other off, which ends the tasks there, so this one is started first to get its
    // turn earlier in the same frame.
    other->Start(WaitFor(closing));
    other->Start(other->Hide());
    Frames(1);
    EXPECT_EQ(Tell(), "alive waited hidden ");
    Frames(2);
    EXPECT_EQ(Tell(), "");
    EXPECT_EQ(locals, 0);
    EXPECT_FALSE(host);

    // An inactive object takes no task: the handle is not running and one failure is logged.
    EXPECT_FALSE(other->Start(Next()).running());
    EXPECT_EQ(Failures(), 1);
    other->object().SetActive(true);
    EXPECT_TRUE(other->Start(Next()).running());
}

TEST_F(TaskTest, StoppingItselfLetsTheStepEnd) {
    FrameTask task = host->StopItself();
    // The first step ends at NextFrame, so the handle is stored before StopItself uses it.
    host->own = host->Start(task);
    Frames(3);
    ASSERT_TRUE(task.value<int>());
    EXPECT_EQ(*task.value<int>(), 5);
    EXPECT_EQ(Tell(), "");
    task = {};
    EXPECT_EQ(locals, 0);
}

TEST_F(TaskTest, AHeldTaskGoesOnWhereItWasStopped) {
    FrameTask task = host->Count(9);
    // Start takes the first step, so steps is 1 before Stop. The start on other continues the same
    // loop and makes it 2 at once.
    host->Start(task).Stop();
    Frames(2);
    EXPECT_EQ(host->steps, 1);
    EXPECT_TRUE(other->Start(task).running());
    EXPECT_EQ(host->steps, 2);
    other->enabled(false);                                    // stops its updates only
    Frames(2);
    EXPECT_EQ(host->steps, 4);

    task.Step();                                              // by hand beside its host
    EXPECT_EQ(host->steps, 5);
    Destroy(&host->object());
    EXPECT_TRUE(task.done());                                 // it worked on the host, whoever runs or holds it
    EXPECT_FALSE(task.Step());
    Frames(1);
    EXPECT_EQ(locals, 0);
}

TEST_F(TaskTest, WhatATaskHoldsIsLetGoWhileItsObjectIsWhole) {
    const auto lamp = NewObject("Lamp")->Add<Lamp>();
    FrameTask shining = lamp->Shine();
    // Holding the task here must not keep its Light past the lamp, or the destructor would use
    // freed memory.
    host->Start(shining);
    Destroy(lamp);
    Frames(1);
    EXPECT_EQ(Tell(), "off in time gone ");
}

TEST_F(TaskTest, FailuresAreLoggedOnceAndReachNobodyElse) {
    // Passing through two nested tasks makes one log entry, not two. Failures() counts from its
    // last call, which the later expectations rely on.
    EXPECT_FALSE(host->Start(FailDeeper(0)).running());
    EXPECT_EQ(Failures(), 1);

    const auto failing = host->Start(Fail(1));
    host->Start(WaitFor(failing));
    Frames(1);
    EXPECT_EQ(Tell(), "waited ");
    EXPECT_EQ(Failures(), 1);

    FrameTask byHand = FailDeeper(1);
    // The first step reaches NextFrame and the second throws. The exception stays in the task, and
    // a further step does nothing and logs nothing.
    EXPECT_TRUE(byHand.Step());
    EXPECT_FALSE(byHand.Step());
    EXPECT_TRUE(byHand.failed());
    EXPECT_FALSE(byHand.Step());
    EXPECT_EQ(Failures(), 1);

    host->Start(Catch());
    Frames(1);
    EXPECT_EQ(Tell(), "caught ");
    EXPECT_EQ(Failures(), 0);

    const auto panel = NewObject("Panel")->Add<Panel>();
    const auto waiting = host->Start(WaitForSteps(panel));
    Destroy(panel);
    Frames(2);
    EXPECT_FALSE(waiting.running());                          // its test used none
    EXPECT_EQ(Failures(), 1);

    other->Start(host->CloseBadly());
    Frames(2);
    EXPECT_EQ(Tell(), "");
    EXPECT_EQ(Failures(), 1);
    EXPECT_EQ(locals, 0);
}

TEST_F(TaskTest, ByHandOnlyPlainWaitsAreOver) {
    // A step by hand counts as the end of a plain wait such as EndOfFrame, but a wait for seconds
    // stays until frames have moved the clock.
    FrameTask end = EndOfFrameTwice(), time = WaitForSeconds(0.15);
    end.Step();
    end.Step();
    EXPECT_EQ(Tell(), "end1 ");
    EXPECT_TRUE(time.Step());
    EXPECT_TRUE(time.Step());
    EXPECT_EQ(Tell(), "");
    Frames(2);
    EXPECT_FALSE(time.Step());
    EXPECT_EQ(Tell(), "time ");
}

TEST_F(TaskTest, TasksRunInTheOrderOfTheirStart) {
    FrameTask a = Repeat('A');
    const auto handle = host->Start(a);
    other->Start(Repeat('B'));
    host->Start(Repeat('C'));
    handle.Stop();
    // A new start puts the task at the end of the order, so A, once first, now comes after C.
    host->Start(a);
    // Drops the letters told during the starts themselves.
    Tell();
    Frames(1);
    EXPECT_EQ(Tell(), "BCA");
    { const FrameTask neverStarted = FailDeeper(0); }
    // The task in the block above never took a step, so its body made no Local and threw nothing.
    EXPECT_EQ(locals, 0);
}
