/*
 * Compares the shown sprite with the last fitted one in each late update and, when it differs,
 * passes width by height to the KeepAspect on the object.
 */
#include "game/ui/widgets/images/AspectRatioImage.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/layout/KeepAspect.h"

namespace game {

Ref<Image> AspectRatioImage::image() const { return Get<Image>(); }

void AspectRatioImage::UpdateDirty() {
    if (image() && image()->overrideSprite() != m_Fitted) ForceUpdate();
}

void AspectRatioImage::ForceUpdate() {
    // Remembered even without a KeepAspect, so that UpdateDirty does not retry in every frame.
    m_Fitted = image() ? image()->overrideSprite() : nullptr;
    const auto fitter = Get<KeepAspect>();
    if (!m_Fitted || !fitter) return;
    const Vector2 size = m_Fitted->size();
    fitter->ratio(std::clamp(size.x / std::max(size.y, 1e-6f), 0.001f, 1000.f));
    MarkLayout(AreaOf(object()));
}

LayoutWish AspectRatioImage::LayoutWishes(int axis) {
    const float length = AreaOf(object()).size()[axis];
    return {length, length, 1};
}

} // namespace game
