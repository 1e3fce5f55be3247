#include "tests/game/presentation/Play.h"
#include "game/car/Classes.h"

Play::Script& Play::script() {
    static PerRun<Script> script;
    return *script;
}
std::vector<std::string>& Play::notes() {
    static PerRun<std::vector<std::string>> notes;
    return *notes;
}

FrameTask Play::CutsceneInitialize() {
    notes().push_back("initialize");
    co_await NextFrame();
}

FrameTask Play::CutsceneMain() {
    notes().push_back("main");
    for (int i = 0; i < script().frames; ++i) co_await NextFrame();
    if (script().isReady) co_yield true;
    else
        for (;;) co_await NextFrame();
}

static WorldSetup SetupWith(DisplayMode display) {
    return {.addClasses = [] {
        AddPresentationClasses();
        NamedClasses().Add<Play>();
    }, .ownContent = "tests/game/presentation/content", .display = display};
}

CutsceneTest::CutsceneTest(DisplayMode display) : GameWorld(SetupWith(display)) {}

void CutsceneTest::Start(const std::string& name) const {
    CutsceneManager::PlayCutscene(name, [this] { notes.push_back("start"); }, [this] { notes.push_back("ended"); });
}
