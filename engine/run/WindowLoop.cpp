/*
 * Drives the engine from SDL: each round takes the waiting events, runs one frame and sleeps for
 * what is left of its time. Events become calls on the input service, with places turned from
 * SDL's upper left origin to a lower left one. Losing the focus releases everything held and
 * pauses the engine; gaining it resumes. The loop ends once the engine has quit, be it through the
 * window, a signal or the game.
 */
#include "engine/run/WindowLoop.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "engine/picture/Pictures.h"
#include <csignal>
#include <SDL.h>

namespace engine {

// A signal handler may do little more than set a flag of this type; Run looks at it once a round.
static volatile std::sig_atomic_t s_Terminated = 0;

static double NowInSeconds() { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); }

// Several SDL keys may lead to one of ours. A key that is not in the table becomes None, which
// TakeKey drops.
static Key KeyOf(SDL_Keycode code) {
    static constexpr std::pair<SDL_Keycode, Key> keys[] = {
        {SDLK_ESCAPE, Key::Escape}, {SDLK_AC_BACK, Key::Escape}, {SDLK_RETURN, Key::Enter}, {SDLK_KP_ENTER, Key::Enter},
        {SDLK_DELETE, Key::Delete}, {SDLK_TAB, Key::Tab},        {SDLK_SPACE, Key::Space},  {SDLK_BACKSPACE, Key::Backspace},
        {SDLK_LEFT, Key::Left},     {SDLK_RIGHT, Key::Right},    {SDLK_UP, Key::Up},        {SDLK_DOWN, Key::Down},
        {SDLK_HOME, Key::Home},     {SDLK_END, Key::End},        {SDLK_F1, Key::F1},        {SDLK_F2, Key::F2},
        {SDLK_F3, Key::F3},         {SDLK_F12, Key::F12},        {SDLK_1, Key::Digit1},     {SDLK_2, Key::Digit2},
        {SDLK_3, Key::Digit3}};
    for (const auto& [from, to] : keys)
        if (from == code) return to;
    return Key::None;
}

void WindowLoop::Run() {
    for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, [](int) { s_Terminated = 1; });
    // The mouse comes as a finger: its own events leave out the next press when another window has seen the end of the last one.
    SDL_SetHintWithPriority(SDL_HINT_MOUSE_TOUCH_EVENTS, "1", SDL_HINT_OVERRIDE);
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");     // else what an input method puts together comes in pieces of ten letters
    SDL_StopTextInput();                                      // the library begins with it: an input method took keys without any field
    double last = NowInSeconds();
    while (!m_Engine.hasQuit()) {
        const double began = NowInSeconds();
        if (s_Terminated) m_Engine.Quit();
        TakeEvents();
        // The frame gets the time from the start of the last round to the start of this one, so
        // sleep and work both count.
        m_Engine.Frame(began - std::exchange(last, began));
        // Taken before the sleep, so it holds the work alone.
        TheDisplay().frameWork = float(NowInSeconds() - began);
        WaitForNextFrame(began);
    }
}

void WindowLoop::WaitForNextFrame(double began) const {
    // At 60 frames a second a round has 16.7 ms; after 6.2 ms of work 10.5 are left and 10 are
    // slept, as SDL takes whole milliseconds. A rate of 0 counts as 1, which avoids a division by
    // zero.
    const double left = 1.0 / std::max(1, TheDisplay().frameRate) - (NowInSeconds() - began);
    if (left > 0.001) SDL_Delay(uint32_t(left * 1000));
}

void WindowLoop::TakeEvents() {
    for (SDL_Event event; SDL_PollEvent(&event);) {
        switch (event.type) {
        case SDL_QUIT: m_Engine.Quit(); break;
        case SDL_KEYDOWN:
        case SDL_KEYUP: TakeKey(event); break;
        case SDL_TEXTINPUT: Input().Type(event.text.text); break;
        case SDL_TEXTEDITING: Input().Compose(event.edit.text); break;
        case SDL_TEXTEDITING_EXT:
            Input().Compose(event.editExt.text);
            // For this event SDL hands the text over, and whoever takes the event must free it.
            SDL_free(event.editExt.text);
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) ThePictures().Resize(event.window.data1, event.window.data2);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) LeaveOrReturn(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) LeaveOrReturn(false);
            break;
        case SDL_MOUSEWHEEL:
            // SDL's top row 0 becomes the highest row, height - 1.
            Input().Turn({event.wheel.mouseX, ThePictures().size().y - 1 - float(event.wheel.mouseY)},
                         {event.wheel.preciseX, event.wheel.preciseY});
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP: TakeTouch(event); break;
        default: break;
        }
    }
}

/// To another window, or to none.
void WindowLoop::LeaveOrReturn(bool isAway) {
    if (isAway) {
        // The ends of these presses may go to the other window, and keys and fingers would then
        // stay down for good.
        Input().ReleaseAll();
        m_Fingers.clear();
    }
    // Pause is called only when the state changes, not for a second event of the same kind.
    if (std::exchange(m_IsAway, isAway) != isAway) m_Engine.Pause(isAway);
}

void WindowLoop::TakeKey(const SDL_Event& event) {
    const Key key = KeyOf(event.key.keysym.sym);
    // Keys that repeat while held. The arrows are tested as a range, so Left to Down must stay
    // together in the enumeration, with no other key between.
    const bool goesOn = key == Key::Backspace || key == Key::Delete || (key >= Key::Left && key <= Key::Down);
    if (key == Key::None || (event.key.repeat && !goesOn)) return;
    if (event.key.repeat) Input().ReleaseKey(key);            // held down, it counts again and again
    if (event.type == SDL_KEYDOWN) Input().PressKey(key);
    else Input().ReleaseKey(key);
}

/// -1 for the mouse. None for a finger that has rested there since the player was in another window.
std::optional<int> WindowLoop::FingerOf(const SDL_Event& event) {
    if (event.tfinger.touchId == SDL_MOUSE_TOUCHID) return -1;
    static constexpr int64_t none = -1;
    // A finger keeps its index while it is down. If 7 and 9 hold places 0 and 1 and 7 is lifted,
    // place 0 becomes free, 9 stays at 1, and the next finger gets 0.
    auto place = std::find(m_Fingers.begin(), m_Fingers.end(), event.tfinger.fingerId);
    if (place == m_Fingers.end()) {
        if (event.type != SDL_FINGERDOWN) return std::nullopt;
        place = std::find(m_Fingers.begin(), m_Fingers.end(), none);
        if (place == m_Fingers.end()) place = m_Fingers.insert(place, none);
    }
    *place = event.type == SDL_FINGERUP ? none : event.tfinger.fingerId;
    return int(place - m_Fingers.begin());
}

void WindowLoop::TakeTouch(const SDL_Event& event) {
    const std::optional<int> finger = FingerOf(event);
    if (!finger) return;
    // SDL gives 0..1 from the top. In a picture 1080 high, 0 becomes row 1079 and 1 becomes row 0.
    const Vector2 at = Vector2(event.tfinger.x, 1 - event.tfinger.y) * (ThePictures().size() - 1.f);
    // How long the event has waited in the queue, in seconds, so that the input can tell when the
    // touch really happened.
    const double ago = std::max(0.0, (double(SDL_GetTicks()) - double(event.common.timestamp)) / 1000);
    if (event.type == SDL_FINGERDOWN) Input().Press(*finger, at, ago);
    if (event.type == SDL_FINGERMOTION) Input().Move(*finger, at, ago);
    if (event.type == SDL_FINGERUP) Input().Release(*finger, at, ago);
}

} // namespace engine
