#pragma once
#include "engine/picture/cameras/ImageEffect.h"

namespace engine {

/// Base of effects that lay a small blurred picture over the sharp one.
class BlurringEffect : public ImageEffect {
public:
    ~BlurringEffect() override;

protected:
    /// The picture at a quarter of its size, blurred that many times.
    Ref<RenderTexture> Blurred(EffectPass& pass, int times);
    /// Made at first use, freed with the effect.
    Ref<Material> Use(const char* shader);

private:
    std::vector<std::pair<std::string, Ref<Material>>> m_Materials;
};

/// The whole picture out of focus.
class BlurEffect : public BlurringEffect {
public:
    int times = 2;
    float strength = 1;                                       // 0..1
    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

/// Sharp only in a band across the picture, like a photograph of a small model.
class TiltShiftEffect : public BlurringEffect {
public:
    float middle = 0.45f;                                     // of the band, 0..1 from below
    float band = 0.2f;                                        // half its height
    float strength = 1;                                       // 0..1
    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

class GreyEffect : public BlurringEffect {
public:
    float strength = 1;
    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

/// Mixes in the pictures before.
class MotionBlurEffect : public BlurringEffect {
public:
    float strength = 0.5f;                                    // share of what was there
    void Apply(EffectPass& pass) override;
    void OnEnabled() override { m_HasOld = false; }
    void fields(Fields& f) override;

private:
    Ref<RenderTexture> m_Old;
    bool m_HasOld = false;
};

/// Darkens corners and gaps that little light reaches.
class OcclusionEffect : public BlurringEffect {
public:
    float strength = 0.8f;
    float reach = 0.4f;                                       // units
    void Apply(EffectPass& pass) override;
    void fields(Fields& f) override;
};

} // namespace engine
