/*
 * Checks colours, curves and gradients against tables of inputs and results: conversion to bytes
 * and to hue, saturation and value, blending between keys, and reading them from text. Text that
 * does not fit yields an empty optional.
 */
#include "engine/values/Colour.h"
#include "engine/values/Curve.h"
#include <cmath>
#include <gtest/gtest.h>

namespace engine {

TEST(Colour, BytesAreClampedAndCut) {
    // Bytes are cut, not rounded: 0.5 * 255 = 127.5 gives 127. NaN needs care of its own, as C++
    // leaves its conversion to an integer undefined.
    const struct {
        float value;
        int byte;
    } cases[] = {{0, 0}, {0.5f, 127}, {1, 255}, {-1, 0}, {7, 255}, {0.999f, 254}, {NAN, 0}};
    for (const auto& c : cases) EXPECT_EQ(int(Colour8(Colour{c.value, 0, 0}).r), c.byte) << c.value;
}

TEST(Colour, BytesSurviveHueSaturationAndValue) {
    int changed = 0;
    for (int r = 0; r < 256; r += 3)
        for (int g = 0; g < 256; g += 5)
            for (int b = 0; b < 256; ++b) {
                Colour8 before = Colour8(uint8_t(r), uint8_t(g), uint8_t(b), uint8_t(b));
                Colour colour = before;
                Vector3 hsv = colour.hsv();
                // Since bytes are cut, a loss as small as 254.99 instead of 255 would already
                // count here. Alpha is passed on by itself, as `hsv` has no place for it.
                changed += Colour8(Colour::FromHsv(hsv.x, hsv.y, hsv.z, colour.a)) != before;
            }
    EXPECT_EQ(changed, 0);
}

TEST(Colour, HueRunsFromRedOverGreen) {
    EXPECT_EQ(Colour8(Colour::FromHsv(0, 1, 1)), Colour8(255, 0, 0));
    EXPECT_EQ(Colour8(Colour::FromHsv(1, 1, 1)), Colour8(255, 0, 0));
    EXPECT_EQ(Colour8(Colour::FromHsv(1 / 3.f, 1, 1)), Colour8(0, 255, 0));
    EXPECT_EQ(Colour8(Colour::FromHsv(0.5f, 0.5f, 1)), Colour8(127, 255, 255));
    EXPECT_EQ(Colour::White.hsv(), Vector3(0, 0, 1));
}

TEST(Colour, TextForms) {
    const struct {
        const char* text;
        // An empty result stands for refused text. `-ff004` has six characters, but a sign is not
        // a digit.
        const char* expected;
    } cases[] = {{"#ff004e", "ff004eff"}, {"FF004E80", "ff004e80"}, {"#fff", ""}, {"#ff004g", ""}, {"-ff004", ""}, {"", ""},
                 {"##ff004e", ""}};
    for (const auto& c : cases) {
        std::optional<Colour> colour = ParseColour(c.text);
        EXPECT_EQ(colour ? ToHex(*colour) : "", c.expected) << c.text;
    }
}

TEST(Curve, RunsThroughItsKeys) {
    // A key holds time, value and the slopes before and after it. At 0.5 the slope of 2 adds 0.125
    // * 2 = 0.25 to half of the rise to 1, which gives 0.75. Of the two keys at time 1 the later
    // one holds from there on.
    Curve curve({{0, 0, 0, 2}, {1, 1, 0, 0}, {1, 5, 0, 0}, {3, 5, 0, 0}});
    const struct {
        float time, value;
    } cases[] = {{-1, 0}, {0, 0}, {0.5f, 0.75f}, {1, 5}, {2, 5}, {9, 5}};
    for (const auto& c : cases) EXPECT_FLOAT_EQ(curve.At(c.time), c.value) << c.time;
    EXPECT_EQ(Curve().At(1), 0);
    EXPECT_FLOAT_EQ(Curve::Linear(1, 10, 3, 20).At(1.5f), 12.5f);
    EXPECT_FLOAT_EQ(Curve::EaseInOut(0, 0, 1, 1).At(0.25f), 0.15625f);
}

TEST(Curve, ParsedCurvesNeverSwingBeyondTheirKeys) {
    std::optional<Curve> curve = Curve::Parse(" 0 0, 0.2 1,\n 1 1, 2 0.5, 3 0 ");
    ASSERT_TRUE(curve);
    for (float time = 0; time <= 3; time += 0.01f) {
        EXPECT_GE(curve->At(time), 0);
        EXPECT_LE(curve->At(time), 1.000001f);
    }
    EXPECT_FLOAT_EQ(curve->At(2), 0.5f);
    // Two keys without slopes are joined by a straight line: 0.1 / 0.25 = 0.4.
    EXPECT_FLOAT_EQ(Curve::Parse("0 0, 0.25 1")->At(0.1f), 0.4f);
    EXPECT_EQ(Curve::Parse("0 1 2 3")->keys[0], (Curve::Key{0, 1, 2, 3}));
    EXPECT_TRUE(Curve::Parse(" ")->keys.empty());
    for (const char* text : {"0", "0 1,", "0 1 2", "1 0, 0 1", "0 x", "0 nan"}) EXPECT_FALSE(Curve::Parse(text)) << text;
}

TEST(Gradient, BlendsBetweenKeys) {
    std::optional<Gradient> gradient = Gradient::Parse("0.2 #000000ff, 0.6 #ffffff00");
    ASSERT_TRUE(gradient);
    EXPECT_EQ(gradient->At(0), Colour::Black);
    // 0.3 is a quarter of the way from 0.2 to 0.6.
    EXPECT_NEAR(gradient->At(0.3f).r, 0.25f, 1e-5f);
    EXPECT_NEAR(gradient->At(0.3f).a, 0.75f, 1e-5f);
    EXPECT_EQ(gradient->At(1), (Colour{1, 1, 1, 0}));
    EXPECT_EQ(Gradient().At(0.5f), Colour::White);
    for (const char* text : {"0", "0 red", "1 #000000, 0 #000000"}) EXPECT_FALSE(Gradient::Parse(text)) << text;
}

} // namespace engine
