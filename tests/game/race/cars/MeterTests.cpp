/*
 * Builds meters from short template texts and checks what they make of a value: its place in the
 * perfect zone, the colours of the ticks and the angle of the needle. Meter() finds each kind
 * through their common base, so the tests use them all alike.
 */
#include "engine/data/TemplateReader.h"
#include "engine/interface/canvas/Image.h"
#include "game/race/cars/RPMMeterLooks.h"
#include "game/race/driver/Classes.h"
#include "game/ui/widgets/Classes.h"
#include "tests/game/race/driver/TestRace.h"
#include <gtest/gtest.h>

struct MeterTest : testing::Test, OwnEngine {
    // The classes must be registered before a template is read, since the texts name them as tags.
    MeterTest() {
        AddRaceDriverClasses();
        AddWidgetClasses();
    }
    /// The meter of a template, in the scene.
    static Ref<RPMMeter> Meter(const std::string& text) {
        return Instantiate(TemplateReader().Read({text, "meter"}))->GetBelow<RPMMeter>();
    }
};

TEST_F(MeterTest, TheZoneTellsWhereTheValueLies) {
    const auto meter = Meter(R"(<object name="Meter" rect="fill"> <ClipRPMMeter/> </object>)");
    meter->SetPerfectZone(0.6f, 0.8f);
    // In a zone from 0.6 to 0.8, 0.7 lies halfway. 0.5 would give -0.5 and 0.9 would give 1.5, and
    // both are held at the ends, 0 and 1.
    for (const auto& [value, place] : {std::pair{0.7f, 0.5f}, {0.5f, 0.f}, {0.9f, 1.f}}) {
        meter->value(value);
        EXPECT_NEAR(meter->normalizedValue(), place, 1e-5);
    }
    // The way back: 0.6 + 0.25 * 0.2 = 0.65.
    meter->normalizedValue(0.25f);
    EXPECT_FLOAT_EQ(meter->value(), 0.65f);
}

TEST_F(MeterTest, TicksOfTheZoneHaveItsColour) {
    std::string ticks, names;
    // Ticks and references are written in the same order, so the meter's list runs from T0 to T9.
    for (int i = 0; i < 10; ++i) {
        const std::string name = "T" + std::to_string(i);
        ticks += "<object name=\"" + name + "\" rect=\"fill\"> <Image/> </object>";
        names += "@" + name + " ";
    }
    const auto meter =
        Meter("<object name=\"Meter\" rect=\"fill\"> <RadialSlicer/> <ScaleRPMMeter m_Scales=\"" + names +
              "\" m_ScaleRadialField=\"@Meter\" m_GoodColor=\"#00ff00\" m_PerfectColor=\"#ffff00\" m_OverColor=\"#ff0000\"/>" + ticks +
              "</object>");
    meter->SetPerfectZone(0.55f, 0.85f);                      // snaps to 0.6..0.8
    std::string colours;
    for (int i = 0; i < 10; ++i) {
        const Colour colour = meter->object().Child("T" + std::to_string(i))->Get<Image>()->colour();
        // Of the three colours only red has no green and only green has no red; what is left is
        // yellow, the perfect zone. With ten ticks a zone 0.2 wide takes two of them, T2 and T3.
        colours += colour.g == 0 ? 'o' : colour.r == 0 ? 'g' : 'p';
    }
    EXPECT_EQ(colours, "ggppoooooo");
}

TEST_F(MeterTest, TheNeedleTurnsWithTheValue) {
    for (const bool isInverted : {false, true}) {
        const auto meter = Meter(std::string(R"(<object name="Meter" rect="fill"> <object name="Needle" rect="fill"/>)") +
                                 R"(<NeedleRPMMeter _needle="@Needle" _minDegree="0" _maxDegree="-90" _isInvert=")" +
                                 (isInverted ? "true" : "false") + "\"/> </object>");
        meter->value(0.2f);
        // Angles are read from 0 to 360. 0.2 of -90 is -18, or 342; inverted, 0.8 of -90 is -72,
        // or 288.
        EXPECT_NEAR(meter->object().Child("Needle")->angles().z, isInverted ? 288 : 342, 0.01);
    }
}
