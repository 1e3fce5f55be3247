/*
 * Mirrors a finished mesh by moving its vertices within the rectangle while their texture
 * coordinates stay.
 */
#include "game/ui/widgets/images/Flip.h"
#include "engine/interface/canvas/Area.h"

namespace game {

void Flip::ModifyMesh(std::vector<CanvasVertex>& vertices) {
    // In a rectangle from 10 to 110, x 30 becomes 10 + 110 - 30 = 90; x 5 would become 115 and is
    // held at 110.
    const Rect rect = AreaOf(object()).rect();
    for (CanvasVertex& vertex : vertices) {
        // What stands out lands on the edge.
        if (m_FlipHorizontal) vertex.position.x = std::clamp(rect.x + rect.right() - vertex.position.x, rect.x, rect.right());
        if (m_FlipVertical) vertex.position.y = std::clamp(rect.y + rect.top() - vertex.position.y, rect.y, rect.top());
    }
}

void Flip::fields(Fields& f) {
    MeshModifier::fields(f);
    f("m_FlipHorizontal", m_FlipHorizontal)("m_FlipVertical", m_FlipVertical);
}

} // namespace game
