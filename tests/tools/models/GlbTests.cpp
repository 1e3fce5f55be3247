#include "tests/engine/files/TemporaryFolder.h"
#include "tools/models/GlbReader.h"
#include "tools/models/GlbWriter.h"
#include <gtest/gtest.h>

namespace models {

TEST(GlbTest, FinishedModelsReadAsTheyWereWritten) {
    Model car{"car", glm::vec3(0.3f)};
    Surface door{
        Material::Trim, {{0, 0, 0}, {1, 0, 0}, {0, 2, 0}}, std::vector<glm::vec3>(3, {0, 0, 1}), {{0, 0}, {1, 0}, {0, 1}}, {0, 1, 2}};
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

} // namespace models
