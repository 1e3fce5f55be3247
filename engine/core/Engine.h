#pragma once
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Scenes.h"
#include "engine/core/Signal.h"
#include "engine/core/TaskRunner.h"
#include "engine/core/World.h"
#include <filesystem>

namespace engine {

/// The parts of a frame, always all of them, always in this order.
enum class Phase : uint8_t {
    Clocks,                                                   // frame number and times advance
    Arrivals,                                                 // background work reports; pause and quit; a ready scene is built
    Touches,                                                  // device events become touches, keys and clicks
    FixedSteps,                                               // 0..n times `OnFixedStep`, each followed by the services' step
    Update,                                                   // `OnUpdate`
    Tasks,                                                    // tasks that wait for frames, times and tests
    Tweens,
    Animation,                                                // animators, then clip events, then `OnAnimationApplied`
    Late,                                                     // `OnLateUpdate`
    Layout,                                                   // rectangles, particles, trails
    Drawing,
    EndOfFrame,                                               // tasks that wait for it; the picture can be read
    Removal,                                                  // memory of what was destroyed is freed
};

/// A part of the engine that does its own work in some phases, after the game's calls of that phase.
class Service {
public:
    virtual ~Service() = default;
    virtual void OnPhase(Phase) {}
    virtual void OnFixedStep() {}
    /// After the components have heard of it.
    virtual void OnPause(bool) {}
    virtual void OnQuit() {}
    /// All scenes are gone; the next run begins.
    virtual void OnRestart() {}
};

enum class DisplayMode { Window, Offscreen, None };
enum class SoundMode { Device, None, Recorded };              // Recorded: mixed on the clock of the frames, for listening tests
enum class Wait { ForArrivals, Never };

struct EngineSetup {
    DisplayMode display = DisplayMode::None;
    SoundMode sound = SoundMode::None;
    std::filesystem::path data;                               // packaged resources
    std::filesystem::path store;                              // what the game keeps; empty: a new temporary folder
    uint64_t seed = 1;
    int width = 540, height = 960;                            // of the picture, in pixels
    /// Without a window, each frame waits for transfers and loads under way, so that a busy machine gives the same run.
    Wait wait = Wait::ForArrivals;
    std::string title;
    bool tools = false;                                       // shows what helps those who work on the game
};

/// Runs frames. It is made of services, one of each kind; `FullEngine` puts all of them in.
///
///     engine.Frame(1 / 30.f);
class Engine {
public:
    explicit Engine(EngineSetup setup = {});
    virtual ~Engine();
    Engine(const Engine&) = delete;

    const EngineSetup setup;

    void Frame(double seconds);

    /// Runs the game's start-up functions in an empty scene; `Restart` does it again.
    void Begin(std::function<void()> startUp);
    /// Ends all scenes and surviving objects and gives the game's statics their first values.
    void Restart();

    /// The window was hidden or shown again; told to all components in the next frame.
    void Pause(bool paused);
    /// As it was last told; for what came into being since.
    bool isPaused() const { return m_IsPaused; }
    /// The program shall end; told likewise, after a pause.
    void Quit();
    bool hasQuit() const { return m_HasQuit; }

    /// Raised for all entries since the last frame. What fails inside a listener is written but not raised again.
    Signal<const LogEntry&> onLog;

    /// Services work in the order in which they were added.
    template <class T, class... Args> T& Add(Args&&... args) {
        auto service = std::make_unique<T>(std::forward<Args>(args)...);
        Instance<T>() = service.get();
        m_Services.push_back({std::move(service), [] { Instance<T>() = nullptr; }});
        return *Instance<T>();
    }
    /// The running engine's service of that class; throws when there is none.
    template <class T> static T& Get() {
        if (!Instance<T>()) throw std::logic_error("the engine runs without " + std::string(ClassName<T>()));
        return *Instance<T>();
    }
    template <class T> static T* Try() { return Instance<T>(); }
    static Engine& Running();

private:
    struct Entry {
        std::unique_ptr<Service> service;
        void (*forget)();
    };
    template <class T> static T*& Instance() {
        static T* instance = nullptr;
        return instance;
    }
    friend Clock& Time();
    friend TaskRunner& Tasks();
    friend SceneManager& Scenes();
    friend World& TheWorld();

    void Do(Phase phase);
    void CallServices(Phase phase);
    void TellApplicationEvents();
    void TellLog();
    void FreeMemory();

    Clock m_Clock;
    TaskRunner m_Tasks;
    std::unique_ptr<World> m_World;
    SceneManager m_Scenes;
    std::vector<Entry> m_Services;
    std::function<void()> m_StartUp;
    std::vector<bool> m_Pauses;                               // not told yet
    bool m_IsPaused = false, m_Quitting = false, m_HasQuit = false;
};

} // namespace engine
