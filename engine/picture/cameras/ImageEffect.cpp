/*
 * Gives an effect its buffers and draws from one picture to another with a material. Steps between
 * go through Buffer and Draw; Finish ends the chain.
 */
#include "engine/picture/cameras/ImageEffect.h"
#include "engine/picture/cameras/SceneRenderer.h"
#include "engine/picture/Pictures.h"

namespace engine {

Ref<RenderTexture> EffectPass::Buffer(int width, int height, int number) { return ThePictures().EffectBuffer(width, height, number); }

void EffectPass::Draw(const Ref<RenderTexture>& from, const Ref<RenderTexture>& to, const Ref<Material>& material) {
    material->Set("_MainTex", Ref<Texture>(from));
    from->Upload();
    to->BeginFlat();
    ThePictures().renderer().painter.Fill(*material);
}

void EffectPass::Finish(const Ref<RenderTexture>& from, const Ref<Material>& material) {
    // A picture cannot be read and filled at once, so the outcome goes to a spare first.
    const auto spare = Buffer(m_Picture->width(), m_Picture->height(), -1);
    Draw(from, spare, material);
    m_Picture->Replace(*spare);
}

} // namespace engine
