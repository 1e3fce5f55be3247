/*
 * Works out where a part of a texture lies, in units around its pivot and as fractions of the
 * whole texture.
 */
#include "engine/picture/things/Sprite.h"

namespace engine {

Sprite::Sprite(const Ref<Texture>& texture) : Sprite(texture, texture ? Rect{0, 0, texture->size().x, texture->size().y} : Rect()) {}

Sprite::Sprite(const Ref<Texture>& texture, Rect rect, float scale) : texture(texture), rect(rect), scale(scale) {
    if (texture) name = texture->name;
}

Rect Sprite::bounds() const {
    // With a size of 2 by 1 and the pivot in the middle, the corner is (-1, -0.5).
    const Vector2 extent = size(), corner = -pivot * extent;
    return {corner.x, corner.y, extent.x, extent.y};
}

Rect Sprite::uv() const {
    // Avoids dividing by zero.
    if (!texture || texture->width() == 0 || texture->height() == 0) return {0, 0, 1, 1};
    const Vector2 whole = texture->size();
    return {rect.x / whole.x, rect.y / whole.y, rect.width / whole.x, rect.height / whole.y};
}

} // namespace engine
