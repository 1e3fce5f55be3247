#pragma once
#include "engine/interface/canvas/MeshModifier.h"
#include "game/foundation/Game.h"

namespace game {

/// Mirrors the graphic on its object within its rectangle.
class Flip : public MeshModifier {
public:
    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    bool m_FlipHorizontal = false, m_FlipVertical = false;
};

} // namespace game
