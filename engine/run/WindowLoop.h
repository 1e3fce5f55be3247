#pragma once
#include "engine/core/Engine.h"

union SDL_Event;

namespace engine {

/// Runs the engine in its window until the player closes it, at the frame rate that the display asks for.
class WindowLoop {
public:
    explicit WindowLoop(Engine& engine) : m_Engine(engine) {}
    void Run();

private:
    void TakeEvents();
    void TakeTouch(const SDL_Event& event);
    void TakeKey(const SDL_Event& event);
    void WaitForNextFrame(double began) const;

    Engine& m_Engine;
    bool m_Hidden = false;
    std::vector<int64_t> m_Fingers;                           // device's numbers; the place in the list is ours
};

} // namespace engine
