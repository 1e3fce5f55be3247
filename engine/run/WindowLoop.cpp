#include "engine/run/WindowLoop.h"
#include "engine/device/Display.h"
#include "engine/input/Input.h"
#include "engine/picture/Pictures.h"
#include <csignal>
#include <SDL.h>

namespace engine {

static volatile std::sig_atomic_t s_Terminated = 0;

static double NowInSeconds() { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); }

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
    double last = NowInSeconds();
    while (!m_Engine.hasQuit()) {
        const double began = NowInSeconds();
        if (s_Terminated) m_Engine.Quit();
        TakeEvents();
        m_Engine.Frame(began - std::exchange(last, began));
        TheDisplay().frameWork = float(NowInSeconds() - began);
        WaitForNextFrame(began);
    }
}

void WindowLoop::WaitForNextFrame(double began) const {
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
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) ThePictures().Resize(event.window.data1, event.window.data2);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) LeaveOrReturn(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) LeaveOrReturn(false);
            break;
        default: TakeTouch(event); break;
        }
    }
}

/// To another window, or to none.
void WindowLoop::LeaveOrReturn(bool isAway) {
    if (isAway) Input().ReleaseAll();
    if (std::exchange(m_IsAway, isAway) != isAway) m_Engine.Pause(isAway);
}

void WindowLoop::TakeKey(const SDL_Event& event) {
    const Key key = KeyOf(event.key.keysym.sym);
    if (key == Key::None || event.key.repeat) {
        if (key == Key::Backspace || key == Key::Left || key == Key::Right) {          // held down, these go on
            Input().ReleaseKey(key);
            Input().PressKey(key);
        }
        return;
    }
    if (event.type == SDL_KEYDOWN) Input().PressKey(key);
    else Input().ReleaseKey(key);
}

void WindowLoop::TakeTouch(const SDL_Event& event) {
    const Vector2 size = ThePictures().size();
    const double ago = std::max(0.0, (double(SDL_GetTicks()) - double(event.common.timestamp)) / 1000);
    const auto mouse = [&](int x, int y) { return Vector2(float(x), size.y - 1 - float(y)); };
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
            Input().Press(-1, mouse(event.button.x, event.button.y), ago);
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
            Input().Release(-1, mouse(event.button.x, event.button.y), ago);
        break;
    case SDL_MOUSEMOTION:
        if (event.motion.which != SDL_TOUCH_MOUSEID) Input().Move(-1, mouse(event.motion.x, event.motion.y), ago);
        break;
    case SDL_MOUSEWHEEL: Input().Turn(mouse(event.wheel.mouseX, event.wheel.mouseY), {event.wheel.preciseX, event.wheel.preciseY}); break;
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION: {
        const int64_t id = event.tfinger.fingerId;
        auto place = std::find(m_Fingers.begin(), m_Fingers.end(), id);
        if (place == m_Fingers.end()) {
            place = std::find(m_Fingers.begin(), m_Fingers.end(), -1);
            place = place == m_Fingers.end() ? m_Fingers.insert(place, id) : (*place = id, place);
        }
        const int finger = int(place - m_Fingers.begin());
        const Vector2 at(event.tfinger.x * size.x, (1 - event.tfinger.y) * size.y);
        if (event.type == SDL_FINGERDOWN) Input().Press(finger, at, ago);
        if (event.type == SDL_FINGERMOTION) Input().Move(finger, at, ago);
        if (event.type == SDL_FINGERUP) {
            Input().Release(finger, at, ago);
            *place = -1;
        }
        break;
    }
    default: break;
    }
}

} // namespace engine
