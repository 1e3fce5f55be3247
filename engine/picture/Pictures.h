#pragma once
#include "engine/core/Engine.h"
#include "engine/picture/cameras/SceneLook.h"
#include "engine/picture/CanvasGeometry.h"
#include "engine/picture/device/Quality.h"
#include "engine/picture/device/RenderTexture.h"
#include <span>

struct SDL_Window;

namespace engine {

class GraphicsContext;
class SceneRenderer;

/// Draws each frame's picture: cameras in the order of their depth, each with its canvases, then canvases without a camera.
/// It is always drawn into a picture of our own, with or without a window. Without a display nothing is drawn, and all
/// that can be read reads the same.
class Pictures : public Service {
public:
    explicit Pictures(const EngineSetup& setup);
    ~Pictures() override;

    /// False without a display.
    bool draws() const { return m_Context != nullptr; }
    /// Without a graphics card.
    bool isSoftware() const { return m_IsSoftware; }
    /// Null without a window.
    SDL_Window* window() const;
    /// Minimised: the picture stays as it was, and only what has a target of its own is drawn.
    bool isHidden() const;

    /// Of the window, in pixels.
    Vector2 size() const { return m_Size; }
    void Resize(int width, int height);

    /// The finished picture, from phase `EndOfFrame` on; black without a display.
    Pixels ReadPixels() const;
    /// Writes this frame's finished picture as a PNG in the background; `IsComplete(path)` tells when it is there.
    void Screenshot(const std::filesystem::path& path) { m_Screenshots.push_back(path); }
    /// What is drawn into without a target of one's own.
    const Ref<RenderTexture>& picture() const { return m_Picture; }

    /// Set by the interface: the canvases of a camera in drawing order; without a camera those that cover the window.
    std::function<std::span<CanvasGeometry* const>(Camera* camera)> canvases;

    Look look;
    QualityLevels quality;
    float resolution = 1;                                     // share of the window's pixels
    bool smoothEdges = true;                                  // as the quality has them; else never
    bool isCovered = false;                                   // what cameras see is not seen, and not drawn

    /// Numbers since the last picture began, the compiled variants since the start.
    struct Counts {
        uint32_t draws = 0, triangles = 0, uploadedMeshes = 0, uploadedCanvases = 0, compiledVariants = 0;
    };
    Counts counts;

    /// Counts pictures.
    uint64_t number() const { return m_Number; }
    void Draw(Camera& camera);
    /// Textures that were not drawn after that picture give their memory back until they are drawn again.
    static void LetTexturesRest(uint64_t picture);
    /// So do shaders, as soon as nothing new is seen. Without a graphics card each keeps a megabyte or two, and needs some
    /// milliseconds to come back.
    void LetShadersRest(uint64_t picture) { m_RestingSince = picture, m_NewIn = m_Number; }

    // For effects.
    SceneRenderer& renderer() { return *m_Renderer; }
    /// Kept between pictures, with what was last drawn into it.
    Ref<RenderTexture> EffectBuffer(int width, int height, int number);

    void OnPhase(Phase phase) override;
    void OnRestart() override;

private:
    void DrawAll();
    void ShowFinished();
    void DropOldBuffers();
    void TidyUp();
    float SharpnessOf(const Camera& camera);
    /// With fewer pixels than the target has.
    void DrawCoarsely(Camera& camera, RenderTexture& target, bool isFirst);
    /// The picture begins black, unless the first camera clears all of it anyway.
    void BeginPicture(const Camera* first);
    void FitPicture();

    Vector2 m_Size;
    uint64_t m_Number = 0;
    bool m_IsSoftware = false;
    bool m_HasBegun = false;                                  // something of the present picture is there
    std::unique_ptr<GraphicsContext> m_Context;
    std::unique_ptr<SceneRenderer> m_Renderer;
    Ref<RenderTexture> m_Picture;
    Ref<RenderTexture> m_Coarse;
    uint64_t m_CoarseIn = 0;                                  // number of the last picture that needed it
    uint32_t m_KnownVariants = 0;
    uint64_t m_NewIn = 0;                                     // number of the last picture that needed a new variant
    uint64_t m_RestingSince = 0;                              // of the last one that needed the shaders that may go
    std::vector<std::filesystem::path> m_Screenshots;         // asked for in this frame
    std::vector<Camera*> m_Cameras;                           // of the present picture
    struct NumberedBuffer {
        int number;
        Ref<RenderTexture> texture;
        uint64_t usedIn;                                      // number of the picture
    };
    std::vector<NumberedBuffer> m_EffectBuffers;
};
/// The running engine's.
Pictures& ThePictures();

} // namespace engine
