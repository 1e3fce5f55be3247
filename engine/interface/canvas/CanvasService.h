#pragma once
#include "engine/core/Engine.h"

namespace engine {

class Canvas;
class Camera;
class Graphic;
struct CanvasGeometry;

/// Works off layouts once a frame and hands the canvases to the picture.
class CanvasService : public Service {
public:
    CanvasService();
    ~CanvasService() override;
    void OnPhase(Phase phase) override;
    void AddFading(Graphic& graphic);

    /// Since the frame began.
    struct Counts {
        uint32_t meshes = 0;                                  // of graphics, built again
        uint32_t layouts = 0;                                 // runs along one axis
        uint32_t canvases = 0;                                // whose triangles were put together again
    };
    Counts counts;

private:
    void RunLayouts();
    std::span<CanvasGeometry* const> CanvasesOf(Camera* camera);
    std::vector<Canvas*> m_Roots;                             // only valid within a call; kept for its memory
    std::vector<CanvasGeometry*> m_Drawn;
    std::vector<Ref<Graphic>> m_Fading;
};

/// Areas, canvases, graphics, layouts and fonts.
void AddCanvasServices(Engine& engine);

} // namespace engine
