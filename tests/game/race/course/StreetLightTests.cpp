/*
 * Puts two cars on a road with six lamps but only four point lights, and checks which lamps get a
 * light and what colour the rim light takes. Bright() moves both cars, runs one frame and reads
 * the lights back, so the rim's colour belongs to the latest call.
 */
#include "engine/data/TemplateReader.h"
#include "engine/run/FullEngine.h"
#include "game/race/course/Classes.h"
#include "game/race/course/CourseScenery.h"
#include "game/race/course/StreetLights.h"
#include <gtest/gtest.h>

using namespace game;

namespace {

/// A lamp every 20 units; from the fourth on they hang in a tunnel.
constexpr const char* streetWithLamps = R"(<object name="Street">
    <StreetLights lights="@A @B @C @D" rim="@Rim" skyColour="#0000ff">
        <lamps place="0 3 0" colour="#ffffff"/> <lamps place="0 3 20" colour="#ffffff"/> <lamps place="0 3 40" colour="#ffffff"/>
        <lamps place="0 3 60" colour="#ff0000" isInside="true"/> <lamps place="0 3 80" colour="#ff0000" isInside="true"/>
        <lamps place="0 3 100" colour="#ff0000" isInside="true"/>
    </StreetLights>
    <object name="A"> <Light kind="point"/> </object> <object name="B"> <Light kind="point"/> </object>
    <object name="C"> <Light kind="point"/> </object> <object name="D"> <Light kind="point"/> </object>
    <object name="Rim"> <Light/> </object>
</object>)";

class StreetLightTest : public testing::Test {
protected:
    StreetLightTest() {
        // The course classes are added before the template that names StreetLights is read. The
        // cars are given to the scenery, which is their one link here to the street.
        AddCourseClasses();
        const auto scenery = NewObject("Scenery")->Add<CourseScenery>();
        scenery->Follow(0, player);
        scenery->Follow(1, rival);
        street = Instantiate(TemplateReader().Read({streetWithLamps, "street"}));
    }
    /// Where along the road lamps shine brightly.
    std::multiset<float> Bright(float playerAt, float rivalAt) {
        player->position({0, 0, playerAt});
        rival->position({0, 0, rivalAt});
        engine.Frame(1 / 30.0);
        // A multiset keeps two lights at one lamp as two entries, so the expected {40} also proves
        // that the lamp is lit once.
        std::multiset<float> places;
        for (const char* name : {"A", "B", "C", "D"})
            if (const auto light = street->Child(name)->Get<Light>(); light->intensity > 1.5f) places.insert(light->object().position().z);
        return places;
    }

    FullEngine engine{{}};
    Ref<SceneObject> player = NewObject("Player"), rival = NewObject("Rival"), street;
};

} // namespace

TEST_F(StreetLightTest, LampsShineOnBothCars) {
    EXPECT_EQ(Bright(20, 80), (std::multiset<float>{20, 80}));
    EXPECT_EQ(Bright(39, 41), (std::multiset<float>{40})) << "one lamp for both";
}

TEST_F(StreetLightTest, TunnelsColourTheLightFromBehind) {
    const auto rim = street->Child("Rim")->Get<Light>();
    Bright(1, 1);
    EXPECT_EQ(rim->colour, Colour(0, 0, 1, 1));
    Bright(81, 1);
    EXPECT_EQ(rim->colour, Colour(1, 0, 0, 1));
    // 50 is halfway between the last open lamp at 40 and the first tunnel lamp at 60, so red comes
    // out halfway between 0 in the sky's blue and 1 in the tunnel's colour.
    Bright(50, 1);
    EXPECT_NEAR(rim->colour.r, 0.5f, 0.1f) << "on the way in";
}
