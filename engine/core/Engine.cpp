/*
 * Drives the program frame by frame and holds what a run consists of: clock, tasks, world, scenes
 * and services. One static pointer names the running engine, and the free functions reach its
 * parts through it. A frame advances the clock and then goes through the phases in order; in most
 * of them the world or the tasks are called first and the services after them. Ending and
 * restarting both stop tasks before they clear the world, and free memory after that.
 */
#include "engine/core/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/values/Random.h"

namespace engine {

static Engine* s_Running = nullptr;

Engine& Engine::Running() {
    if (!s_Running) throw std::logic_error("no engine is running");
    return *s_Running;
}
Clock& Time() { return Engine::Running().m_Clock; }
TaskRunner& Tasks() { return Engine::Running().m_Tasks; }
SceneManager& Scenes() { return Engine::Running().m_Scenes; }
World& TheWorld() { return *Engine::Running().m_World; }
double GameNow() { return Time().now(); }
double RealNow() { return Time().realNow(); }

Engine::Engine(EngineSetup given) : setup(std::move(given)) {
    // Throwing here leaves the pointer with the first engine, as the destructor does not run for
    // an object whose constructor failed.
    if (s_Running) throw std::logic_error("an engine is running already");
    // Set before anything is made, so that the code below can already reach this engine;
    // `TheWorld()` is usable only after the next line.
    s_Running = this;
    m_World = std::make_unique<World>();
    Dice().Seed(setup.seed);
    PerRunBase::ResetAll();
}

Engine::~Engine() {
    m_Tasks.StopEverything();
    m_World->Clear();
    PerRunBase::ResetAll();
    FreeMemory();                                             // what it holds may still need a service
    while (!m_Services.empty()) {
        // The last added goes first, so a service can still use those added before it. It is
        // forgotten before it is deleted, so `Try` gives none while its destructor runs.
        m_Services.back().forget();
        m_Services.pop_back();
    }
    FreeMemory();
    // Cleared last, since destructors run by the steps above may still ask for the clock or the
    // world.
    s_Running = nullptr;
}

void Engine::Begin(std::function<void()> startUp) {
    m_StartUp = std::move(startUp);
    if (m_StartUp) Guard(m_StartUp, "start-up");
}

void Engine::Restart() {
    m_Scenes.ForgetLoads();
    m_Tasks.StopEverything();
    m_World->Clear();
    // Must come before the old world is replaced, as that world has to forget its destroyed
    // objects first.
    FreeMemory();
    m_World = std::make_unique<World>();
    PerRunBase::ResetAll();
    m_Clock = {};
    m_Pauses.clear();
    m_IsPaused = m_Quitting = m_HasQuit = false;
    Dice().Seed(setup.seed);
    // Services outlive a restart. They hear of it when world, clock and seed are fresh, but before
    // the start-up function fills the scene.
    for (auto& entry : m_Services) entry.service->OnRestart();
    if (m_StartUp) Guard(m_StartUp, "start-up");
}

void Engine::Frame(double seconds) {
    m_Clock.Advance(seconds);
    m_Tasks.BeginFrame();
    CallServices(Phase::Clocks);
    // Counts through the values of `Phase`, so their order in the enum is the order of the frame.
    // `Clocks` was served above and is left out.
    for (int phase = int(Phase::Arrivals); phase <= int(Phase::Removal); ++phase) Do(Phase(phase));
}

void Engine::Do(Phase phase) {
    switch (phase) {
    case Phase::Arrivals:
        CallServices(phase);
        TellLog();
        TellApplicationEvents();
        m_Scenes.CarryOut();
        return;
    case Phase::FixedSteps:
        while (m_Clock.TakeFixedStep()) {
            // Inside the loop, so that what one step brings into being is started before the next
            // step calls it.
            m_World->RunStarts();
            m_World->Run(Pass::FixedStep);
            for (auto& entry : m_Services) Guard([&] { entry.service->OnFixedStep(); }, "the engine");
        }
        break;
    case Phase::Touches:
    // These phases call no component pass here, but the services' work that follows should meet
    // started components.
    case Phase::Animation: m_World->RunStarts(); break;
    case Phase::Update:
        m_World->RunStarts();
        m_World->Run(Pass::Update);
        break;
    case Phase::Late:
        m_World->RunStarts();
        m_World->Run(Pass::Late);
        break;
    case Phase::Tasks: m_Tasks.Run(TaskWait::Tasks); break;
    case Phase::EndOfFrame: m_Tasks.Run(TaskWait::EndOfFrame); break;
    default: break;
    }
    CallServices(phase);
    if (phase == Phase::Removal) FreeMemory();
}

void Engine::FreeMemory() {
    do m_World->ForgetDestroyed();                            // before each round: destructors may destroy what is in a scene
    while (FreeDestroyed());
}

void Engine::CallServices(Phase phase) {
    for (auto& entry : m_Services) Guard([&] { entry.service->OnPhase(phase); }, "the engine");
}

void Engine::TellLog() {
    for (const LogEntry& entry : TakeLog()) onLog.Raise(entry);
    TakeLog();                                                // what failed inside the listeners
}

void Engine::Pause(bool paused) { m_Pauses.push_back(paused); }
void Engine::Quit() { m_Quitting = true; }

void Engine::TellApplicationEvents() {
    // Queued behind what already waits: `Pause(false)` and `Quit()` between two frames tell false,
    // then true, then the quit.
    if (m_Quitting) m_Pauses.push_back(true);
    // The list is emptied before the calls, so a `Pause` from inside a hook waits for the next
    // frame instead of changing the list being walked.
    for (const bool paused : std::exchange(m_Pauses, {})) {
        m_IsPaused = paused;
        m_World->CallAll(HookPause, [&](Component& component) { component.OnPause(paused); });
        for (auto& entry : m_Services) Guard([&] { entry.service->OnPause(paused); }, "the engine");
    }
    // Reading the flag also clears it, so later frames do not tell the same quit again.
    if (!std::exchange(m_Quitting, false)) return;
    m_World->CallAll(HookQuit, [](Component& component) { component.OnQuit(); });
    for (auto& entry : m_Services) Guard([&] { entry.service->OnQuit(); }, "the engine");
    m_HasQuit = true;
}

} // namespace engine
