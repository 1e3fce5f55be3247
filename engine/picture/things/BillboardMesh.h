#pragma once
#include "engine/picture/things/Mesh.h"
#include <span>

namespace engine {

/// Makes quads and ribbons that face the eye, in world space, anew for each picture. Keeps its memory.
class BillboardMesh {
public:
    ~BillboardMesh();

    void Begin();
    /// A quad around a place; `right` and `up` are half its sides.
    void AddQuad(Vector3 place, Vector3 right, Vector3 up, Colour8 colour);
    struct Knot {
        Vector3 place{0};
        float width = 0;
        Colour8 colour;
        float along = 0;                                      // x of the texture
    };
    void AddRibbon(std::span<const Knot> knots, Vector3 eye);
    /// The finished mesh; none while it is empty.
    Mesh* Finish();

private:
    Ref<Mesh> m_Mesh;
    std::vector<Vector3> m_Places;
    std::vector<Colour8> m_Colours;
    std::vector<Vector2> m_Uvs;
    std::vector<uint32_t> m_Corners;
};

} // namespace engine
