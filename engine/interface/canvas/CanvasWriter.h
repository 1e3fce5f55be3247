#pragma once
#include "engine/picture/CanvasGeometry.h"

namespace engine {

/// Straight lines that cut a canvas: what lies on the left of all of them stays.
struct ClipLine {
    Vector2 normal{0};
    float distance = 0;
};
using ClipLines = std::vector<ClipLine>;

/// The four edges of a rectangle, given by its corners in turn.
void AddClipLines(ClipLines& lines, const std::array<Vector2, 4>& corners);

/// Puts meshes together into as few draws as their order allows: a mesh joins an earlier draw of the same texture and material
/// unless something between them lies below it.
class CanvasWriter {
public:
    struct Look {
        Ref<Texture> texture;
        Ref<Material> material;
        uint8_t maskDepth = 0;
        CanvasDraw::Mask mask = CanvasDraw::Mask::Shown;
    };
    /// Vertices are moved by `matrix` and faded by `alpha`.
    void Add(const std::vector<CanvasVertex>& mesh, const Matrix4& matrix, float alpha, const Look& look, const ClipLines& clip);
    bool empty() const { return m_Used == 0; }
    /// Hands over what was added and begins anew.
    void Finish(CanvasGeometry& geometry);

private:
    struct Batch {
        Look look;
        std::vector<CanvasVertex> vertices;
        std::vector<Rect> places;                             // of each mesh
        Rect around;
    };
    Batch& BatchFor(const Look& look, const Rect& place);
    void Cut(const CanvasVertex* triangle, const ClipLines& clip);

    std::vector<Batch> m_Batches;                             // reused, so that their memory stays
    size_t m_Used = 0;
    std::vector<CanvasVertex> m_Moved, m_Cut, m_Polygon, m_NextPolygon;
};

} // namespace engine
