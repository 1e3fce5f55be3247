#pragma once
#include "engine/interface/canvas/Image.h"
#include "game/foundation/Game.h"

namespace game {

/// Tells the shader of an image where each corner lies within the sprite, 0..1 from its lower left, wherever in a texture that is.
inline void WritePlaceInSprite(const Image& image, std::vector<CanvasVertex>& vertices) {
    const Ref<Sprite> sprite = image.overrideSprite();
    if (!sprite || !sprite->texture) return;
    const Rect uv = sprite->uv();
    for (CanvasVertex& vertex : vertices) vertex.uv2 = (vertex.uv - uv.position()) / uv.size();
}

} // namespace game
