/*
 * Draws an image with its own material if it has one, else with the one RGBSwapImageSource gives
 * for _swapSourceType, and passes the finished vertices on to WritePlaceInSprite.
 */
#include "game/ui/widgets/RGBSwapImage.h"
#include "game/ui/widgets/PlaceInSprite.h"
#include "game/ui/widgets/RGBSwapImageSource.h"

namespace game {

Ref<Material> RGBSwapImage::materialForDrawing() const { return material() ? material() : RGBSwapImageSource::GetMaterial(_swapSourceType); }

void RGBSwapImage::BuildMesh(std::vector<CanvasVertex>& vertices) {
    Image::BuildMesh(vertices);
    WritePlaceInSprite(*this, vertices);
}

void RGBSwapImage::fields(Fields& f) {
    Image::fields(f);
    f("_swapSourceType", _swapSourceType);
}

} // namespace game
