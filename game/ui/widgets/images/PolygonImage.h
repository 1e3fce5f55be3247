#pragma once
#include "engine/interface/canvas/MeshModifier.h"
#include "game/foundation/Game.h"

namespace game {

/// Leaves out the transparent corners of the image beside it, which would cost as much to draw as what is seen. Sliced, tiled and
/// filled images stay as they are.
class PolygonImage : public MeshModifier {
public:
    void ModifyMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    std::vector<float> m_Outline;                             // x and y of each corner of a convex shape, 0..1 of the sprite
};

} // namespace game
