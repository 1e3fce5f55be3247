#include "engine/run/FullEngine.h"
#include "engine/run/WindowLoop.h"
#include <gtest/gtest.h>
#include <SDL.h>

using namespace engine;

namespace {

class Diary : public Component {
public:
    void OnPause(bool paused) override { notes += paused ? "away " : "back "; }
    static inline std::string notes;
};

void Happens(SDL_WindowEventID what) {
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = uint8_t(what)}};
    SDL_PushEvent(&event);
}

} // namespace

TEST(WindowLoopTest, TheGameIsPausedWhileThePlayerIsElsewhere) {
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    FullEngine engine{{}};
    NewObject("Diary")->Add<Diary>();
    Happens(SDL_WINDOWEVENT_FOCUS_GAINED);                    // as the window opens
    Happens(SDL_WINDOWEVENT_FOCUS_LOST);
    Happens(SDL_WINDOWEVENT_MINIMIZED);
    Happens(SDL_WINDOWEVENT_RESTORED);
    Happens(SDL_WINDOWEVENT_FOCUS_GAINED);
    SDL_Event close{.type = SDL_QUIT};
    SDL_PushEvent(&close);
    WindowLoop(engine).Run();
    EXPECT_EQ(Diary::notes, "away back away ");
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}
