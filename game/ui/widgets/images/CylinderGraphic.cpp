/*
 * Builds a grid of cells, two triangles each, whose depth follows half a sine wave across the
 * width.
 */
#include "game/ui/widgets/images/CylinderGraphic.h"
#include "engine/values/Numbers.h"
#include <cmath>

namespace game {

void CylinderGraphic::BuildMesh(std::vector<CanvasVertex>& vertices) {
    const Rect room = area().rect();
    // At least one of each, so that the divisions below never meet 0.
    const int columns = std::max(1, m_SmoothHorizontal), rows = std::max(1, m_SmoothVertical);
    const auto corner = [&](int column, int row) {
        const Vector2 part(float(column) / float(columns), float(row) / float(rows));
        // Depth is 0 at both sides and m_Depth in the middle. One column has only the sides and
        // stays flat; four give 0, 0.71, 1, 0.71 and 0 times m_Depth.
        return CanvasVertex{Vector3(room.position() + room.size() * part, std::sin(part.x * Pi) * m_Depth), colour(),
                            m_UVRect.position() + m_UVRect.size() * part, part};
    };
    for (int column = 0; column < columns; ++column) {
        for (int row = 0; row < rows; ++row) {
            const CanvasVertex low = corner(column, row), high = corner(column + 1, row + 1);
            vertices.insert(vertices.end(), {low, corner(column, row + 1), high, high, corner(column + 1, row), low});
        }
    }
}

void CylinderGraphic::fields(Fields& f) {
    Graphic::fields(f);
    f("m_Texture", m_Texture)("m_UVRect", m_UVRect)("m_SmoothVertical", m_SmoothVertical)("m_SmoothHorizontal", m_SmoothHorizontal);
    f("m_Depth", m_Depth);
}

} // namespace game
