/*
 * Checks car parts that can be bought: each shared one builds into a single node of bounded size,
 * a rim fitted to a car replaces the old one and takes its measures, and stickers laid out on a
 * rim suit small wheels. Parts and cars are read by relative paths, so the tests must run in the
 * folder that holds content.
 */
#include "tools/models/CarBuilder.h"
#include "tools/models/GameWheels.h"
#include "tools/models/PartBuilder.h"
#include <cmath>
#include <gtest/gtest.h>

namespace models {

static const std::filesystem::path partFolder = "content/models/parts";

TEST(PartTest, EveryPartIsOneNodeAtItsAnchor) {
    int count = 0;
    for (const auto& entry : std::filesystem::directory_iterator(partFolder)) {
        if (!IsSharedPart(entry.path())) continue;
        PartDescription part = ReadPart(entry.path());
        Model model = BuildPart(part, Quality::Race);
        // Stops at a wrong count, because nodes[0] is read right below.
        ASSERT_EQ(model.nodes.size(), 1u) << part.name;
        EXPECT_EQ(model.nodes[0].name, Name(part.piece));
        EXPECT_GT(model.Triangles(), 50u) << part.name;
        for (const Surface& surface : model.nodes[0].surfaces)
            for (glm::vec3 p : surface.positions) ASSERT_LT(glm::length(p), 1.1f) << part.name;
        ++count;
    }
    // Without a least count the loop would also pass on a folder in which no shared part is found.
    EXPECT_GE(count, 12);
}

TEST(PartTest, ARimReplacesTheCarsOwnAndTakesItsSize) {
    AxleDescription axle;
    axle.rimRadius = 0.2f;
    axle.tyreWidth = 0.2f;
    Node wheel{"WheelFR"};
    // The mount's quaternion is a half turn about y, which sends x to -x and z to -z.
    wheel.children = {{"Tyre"}, {"Rim"}, {"RimMount", glm::vec3(0), glm::quat(0, 0, 1, 0), RimScale(axle)}};
    Model car{"car", glm::vec3(0), {wheel}};
    FitPart(car, BuildPart(ReadPart(partFolder / "PRT_COMMON_WH_00000001.json"), Quality::Race));

    const std::vector<Node>& children = car.nodes[0].children;
    // Of three children the car's own Rim is gone, and the mount, now second, holds the bought
    // one.
    ASSERT_EQ(children.size(), 2u);
    EXPECT_EQ(children[0].name, "Tyre");
    const Node& mount = children[1];
    ASSERT_EQ(mount.children.size(), 1u);
    float radius = 0;
    float outermost = 0;
    for (const Surface& surface : mount.children[0].surfaces) {
        for (glm::vec3 p : surface.positions) {
            p = mount.rotation * (p * mount.scale);
            radius = std::max(radius, std::hypot(p.y, p.z));
            // The wheel is centred on x 0, so its face should lie half the tyre width of 0.2 away,
            // at -0.1.
            outermost = std::min(outermost, p.x);
        }
    }
    EXPECT_NEAR(radius, 0.2f, 0.01f);
    EXPECT_NEAR(outermost, -0.1f, 0.01f);                     // the right wheel's face looks to the right
}

TEST(PartTest, AStickerForRimsFitsSmallWheels) {
    const auto edgeOf = [](const Node& rim) {
        const GamePiece wheel = CutWheel(rim, rim);
        // The farthest texture coordinate from the picture's middle at 0.5, 0.5 is the radius that
        // the rim takes up in it.
        float edge = 0;
        for (const Surface& surface : wheel.Find("Rim")->surfaces)
            for (const glm::vec2& place : surface.coordinates) edge = std::max(edge, glm::distance(place, glm::vec2(0.5f)));
        return edge;
    };
    const Model bought = BuildPart(ReadPart(partFolder / "PRT_COMMON_WH_00000001.json"), Quality::Race);
    const Model car = BuildCar(ReadCar("content/models/cars/kei.json"), Quality::Race);      // with the smallest wheels
    const Node& wheel = *FindNode(car.nodes, "WheelFL");
    EXPECT_NEAR(edgeOf(*FindNode(wheel.children, "Rim")), edgeOf(bought.nodes[0]), 0.003f);
}

} // namespace models
