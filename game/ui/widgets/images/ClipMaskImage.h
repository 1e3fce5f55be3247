#pragma once
#include "engine/interface/canvas/Image.h"
#include "game/foundation/Game.h"

namespace game {

/// An image that a mask of the same shape reveals bit by bit: seen is what is darker in the mask than the clip range.
class ClipMaskImage : public Image {
public:
    float clipRange() const { return m_ClipRange; }           // 0 nothing .. 1 all
    void clipRange(float range);
    /// The border of what is revealed fades out.
    bool onBlurBoder() const { return m_OnBlurBorder; }
    void onBlurBoder(bool on);

    Ref<Material> materialForDrawing() const override;
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void OnAnimationApplied() override;
    void OnDestroyed() override;
    void fields(Fields& f) override;

private:
    void UpdateMaterial() const;

    float m_ClipRange = 1;
    bool m_OnBlurBorder = false;
    float m_BlurBorder = 0.05f;                               // width of the fading border, as a part of the range
    Ref<Sprite> m_MaskTexture;
    mutable Ref<Material> m_Own;                              // its values are this image's alone
};

} // namespace game
