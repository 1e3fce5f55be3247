#include "tools/models/BodyShape.h"
#include "tools/models/CarBuilder.h"
#include <gtest/gtest.h>

namespace models {

static const std::filesystem::path parts = "content/models/parts";

/// Some parts of one car; the body kit is the one with wide fenders.
class CarPartTest : public testing::Test {
protected:
    static Model Build(const std::string& kind) { return BuildCar(Read(kind), Quality::Show); }
    static CarDescription Read(const std::string& kind) {
        return ReadCar(parts / ("PRT_CAR_00000001_" + kind + (kind == "BK" ? "_00000002.json" : "_00000001.json")));
    }

    template <class F> static void ForEachCorner(const Model& model, const F& visit) {
        for (const Node& node : model.nodes)
            for (const Surface& surface : node.surfaces)
                for (size_t i = 0; i < surface.positions.size(); ++i) visit(node, surface, i);
    }
};

TEST_F(CarPartTest, PartsMeetInTheCarsOwnSkinWhateverTheirShape) {
    const CarDescription car = ReadCar("content/models/cars/coupe.json");
    const BodyShape skin(car);
    for (const std::string kind : {"HD", "BK"}) {
        const CarDescription description = Read(kind);
        const BodyShape own(description);
        size_t atJoint = 0, changed = 0;
        ForEachCorner(Build(kind), [&](const Node& node, const Surface& surface, size_t i) {
            const glm::vec3 p = surface.positions[i];
            if (surface.material != Material::Paint || std::abs(own.Distance(p)) > 0.001f) return;
            changed += std::abs(skin.Distance(p)) > 0.005f;
            bool isJoint = surface.lines[i] < 0.05f && node.name == "Hood";
            for (const CutDescription& cut : car.cuts)
                if (cut.piece == Piece::Hood && cut.depth == 0 && kind == "BK")
                    isJoint |= surface.lines[i] < 0.05f && std::abs(own.Flat(cut, p)) < 0.001f && surface.normals[i].y > 0.5f;
            if (!isJoint) return;
            ++atJoint;
            EXPECT_NEAR(skin.Distance(p), 0, 0.0005f) << kind << ' ' << p.x << ' ' << p.y << ' ' << p.z;
        });
        EXPECT_GT(atJoint, 30u) << kind;
        EXPECT_GT(changed, 30u) << kind;
    }
}

TEST_F(CarPartTest, NoBodyKitReachesIntoAWheel) {
    const CarDescription kit = Read("BK");
    ForEachCorner(Build("BK"), [&](const Node& node, const Surface& surface, size_t i) {
        const glm::vec3 p = surface.positions[i];
        for (const AxleDescription& axle : {kit.front, kit.rear}) {
            const float outer = kit.width(axle.z), inner = outer - axle.tyreWidth;
            const bool beside = std::abs(p.x) > inner && std::abs(p.x) < outer;
            EXPECT_FALSE(beside && std::hypot(p.y - axle.tyreRadius, p.z - axle.z) < axle.tyreRadius)
                << node.name << ' ' << Name(surface.material) << ' ' << p.x << ' ' << p.y << ' ' << p.z;
        }
    });
}

TEST_F(CarPartTest, ALampComesWithItsGlassAndPlace) {
    const Model lamp = Build("HL");
    ASSERT_EQ(lamp.nodes.front().name, "HeadLights");
    bool hasGlass = false, glows = false;
    for (const Surface& surface : lamp.nodes.front().surfaces) {
        hasGlass |= surface.material == Material::LampGlass;
        glows |= surface.material == Material::LampWhite;
    }
    EXPECT_TRUE(hasGlass && glows);
}

} // namespace models
