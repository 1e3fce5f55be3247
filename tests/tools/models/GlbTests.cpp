#include "engine/files/Files.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tools/models/GlbReader.h"
#include "tools/models/GlbWriter.h"
#include <gtest/gtest.h>

namespace models {

static const Surface door{
    Material::Trim, {{0, 0, 0}, {1, 0, 0}, {0, 2, 0}}, std::vector<glm::vec3>(3, {0, 0, 1}), {{0, 0}, {1, 0}, {0, 1}}, {0, 1, 2}};

TEST(GlbTest, FinishedModelsReadAsTheyWereWritten) {
    Model car{"car", glm::vec3(0.3f)};
    car.nodes = {{"Doors", {1, 2, 3}, {0, 0, 1, 0}, glm::vec3(2), {door}, {{"LampFL"}}}};
    const TemporaryFolder folder;
    const std::filesystem::path file = folder.path / "car.glb";
    WriteGlb(car, file);
    const Model read = ReadGlb(file);
    ASSERT_EQ(read.nodes.size(), 1u);
    const Node& node = read.nodes[0];
    EXPECT_EQ(node.name, "Doors");
    EXPECT_EQ(node.position, car.nodes[0].position);
    EXPECT_EQ(node.rotation, car.nodes[0].rotation);
    EXPECT_EQ(node.children.at(0).name, "LampFL");
    ASSERT_EQ(node.surfaces.size(), 1u);
    EXPECT_EQ(node.surfaces[0].material, Material::Trim);
    EXPECT_EQ(node.surfaces[0].positions, door.positions);
    EXPECT_EQ(node.surfaces[0].coordinates, door.coordinates);
    EXPECT_EQ(node.surfaces[0].indices, door.indices);
}

TEST(GlbTest, WhatIsWrongWithAModelIsToldWithItsFile) {
    const std::string sound = GlbOf({"car", glm::vec3(0.3f), {{.name = "Doors", .surfaces = {door}}}});
    const struct {
        std::string from, to;                                 // equally long
        const char* complaint;
    } cases[] = {
        {"\"Trim\"", "\"Tram\"", "the material \"Tram\""},
        {"\"indices\"", "\"indexes\"", "triangles"},
        {"\"mode\":4", "\"mode\":1", "triangles"},
        {"glTF", "glTT", "Invalid magic"},
    };
    const TemporaryFolder folder;
    const std::filesystem::path file = folder.path / "car.glb";
    for (const auto& [from, to, complaint] : cases) {
        std::string bytes = sound;
        ASSERT_NE(bytes.find(from), std::string::npos) << from;
        bytes.replace(bytes.find(from), from.size(), to);
        engine::Files::Write(file, bytes);
        try {
            ReadGlb(file);
            ADD_FAILURE() << to;
        } catch (const std::runtime_error& error) {
            EXPECT_TRUE(std::string(error.what()).starts_with(file.string() + ": ")) << error.what();
            EXPECT_NE(std::string(error.what()).find(complaint), std::string::npos) << error.what();
        }
    }
}

} // namespace models
