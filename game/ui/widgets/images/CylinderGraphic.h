#pragma once
#include "engine/interface/canvas/Graphic.h"
#include "game/foundation/Game.h"

namespace game {

/// A picture on a surface that bulges towards the eye, or away from it, like a label on a can.
class CylinderGraphic : public Graphic {
public:
    Ref<Texture> texture() const override { return m_Texture; }
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    Ref<Texture> m_Texture;
    Rect m_UVRect{0, 0, 1, 1};                                // the part of the texture that is seen
    int m_SmoothVertical = 1, m_SmoothHorizontal = 1;         // rows and columns
    float m_Depth = 0;                                        // of the middle, in units
};

} // namespace game
