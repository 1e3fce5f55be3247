#pragma once
#include "engine/picture/device/GpuName.h"
#include "engine/picture/things/Material.h"
#include "engine/values/Rect.h"

namespace engine {

/// Colours are not multiplied by their alpha; the shader does that.
struct CanvasVertex {
    Vector3 position;                                         // in the canvas's space
    Colour8 colour{255, 255, 255, 255};
    Vector2 uv, uv2;
};

/// Triangles that share all but their corners.
struct CanvasDraw {
    /// A mask of depth d shows only where all d masks around it do.
    enum class Mask : uint8_t {
        Shown,                                                // drawn inside `maskDepth` masks
        Begin,                                                // unseen; its shape becomes mask number `maskDepth` + 1
        End,                                                  // the same shape again: takes that mask away
    };
    uint32_t first = 0, count = 0;                            // vertices
    Ref<Texture> texture;                                     // none: plain colour
    Ref<Material> material;                                   // none: the shared default
    uint8_t maskDepth = 0;
    Mask mask = Mask::Shown;
};

/// What a canvas shows, ready to draw. The interface writes it, the picture draws it.
struct CanvasGeometry {
    std::vector<CanvasVertex> vertices;                       // triangles, seen from both sides
    std::vector<CanvasDraw> draws;                            // in drawing order
    Matrix4 toWorld{1};                                       // without a camera: to pixels of the window, from its lower left
    float alpha = 1;                                          // of everything
    /// Counted up with each change of `vertices`: only then they go to the driver again.
    uint32_t version = 0;

    // For the engine.
    GpuName array{GpuName::Kind::VertexArray}, buffer{GpuName::Kind::Buffer};
    uint32_t uploaded = 0;
};

} // namespace engine
