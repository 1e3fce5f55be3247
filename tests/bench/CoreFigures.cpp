#include "engine/core/Engine.h"
#include "engine/data/TemplateReader.h"
#include "tests/bench/Table.h"

using namespace engine;

namespace {

class Resting : public Component {};
class Counting : public Component {
public:
    int calls = 0;
    void OnUpdate() override { ++calls; }
};
class Wanted : public Component {};

FrameTask WaitForEver() {
    for (;;) co_await NextFrame();
}
FrameTask WaitDeep(int depth) {
    if (depth == 0) co_await WaitForEver();
    else co_await WaitDeep(depth - 1);
}
FrameTask EndAtOnce() { co_return; }

/// The time that tasks add to a frame.
double TaskTime(int depth) {
    Engine engine;
    const auto host = NewObject("host")->Add<Resting>();
    const double empty = TimeOf([&] { engine.Frame(0.01); });
    for (int i = 0; i < 1000; ++i) host->Start(depth ? WaitDeep(depth) : WaitForEver());
    return (TimeOf([&] { engine.Frame(0.01); }) - empty) / 1000;
}

double VirtualCallTime() {
    Engine engine;
    std::vector<Ref<Counting>> all;
    for (int i = 0; i < 1000; ++i) all.push_back(NewObject("")->Add<Counting>());
    engine.Frame(0.01);
    // The bare call, without the engine's guard around it.
    return TimeOf([&] {
        for (const auto& component : all) static_cast<Component&>(*component.get()).OnUpdate();
    }) / 1000;
}

double FindTime(int objects) {
    Engine engine;
    for (int i = 0; i < objects; ++i) NewObject("")->Add<Resting>();
    NewObject("")->Add<Wanted>();
    engine.Frame(0.01);
    return TimeOf([] { Find<Wanted>(); });
}

} // namespace

void MeasureCore() {
    const double flat = TaskTime(0);
    Row("Resuming one of 1,000 waiting tasks / a virtual call", 30, flat / VirtualCallTime());
    Row("the same, five nested tasks deep / flat", 4, TaskTime(5) / flat);
    {
        Engine engine;
        const auto host = NewObject("host")->Add<Resting>();
        host->Start(EndAtOnce());
        const size_t before = AllocationCount();
        host->Start(EndAtOnce());
        Row("Allocations of a task that ends in its first step", 3, double(AllocationCount() - before));
    }
    Row("Find among 10,000 objects / among 100", 2, FindTime(10000) / FindTime(100));
    {
        Engine engine;
        std::vector<Ref<Counting>> references;
        std::vector<Counting*> pointers;
        for (int i = 0; i < 1000; ++i) {
            references.push_back(NewObject("")->Add<Counting>());
            pointers.push_back(references.back().get());
        }
        volatile int sum = 0;
        const auto read = [&](const auto& list) {
            int total = 0;
            for (const auto& one : list) total += one->calls;
            sum = total;
        };
        Row("Reading through a Ref / a raw pointer", 3, RatioOf([&] { read(references); }, [&] { read(pointers); }));
    }
    {
        Engine engine;
        TemplateReader reader;
        NamedClasses().Add<Resting>();
        const auto panel = reader.Read(
            {"<object name='Panel'><Resting/><object name='A'><Resting/></object><object name='B'><Resting/></object></object>", "panel"});
        const auto make = [&](int count) {
            for (int i = 0; i < count; ++i) Destroy(Instantiate(panel));
            TheWorld().ForgetDestroyed();
            FreeDestroyed();
        };
        Row("100 instances of a template / one", 110, RatioOf([&] { make(100); }, [&] { make(1); }));
    }
}
