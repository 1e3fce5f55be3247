#include "game/ui/widgets/images/RGBSwapImage.h"
#include "game/ui/widgets/images/PlaceInSprite.h"
#include "game/ui/widgets/images/RGBSwapImageSource.h"

namespace game {

void RGBSwapImage::swapSourceType(SwapSourceType type) {
    if (type == _swapSourceType) return;
    _swapSourceType = type;
    m_Scheme = nullptr;
}

Ref<Material> RGBSwapImage::materialForDrawing() const {
    if (material()) return material();
    if (!m_Scheme) m_Scheme = RGBSwapImageSource::GetMaterial(_swapSourceType);
    return m_Scheme;
}

void RGBSwapImage::BuildMesh(std::vector<CanvasVertex>& vertices) {
    Image::BuildMesh(vertices);
    WritePlaceInSprite(*this, vertices);
}

void RGBSwapImage::fields(Fields& f) {
    Image::fields(f);
    f("_swapSourceType", _swapSourceType);
}

} // namespace game
