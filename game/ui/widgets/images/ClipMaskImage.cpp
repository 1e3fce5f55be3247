/*
 * Draws an image through its own copy of a material, made when first asked for. The setters keep
 * their values in fields and pass them on through UpdateMaterial, which does nothing until the
 * copy exists; making the copy then writes them all.
 */
#include "game/ui/widgets/images/ClipMaskImage.h"
#include "engine/assets/Resources.h"
#include "game/ui/widgets/images/PlaceInSprite.h"

namespace game {

void ClipMaskImage::clipRange(float range) {
    if (range == m_ClipRange) return;
    m_ClipRange = range;
    UpdateMaterial();
}

void ClipMaskImage::onBlurBoder(bool on) {
    if (on == m_OnBlurBorder) return;
    m_OnBlurBorder = on;
    UpdateMaterial();
}

Ref<Material> ClipMaskImage::materialForDrawing() const {
    if (!m_Own) {
        m_Own = Copy(material() ? material() : PackagedResources().Get<Material>("materials/ClipMask"));
        UpdateMaterial();
    }
    return m_Own;
}

void ClipMaskImage::UpdateMaterial() const {
    if (!m_Own) return;
    // The mask's darkest parts belong to range 0, at which nothing may be seen.
    m_Own->Set("_MaskLevel", m_ClipRange > 0 ? m_ClipRange : -0.0001f);
    if (m_MaskTexture) {
        const Rect uv = m_MaskTexture->uv();
        m_Own->Set("_MaskTex", m_MaskTexture->texture);
        m_Own->Set("_MaskMap", Vector4(uv.position(), uv.right(), uv.top()));
    }
    m_Own->Set("_BlurBorder", m_BlurBorder);
    m_Own->keyword("ON_BLUR_EDGE", m_OnBlurBorder);
}

void ClipMaskImage::BuildMesh(std::vector<CanvasVertex>& vertices) {
    // The base has to write uv first, as uv2 is worked out from it: in a sprite spanning 0.2 to
    // 0.6, uv 0.3 becomes 0.25.
    Image::BuildMesh(vertices);
    WritePlaceInSprite(*this, vertices);
}

void ClipMaskImage::OnAnimationApplied() {
    Image::OnAnimationApplied();
    // An animation may write the fields without the setters, so the material catches up here.
    UpdateMaterial();
}

void ClipMaskImage::OnDestroyed() { Destroy(m_Own); }

void ClipMaskImage::fields(Fields& f) {
    Image::fields(f);
    f("m_ClipRange", m_ClipRange)("m_OnBlurBorder", m_OnBlurBorder)("m_BlurBorder", m_BlurBorder)("m_MaskTexture", m_MaskTexture);
}

} // namespace game
