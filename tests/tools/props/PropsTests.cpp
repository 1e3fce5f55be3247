/*
 * Builds props from short JSON texts and checks size, winding, texture coordinates and error
 * messages. The fixture writes each text to a file in its temporary folder and hands that to
 * BuildProp, so reading the file is tested along with the building.
 */
#include "tests/engine/files/TemporaryFolder.h"
#include "tools/props/Props.h"
#include <fstream>
#include <gtest/gtest.h>

using glm::vec3;

namespace {

class PropsTest : public testing::Test {
protected:
    models::Model Build(const std::string& json) {
        const auto file = folder.path / "thing.json";
        // The unnamed stream closes at the end of this statement, so the text is on disk before
        // BuildProp reads it. A second call in the same test overwrites the first file.
        std::ofstream(file) << json;
        return props::BuildProp(file);
    }
    TemporaryFolder folder;
};

/// How far the surface's corners reach.
std::pair<vec3, vec3> SpanOf(const models::Surface& surface) {
    // Starts inside out, so that the first corner sets both bounds.
    vec3 low(1e9f), high(-1e9f);
    for (const vec3& position : surface.positions) low = glm::min(low, position), high = glm::max(high, position);
    return {low, high};
}

} // namespace

TEST_F(PropsTest, PiecesAreAsLargeAsToldAndLookOutwards) {
    // Each case gives one piece and the box it should fill. A size of 2, 1, 4 around y 0.5 reaches
    // from -1, 0, -2 to 1, 1, 2; a mirrored cube at x 3 also appears at -3; three cubes in steps
    // of 2 end at 4 + 0.5. In a side outline the first number is z and the second y, and rounding
    // must not enlarge it.
    const struct {
        const char* piece;
        vec3 low, high;
    } cases[] = {
        {R"("size": [2, 1, 4], "at": [0, 0.5, 0])", {-1, 0, -2}, {1, 1, 2}},
        {R"("size": [1, 1, 1], "at": [3, 0, 0], "mirrored": true)", {-3.5f, -0.5f, -0.5f}, {3.5f, 0.5f, 0.5f}},
        {R"("size": [1, 1, 1], "count": 3, "step": [0, 2, 0])", {-0.5f, -0.5f, -0.5f}, {0.5f, 4.5f, 0.5f}},
        {R"("side": [[0, 0], [0, 2], [-3, 2], [-3, 0]], "width": 1, "round": 0.2)", {-0.5f, 0, -3}, {0.5f, 2, 0}},
        {R"("turned": [[-1, 0.5], [1, 0.5]], "axis": "z")", {-0.5f, -0.5f, -1}, {0.5f, 0.5f, 1}},
    };
    for (const auto& [piece, low, high] : cases) {
        const auto model = Build(std::string(R"({"Body": {"pieces": [{"material": "Chrome", )") + piece + "}]}}");
        const models::Surface& surface = model.nodes.at(0).surfaces.at(0);
        const auto [foundLow, foundHigh] = SpanOf(surface);
        EXPECT_LT(glm::distance(foundLow, low) + glm::distance(foundHigh, high), 0.02f) << piece;
        for (size_t i = 0; i < surface.indices.size(); i += 3) {
            const vec3 a = surface.positions[surface.indices[i]], b = surface.positions[surface.indices[i + 1]];
            // The cross product follows the order of the corners, so it must agree with the stored
            // normal, or the face would look inwards.
            const vec3 face = glm::cross(b - a, surface.positions[surface.indices[i + 2]] - a);
            EXPECT_GT(glm::dot(face, surface.normals[surface.indices[i]]), 0) << piece;
        }
    }
}

// The box reaches from z -2 to 2. On the +x flank z 2 is the left end and gets 0, while on the
// other flank z -2 does. Using one formula for both would show writing in mirror image on one of
// them.
TEST_F(PropsTest, WhatIsPaintedOnTheFlanksReadsFromLeftToRightOnBoth) {
    const auto model = Build(R"({"Body": {"picture": [2, 0, 4, 1], "pieces": [{"size": [2, 1, 4], "at": [0, 0.5, 0]}]}})");
    const models::Surface& paint = model.nodes[0].surfaces[0];
    for (size_t i = 0; i < paint.positions.size(); ++i) {
        const vec3 place = paint.positions[i], normal = paint.normals[i];
        // Leaves out top, bottom and ends, whose normals have little or no x.
        if (std::abs(normal.x) < 0.7f) continue;
        const float toTheRight = normal.x > 0 ? (2 - place.z) / 4 : (place.z + 2) / 4;       // as somebody beside it sees it
        EXPECT_NEAR(paint.coordinates[i].x, toTheRight, 0.01f);
        // Picture rows count downwards, so the upper edge at y 1 gets 0.
        EXPECT_NEAR(paint.coordinates[i].y, 1 - place.y, 0.01f);
    }
}

TEST_F(PropsTest, MistakesAreToldWithTheirPlace) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({"Body": {"pieces": [{"size": [1, 1, 1]}, {"size": [1, 1]}]}})", "Body: pieces 2: size needs 3 numbers"},
        {R"({"Body": {"parts": {"Door": {"pices": []}}}})", "Body: Door: unknown field pices"},
        {R"({"Body": {"picture": [1, 2]}})", "Body: picture needs 4 numbers"},
    };
    // Pieces are counted from 1 in the messages, so the fault in the second one is told as pieces
    // 2.
    for (const auto& [json, complaint] : cases) {
        try {
            Build(json);
            ADD_FAILURE() << json;
        } catch (const std::runtime_error& error) {
            // Looks for the complaint anywhere in the message, which leaves room for words around
            // it.
            EXPECT_NE(std::string(error.what()).find(complaint), std::string::npos) << error.what();
        }
    }
}
