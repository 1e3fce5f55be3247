/*
 * Paints panoramas with known light, turns them into sky files and asks those for light again,
 * through the diffuse light, the key light and the single levels. Look reads a level directly,
 * without the renderer. The last test writes a sky to bytes, reads it back and then damages the
 * bytes in several ways.
 */
#include "tools/skies/LightBoxes.h"
#include "tools/skies/SkyWriter.h"
#include <cmath>
#include <glm/gtc/packing.hpp>
#include <gtest/gtest.h>

namespace skies {

using engine::SkyFile;

/// Red of a level where a direction lies, by the rule that SkyFile tells the renderer.
static float Look(const SkyFile& sky, int level, glm::vec3 d) {
    // Needs a unit vector. +z falls on the middle column, +x on three quarters of the width,
    // straight up on row 0 and straight down on the lower edge.
    const float u = std::atan2(d.x, d.z) / 6.2831853f + 0.5f, v = std::acos(d.y) / 3.1415927f;
    // For -z, u is exactly 1 and would give the column after the last one; straight down does the
    // same to the row.
    const int x = std::min(int(u * float(sky.Width(level))), sky.Width(level) - 1);
    const int y = std::min(int(v * float(sky.Height(level))), sky.Height(level) - 1);
    // Four half floats make a pixel and red is the first, hence the factor 4.
    return glm::unpackHalf1x16(sky.levels[size_t(level)][(size_t(y) * sky.Width(level) + x) * 4]);
}

/// Dim all round, with a bright spot in one direction.
static Panorama WithLamp(glm::vec3 lamp) {
    Panorama picture(128, 64);
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x) {
            // The lamp must be a unit vector; 0.97 is the cosine of about 14 degrees, the radius
            // of the spot.
            const bool inLamp = glm::dot(picture.DirectionOf(x, y), lamp) > 0.97f;
            picture.At(x, y) = inLamp ? glm::vec3(20) : glm::vec3(0.5f);
        }
    return picture;
}

TEST(SkyTest, EvenLightStaysEven) {
    Panorama picture(64, 32);
    for (int y = 0; y < picture.height(); ++y)
        for (int x = 0; x < picture.width(); ++x) picture.At(x, y) = {0.25f, 0.5f, 1};
    const SkyFile sky = MakeSky(picture);
    // Both poles and -z are among the directions, where rows shrink to a point and the picture's
    // left and right edges meet.
    for (glm::vec3 d : {glm::vec3(0, 1, 0), {0, -1, 0}, {1, 0, 0}, {0, 0, -1}, {0.6f, 0, 0.8f}}) {
        EXPECT_NEAR(sky.Diffuse({d.x, d.y, d.z})[0], 0.25f, 0.005f);
        EXPECT_NEAR(sky.Diffuse({d.x, d.y, d.z})[2], 1, 0.02f);
        for (int level = 0; level < SkyFile::levelCount; ++level) EXPECT_NEAR(Look(sky, level, d), 0.25f, 0.002f) << level;
    }
}

TEST(SkyTest, ALampIsFoundAndSpreadsWithRoughness) {
    const glm::vec3 lamp = glm::normalize(glm::vec3(0.8f, 0.5f, 0.3f));
    const SkyFile sky = MakeSky(WithLamp(lamp));
    const glm::vec3 key(sky.keyDirection[0], sky.keyDirection[1], sky.keyDirection[2]);
    EXPECT_GT(glm::dot(key, lamp), 0.995f);
    // Towards the lamp the dim 0.5 is joined by at least half of the key light; on the far side
    // hardly more than the dim light may arrive.
    EXPECT_GT(sky.Diffuse({lamp.x, lamp.y, lamp.z})[0], 0.5f + 0.5f * sky.keyColour[0]);
    EXPECT_LT(sky.Diffuse({-lamp.x, -lamp.y, -lamp.z})[0], 0.6f);
    // About 36 degrees from the lamp and so well outside its spot. Level 1 must still show the dim
    // 0.5 here, while the roughest level has spread the lamp this far.
    const glm::vec3 beside = glm::normalize(lamp + glm::vec3(0, 0, 1));
    for (int level = 1; level < SkyFile::levelCount; ++level)
        EXPECT_LT(Look(sky, level, lamp), Look(sky, level - 1, lamp) + 0.01f) << level;
    EXPECT_NEAR(Look(sky, 1, beside), 0.5f, 0.05f);
    EXPECT_GT(Look(sky, SkyFile::levelCount - 1, beside), 1);
}

TEST(SkyTest, LampsStandWhereTheyAreListed) {
    LightBoxes lights;
    lights.horizon = engine::Vector3(0.1f);
    lights.boxes.push_back({{-0.5f, 2, -1}, {0.5f, 2, 3}, engine::Vector3(8)});   // a tube above, longer ahead
    lights.boxes.push_back({{4, 0.5f, -20}, {4, 1.5f, 20}, engine::Vector3(5)});  // a line along the right wall
    const SkyFile sky = MakeSky(Draw(lights, 256, 128));
    struct Case {
        glm::vec3 way;
        float light;
    };
    // Each way is a point seen from the origin. The tube spans z -1 to 3, so 2.5 ahead meets it
    // and 2.5 behind misses it; the wall line stands at x 4 only.
    const Case cases[] = {{{0, 2, 0}, 8}, {{0, 2, 2.5f}, 8}, {{0, 2, -2.5f}, 0}, {{4, 1, 1}, 5}, {{-4, 1, 1}, 0}, {{0, -2, 0}, 0}};
    // The tolerance of 0.15 also covers the horizon's 0.1 where no lamp is expected.
    for (const Case& one : cases)
        EXPECT_NEAR(Look(sky, 0, glm::normalize(one.way)), one.light, 0.15f) << one.way.x << ' ' << one.way.y << ' ' << one.way.z;
}

TEST(SkyTest, FileReadsBackAndDamageIsNoticed) {
    const SkyFile sky = MakeSky(WithLamp({0, 0, 1}));
    std::vector<std::byte> bytes = sky.Write();
    const SkyFile copy = SkyFile::Read(bytes);
    EXPECT_EQ(copy.width, 128);
    EXPECT_EQ(copy.levels, sky.levels);
    EXPECT_EQ(copy.diffuse, sky.diffuse);
    EXPECT_EQ(copy.keyDirection, sky.keyDirection);

    EXPECT_THROW(SkyFile::Read(std::span(bytes).first(bytes.size() - 1)), std::runtime_error);
    EXPECT_THROW(SkyFile::Read(std::span(bytes).first(3)), std::runtime_error);
    // A copy takes this damage, so that the wrong width is the only fault in it. The original is
    // spoilt last, when nobody needs it any more.
    std::vector<std::byte> huge = bytes;
    huge[7] = std::byte(0x7f);                                // the width's highest byte
    EXPECT_THROW(SkyFile::Read(huge), std::runtime_error);
    bytes[0] = std::byte('X');
    EXPECT_THROW(SkyFile::Read(bytes), std::runtime_error);
}

} // namespace skies
