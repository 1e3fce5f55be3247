/*
 * Draws one picture for each frame into a texture of its own and later shows it in the window.
 * `DrawAll` sorts the active cameras, skips those whose work would be cleared away, and sends the
 * rest through `Draw`, which adds each camera's canvases. `m_Number` counts the pictures, and
 * buffers, the coarse picture and shaders are judged by it when they have lain idle. Without a
 * display the context and the renderer stay null, so drawing is guarded by `draws()`.
 */
#include "engine/picture/Pictures.h"
#include "engine/assets/Sweeper.h"
#include "engine/files/BackgroundWrites.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/ReflectionProbe.h"
#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/device/GraphicsContext.h"
#include "engine/picture/device/Shader.h"
#include "engine/picture/device/ShaderProgram.h"
#include "engine/picture/drawers/EachActive.h"
#include <SDL.h>

namespace engine {

Pictures& ThePictures() { return Engine::Get<Pictures>(); }

Pictures::Pictures(const EngineSetup& setup)
    : m_Size(setup.width, setup.height), m_Picture(NewAsset<RenderTexture>(setup.width, setup.height)) {
    // From here on `m_Context` and `m_Renderer` stay null, and `renderer()` must not be called.
    // `m_Picture` exists already, so its size and pixels can still be asked for.
    if (setup.display == DisplayMode::None) return;
    m_Context = std::make_unique<GraphicsContext>(setup);
    m_Renderer = std::make_unique<SceneRenderer>();
    m_IsSoftware = m_Context->isSoftware();
    if (m_IsSoftware) quality.level(1);                       // several samples a pixel take too long
    if (!window()) return;
    int width = 0, height = 0;                                // a small screen has room for less than was asked for
    SDL_GetWindowSize(window(), &width, &height);
    Resize(width, height);
}

// This body runs before the members are destroyed, so the textures go while `m_Context` is still
// there.
Pictures::~Pictures() {
    Destroy(m_Picture);
    Destroy(m_Coarse);
    for (const auto& buffer : m_EffectBuffers) Destroy(buffer.texture);
}

SDL_Window* Pictures::window() const { return m_Context ? m_Context->window() : nullptr; }

bool Pictures::isHidden() const { return window() && (SDL_GetWindowFlags(window()) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)); }

// Keeps both sides at 1 or more, even if a window reports 0. The picture itself follows at the
// next `FitPicture`.
void Pictures::Resize(int width, int height) { m_Size = {std::max(width, 1), std::max(height, 1)}; }

Pixels Pictures::ReadPixels() const { return m_Picture->ReadPixels(); }

void Pictures::FitPicture() {
    // A window of 1280 by 720 with a resolution of 0.5 gives a picture of 640 by 360. A share
    // below 0.1 counts as 0.1, and no side falls below one pixel.
    const Vector2 pixels = glm::max(m_Size * std::clamp(resolution, 0.1f, 1.f), Vector2(1));
    m_Picture->Resize(int(pixels.x), int(pixels.y));
    m_Picture->samples(smoothEdges ? quality.now().samples : 1);
}

void Pictures::OnPhase(Phase phase) {
    if (phase == Phase::Drawing) DrawAll();
    if (phase == Phase::Removal) ShowFinished();
}

void Pictures::ShowFinished() {
    // Stands before the early return, so screenshots are also written while hidden or without a
    // display. The pixels are read now, before the next frame draws over them; only packing them
    // as PNG is left to the background.
    for (const auto& path : std::exchange(m_Screenshots, {}))
        WriteInBackground(path, [pixels = std::make_shared<Pixels>(ReadPixels())] { return pixels->ToPng(); });
    if (!draws() || isHidden()) return;
    if (window()) m_Picture->ShowInWindow(int(m_Size.x), int(m_Size.y));
    m_Context->Show();
}

void Pictures::OnRestart() {
    look = {};
    resolution = 1;
    smoothEdges = true;
    isCovered = false;
    // The variants are counted since the start, and `TidyUp` compares the count with the one it
    // knows: a reset would look like newly compiled shaders.
    counts = {.compiledVariants = counts.compiledVariants};
}

/// Nothing is left of what was drawn before it.
static bool ClearsAll(const Camera& camera) {
    return !camera.target && (camera.clear == Camera::Clear::All || camera.clear == Camera::Clear::Sky) &&
           camera.viewport == Rect{0, 0, 1, 1};
}

void Pictures::DrawAll() {
    // Counted first, since `DropOldBuffers` and `TidyUp` measure age against the new number.
    ++m_Number;
    counts = {.compiledVariants = counts.compiledVariants};
    FitPicture();
    DropOldBuffers();
    TidyUp();
    m_HasBegun = false;

    m_Cameras.clear();
    EachActive<Camera>([&](Camera& camera) { m_Cameras.push_back(&camera); });
    // Cameras of equal depth draw in the order of their creation; `std::sort` alone would not keep
    // a fixed order among them.
    const auto drawsBefore = [](Camera* a, Camera* b) { return std::pair(a->depth, a->creation()) < std::pair(b->depth, b->creation()); };
    std::sort(m_Cameras.begin(), m_Cameras.end(), drawsBefore);
    // The list of all probes is gathered only in pictures where an active one is due.
    bool isProbeDue = false;
    EachActive<ReflectionProbe>([&](ReflectionProbe& probe) { isProbeDue |= probe.isDue(); });
    if (isProbeDue && draws())
        for (const auto& probe : FindAll<ReflectionProbe>())
            if (probe->isDue())
                probe->Taken(m_Renderer->TakeSurroundings(probe->object().worldPosition(), probe->layers, probe->near, probe->far,
                                                          probe->resolution));
    // Searches from the back for the last camera that clears everything; those before it would be
    // painted over. With four cameras of which the third clears all, `rend() - last` is 3 and
    // `covered` becomes 2. If none does, it is 0 and nothing is skipped.
    const auto last = std::find_if(m_Cameras.rbegin(), m_Cameras.rend(), [](Camera* camera) { return ClearsAll(*camera); });
    const size_t covered = last == m_Cameras.rend() ? 0 : size_t(m_Cameras.rend() - last) - 1;
    for (size_t i = 0; i < m_Cameras.size(); ++i) {           // an earlier one's calls may have switched it off
        Camera* camera = m_Cameras[i];
        // A camera with its own target draws even below `covered`, as nobody clears that target
        // for it. `isCovered` stops both kinds.
        if (camera->isActive() && !isCovered && (i >= covered || camera->target)) Draw(*camera);
    }
    if (isHidden()) return;
    // Does something only if no camera has begun the picture; the canvases then lie on black and
    // not on the last frame.
    BeginPicture(nullptr);
    if (draws() && canvases) m_Renderer->DrawCanvases(canvases(nullptr), nullptr, *m_Picture);
}

void Pictures::BeginPicture(const Camera* first) {
    // Only the first call in a picture gets past this line; `DrawAll` resets the mark.
    if (std::exchange(m_HasBegun, true) || !draws()) return;
    if (!first || !ClearsAll(*first)) m_Picture->Blacken();
}

/// What a low quality leaves out is missing in the world, never in words and signs.
float Pictures::SharpnessOf(const Camera& camera) {
    const bool showsWorld = !camera.target && !camera.orthographic;
    // A sharpness of 0.8 at a quality resolution of 0.5 gives 0.4. Orthographic cameras and those
    // with their own target keep their 0.8.
    return std::clamp(camera.sharpness * (showsWorld ? quality.now().resolution : 1), 0.1f, 1.f);
}

void Pictures::Draw(Camera& camera) {
    // Comes before any return, so the drawers hear of the camera even when nothing is drawn.
    SceneRenderer::Announce(camera);
    if (!draws() || (isHidden() && !camera.target)) return;
    // Must be read before `BeginPicture`, which sets `m_HasBegun`.
    const bool isFirst = !camera.target && !m_HasBegun;
    if (!camera.target) BeginPicture(&camera);
    const Ref<RenderTexture> target = camera.target ? camera.target : m_Picture;
    if (SharpnessOf(camera) < 1) DrawCoarsely(camera, *target, isFirst);
    else m_Renderer->Draw(camera, *target);
    // Canvases go straight into the target after the coarse picture was stretched over it, so they
    // keep all its pixels.
    if (canvases) m_Renderer->DrawCanvases(canvases(&camera), &camera, *target);
}

void Pictures::DrawCoarsely(Camera& camera, RenderTexture& target, bool isFirst) {
    if (!m_Coarse) m_Coarse = NewAsset<RenderTexture>(1, 1);
    m_CoarseIn = m_Number;
    const Vector2 size = target.size() * SharpnessOf(camera);
    m_Coarse->Resize(int(size.x), int(size.y));
    m_Coarse->samples(target.setup().samples);
    // The coarse picture will cover the whole target at the end, so whatever this camera leaves
    // uncleared must be in it beforehand. For the first camera of a picture that is plain black;
    // otherwise the target's present content is copied in.
    if (!ClearsAll(camera)) isFirst ? m_Coarse->Blacken() : m_Coarse->Stretch(target);
    m_Renderer->Draw(camera, *m_Coarse);
    target.Stretch(*m_Coarse);
}

void Pictures::LetTexturesRest(uint64_t picture) {
    for (Asset* asset : LivingAssets())
        if (auto* texture = dynamic_cast<Texture*>(asset)) texture->Rest(picture);
}

/// Compiling leaves much freed memory behind. Once all that is new has been drawn, nobody needs it.
void Pictures::TidyUp() {
    static constexpr uint64_t calm = 60;                      // pictures
    if (std::exchange(m_KnownVariants, counts.compiledVariants) != counts.compiledVariants) m_NewIn = m_Number;
    // Equality makes this happen once for each calm spell: a variant noticed in picture 100 leads
    // to tidying in picture 160, and another one in between starts the wait anew. `LetShadersRest`
    // restarts it too, by moving `m_NewIn`.
    if (!isSoftware() || m_Number != m_NewIn + calm) return;  // others compile all beforehand, see `Shader::Prepare`
    for (Asset* asset : LivingAssets())
        if (auto* shader = dynamic_cast<Shader*>(asset)) shader->Rest(m_RestingSince);
    ShaderProgram::LetCompilerRest();
    Sweeper::ReturnMemory();
}

Ref<RenderTexture> Pictures::EffectBuffer(int width, int height, int number) {
    for (auto& buffer : m_EffectBuffers) {
        // Number and size together are the key, so two users with the same number and size share
        // one texture and its content. After a change of size a new buffer is made, and the old
        // one ages until `DropOldBuffers` takes it.
        if (buffer.number != number || !buffer.texture || buffer.texture->size() != Vector2(width, height)) continue;
        buffer.usedIn = m_Number;
        return buffer.texture;
    }
    m_EffectBuffers.push_back({number, NewAsset<RenderTexture>(width, height, RenderTexture::Setup{.depth = false}), m_Number});
    return m_EffectBuffers.back().texture;
}

/// Those of effects that have ended and of sizes that the window no longer has.
void Pictures::DropOldBuffers() {
    static constexpr uint64_t keptFor = 60;                   // pictures
    std::erase_if(m_EffectBuffers, [&](const NumberedBuffer& buffer) {
        // A buffer last used in picture 100 survives picture 160 and goes in 161.
        const bool isOld = buffer.usedIn + keptFor < m_Number;
        if (isOld) Destroy(buffer.texture);
        return isOld;
    });
    if (m_CoarseIn + keptFor < m_Number) Destroy(m_Coarse);
}

} // namespace engine
