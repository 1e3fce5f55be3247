#include "engine/values/Random.h"
#include "engine/values/Rect.h"
#include "engine/values/Vectors.h"
#include <gtest/gtest.h>

namespace engine {

static void ExpectClose(Vector3 got, Vector3 expected, const char* what, float tolerance = 1e-5f) {
    EXPECT_LT(glm::distance(got, expected), tolerance)
        << what << ": " << got.x << ' ' << got.y << ' ' << got.z << ", expected " << expected.x << ' ' << expected.y << ' ' << expected.z;
}

TEST(Vectors, TurnsAreLeftHanded) {
    EXPECT_EQ(Vector3(), Vector3(0));
    EXPECT_EQ(Quaternion(), NoRotation);
    ExpectClose(FromEuler({0, 90, 0}) * Forward, Right, "y turns right");
    ExpectClose(FromEuler({90, 0, 0}) * Forward, -Up, "x tips down");
    ExpectClose(FromEuler({0, 0, 90}) * Right, Up, "z rolls left");
    ExpectClose(FromEuler({90, 90, 0}) * Up, Right, "x before y");
    ExpectClose(AngleAxis(90, Up * 5.f) * Forward, Right, "axis of any length");
    EXPECT_EQ(AngleAxis(90, Vector3(0)), NoRotation);
    EXPECT_NEAR(SignedAngle(Forward, Right, Up), 90, 1e-4f);
    EXPECT_NEAR(SignedAngle(Right, Forward, Up), -90, 1e-4f);
}

TEST(Vectors, EulerAnglesComeBack) {
    for (Vector3 angles : {Vector3(0), Vector3(10, 20, 30), Vector3(350, 180, 5), Vector3(0, 270, 0), Vector3(80, 1, 359)})
        ExpectClose(ToEuler(FromEuler(angles)), angles, "angles", 0.001f);
    for (float x : {90.f, -90.f, 89.99f})
        for (float z : {0.f, 30.f, 200.f}) {
            Quaternion turn = FromEuler({x, 40, z});
            EXPECT_LT(Angle(FromEuler(ToEuler(turn)), turn), 0.02f) << x << ' ' << z;
        }
}

TEST(Vectors, LookAndFromToReachTheirDirections) {
    Random random(3);
    for (int i = 0; i < 200; ++i) {
        Vector3 from = random.OnSphere();
        Vector3 to = i % 4 == 0 ? -from : random.OnSphere();
        ExpectClose(FromTo(from * 3.f, to) * from, to, "from to", 0.002f);
        Quaternion look = LookRotation(to * 0.01f);
        ExpectClose(look * Forward, to, "look");
        EXPECT_GE((look * Up).y, -1e-5f);
    }
    ExpectClose(LookRotation(Up) * Forward, Up, "straight up");
    ExpectClose(LookRotation(-Up) * Forward, -Up, "straight down");
    EXPECT_EQ(LookRotation(Vector3(0)), NoRotation);
}

TEST(Vectors, SlerpTurnsAndBlends) {
    ExpectClose(SlerpFree(Forward * 2.f, Right * 4.f, 0.5f), glm::normalize(Vector3(1, 0, 1)) * 3.f, "quarter turn");
    ExpectClose(SlerpFree(Vector3(0), Right, 0.25f), Right * 0.25f, "from zero");
    ExpectClose(SlerpFree(Right, Right * 3.f, 0.5f), Right * 2.f, "same way");
    Vector3 middle = SlerpFree(Up, -Up, 0.5f);
    EXPECT_NEAR(glm::length(middle), 1, 1e-5f);
    EXPECT_NEAR(middle.y, 0, 1e-5f);
    EXPECT_NEAR(Angle(Slerp(NoRotation, FromEuler({0, 80, 0}), 0.25f), FromEuler({0, 20, 0})), 0, 0.01f);
    EXPECT_NEAR(Angle(Slerp(NoRotation, -FromEuler({0, 80, 0}), 0.25f), FromEuler({0, 20, 0})), 0, 0.01f);
    EXPECT_NEAR(Angle(SlerpFree(NoRotation, FromEuler({0, 40, 0}), 2), FromEuler({0, 80, 0})), 0, 0.01f);
    EXPECT_EQ(Normalized(Vector3(0)), Vector3(0));
}

TEST(Vectors, PoseMatrixScalesTurnsAndMoves) {
    Matrix4 pose = PoseMatrix({10, 0, 0}, FromEuler({0, 90, 0}), {1, 1, 2});
    ExpectClose(Vector3(pose * Vector4(0, 0, 1, 1)), {12, 0, 0}, "point");
    Bounds box = Bounds::Between({0, 0, 0}, {1, 2, 3}).Moved(pose);
    ExpectClose(box.low(), {10, 0, -1}, "low");
    ExpectClose(box.high(), {16, 2, 0}, "high");
}

TEST(Rect, TouchingIsNotOverlapping) {
    Rect rect{0, 0, 10, 10};
    EXPECT_TRUE(rect.Contains({0, 0}));
    EXPECT_FALSE(rect.Contains({10, 5}));
    EXPECT_FALSE(rect.Overlaps({10, 0, 5, 5}));
    EXPECT_TRUE(rect.Overlaps({8, -5, 5, 10}));
}

} // namespace engine
