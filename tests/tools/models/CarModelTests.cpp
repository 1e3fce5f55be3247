#include "tests/engine/files/TemporaryFolder.h"
#include "tools/models/BodyShape.h"
#include "tools/models/CarBuilder.h"
#include "tools/models/GlbWriter.h"
#include <cmath>
#include <gtest/gtest.h>
#include <set>
#include <tiny_gltf.h>

namespace models {

/// The smallest car, built once for all tests.
class CarModelTest : public testing::Test {
protected:
    static void SetUpTestSuite() {
        s_Description = ReadCar("content/models/cars/kei.json");
        CarBuilder builder(s_Description);
        s_Show = builder.Build(Quality::Show);
        s_Race = builder.Build(Quality::Race);
    }

    static const Node& Find(const Model& model, const std::string& name) {
        for (const Node& node : model.nodes)
            if (node.name == name) return node;
        throw std::runtime_error("no node " + name);
    }

    inline static CarDescription s_Description;
    inline static Model s_Show;
    inline static Model s_Race;
};

TEST_F(CarModelTest, HasEveryPieceAndAnchorInBothQualities) {
    const char* names[] = {"Body",       "Doors",      "Hood",        "FrontBumper", "RearBumper",  "RearHatch",
                           "HeadLights", "TailLights", "Mirrors",     "Glass",       "Interior",    "Exhaust",
                           "WheelFL",    "WheelFR",    "WheelRL",     "WheelRR",     "CaliperFL",   "CaliperRR",
                           "PlateFront", "PlateRear",  "EmblemFront", "EmblemRear",  "ExhaustTipL", "ExhaustTipR",
                           "NeonCentre", "LampFL",     "LampFR",      "LampRL",      "LampRR",      "CameraDriver"};
    for (const Model* model : {&s_Show, &s_Race}) {
        std::set<std::string> found;
        for (const Node& node : model->nodes) EXPECT_TRUE(found.insert(node.name).second) << node.name << " twice";
        for (const char* name : names) EXPECT_TRUE(found.contains(name)) << name;
    }
    EXPECT_LT(s_Show.Triangles(), 50000u);
    EXPECT_LT(s_Race.Triangles(), 11000u);
}

TEST_F(CarModelTest, WheelsTurnRoundTheirOwnAxleAndStandOnTheGround) {
    for (const Model* model : {&s_Show, &s_Race}) {
        for (const char* name : {"WheelFL", "WheelFR", "WheelRL", "WheelRR"}) {
            const Node& wheel = Find(*model, name);
            bool left = name[6] == 'L';
            EXPECT_EQ(wheel.position.x > 0, left) << name;
            ASSERT_EQ(wheel.children[0].name, "Tyre");
            float radius = 0;
            for (glm::vec3 p : wheel.children[0].surfaces[0].positions) radius = std::max(radius, std::hypot(p.y, p.z));
            EXPECT_NEAR(wheel.position.y, radius, 0.001f) << name;
        }
    }
}

TEST_F(CarModelTest, FacesLookOutwardsAndNumbersAreSound) {
    for (const Model* model : {&s_Show, &s_Race}) {
        for (const Node& node : model->nodes) {
            size_t turned = 0;
            size_t all = 0;
            for (const Surface& surface : node.surfaces) {
                for (size_t i = 0; i < surface.indices.size(); i += 3) {
                    const uint32_t* corner = &surface.indices[i];
                    glm::vec3 a = surface.positions[corner[0]];
                    glm::vec3 flat = glm::cross(surface.positions[corner[1]] - a, surface.positions[corner[2]] - a);
                    glm::vec3 smooth = surface.normals[corner[0]] + surface.normals[corner[1]] + surface.normals[corner[2]];
                    turned += glm::dot(flat, smooth) < 0;
                    ++all;
                }
                for (size_t i = 0; i < surface.positions.size(); ++i) {
                    ASSERT_NEAR(glm::length(surface.normals[i]), 1, 0.01f) << node.name;
                    ASSERT_LT(glm::length(surface.positions[i]), 3) << node.name;
                }
            }
            EXPECT_LE(turned, all / 30) << node.name;         // a few slivers may turn at sharp corners
        }
    }
}

TEST_F(CarModelTest, PaintHasItsPlaceOnTheVinyl) {
    for (const Surface& surface : Find(s_Show, "Doors").surfaces) {
        if (surface.material != Material::Paint) continue;
        for (size_t i = 0; i < surface.positions.size(); ++i) {
            glm::vec2 at = surface.coordinates[i] * 6.f;
            bool left = surface.positions[i].x > 0;
            if (surface.normals[i].y < 0.6f) {                // the outer skin of a door lies on the flanks, one above the other
                EXPECT_NEAR(at.x, left ? 3 - surface.positions[i].z : 3 + surface.positions[i].z, 0.001f);
                EXPECT_NEAR(at.y, (left ? 1.45f : 2.85f) - surface.positions[i].y, 0.001f);
            }
        }
    }
}

TEST_F(CarModelTest, HandlesHaveLinesOnlyWhereTheyAreWhole) {
    const BodyShape shape(s_Description);
    const auto corners = [&](const Model& model, bool isHandle) {
        size_t count = 0;
        for (const Surface& surface : Find(model, "Doors").surfaces)
            for (size_t i = 0; i < surface.lines.size(); ++i)
                for (const CutDescription& cut : s_Description.cuts) {
                    const glm::vec2 size = cut.outline.high() - cut.outline.low();
                    const bool isOnLine = surface.lines[i] < 0.05f && std::abs(shape.Flat(cut, surface.positions[i])) < 0.002f;
                    count += cut.piece == Piece::Doors && (size.y < 0.1f) == isHandle && isOnLine;
                }
        return count;
    };
    EXPECT_GT(corners(s_Show, true), 0u);
    EXPECT_EQ(corners(s_Race, true), 0u);
    EXPECT_GT(corners(s_Race, false), 0u);
}

TEST_F(CarModelTest, FileReadsBack) {
    const TemporaryFolder folder;
    const std::filesystem::path path = folder.path / "cars/kei.glb";
    WriteGlb(s_Race, path);
    tinygltf::Model file;
    std::string error;
    std::string warning;
    ASSERT_TRUE(tinygltf::TinyGLTF().LoadBinaryFromFile(&file, &error, &warning, path.string())) << error;
    EXPECT_EQ(warning, "");
    ASSERT_EQ(file.scenes.size(), 1u);
    ASSERT_EQ(file.scenes[0].nodes.size(), s_Race.nodes.size());
    size_t triangles = 0;
    for (const tinygltf::Mesh& mesh : file.meshes) {
        for (const tinygltf::Primitive& primitive : mesh.primitives) {
            triangles += file.accessors[size_t(primitive.indices)].count / 3;
            EXPECT_TRUE(primitive.attributes.contains("TEXCOORD_0"));
        }
    }
    EXPECT_EQ(triangles, s_Race.Triangles());
    for (size_t i = 0; i < s_Race.nodes.size(); ++i) {
        const tinygltf::Node& node = file.nodes[size_t(file.scenes[0].nodes[i])];
        EXPECT_EQ(node.name, s_Race.nodes[i].name);
        if (node.name == "WheelRR") {
            EXPECT_NEAR(node.translation[2], s_Description.rear.z, 0.001);
            EXPECT_EQ(file.materials[size_t(file.meshes[size_t(file.nodes[size_t(node.children[0])].mesh)].primitives[0].material)].name,
                      "Tyre");
        }
    }
}

} // namespace models
