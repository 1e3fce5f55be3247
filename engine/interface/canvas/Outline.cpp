/*
 * Hands Shadow::AddCopies eight offsets, four along the axes and four diagonal ones, shortened so
 * that with equal distances every copy lies equally far from the graphic.
 */
#include "engine/interface/canvas/Outline.h"

namespace engine {

void Outline::ModifyMesh(std::vector<CanvasVertex>& vertices) {
    const Vector2 d = glm::abs(distance());
    const float diagonal = 0.7071f;
    const std::array<Vector2, 8> around = {{
        {d.x, 0},
        {-d.x, 0},
        {0, d.y},
        {0, -d.y},
        {d.x * diagonal, d.y * diagonal},
        {-d.x * diagonal, d.y * diagonal},
        {d.x * diagonal, -d.y * diagonal},
        {-d.x * diagonal, -d.y * diagonal},
    }};
    AddCopies(vertices, around);
}

} // namespace engine
