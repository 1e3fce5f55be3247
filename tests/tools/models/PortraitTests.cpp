/*
 * Takes small portraits of parts under an evenly white sky, decodes the PNG and judges the pixels.
 * Alpha tells the object from the empty background, and green serves as brightness, so no stored
 * picture is needed for comparison.
 */
#include "engine/picture/device/Pixels.h"
#include "tools/models/Portrait.h"
#include "tools/skies/SkyWriter.h"
#include <gtest/gtest.h>

namespace models {

static engine::SkyFile WhiteSky() {
    skies::Panorama white(64, 32);
    // Counts through the pixels row by row: i = 130 is column 2 of row 2.
    for (int i = 0; i < 64 * 32; ++i) white.At(i % 64, i / 64) = glm::vec3(1);
    return skies::MakeSky(white);
}

/// A part fills its picture without touching the edge, and what faces the camera is lit.
TEST(PortraitTest, ShowsAllOfAPartInTheLight) {
    const engine::SkyFile sky = WhiteSky();
    for (const char* part : {"WH_00000001", "RS_00000004", "EX_00000002", "RO_00000001"}) {
        const std::string file = std::string("content/models/parts/PRT_COMMON_") + part + ".json";
        const engine::Pixels picture = engine::Pixels::FromPng(TakePortrait(sky, file, {120, 90}));
        ASSERT_EQ(picture.width, 120);
        // The bounds start the wrong way round. If no pixel is opaque they stay so, and high.x -
        // low.x is -1000, which fails below.
        glm::ivec2 low(1000);
        glm::ivec2 high(0);
        int brightest = 0;
        for (int y = 0; y < picture.height; ++y) {
            for (int x = 0; x < picture.width; ++x) {
                const engine::Colour8 colour = picture.At(x, y);
                if (colour.a > 200) {
                    low = glm::min(low, glm::ivec2(x, y));
                    high = glm::max(high, glm::ivec2(x, y));
                    brightest = std::max(brightest, int(colour.g));
                }
            }
        }
        EXPECT_GT(low.x, 0) << part;
        EXPECT_GT(low.y, 0) << part;
        EXPECT_LT(high.x, 119) << part;
        EXPECT_LT(high.y, 89) << part;
        // One direction is enough, since a long part can't fill both: over 105 of 120 columns or
        // over 78 of 90 rows.
        EXPECT_TRUE(high.x - low.x > 105 || high.y - low.y > 78) << part;
        EXPECT_GT(brightest, 100) << part;
    }
}

/// A kit alone has neither bonnet nor windows: one would look through it.
TEST(PortraitTest, ShowsABodyKitOnAWholeCar) {
    const std::string file = "content/models/parts/PRT_CAR_00000001_BK_00000001.json";
    const engine::Pixels picture = engine::Pixels::FromPng(TakePortrait(WhiteSky(), file, {120, 80}));
    for (int x = 40; x < 90; x += 5) {
        // Closes in on the object from above and below. In an empty column first runs down to the
        // last row, and the span of 0 fails the check for 20.
        int first = 0, last = picture.height - 1;
        while (first < last && picture.At(x, first).a < 200) ++first;
        while (last > first && picture.At(x, last).a < 200) --last;
        EXPECT_GT(last - first, 20) << x;
        // The limit is lower than the 200 that finds the outline, so half transparent places
        // inside pass but holes don't.
        for (int y = first; y <= last; ++y) EXPECT_GT(picture.At(x, y).a, 100) << x << ", " << y;
    }
}

} // namespace models
