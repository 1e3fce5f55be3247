#pragma once
#include "engine/picture/CanvasGeometry.h"
#include "engine/picture/ShadowMap.h"
#include <span>

namespace engine {

/// Draws what cameras see.
class SceneRenderer {
public:
    SceneRenderer();
    ~SceneRenderer();

    /// Tells the drawers that this camera will show them. Needs no device.
    static void Announce(Camera& camera);

    void Draw(Camera& camera, RenderTexture& target);
    void DrawCanvases(std::span<CanvasGeometry* const> canvases, const Camera* camera, RenderTexture& target);
    /// What surrounds a probe, ready to be mirrored.
    Ref<SkyTexture> TakeSurroundings(const class ReflectionProbe& probe);

    Painter painter;

private:
    void Light(const Camera& camera, ViewValues& values);
    void DrawObjects(const Camera& camera, const ViewValues& values);
    void DrawCanvas(CanvasGeometry& canvas);
    void Clear(const Camera& camera, RenderTexture& target);

    ShadowMap m_Shadow;
    Ref<Material> m_Interface;
};

} // namespace engine
