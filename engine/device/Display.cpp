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

void Display::Resolution(int width, int height, bool fullScreen) {
    m_FullScreen = fullScreen;
    if (SDL_Window* window = ThePictures().window()) {
        SDL_SetWindowFullscreen(window, fullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
        if (!fullScreen) SDL_SetWindowSize(window, width, height);
    }
    if (width > 0 && height > 0) ThePictures().Resize(width, height);
}

void Display::neverSleeps(bool on) {
    m_NeverSleeps = on;
    if (!ThePictures().window()) return;
    if (on) SDL_DisableScreenSaver();
    else SDL_EnableScreenSaver();
}

void Display::OnRestart() {
    neverSleeps(false);
    *this = Display();
}

} // namespace engine
