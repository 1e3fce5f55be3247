/*
 * Three effects on the finished picture, each setting its shader values anew whenever it is
 * applied. The motion blur needs two passes: the first draws the picture out into a small buffer,
 * the second joins that buffer with the full picture.
 */
#include "game/presentation/effects/ImageFilters.h"
#include "engine/values/Numbers.h"

namespace game {

void CoolMotionBlur::Apply(EffectPass& pass) {
    if (sampleDist <= 0) return;
    static constexpr int smaller = 3;                         // what is drawn out needs no fine pixels
    // A picture of 1920 x 1080 gives 640 x 360; the lower limit keeps a tiny one from reaching
    // size 0.
    const int width = std::max(1, pass.picture()->width() / smaller), height = std::max(1, pass.picture()->height() / smaller);
    const auto drawnOut = pass.Buffer(width, height, 40);
    const auto speed = Use("Effects/Speed"), around = Use("Effects/Around");
    speed->Set("_Center", centre);
    speed->Set("_SampleDist", sampleDist);
    pass.Draw(pass.picture(), drawnOut, speed);
    around->Set("_Center", centre);
    around->Set("_Inner", inner);
    around->Set("_Other", Ref<Texture>(drawnOut));
    pass.Finish(pass.picture(), around);
}

void CoolMotionBlur::fields(Fields& f) {
    BlurringEffect::fields(f);
    f("sampleDist", sampleDist)("centre", centre)("inner", inner);
}

void GaussianBlur::Apply(EffectPass& pass) {
    static constexpr float once = 3;                          // the size of one round
    // Strength and times are derived from the size, so values set elsewhere are lost. Size 1.5
    // gives strength 0.5 in one round, size 6 full strength in two, size 16 the limit of five.
    strength = Clamp01(size / once);
    times = std::clamp(Round(size / once), 1, 5);
    BlurEffect::Apply(pass);
}

void GaussianBlur::fields(Fields& f) {
    BlurEffect::fields(f);
    f("size", size);
}

void KeepRedEffect::Apply(EffectPass& pass) {
    if (strength <= 0) return;
    const auto grey = Use("Effects/KeepRed");
    grey->Set("_Strength", strength);
    pass.Finish(pass.picture(), grey);
}

} // namespace game
