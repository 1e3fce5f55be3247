/*
 * Tells the size, density and refresh rate of the screen, and sets the window's icon and the
 * screen saver through SDL. The window belongs to `ThePictures()` and may be missing; questions
 * then give 0 and the icon is left alone.
 */
#include "engine/device/Display.h"
#include "engine/picture/Pictures.h"
#include <SDL.h>

namespace engine {

Display& TheDisplay() { return Engine::Get<Display>(); }

Vector2 Display::size() const { return ThePictures().size(); }

float Display::pixelsPerInch() const {
    float diagonal = 0;
    SDL_Window* window = ThePictures().window();
    return window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &diagonal, nullptr, nullptr) == 0 ? diagonal : 0;
}

int Display::refreshRate() const {
    SDL_DisplayMode mode{};
    SDL_Window* window = ThePictures().window();
    return window && SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0 ? mode.refresh_rate : 0;
}

void Display::Icon(Pixels picture) {
    static constexpr int side = 128;                          // window managers want no more
    SDL_Window* const window = ThePictures().window();
    if (!window) return;
    // Turns the picture upside down in its own memory. Of 5 rows, 0 and 1 change places with 4 and
    // 3, and the middle one stays.
    for (int y = 0; y < picture.height / 2; ++y)              // the highest row first
        std::swap_ranges(&picture.At(0, y), &picture.At(0, y) + picture.width, &picture.At(0, picture.height - 1 - y));
    // This surface only borrows the colours, so `picture` must outlive it. A row is `width * 4`
    // bytes, without gaps.
    const auto surface = SDL_CreateRGBSurfaceWithFormatFrom(picture.colours.data(), picture.width, picture.height, 32, picture.width * 4,
                                                            SDL_PIXELFORMAT_RGBA32);
    const auto small = SDL_CreateRGBSurfaceWithFormat(0, side, side, 32, SDL_PIXELFORMAT_RGBA32);
    if (surface && small && SDL_SoftStretchLinear(surface, nullptr, small, nullptr) == 0) SDL_SetWindowIcon(window, small);
    SDL_FreeSurface(surface);
    SDL_FreeSurface(small);
}

void Display::neverSleeps(bool on) {
    // Remembered even without a window, so the getter tells what was asked for.
    m_NeverSleeps = on;
    if (!ThePictures().window()) return;
    if (on) SDL_DisableScreenSaver();
    else SDL_EnableScreenSaver();
}

void Display::OnRestart() {
    // Must come before the members are reset: a fresh `Display` has only the flag off and would
    // leave SDL's screen saver disabled.
    neverSleeps(false);
    *this = Display();
}

} // namespace engine
