#include "engine/picture/device/GraphicsContext.h"
#include "engine/core/Cores.h"
#include "engine/picture/device/DriverCalls.h"
#include "engine/picture/device/GpuName.h"
#include <epoxy/egl.h>
#include <epoxy/gl.h>
#include <pthread.h>
#include <SDL2/SDL.h>

namespace engine {

/// Without a graphics card the driver draws with a thread for each core, and they wait for each other: one that shares its core with the
/// game would hold up all. Few cores can't spare one.
static void ShareCores() {
    const int threads = Cores() > 4 ? Cores() - 1 : Cores();
    setenv("LP_NUM_THREADS", std::to_string(threads).c_str(), false);
}

/// Without a graphics card the driver frees a lock once its last thread has called the work done, though that thread has yet to unlock it,
/// and would then write into memory that belongs to something else.
static int DestroyUnlocked(pthread_mutex_t* lock) {
    pthread_mutex_lock(lock);
    pthread_mutex_unlock(lock);
    return pthread_mutex_destroy(lock);
}

GraphicsContext::GraphicsContext(const EngineSetup& setup) {
    ShareCores();
    if (setup.display == DisplayMode::Window) OpenWindow(setup);
    else OpenOffscreen();
    if (isSoftware()) ReplaceDriverCall("pthread_mutex_destroy", reinterpret_cast<void*>(&DestroyUnlocked));
    GpuName::ContextBegins();
}

GraphicsContext::~GraphicsContext() {
    GpuName::ContextEnds();
    if (m_Window) {
        SDL_GL_DeleteContext(m_WindowContext);
        SDL_DestroyWindow(m_Window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    if (m_Display) {
        eglMakeCurrent(m_Display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        eglDestroyContext(m_Display, m_Context);
    }
}

/// Twice as large on a screen with twice the usual pixels; smaller where there is no room for it and its title bar.
static SDL_Point WindowSize(const EngineSetup& setup) {
    static constexpr int titleBar = 48, usualSide = 1000;
    SDL_Rect room{};
    if (SDL_GetDisplayUsableBounds(0, &room) || room.w <= 0 || room.h <= titleBar) return {setup.width, setup.height};
    const double density = std::max(1, std::min(room.w, room.h) / usualSide);
    const double share = std::min({density, double(room.h - titleBar) / setup.height, double(room.w) / setup.width});
    return {int(setup.width * share), int(setup.height * share)};
}

/// Where no display answers, the library takes a driver that shows nothing; by name it may be asked for.
static void ExpectDisplay() {
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if (getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy" && driver != "evdev")) return;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw std::runtime_error("There is no display here on which a window could open.");
}

void GraphicsContext::OpenWindow(const EngineSetup& setup) {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) throw std::runtime_error(SDL_GetError());
    ExpectDisplay();
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    const SDL_Point size = WindowSize(setup);
    m_Window = SDL_CreateWindow(setup.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                                SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE);
    m_WindowContext = m_Window ? SDL_GL_CreateContext(m_Window) : nullptr;
    if (!m_WindowContext) {
        const std::string reason = SDL_GetError();
        if (m_Window) SDL_DestroyWindow(m_Window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw std::runtime_error("No window can be drawn: " + reason);
    }
    SDL_GL_SetSwapInterval(1);
}

void GraphicsContext::OpenOffscreen() {
    m_Display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    if (!m_Display || !eglInitialize(m_Display, nullptr, nullptr)) throw std::runtime_error("No graphics driver draws without a window.");
    eglBindAPI(EGL_OPENGL_API);
    const EGLint wanted[] = {EGL_CONTEXT_MAJOR_VERSION,           3,       EGL_CONTEXT_MINOR_VERSION, 3, EGL_CONTEXT_OPENGL_PROFILE_MASK,
                             EGL_CONTEXT_OPENGL_CORE_PROFILE_BIT, EGL_NONE};
    m_Context = eglCreateContext(m_Display, EGL_NO_CONFIG_KHR, EGL_NO_CONTEXT, wanted);
    if (!m_Context || !eglMakeCurrent(m_Display, EGL_NO_SURFACE, EGL_NO_SURFACE, m_Context))
        throw std::runtime_error("The graphics driver lacks OpenGL 3.3.");
}

bool GraphicsContext::isSoftware() const {
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    const std::string_view text = name ? name : "";
    return text.find("llvmpipe") != text.npos || text.find("softpipe") != text.npos;
}

void GraphicsContext::Show() {
    if (m_Window) return SDL_GL_SwapWindow(m_Window);
    // A window waits by itself. Without one the driver would gather the work of many pictures, and their memory.
    const GLsync before = std::exchange(m_Shown, glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0));
    glFlush();
    // On few cores the next picture would take turns with this one, and both come unevenly.
    if (Cores() <= 2) glClientWaitSync(m_Shown, 0, GL_TIMEOUT_IGNORED);
    if (!before) return;
    glClientWaitSync(before, 0, GL_TIMEOUT_IGNORED);
    glDeleteSync(before);
}

} // namespace engine
