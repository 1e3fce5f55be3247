#pragma once
#include "engine/picture/device/Texture.h"
#include "engine/values/Rect.h"

namespace engine {

/// A part of a texture with what an interface needs to know of it. Sprites may share a texture.
class Sprite : public Asset {
public:
    Sprite() = default;
    explicit Sprite(const Ref<Texture>& texture);             // all of it
    Sprite(const Ref<Texture>& texture, Rect rect, float scale = 1);

    Ref<Texture> texture;
    Rect rect;                                                // in pixels of the texture
    Vector4 border{0};                                        // in pixels: left, bottom, right, top; these edges keep their size
    Vector2 pivot{0.5f, 0.5f};                                // as a fraction of its size, from the lower left
    float scale = 1;                                          // pixels a unit

    /// In units.
    Vector2 size() const { return rect.size() / scale; }
    /// Around the pivot, in units.
    Rect bounds() const;
    /// Its place in the texture, 0..1.
    Rect uv() const;
};

} // namespace engine
