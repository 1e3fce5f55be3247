/*
 * Checks the steps that turn a solid, given as a distance function, into a mesh: Contour makes the
 * faces, Cut parts them along a line and Simplify lowers their number. Each test builds its own
 * mesh and then looks for open edges, distance from the solid or the way the faces look.
 */
#include "tools/models/Contour.h"
#include "tools/models/Cutting.h"
#include "tools/models/Simplify.h"
#include <gtest/gtest.h>
#include <map>

namespace models {

// Negative inside, zero on the surface and positive outside, with a radius of 0.5.
static const Solid ball = [](glm::vec3 p) { return glm::length(p) - 0.5f; };

/// Edges that have no face on their other side.
static int OpenEdges(const Mesh& mesh) {
    std::map<std::pair<uint32_t, uint32_t>, int> edges;
    for (const Face& face : mesh.faces) {
        for (size_t k = 0; k < 3; ++k) {
            uint32_t a = face.corners[k];
            uint32_t b = face.corners[(k + 1) % 3];
            // Two neighbours that are wound alike run along their common edge in opposite
            // directions and cancel out. A lone face leaves +1 one way and -1 the other; only the
            // positive one is counted, so the edge counts once.
            ++edges[{a, b}];
            --edges[{b, a}];
        }
    }
    int open = 0;
    for (const auto& [edge, balance] : edges) open += balance > 0;
    return open;
}

TEST(SurfaceTest, ContourIsClosedAndLiesOnTheSolid) {
    Mesh mesh = Contour(ball, glm::vec3(-0.6f), glm::vec3(0.6f), 0.05f);
    ASSERT_GT(mesh.faces.size(), 1000u);
    EXPECT_EQ(OpenEdges(mesh), 0);
    for (size_t i = 0; i < mesh.positions.size(); ++i) {
        ASSERT_NEAR(ball(mesh.positions[i]), 0, 0.0005f);
        // A position is about 0.5 long, so a unit normal that points straight outwards gives 0.5.
        // The limit leaves it less than 4 degrees of slant.
        ASSERT_GT(glm::dot(mesh.normals[i], mesh.positions[i]), 0.499f);
    }
}

TEST(SurfaceTest, SimplifyKeepsTheShapeClosed) {
    Mesh mesh = Contour(ball, glm::vec3(-0.6f), glm::vec3(0.6f), 0.05f);
    Simplify(mesh, 300);
    EXPECT_LE(mesh.faces.size(), 300u);
    // Stopping far below the wanted number would waste detail, so there is a lower bound too.
    EXPECT_GT(mesh.faces.size(), 290u);
    EXPECT_EQ(OpenEdges(mesh), 0);
    for (const Face& face : mesh.faces) EXPECT_NEAR(ball(mesh.Centre(face)), 0, 0.03f);
}

TEST(SurfaceTest, SimplifyTurnsNoFaceOver) {
    // A box with edges rounded by 0.03: the half sizes grow to 0.33, 0.28 and 0.53, which still
    // fits into the contoured space of 0.6.
    const Solid box = [](glm::vec3 p) { return glm::length(glm::max(glm::abs(p) - glm::vec3(0.3f, 0.25f, 0.5f), 0.f)) - 0.03f; };
    Mesh mesh = Contour(box, glm::vec3(-0.6f), glm::vec3(0.6f), 0.05f);
    Simplify(mesh, 20);
    for (const Face& face : mesh.faces) {
        // The sum of the corners' normals tells which side is outside, independently of the order
        // of the corners.
        glm::vec3 outwards(0);
        for (uint32_t corner : face.corners) outwards += mesh.normals[corner];
        EXPECT_GT(glm::dot(mesh.FlatNormal(face), outwards), 0);
    }
}

TEST(SurfaceTest, CutPartsTheFacesAlongALineThatSimplifyKeeps) {
    Mesh mesh = Contour(ball, glm::vec3(-0.6f), glm::vec3(0.6f), 0.05f);
    Field height(mesh.positions.size());
    for (size_t i = 0; i < height.size(); ++i) height[i] = mesh.positions[i].y - 0.13f;
    Cut(mesh, height, 0, ball);
    EXPECT_EQ(OpenEdges(mesh), 0);
    // Two materials meet at the cut, and this border is what Simplify has to keep. A corner on the
    // line itself passes for either side.
    for (Face& face : mesh.faces) face.material = Inside(face, height, 0) ? Material::GlassSide : Material::Paint;
    Simplify(mesh, 400);
    for (const Face& face : mesh.faces) {
        for (uint32_t corner : face.corners) {
            float above = mesh.positions[corner].y - 0.13f;
            EXPECT_TRUE(face.material == Material::GlassSide ? above < 0.002f : above > -0.002f) << above;
        }
    }
}

} // namespace models
