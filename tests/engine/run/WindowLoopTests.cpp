/*
 * Feeds SDL events to `WindowLoop` and checks what reaches the game. The events are queued before
 * `Run()` starts, so SDL's event part has to be initialised first. Components in the scene note
 * what they are told, and a test compares the notes once the loop has ended, by a quit event or by
 * `Quit()`.
 */
#include "engine/input/Input.h"
#include "engine/run/FullEngine.h"
#include "engine/run/WindowLoop.h"
#include <gtest/gtest.h>
#include <SDL.h>

using namespace engine;

namespace {

class Diary : public Component {
public:
    void OnPause(bool paused) override { notes += paused ? "away " : "back "; }
    std::string notes;
};

/// Which fingers come down, for some frames.
class Guestbook : public Component {
public:
    void OnUpdate() override {
        for (const Touch& touch : Input().touches())
            if (touch.phase == TouchPhase::Began) fingers.push_back(touch.id);
        // Ends `Run()`, as the test with this component queues no quit event.
        if (Time().frameCount() == 10) Engine::Running().Quit();
    }
    std::vector<int> fingers;
};

// `on` is the touch device; `SDL_MOUSE_TOUCHID` marks touches that SDL makes out of the mouse.
void Happens(SDL_EventType what, SDL_FingerID finger, SDL_TouchID on = 1) {
    SDL_Event event{.tfinger = {.type = what, .touchId = on, .fingerId = finger}};
    SDL_PushEvent(&event);
}
void Happens(SDL_WindowEventID what) {
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = uint8_t(what)}};
    SDL_PushEvent(&event);
}

} // namespace

TEST(WindowLoopTest, TheGameIsPausedWhileThePlayerIsElsewhere) {
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    FullEngine engine{{}};
    const auto diary = NewObject("Diary")->Add<Diary>();
    Happens(SDL_WINDOWEVENT_FOCUS_GAINED);                    // as the window opens
    Happens(SDL_WINDOWEVENT_FOCUS_LOST);
    Happens(SDL_WINDOWEVENT_MINIMIZED);
    Happens(SDL_WINDOWEVENT_RESTORED);
    Happens(SDL_WINDOWEVENT_FOCUS_GAINED);
    SDL_Event close{.type = SDL_QUIT};
    SDL_PushEvent(&close);
    WindowLoop(engine).Run();
    // Losing the focus and being minimised make one absence, the focus at the start makes no
    // return, and closing counts as going away.
    EXPECT_EQ(diary->notes, "away back away ");
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}

TEST(WindowLoopTest, AFingerWhoseEndAnotherWindowSawIsForgotten) {
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    FullEngine engine{{}};
    const auto guests = NewObject("Guestbook")->Add<Guestbook>();
    Happens(SDL_FINGERDOWN, 5);
    Happens(SDL_FINGERDOWN, 0, SDL_MOUSE_TOUCHID);
    Happens(SDL_WINDOWEVENT_FOCUS_LOST);
    Happens(SDL_WINDOWEVENT_FOCUS_GAINED);
    Happens(SDL_FINGERMOTION, 5);                             // or it rests there all the time
    Happens(SDL_FINGERDOWN, 6);
    Happens(SDL_FINGERDOWN, 0, SDL_MOUSE_TOUCHID);
    WindowLoop(engine).Run();
    // Fingers get small numbers and the mouse gets -1. Finger 6 becomes 0 again, so 5 was
    // forgotten and its motion did not bring it back.
    EXPECT_EQ(guests->fingers, (std::vector{0, -1, 0, -1}));
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}
