#pragma once
#include "engine/core/Engine.h"

union SDL_Event;

namespace engine {

/// Runs the engine in its window until the player closes it, at the frame rate that the display asks for. The game is paused while
/// the player is in another window.
class WindowLoop {
public:
    explicit WindowLoop(Engine& engine) : m_Engine(engine) {}
    void Run();

private:
    void TakeEvents();
    void LeaveOrReturn(bool isAway);
    std::optional<int> FingerOf(const SDL_Event& event);
    void TakeTouch(const SDL_Event& event);
    void TakeKey(const SDL_Event& event);
    void WaitForNextFrame(double began) const;

    Engine& m_Engine;
    bool m_IsAway = false;                                    // the player, in another window
    std::vector<int64_t> m_Fingers;                           // device's numbers; the place in the list is ours
};

} // namespace engine
