#pragma once
#include "engine/core/Engine.h"

struct SDL_Window;
struct __GLsync;

namespace engine {

/// The connection to the graphics driver, with a window or without one.
class GraphicsContext {
public:
    /// Throws `std::runtime_error` when the device cannot draw.
    explicit GraphicsContext(const EngineSetup& setup);
    ~GraphicsContext();
    GraphicsContext(const GraphicsContext&) = delete;

    SDL_Window* window() const { return m_Window; }
    /// Without a graphics card.
    bool isSoftware() const;
    /// Shows what has been drawn into the window.
    void Show();

private:
    void OpenWindow(const EngineSetup& setup);
    void OpenOffscreen();

    SDL_Window* m_Window = nullptr;
    void* m_WindowContext = nullptr;                          // of SDL
    void* m_Display = nullptr;                                // of EGL, without a window
    void* m_Context = nullptr;
    __GLsync* m_Shown = nullptr;                              // without a window: tells when the last picture has been drawn
};

} // namespace engine
