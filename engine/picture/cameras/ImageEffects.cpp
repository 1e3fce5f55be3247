/*
 * The effects set up materials and run them over the camera's picture by way of an EffectPass.
 * Steps between go to small buffers, and Finish puts the outcome in place of the picture.
 * Materials are kept by shader name in each effect and hold their values between pictures, so
 * Apply sets them anew.
 */
#include "engine/picture/cameras/ImageEffects.h"
#include "engine/core/Fields.h"

namespace engine {

BlurringEffect::~BlurringEffect() {
    for (auto& [name, material] : m_Materials) Destroy(material);
}

Ref<Material> BlurringEffect::Use(const char* shader) {
    for (auto& [name, material] : m_Materials)
        if (name == shader) return material;
    return m_Materials.emplace_back(shader, NewAsset<Material>(shader)).second;
}

Ref<RenderTexture> BlurringEffect::Blurred(EffectPass& pass, int times) {
    // A picture of 1920 by 1080 is blurred at 480 by 270. The lower limit of 1 keeps pictures
    // under four pixels from asking for an empty buffer.
    const int width = std::max(1, pass.picture()->width() / 4), height = std::max(1, pass.picture()->height() / 4);
    const auto first = pass.Buffer(width, height, 0), second = pass.Buffer(width, height, 1);
    const auto soften = Use("Effects/Soften");
    const auto step = [&](const Ref<RenderTexture>& from, const Ref<RenderTexture>& to, Vector2 way) {
        soften->Set("_Way", way);
        pass.Draw(from, to, soften);
    };
    // The first step reads the full picture: half a small pixel, 0.5 / 480, is two of its 1920
    // pixels.
    step(pass.picture(), first, {0.5f / float(width), 0});
    step(first, second, {0, 1 / float(height)});
    // One round is a step across and a step upward, so two rounds make four draws. The outcome
    // ends in second, whatever the number of rounds, and holds until that buffer is drawn to
    // again.
    for (int i = 1; i < times; ++i) {
        step(second, first, {1 / float(width), 0});
        step(first, second, {0, 1 / float(height)});
    }
    return second;
}

void BlurEffect::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("times", times)("strength", strength);
}
void BlurEffect::Apply(EffectPass& pass) {
    if (strength <= 0) return;
    const auto lay = Use("Effects/Lay");
    lay->Set("_Other", Ref<Texture>(Blurred(pass, std::max(1, times))));
    lay->Set("_Strength", strength);
    lay->Set("_Band", Vector2(0, -1));
    pass.Finish(pass.picture(), lay);
}

void TiltShiftEffect::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("middle", middle)("band", band)("strength", strength);
}
void TiltShiftEffect::Apply(EffectPass& pass) {
    const auto lay = Use("Effects/Lay");
    lay->Set("_Other", Ref<Texture>(Blurred(pass, 2)));
    lay->Set("_Strength", strength);
    lay->Set("_Band", Vector2(middle, band));
    pass.Finish(pass.picture(), lay);
}

void GreyEffect::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("strength", strength);
}
void GreyEffect::Apply(EffectPass& pass) {
    const auto grey = Use("Effects/Grey");
    grey->Set("_Strength", strength);
    pass.Finish(pass.picture(), grey);
}

void MotionBlurEffect::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("strength", strength);
}
void MotionBlurEffect::Apply(EffectPass& pass) {
    const auto& picture = pass.picture();
    const auto old = pass.Buffer(picture->width(), picture->height(), 100);
    // The old picture counts only if the same buffer comes back. After a change of size it is
    // another one, whose contents are not the last picture, so this picture goes without a mix.
    m_HasOld = m_HasOld && old == m_Old;
    m_Old = old;
    if (m_HasOld) {
        const auto lay = Use("Effects/Lay");
        lay->Set("_Other", Ref<Texture>(m_Old));
        lay->Set("_Strength", strength);
        lay->Set("_Band", Vector2(0, -1));
        pass.Finish(picture, lay);
    }
    const auto keep = Use("Effects/Grey");
    keep->Set("_Strength", 0.f);
    // The picture kept here already holds the mix, so older ones fade by steps: with a strength of
    // 0.5 the last counts half, the one before it a quarter.
    pass.Draw(picture, m_Old, keep);
    m_HasOld = true;
}

void OcclusionEffect::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("strength", strength)("reach", reach);
}
void OcclusionEffect::Apply(EffectPass& pass) {
    const int width = std::max(1, pass.picture()->width() / 2), height = std::max(1, pass.picture()->height() / 2);
    // Two buffers of equal size need two numbers, because soft is filled while dark is read.
    const auto dark = pass.Buffer(width, height, 2), soft = pass.Buffer(width, height, 3);
    const auto gather = Use("Effects/Gaps");
    gather->Set("_Reach", reach);
    pass.Draw(pass.picture(), dark, gather);
    const auto soften = Use("Effects/Soften");
    soften->Set("_Way", Vector2(1 / float(width), 1 / float(height)));
    pass.Draw(dark, soft, soften);
    const auto darken = Use("Effects/Darken");
    darken->Set("_Other", Ref<Texture>(soft));
    darken->Set("_Strength", strength);
    pass.Finish(pass.picture(), darken);
}

} // namespace engine
