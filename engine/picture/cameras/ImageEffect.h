#pragma once
#include "engine/core/Component.h"
#include "engine/picture/device/RenderTexture.h"
#include "engine/picture/things/Material.h"

namespace engine {

/// The picture of a camera on its way through its effects.
class EffectPass {
public:
    explicit EffectPass(const Ref<RenderTexture>& picture) : m_Picture(picture) {}

    /// As the camera and the effects before have left it.
    const Ref<RenderTexture>& picture() const { return m_Picture; }
    /// For steps between, with what an earlier one left in it. Equal sizes in one effect need different numbers.
    Ref<RenderTexture> Buffer(int width, int height, int number = 0);
    /// Fills `to` with the material, which reads `from` as `_MainTex`.
    void Draw(const Ref<RenderTexture>& from, const Ref<RenderTexture>& to, const Ref<Material>& material);
    /// The same for the camera's own picture, which may be read meanwhile: the outcome replaces it.
    void Finish(const Ref<RenderTexture>& from, const Ref<Material>& material);

private:
    Ref<RenderTexture> m_Picture;
};

/// Stands beside a camera and changes its finished picture, in the order of the components.
class ImageEffect : public Component {
public:
    /// Whether the device can do it; if not, it is left out.
    virtual bool isSupported() const { return true; }
    virtual void Apply(EffectPass& pass) = 0;
};

} // namespace engine
