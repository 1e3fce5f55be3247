#pragma once
#include "engine/interface/canvas/Image.h"
#include "game/foundation/Game.h"
#include "game/ui/base/SwapSourceType.h"

namespace game {

/// A frame in the colours of a scheme.
class RGBSwapImage : public Image {
public:
    SwapSourceType swapSourceType() const { return _swapSourceType; }
    void swapSourceType(SwapSourceType type);

    Ref<Material> materialForDrawing() const override;
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    SwapSourceType _swapSourceType = SwapSourceType::PartsIcon_Rarity1;
    mutable Ref<Material> m_Scheme;                           // of that type, once it was drawn
};

} // namespace game
