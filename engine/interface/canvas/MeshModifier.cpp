/*
 * Marks the graphic beside it stale when the modifier is switched or animation changed its fields.
 */
#include "engine/interface/canvas/MeshModifier.h"
#include "engine/interface/canvas/Graphic.h"

namespace engine {

void MeshModifier::Mark() {
    if (const auto graphic = Get<Graphic>()) graphic->MarkMesh();
}

void MeshModifier::OnAnimationApplied() {
    if (m_Watch.HasChanged(*this)) Mark();
}

} // namespace engine
