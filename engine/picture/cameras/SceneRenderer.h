#pragma once
#include "engine/picture/cameras/DrawList.h"
#include "engine/picture/cameras/ShadowMap.h"
#include "engine/picture/CanvasGeometry.h"
#include <array>
#include <map>
#include <span>
#include <string_view>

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
    /// What surrounds a place, ready to be mirrored. `resolution`: pixels of each of six sides.
    Ref<SkyTexture> TakeSurroundings(Vector3 place, LayerMask layers, float near, float far, int resolution);

    Painter painter;

private:
    void DrawObjects(const DrawList& list);
    void DrawItem(const DrawList::Item& item, bool isMirrored = false);
    /// Ground that shines mirrors what stands on it.
    void DrawMirror(const DrawList& list, const ViewValues& values, const RenderTexture& target);
    /// It is soft all over, so it is worked out in small.
    void DrawGround(const DrawList& list, const ViewValues& values);
    void SmoothEdges(RenderTexture& target);
    const Material& LookOf(const CanvasDraw& draw);
    void DrawCanvas(CanvasGeometry& canvas);
    void Clear(const Camera& camera, RenderTexture& target);
    /// Left, bottom, width and height of the camera's part: to the nearest pixel, so that views that meet leave no gap.
    static std::array<int, 4> PixelsOf(const Camera& camera, const RenderTexture& target);

    ShadowMap m_Shadow;
    Ref<RenderTexture> m_Mirror, m_Ground;
    Ref<Material> m_LaidGround;
    uint64_t m_MirroredIn = 0;                                // number of the last picture with such ground
    std::vector<Lamp> m_Lamps;                                // of the present picture
    uint32_t m_Facts = 0;                                     // that count for something in it
    Ref<Material> m_Edges;
    std::map<std::string_view, Ref<Material>> m_Interface;    // by their keyword
};

} // namespace engine
