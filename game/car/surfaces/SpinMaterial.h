#pragma once
#include "engine/picture/things/Material.h"
#include "game/foundation/Game.h"

namespace game {

/// Remembers the pictures of a material, so that they survive another paint.
class SpinMaterial {
public:
    SpinMaterial() = default;
    /// With `isInstanceMaterial` also a copy of the material, to be painted.
    explicit SpinMaterial(const Ref<Material>& source, bool isInstanceMaterial = true);

    const Ref<Material>& material() const { return cachedMaterial; }
    void ApplyTextures(Material& targetMaterial) const;
    void ApplyTextures() const;
    void Destroy();

private:
    struct Picture {
        Ref<Texture> texture;
        Vector2 offset{0}, scale{1};
    };
    Ref<Material> cachedMaterial;
    std::array<Picture, 3> m_Pictures;
};

} // namespace game
