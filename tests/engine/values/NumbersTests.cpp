#include "engine/values/Easing.h"
#include "engine/values/Numbers.h"
#include "engine/values/Random.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

namespace engine {

TEST(Numbers, RoundHalvesToEvenAndStayInRange) {
    const struct {
        float value;
        int round, floor, ceil;
    } cases[] = {{0.5f, 0, 0, 1},
                 {1.5f, 2, 1, 2},
                 {2.5f, 2, 2, 3},
                 {-0.5f, 0, -1, 0},
                 {-1.5f, -2, -2, -1},
                 {2.51f, 3, 2, 3},
                 {1e20f, 2147483647, 2147483647, 2147483647},
                 {-1e20f, -2147483647 - 1, -2147483647 - 1, -2147483647 - 1},
                 {NAN, 0, 0, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(Round(c.value), c.round) << c.value;
        EXPECT_EQ(Floor(c.value), c.floor) << c.value;
        EXPECT_EQ(Ceil(c.value), c.ceil) << c.value;
    }
}

TEST(Numbers, NearIsRelative) {
    EXPECT_TRUE(Near(0, 0));
    EXPECT_TRUE(Near(0.1f + 0.2f, 0.3f));
    EXPECT_TRUE(Near(10'000'000, 10'000'001));
    EXPECT_FALSE(Near(1, 1.00001f));
    EXPECT_FALSE(Near(0, 0.0000001f));
}

TEST(Numbers, WrapAndTurnTheShortWay) {
    const struct {
        float got, expected;
    } cases[] = {{Repeat(-0.25f, 1), 0.75f},
                 {Repeat(7, 3), 1},
                 {Repeat(5, 0), 0},
                 {PingPong(3, 2), 1},
                 {PingPong(-0.5f, 2), 0.5f},
                 {DeltaAngle(350, 10), 20},
                 {DeltaAngle(10, 350), -20},
                 {DeltaAngle(0, 900), 180},
                 {MoveTowards(3, 1, 0.5f), 2.5f},
                 {MoveTowards(3, 1, 5), 1},
                 {InverseLerp(2, 2, 5), 0},
                 {InverseLerp(4, 2, 3.5f), 0.25f},
                 {Lerp(1, 3, 7), 3},
                 {LerpFree(1, 3, 2), 5},
                 {SmoothStep(0, 2, 0.25f), 0.3125f},
                 {Sign(0), 1},
                 {Sign(-3), -1}};
    for (const auto& c : cases) EXPECT_FLOAT_EQ(c.got, c.expected) << "case " << &c - cases;
}

TEST(Numbers, DampedValueArrivesWithoutSwingingBeyond) {
    for (float frame : {1 / 240.f, 1 / 60.f, 1 / 10.f, 1.f}) {
        float value = 0, speed = 0;
        for (float time = 0; time < 3; time += frame) {
            float next = SmoothDamp(value, 10, speed, 0.5f, frame);
            EXPECT_GE(next, value);
            EXPECT_LE(next, 10);
            value = next;
        }
        EXPECT_NEAR(value, 10, 0.01f) << frame;
    }
    float speed = 4;
    EXPECT_EQ(SmoothDamp(1, 10, speed, 0.5f, 0), 1);
    EXPECT_EQ(speed, 4) << "a still frame must not lose the speed";
}

TEST(Numbers, NoiseIsSmoothAndFillsItsRange) {
    float low = 1, high = 0, step = 0;
    for (int i = 0; i < 20'000; ++i) {
        float x = float(i) * 0.01f;
        float value = Noise(x, 3.7f);
        low = std::min(low, value);
        high = std::max(high, value);
        step = std::max(step, std::abs(Noise(x + 0.01f, 3.7f) - value));
    }
    EXPECT_GT(low, -0.05f);
    EXPECT_LT(low, 0.2f);
    EXPECT_GT(high, 0.8f);
    EXPECT_LT(high, 1.05f);
    EXPECT_LT(step, 0.05f);
}

TEST(Easing, RunsFromZeroToOne) {
    for (int i = 0; i <= int(Easing::OutExpo); ++i) {
        EXPECT_NEAR(Ease(Easing(i), 0), 0, 1e-6f) << i;
        EXPECT_EQ(Ease(Easing(i), 1), 1) << i;
        EXPECT_EQ(Ease(Easing(i), 2), 1) << i;
        EXPECT_NEAR(Ease(Easing(i), 0.5f), Ease(Easing(i), 0.50001f), 0.001f) << i;
    }
    EXPECT_FLOAT_EQ(Ease(Easing::InCubic, 0.5f), 0.125f);
    EXPECT_FLOAT_EQ(Ease(Easing::OutQuad, 0.5f), 0.75f);
}

TEST(Random, RangesKeepTheirEnds) {
    Random random(7);
    bool lowest = false, highest = false;
    for (int i = 0; i < 1000; ++i) {
        int number = random.Range(-2, 3);
        ASSERT_GE(number, -2);
        ASSERT_LT(number, 3);
        lowest |= number == -2;
        highest |= number == 2;
        ASSERT_LE(glm::length(random.InCircle()), 1);
        ASSERT_LE(glm::length(random.InSphere()), 1.000001f);
        ASSERT_NEAR(glm::length(random.OnSphere()), 1, 1e-5f);
    }
    EXPECT_TRUE(lowest && highest);
    EXPECT_EQ(random.Range(5, 5), 5);
    EXPECT_EQ(random.Range(0.3f, 0.3f), 0.3f);
    constexpr int Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();
    EXPECT_LT(random.Range(Least, Most), Most);
}

TEST(Random, SeedRepeatsARunOnEveryMachine) {
    Dice().Seed(1);
    int first = Dice().Range(0, 1000);
    float second = Dice().Value();
    Dice().Seed(1);
    EXPECT_EQ(Dice().Range(0, 1000), first);
    EXPECT_EQ(Dice().Value(), second);
    std::mt19937_64 standard(1);
    EXPECT_EQ(first, int(standard() % 1000));
}

} // namespace engine
